import { Injectable } from '@angular/core';
import type { SessionRecord, SiteInfo } from '../core/session';
import type {
  AnswerEnvelope,
  Customer,
  CustomerTerm,
  PagedAnswer,
  SuggestionAnswer,
} from './records';
import { createFromDataObject, given } from './request-fields';
import { RequestService, SILENT } from './request-service';

export interface LoginRequest {
  username: string;
  password: string;
  device_type: 'android' | 'ios' | 'not found';
  device_id: string;
  /** Unset until the device is registered for push messages. */
  device_token: string | null;
}

export interface LoginAnswer extends AnswerEnvelope {
  auth_token?: string;
  user_data?: SessionRecord['user_data'];
  currency_data?: SessionRecord['currency_data'];
  basics?: SessionRecord['prmissionData'];
  site_info?: SiteInfo;
}

/** 1 when the version is to be offered. */
type Visibility = 0 | 1 | '0' | '1';

export interface VersionAnswer extends AnswerEnvelope {
  current_app_version?: {
    android: string;
    android_visibility: Visibility;
    ios: string;
    ios_visibility: Visibility;
  };
}

export interface CountsAnswer extends AnswerEnvelope {
  jewellery_sales_count?: number;
  jewellery_pending_count?: number;
  jewellery_quotation_count?: number;
  jewellery_sales_return_count?: number;
  gems_sales_count?: number;
  gems_pending_count?: number;
  gems_quotation_count?: number;
  old_notification_count?: { Notification: { cnt: number }; ParticularTemplate: { id: number } }[];
}

export interface CustomerInfo {
  Customer: Pick<Customer, 'customer_name' | 'phone_no' | 'email'>;
  Location: { location_name: string };
}

export interface BalanceFilter {
  date: string;
  customer_id: number | string;
  type: 'view' | 'pdf:download' | 'excel:download';
}

export interface BalanceSheetAnswer extends PagedAnswer {
  balance_sheet_data?: unknown[];
  summary_report?: unknown;
  file_full_http_path?: string;
}

/** The requests that belong to no business line. */
@Injectable({ providedIn: 'root' })
export class GlobalApiService extends RequestService {
  protected override readonly limit = 300_000;
  /** The version is the app's, not the shop's: it is asked for where the app comes from. */
  private readonly baseApiUrl = this.apiUrl;

  checkVersion = () =>
    this.send<VersionAnswer>(
      'GET',
      '/checkVersion',
      undefined,
      { withoutSession: true },
      this.baseApiUrl,
    );

  loginUser = (login: LoginRequest) =>
    this.post<LoginAnswer>('/users/loginAPI.json', createFromDataObject('User', login), {
      withoutSession: true,
      limit: 0,
    });

  logoutUser = () => this.get('/users/logout.json');

  changePassword = (passwords: {
    old_password: string;
    password: string;
    conforrmpassword: string;
  }) => this.post('/users/changePassword.json', createFromDataObject('User', passwords));

  getCustomerInfo = (customer_id: number | string) =>
    this.get<AnswerEnvelope & { customer_detail?: CustomerInfo }>('/customer/customerInfo.json', {
      customer_id,
    });

  getCustomerList = (page: number, q: string | null | undefined, need_paging: 'yes' | 'no') =>
    this.get<SuggestionAnswer>('/customer/select2List.json', {
      type: 'Category',
      page,
      need_paging,
      ...given({ q }),
    });

  getCustomerTerms = (customer_id: number | string) =>
    this.get<AnswerEnvelope & { terms?: { CustomerTerm: CustomerTerm }[] }>(
      '/customer/customerTerms.json',
      { customer_id },
      SILENT,
    );

  getCustomerBalanceReport = ({ date, customer_id, type }: BalanceFilter, page: number) =>
    this.get<BalanceSheetAnswer>(
      '/customer/customerBalance.json',
      { page, start_date: date, customer_id, type, limit: '' },
      SILENT,
    );

  reminderCount = () =>
    this.get<CountsAnswer>('/dashboard/getCount.json', {}, { offline: 'unchecked' });
}
