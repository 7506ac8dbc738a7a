import { Directive, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Answers } from '../api/answers';
import { GlobalApiService } from '../api/company/global-api-service';
import { Navigation, type PageRef } from '../core/pages/navigation';
import { painted } from '../core/pages/pauses';
import { SideMenu } from '../core/pages/side-menu';
import type { ReminderParams } from '../core/push-data';
import { LoginUserSessionProvider } from '../core/session/session';
import { TextPipe, type TextKey } from '../core/texts';
import { pages } from '../pages';
import { Icon } from '../ui/icon';
import { MenuButton } from '../ui/menu-button';
import { readCounts, type CountSource, type DashboardCounts } from './dashboard-counts';

/** The parts of `business-home.html`. The app starts with it, so its bar is plain markup. */
export const homeParts = [Icon, IonContent, MenuButton, TextPipe];

/** What the home of a business leads to, counts and is called. */
export interface HomeKind extends CountSource {
  name: TextKey;
  pictures: 'assets/imgs/home_jewels/' | 'assets/imgs/home_gems/';
  /** The name by which the reminders know the business. */
  module: 'jewels' | 'gems';
  addStock: TextKey;
  /** How many lists and reports there are to choose from. */
  figures: { lists: number; reports: number };
  /** Leads to the stock check; a business without it does not check its shelves. */
  stockCheck?: () => unknown;
  pages: {
    addStock: PageRef;
    addSales: PageRef<{ parent?: string }>;
    addApproval: PageRef<{ parent?: string }>;
    addQuotation: PageRef<{ parent?: string }>;
    stock: PageRef<{ allStock?: boolean; parent?: string }>;
    approvalReturn: PageRef<{ navigateFrom?: string }>;
    lists: PageRef<DashboardCounts['lists']>;
    reports: PageRef;
  };
}

/** The first page of a business: the ways to all that it does, and what waits to be done. */
@Directive()
export abstract class BusinessHome {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly session = inject(LoginUserSessionProvider).getUserSessionData();
  protected readonly navigation = inject(Navigation);

  protected abstract readonly kind: HomeKind;
  protected logoPath = this.session?.applicationLogo;
  protected readonly shopName = this.session?.site_info.company_title ?? '';
  protected counts: DashboardCounts = { lists: {} };

  constructor() {
    inject(SideMenu).isEnabled = true;
  }

  async ionViewWillEnter(): Promise<void> {
    await painted();
    // The tiles work without the counts: an answer that says nothing need not alarm anyone.
    const shows = { failed: 'nowhere', blank: 'nowhere', others: 'alert' } as const;
    const { answer } = await this.answers.ask(this.api.reminderCount(), shows);
    if (answer) {
      this.counts = readCounts(answer, this.kind, this.counts);
    }
  }

  protected openReminders(
    module_type: ReminderParams['module_type'],
    category_type: ReminderParams['category_type'],
  ): void {
    void this.navigation.push(pages.ReminderPage, { module_type, category_type });
  }

  protected openAllStock(): void {
    void this.navigation.push(this.kind.pages.stock, { allStock: true, parent: 'home' });
  }
}
