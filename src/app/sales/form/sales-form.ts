import { DestroyRef, Directive, inject, type OnInit } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../../api/answers';
import type { NewSaleAnswer } from '../../api/document-records';
import type { Id } from '../../api/records';
import { postedDate } from '../../core/dates';
import { sameKey } from '../../core/same-key';
import { LoginUserSessionProvider } from '../../core/session';
import { singly } from '../../core/singly';
import { Texts, type TextKey } from '../../core/texts';
import { CurrencyFields } from '../../documents/form/currency-fields';
import { CustomerField } from '../../documents/form/customer-field';
import { DocumentForm } from '../../documents/form/document-form';
import { StockField } from '../../documents/form/stock-field';
import type { StockPicker } from '../../documents/form/stock-picker';
import { DateButton } from '../../ui/fields/date-button';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import { StepHeaders } from '../../ui/step-headers';
import { firstPaidWithoutMethod } from '../money/terms';
import { PaymentDetail } from './payment-detail';
import { SaleDraft } from './sale-draft';
import type { SaleLine, SaleRules } from './sale-lines';
import { saleRecord } from './sale-record';
import type { SalesKind, SalesRequests, StoredSale } from './sales-kind';

export const salesFormParts = [
  CurrencyFields,
  CustomerField,
  DateButton,
  FormsModule,
  IonFooter,
  IonTextarea,
  MoneyPipe,
  parts,
  PaymentDetail,
  StepHeaders,
  StockField,
];

/**
 * The sales invoice of every line: who buys, what is sold, how it is paid. `L` is one of its lines,
 * `R` an item as it is picked.
 */
@Directive()
export abstract class SalesForm<L extends SaleLine, R extends object>
  extends DocumentForm
  implements OnInit
{
  private readonly answers = inject(Answers);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly session = inject(LoginUserSessionProvider);
  protected readonly texts = inject(Texts);

  protected abstract readonly requests: SalesRequests<L>;
  protected abstract readonly picker: StockPicker<R>;
  protected readonly sale: SaleDraft<L>;
  protected readonly steps: TextKey[] = ['BASIC INFO', 'ITEMS LIST', 'PAYMENT DETAIL'];
  protected readonly today = postedDate(new Date());

  /* eslint-disable @angular-eslint/prefer-inject -- The page of a line hands over what is its own. */
  constructor(
    protected readonly kind: SalesKind,
    rules: SaleRules<L>,
  ) {
    /* eslint-enable @angular-eslint/prefer-inject */
    super();
    const isDivided = kind.mayDivide && this.session.permission_dsc_ele_theme() === 1;
    this.sale = new SaleDraft(this.currency, kind.money, rules, isDivided);
  }

  /** The parts of a stored invoice; undefined when the answer has none. */
  protected abstract stored(answer: NewSaleAnswer): StoredSale<L> | undefined;
  /** What the line's cart holds, as far as it can be sold, from the top line to the last. */
  protected abstract cartLines(): L[];
  protected abstract emptyCart(): void;
  /** The line's stock list, to pick from. */
  protected abstract advanceSearch(): void;
  /** What a scan of the line's item reads. */
  protected abstract codeOf(line: L): unknown;

  ngOnInit(): void {
    void (this.isEdit ? this.loadStored() : this.loadNew());
  }

  ionViewWillEnter(): void {
    this.picker.takePicksIn();
  }

  /** What the headers say of the steps that are passed. */
  protected get summaries(): (string | undefined)[] {
    const items = `${this.sale.lines.totalItems} ${this.texts._translateLang('Items')}`;
    return [this.selectedCustomerObj?.data_element, items];
  }

  protected get customerId(): Id {
    return this.selectedCustomerObj?.id ?? '';
  }

  protected get isBaseCurrency(): boolean {
    const base = this.session.getUserSessionData()?.currency_data.Currency;
    return this.currency.selectedCurrencyCode === base?.currency_code;
  }

  private async loadNew(): Promise<void> {
    const { answer } = await this.answers.load(this.requests.newSale(), 'alert');
    if (answer) {
      this.sale.takeOptions(answer);
      const base = this.session.getUserSessionData()?.currency_data.Currency;
      this.currency.choose(base?.currency_code ?? '');
      this.invoice_no = answer.default_invoice_no ?? '';
      if (this.kind.shippingFollows) {
        this.sale.money.rememberShippingCurrency();
      }
      if (this.isFromCart) {
        this.sale.takeIn(this.cartLines().reverse());
      }
    } else if (!this.destroyRef.destroyed && this.session.isUserLogedIn()) {
      // Without currencies and taxes the form is of no use, unless it is gone already.
      await this.navigation.pop();
    }
  }

  private async loadStored(): Promise<void> {
    const { answer } = await this.answers.load(this.requests.storedSale(this.inoviceNo), 'alert');
    const stored = answer && this.stored(answer);
    if (stored) {
      const { header, customer } = stored;
      this.invoice_no = header.invoice_no;
      this.currentDate = header.date;
      this.remark = header.remarks ?? '';
      this.selectedCustomerObj = { id: customer.id, data_element: customer.customer_name };
      this.sale.takeOptions(answer, stored.taxes);
      this.sale.load(stored);
    }
  }

  protected openQrScanner(): void {
    const { sale } = this;
    void this.picker.openQrScanner<L>({
      lineWith: code =>
        sale.lines.receptItemsList.findLast(line => sameKey(this.codeOf(line), code)),
      remove: line => {
        sale.remove(line);
      },
    });
  }

  protected async deleteItem(line: L): Promise<void> {
    if (await this.dialogs.ask({ title: 'DELETE!', message: 'Do you want to delete item?' })) {
      this.sale.remove(line);
    }
  }

  protected async addPayTermCustomerWise(): Promise<void> {
    const customer = this.selectedCustomerObj;
    if (customer) {
      const { answer } = await this.answers.ask(this.requests.terms(customer.id), 'nowhere');
      if (answer?.terms && customer === this.selectedCustomerObj) {
        this.sale.money.takeTermsOf(answer.terms.map(({ CustomerTerm }) => CustomerTerm));
      }
    }
  }

  protected nextAndSave(): void {
    const refusal = this.openStep === 1 ? this.basicInfovalidation() : this.itemsValidation();
    if (refusal) {
      this.pro.showAlert('ALERT!', refusal);
      return;
    }
    this.showStep(this.openStep + 1);
    if (this.openStep === 3) {
      this.sale.money.updateSubTotal();
    }
  }

  private basicInfovalidation(): string | undefined {
    if (!String(this.currency.currencyRate).trim()) {
      return this.texts._translateLang('Please enter currency rate.');
    }
    return this.selectedCustomerObj
      ? undefined
      : this.texts._translateLang('Please select customer name.');
  }

  /** Why the lines can't be sold as they stand, in the user's language. */
  protected itemsValidation(): string | undefined {
    return this.sale.lines.totalItems ? undefined : this.texts._translateLang('Please add item.');
  }

  protected readonly saveInvoiceHandler = singly(async () => {
    const term = this.isEdit ? undefined : firstPaidWithoutMethod(this.sale.money.paymntTerms);
    if (term) {
      const start = this.texts._translateLang('Please select payment method in term number ');
      this.pro.showAlert('REQUIRED!', `${start}${term} !`);
      return;
    }
    const question = this.isEdit
      ? ({ title: 'UPDATE!', message: 'Do you want to update?' } as const)
      : ({ title: 'SAVE!', message: 'Do you want to save?' } as const);
    if (await this.dialogs.ask({ ...question, yes: 'Ok' })) {
      await this.saveInvoice();
    }
  });

  private async saveInvoice(): Promise<void> {
    const { lines, money } = this.sale;
    const basics = {
      date: this.currentDate,
      customer_id: this.customerId,
      remarks: this.remark,
      id: this.isEdit ? this.invoiceId : '',
    };
    const saving = this.requests.save(saleRecord(basics, this.currency, money), {
      lines: lines.receptItemsList,
      terms: money.paymntTerms,
      taxes: money.tax_headings,
    });
    const { answer } = await this.answers.load(saving, 'list');
    if (answer) {
      await this.dialogs.success({ words: answer.message ?? '' });
      if (this.isFromCart) {
        this.emptyCart();
      }
      await this.leave(this.kind.list);
    }
  }
}
