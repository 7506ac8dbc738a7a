import { Injectable } from '@angular/core';
import { GEMS_CART, JEWELLERY_CART, StoredList } from './stored-list';

/** The key under which the session is stored. */
export const SESSION = 'logedInUserData';

/** The account's own currency, in which prices are held. */
export interface BaseCurrency {
  currency_code: string;
  currency_name: string;
  /** The symbol, written as a character reference. */
  unicode: string;
  code: string;
}

const NO_CURRENCY: BaseCurrency = { code: '', currency_code: '', currency_name: '', unicode: '' };

export interface SiteInfo {
  company_title?: string;
  email?: string;
  address?: string;
  zip?: string;
  phone?: string;
  fax?: string;
  tin?: string;
  cst?: string;
  logo_thumb?: string;
}

/** The logged-in user and the account, as the login answered. */
export interface SessionRecord {
  auth_token: string;
  user_data: {
    User: { username: string };
    Location?: { id?: number | null; time_zone?: string | null };
  };
  currency_data: { Currency: BaseCurrency };
  prmissionData: {
    /** "silver" in a shop that sells silver where others sell jewellery. */
    jewellery_type?: string;
    /** With "auto_generated" a scanned code is the stock number; else it is the item's barcode. */
    jewellery_barcode?: string;
    gems_barcode?: string;
    /** With "deltd" the sales form divides prices. */
    jewellery_sales_add_form?: string | null;
    /** Names of the fields on the stock cards, joined by commas. */
    jewellery_catalogue_view_fields?: string | null;
  };
  site_info: SiteInfo;
  applicationLogo?: string;
}

/** Holds the one session. Every read gives a copy; all but the first four need a session. */
@Injectable({ providedIn: 'root' })
export class LoginUserSessionProvider {
  constructor() {
    if (this.isUserLogedIn() && !this.isReadable()) {
      this.removeUserSession();
    }
  }

  setUserSessionData(session: SessionRecord): void {
    localStorage.setItem(SESSION, JSON.stringify(session));
  }

  /** An earlier version of the app may have stored it without the shop's details. */
  getUserSessionData(): SessionRecord | null {
    const stored = JSON.parse(
      localStorage.getItem(SESSION) ?? 'null',
    ) as Partial<SessionRecord> | null;
    return stored && ({ ...stored, site_info: stored.site_info ?? {} } as SessionRecord);
  }

  isUserLogedIn(): boolean {
    return localStorage.getItem(SESSION) !== null;
  }

  /** Ends the session, and the carts with it. */
  removeUserSession(): void {
    localStorage.removeItem('auth_token');
    localStorage.removeItem(SESSION);
    new StoredList(GEMS_CART).items = [];
    new StoredList(JEWELLERY_CART).items = [];
  }

  getUserAuthToken(): string | undefined {
    return this.getUserSessionData()?.auth_token;
  }

  /** The account's currency; blank without a session. */
  get baseCurrency(): BaseCurrency {
    return this.getUserSessionData()?.currency_data.Currency ?? NO_CURRENCY;
  }

  getTimeZone(): string {
    return this.getUserSessionData()?.user_data.Location?.time_zone ?? '';
  }

  getLoctionId(): number | '' {
    return this.getUserSessionData()?.user_data.Location?.id ?? '';
  }

  getJewelleryType(): string | undefined {
    return this.permissions?.jewellery_type;
  }

  getApplicationLogo(): string | undefined {
    return this.getUserSessionData()?.applicationLogo;
  }

  getGemsBarcodeType(): string | undefined {
    return this.permissions?.gems_barcode;
  }

  getJewelsBarcodeType(): string | undefined {
    return this.permissions?.jewellery_barcode;
  }

  /** 1 in a shop whose sales form divides prices. */
  permission_dsc_ele_theme(): 0 | 1 {
    return this.permissions?.jewellery_sales_add_form === 'deltd' ? 1 : 0;
  }

  permsn_jwlry_catlog_flds(): string[] {
    return this.permissions?.jewellery_catalogue_view_fields?.split(',') ?? [];
  }

  private isReadable(): boolean {
    try {
      const session = this.getUserSessionData();
      return Boolean(session?.user_data.User && session.currency_data.Currency);
    } catch {
      return false;
    }
  }

  private get permissions(): SessionRecord['prmissionData'] | undefined {
    return this.getUserSessionData()?.prmissionData;
  }
}
