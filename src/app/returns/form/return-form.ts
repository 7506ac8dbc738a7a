import { Directive, inject, Input, type OnInit } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { NewDocumentAnswer } from '../../api/document-records';
import { bringing } from '../../api/outcome';
import type { Id } from '../../api/records';
import { Dialogs, type Question } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { Texts, type TextKey } from '../../core/texts';
import { BasicInfo } from '../../documents/form/basic-info';
import { Refusals } from '../../documents/form/refusals';
import { Beginning } from '../../ui/beginning';
import { Saving } from '../../ui/saving';
import { Steps } from '../../ui/steps';
import type { ReturnKind, ReturnLine, StoredReturn } from './return-kind';
import type { ReturnSelection } from './return-selection';
import { SoldItems } from './sold-items';

const SAVE: Question = { title: 'SAVE!', message: 'Do you want to save inovice?' };
const UPDATE: Question = { title: 'UPDATE!', message: 'Do you want to update inovice?' };

type FirstAnswer<L> = NewDocumentAnswer & { stored?: StoredReturn<L> };

/** Takes sold goods back from one customer: who and when, what comes back, what is refunded. */
@Directive()
export abstract class ReturnForm<L extends ReturnLine> implements OnInit {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  protected readonly refusals = inject(Refusals);
  private readonly texts = inject(Texts);

  @Input() isEdit = false;
  /** The number of the return to change, and the id under which it is saved. */
  @Input() inoviceNo = '';
  @Input() invoiceId: Id = '';

  protected abstract readonly kind: ReturnKind<L>;
  protected abstract readonly selection: ReturnSelection<L>;
  protected readonly titles: TextKey[] = ['BASIC INFO', 'FILTER SOLD ITEMS', 'SELECTED ITEMS'];
  protected readonly currencyUicode = inject(LoginUserSessionProvider).baseCurrency.unicode;
  protected readonly info = new BasicInfo();
  protected readonly sold = new SoldItems<L>(
    (page, filter) => this.kind.sold(page, filter),
    rows => {
      this.selection.checkSelectedItems(rows);
    },
  );
  protected readonly steps = new Steps({
    question: 'Are you sure you want to cancel invoice?',
    leave: async () => (await this.navigation.pop()) || this.navigation.setRoot(this.kind.home),
    opened: (step, from) => {
      if (step === 2) {
        this.showSoldItems(from === 1);
      }
    },
  });
  private readonly saving = new Saving();
  protected readonly beginning = new Beginning<FirstAnswer<L>>({
    read: () => this.firstAnswer(),
    takeIn: answer => this.takeIn(answer),
  });

  ngOnInit(): void {
    this.steps.open = this.isEdit ? 3 : 1;
    void this.beginning.load();
  }

  /** The stored return hasn't come: a save now would overwrite what the user never saw. */
  protected get isAwaited(): boolean {
    return this.isEdit && !this.beginning.hasCome;
  }

  /** Without pages: if the answer told of more, the same customers would be listed without end. */
  protected readonly customers = (_page: number, text: string) =>
    this.kind.api.getCustomerList(1, text, 'no').pipe(map(answer => ({ ...answer, more: false })));

  /** The header of the open step, too, brings the rows back after a search that found none. */
  protected showStep(step: number): void {
    if (step === 2 && this.steps.open === 2) {
      this.showSoldItems(false);
    }
    this.steps.show(step);
  }

  protected showNotEditable(): void {
    void this.dialogs.toast('Editing not allowed in update.');
  }

  protected nextAndSave(): void {
    if (this.isAwaited) {
      void this.beginning.load();
      return;
    }
    this.steps.next(() => (this.steps.open === 1 ? this.hasCustomer() : this.hasLines()));
  }

  protected async unCheckAllSelected(): Promise<void> {
    const message = 'Are you sure you want to uncheck all selected item?';
    if (await this.dialogs.ask({ title: 'ALERT!', message })) {
      this.selection.keepStored();
      this.selection.checkSelectedItems(this.sold.list.items);
    }
  }

  protected async deleteSelectedItem(line: L): Promise<void> {
    const message = 'Do you want to remove item from invoice?';
    if (await this.dialogs.ask({ title: 'DELETE!', message })) {
      this.selection.remove(line);
      if (this.selection.lines.length === 0) {
        this.steps.show(2);
      }
    }
  }

  /** Checks the price of a line, and tells the user where it is wrong. */
  protected isPriced(line: L): boolean {
    const invoice = this.selection.rules.mispriced?.(line);
    if (invoice !== undefined) {
      const { stock_no } = this.selection.rules.stockOf(line);
      const text = this.texts.message('Save Invoice Event Message', stock_no);
      this.pro.showAlert('ALERT!', `${text}${invoice})`);
    }
    return invoice === undefined;
  }

  /** Saves the return. Of several lines without a price the last one is named. */
  protected saveInvoiceEvent(): Promise<void> {
    if (this.isAwaited) {
      return this.beginning.load();
    }
    const { lines } = this.selection;
    const {
      currentDate: date,
      remark: remarks,
      selectedCustomerObj: customer,
      phone_no,
    } = this.info;
    const header = { date, remarks, customer_id: customer?.id ?? '', phone_no, id: this.invoiceId };
    return this.saving.run({
      passes: () =>
        this.hasCustomer() &&
        this.hasLines() &&
        lines.toReversed().every(line => this.isPriced(line)),
      question: this.isEdit ? UPDATE : SAVE,
      post: () => this.kind.save(header, lines),
    });
  }

  /** Lists the sold items: from the first step always afresh, from the last if there are none. */
  private showSoldItems(isAfresh: boolean): void {
    const { sold } = this;
    const customer = this.info.selectedCustomerObj;
    if (customer && (isAfresh || sold.list.items.length === 0)) {
      sold.open(customer.id, { isBusy: isAfresh });
    } else {
      this.selection.checkSelectedItems(sold.list.items);
    }
  }

  private firstAnswer(): Observable<FirstAnswer<L>> {
    return this.isEdit
      ? bringing('stored', this.kind.stored(this.inoviceNo))
      : bringing('default_invoice_no', this.kind.api.getBasicDetalForNewSalesReturn());
  }

  private takeIn({ stored, default_invoice_no = '' }: FirstAnswer<L>): boolean {
    if (!stored) {
      this.info.invoice_no = default_invoice_no;
      return true;
    }
    if (!this.refusals.isWhole(stored)) {
      return false;
    }
    this.info.loadHeader(stored.header, stored.customer);
    this.selection.set(stored.lines(this.info.currency.now));
    if (this.steps.open === 2) {
      this.showSoldItems(true); // The user was on this step before the customer was known.
    }
    return true;
  }

  private hasCustomer(): boolean {
    return !!this.info.selectedCustomerObj || this.refusals.passes('Please select customer name.');
  }

  private hasLines(): boolean {
    return this.selection.lines.length > 0 || this.refusals.passes('Please select item.');
  }
}
