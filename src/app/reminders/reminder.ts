/*
 * Shows the reminders and lets the user put one off, delete it or open its document. The two
 * inputs decide which types are asked for, and filter() reloads the list with their current
 * values. Postponing and deleting share `settle`, which asks the server first and tells the
 * ReminderList only when an answer has come. A refused action has a panel of its own, apart from
 * the one for loading the list.
 */
import { Component, inject, Input, ViewChild, type OnInit } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Observable } from 'rxjs';
import { Answers } from '../api/answers';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { Outcome } from '../api/outcome';
import { Panel } from '../api/panel';
import type { AnswerEnvelope } from '../api/records';
import { Dialogs, TOAST } from '../core/messages/dialogs';
import { Navigation } from '../core/pages/navigation';
import { singly } from '../core/pages/singly';
import type { ReminderParams } from '../core/push-data';
import { LoginUserSessionProvider } from '../core/session/session';
import type { TextKey } from '../core/texts';
import { Formatted } from '../ui/formatted';
import { ListFrame } from '../ui/list/list-frame';
import { LoadPanel } from '../ui/list/load-panel';
import { SkeletonRows } from '../ui/list/skeleton-rows';
import { parts } from '../ui/parts';
import { documentDetails } from './document-details';
import { ReminderList, type Reminder, type RemindersAnswer } from './reminder-list';
import { reminderListType } from './reminder-list-type';

/** What is due in all businesses: payments of customers, and goods that they have on approval. */
@Component({
  selector: 'page-reminder',
  templateUrl: 'reminder.html',
  imports: [
    Formatted,
    FormsModule,
    IonSelect,
    IonSelectOption,
    ListFrame,
    LoadPanel,
    parts,
    SkeletonRows,
  ],
})
export class ReminderPage implements OnInit, ReminderParams {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);

  @Input() module_type: ReminderParams['module_type'] = 'all';
  @Input() category_type: ReminderParams['category_type'] = 'all';

  @ViewChild(IonContent) private readonly content!: IonContent;
  /**
   * The arrow function runs only when a page is fetched, so it may use `refusal`, which is set
   * after this field.
   */
  protected readonly reminders = new ReminderList(page => this.getreminder(page));
  /** Why a reminder could not be rescheduled or deleted. */
  protected readonly refusal = new Panel('alert');

  ngOnInit(): void {
    // The inputs have their values from here on, not in the constructor, and the first request
    // depends on them.
    this.filter();
  }

  protected readonly filter = (): void => {
    void this.reminders.list.reload();
  };

  protected eventToSetMaybelater(reminder: Reminder): Promise<void> {
    return this.settle(reminder, this.api.setAsLaterToReminder, 'Reschedule successfully.');
  }

  protected async evemtToMarkAsRead(reminder: Reminder): Promise<void> {
    await this.settle(reminder, this.api.setMarkAsReadToReminder, 'Deleted successfully.');
    // leave() sets `isRemove` only after the server has answered, so a refused deletion stays
    // unmarked. Rescheduling sets `isRemove` alone, which keeps the two ways out of the list
    // apart.
    reminder.isMarked = reminder.isRemove;
  }

  protected relevateInvoiceDetail({ Notification, invoice_detail }: Reminder): void {
    const detail = documentDetails[Notification.model_name];
    const invoiceNo = invoice_detail?.invoice_no;
    // A model that documentDetails does not know, or a reminder without an invoice number, opens
    // nothing.
    if (detail && invoiceNo) {
      const params = { invoiceNo, isEdit: false, customerId: Notification.customer_id };
      void this.navigation.modal(detail, params, { cssClass: 'invoice-detail' });
    }
  }

  private getreminder(page: number): Promise<Outcome<RemindersAnswer>> {
    // Asking for any page, a later one too, clears the refusal of an earlier action.
    this.refusal.clear();
    // The page itself serves as the parameters, since it has both fields. With 'jewels' and 'all',
    // a silver house asks for 'silver_jewellery_memo,silver_jewellery_sales'.
    const type = reminderListType(this, this.session.getJewelleryType());
    const request = this.api.getRemindersList(page, type);
    return this.answers.ask(request, this.reminders.panel);
  }

  /** Asks the server to take the reminder off its list. */
  private readonly settle = singly(
    async (
      reminder: Reminder,
      request: (id: number) => Observable<AnswerEnvelope>,
      done: TextKey,
    ) => {
      const { answer } = await this.answers.load(request(reminder.Notification.id), this.refusal);
      if (answer) {
        const look = { duration: 1500, cssClass: TOAST.done };
        void this.dialogs.toast(done, { ...look, position: 'middle' });
        // This lowers the count from which the next page is worked out. With pages of three and
        // one of three gone, it asks for page 1 again; without it, page 2 would be next, and the
        // reminder that moved up into page 1 would be missed.
        this.reminders.leave(reminder);
      } else if (this.refusal.reason === 'message') {
        // The refusal stays in its panel in this case, and the content scrolls to the top within
        // 300 milliseconds.
        void this.content.scrollToTop(300);
      } else {
        this.refusal.clear(); // An alert has shown the refusal.
      }
    },
  );
}
