/*
 * Sends the requests for login, password, app version, customer balance and dashboard counts, and
 * types their answers. Form data goes through `createFromDataObject`, which puts each field under
 * a model name, as in `User[username]`. The login answer brings the token and the data of the
 * session; `checkVersion` and `loginUser` are the two requests marked as going without one.
 */
import { Injectable } from '@angular/core';
import type { SessionRecord, SiteInfo } from '../../core/session/session';
import type { ReportPage, ReportType } from '../queries';
import type {
  AnswerEnvelope,
  Customer,
  Figure,
  FileAnswer,
  Flag,
  Id,
  PagedAnswer,
} from '../records';
import { createFromDataObject } from '../request-fields';
import { RequestService, SILENT } from '../request-service';
import { customerList, customerTerms } from './customer-requests';

export interface LoginRequest {
  username: string;
  password: string;
  device_type: 'android' | 'ios' | 'not found';
  device_id: string;
  /** Unset until the device is registered for push messages. */
  device_token: string | null;
}

/**
 * The data has the types of `SessionRecord`, so it fits the session as it is, except that `basics`
 * is called `prmissionData` there.
 */
export interface LoginAnswer extends AnswerEnvelope {
  auth_token?: string;
  user_data?: SessionRecord['user_data'];
  currency_data?: SessionRecord['currency_data'];
  basics?: SessionRecord['prmissionData'];
  site_info?: SiteInfo;
}

export interface VersionAnswer extends AnswerEnvelope {
  current_app_version?: {
    android: Figure;
    /** Whether the version is to be offered to the user. */
    android_visibility: Flag;
    ios: Figure;
    ios_visibility: Flag;
  };
}

export interface CountsAnswer extends AnswerEnvelope {
  jewellery_sales_count?: Figure;
  jewellery_pending_count?: Figure;
  jewellery_quotation_count?: Figure;
  jewellery_sales_return_count?: Figure;
  gems_sales_count?: Figure;
  gems_pending_count?: Figure;
  gems_quotation_count?: Figure;
  /**
   * A list of groups, not a number: each entry has its own `cnt`, and may lack the template.
   */
  old_notification_count?: { Notification: { cnt: Figure }; ParticularTemplate?: { id: Id } }[];
}

export interface CustomerInfo {
  Customer: Pick<Customer, 'customer_name' | 'phone_no' | 'email'>;
  Location?: { location_name: string | null };
}

export interface BalanceFilter {
  date: string;
  customer_id: Id;
  type: ReportType;
}

export interface BalanceSheetAnswer extends PagedAnswer, FileAnswer {
  summary_report?: {
    /** The balance: above zero the customer has a credit. */
    0: { balance_amount: number | null };
    Customer: Pick<Customer, 'customer_name' | 'phone_no'>;
  };
  balance_sheet_data?: BalanceSheetEntry[];
}

export interface BalanceSheetEntry {
  created: string;
  /** A credit raises the balance, a debit lowers it. */
  type: 'CR' | 'DR';
  amount_in_base: number;
  title_of_particular: string;
  /** The text has markup. */
  particular: string | null;
}

/** The requests that belong to no business. */
@Injectable({ providedIn: 'root' })
export class GlobalApiService extends RequestService {
  /**
   * The customer requests below come under this limit too, since they run through this service's
   * bound `get`.
   */
  protected override readonly timeLimit = 300_000;

  /** Asked where the app comes from, since the version is the app's and not the shop's. */
  checkVersion = () =>
    this.get<VersionAnswer>('/checkVersion', {}, { withoutSession: true, server: this.baseApiUrl });

  /**
   * Sent without a session, as `auth_token` only comes with the answer. It also passes a time
   * limit of its own in place of the one above.
   */
  loginUser = (login: LoginRequest) =>
    this.post<LoginAnswer>('/users/loginAPI.json', createFromDataObject('User', login), {
      withoutSession: true,
      timeLimit: 0,
    });

  logoutUser = () => this.get('/users/logout.json');

  /**
   * The property names are sent as they stand, so renaming `conforrmpassword` would change the
   * posted field.
   */
  changePassword = (passwords: {
    old_password: string;
    password: string;
    conforrmpassword: string;
  }) => this.post('/users/changePassword.json', createFromDataObject('User', passwords));

  getCustomerInfo = (customer_id: Id) =>
    this.get<AnswerEnvelope & { customer_detail?: CustomerInfo }>('/customer/customerInfo.json', {
      customer_id,
    });

  getCustomerList = customerList(this.get.bind(this));
  getCustomerTerms = customerTerms(this.get.bind(this));

  /**
   * An empty `page` sends both `page` and `limit` empty. `date` goes out under the name
   * `start_date`.
   */
  getCustomerBalanceReport = ({ date, customer_id, type }: BalanceFilter, page: ReportPage) =>
    this.getPage<BalanceSheetAnswer>(
      '/customer/customerBalance.json',
      page,
      { start_date: date, customer_id, type },
      SILENT,
    );

  reminderCount = () =>
    this.get<CountsAnswer>('/dashboard/getCount.json', {}, { offline: 'unchecked' });
}
