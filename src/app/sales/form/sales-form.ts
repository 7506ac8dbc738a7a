import { Directive, ElementRef, inject } from '@angular/core';
import { catchError, forkJoin, map, of, switchMap, type Observable } from 'rxjs';
import type { NewSaleAnswer } from '../../api/document-records';
import { needed } from '../../api/needed';
import type { AnswerEnvelope, Id, SuggestionEntry } from '../../api/records';
import type { Question } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { Presence } from '../../core/pages/presence';
import type { TextKey } from '../../core/texts';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { DocumentForm } from '../../documents/form/document-form';
import type { DocumentLine } from '../../documents/form/document-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { inset } from '../../ui/inset';
import { firstPaidWithoutMethod } from '../money/terms';
import { PaymentDetail } from './payment-detail';
import { SaleDraft, type InvoiceMoney, type SaleRules } from './sale-draft';
import { saleRecord } from './sale-record';
import type { SalesFormKind, SalesRequests, StoredSale } from './sales-form-kind';

const WITHOUT_TERMS: TextKey =
  "The customer's payment terms did not come. Do you want to save without them?";

const LESS_ON_APPROVAL: TextKey =
  'The customer has less of this on approval by now. Please remove it, add it again and check what is sold:';

/** The sales invoice of every business: a document, and how it is paid. */
@Directive()
export abstract class SalesForm<L extends DocumentLine, R extends object> extends DocumentForm<
  L,
  R,
  NewSaleAnswer,
  StoredSale<L>
> {
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly presence = new Presence();
  private readonly pro = inject(ProSpecificLib);

  protected abstract override readonly requests: SalesRequests<L>;
  private readonly sale: SaleDraft<L>;
  /** The customer's terms, while they are on their way. */
  private coming?: Promise<void>;

  constructor(
    protected override readonly kind: SalesFormKind,
    goods: FormGoods<L, R>,
    rules: SaleRules<L>,
  ) {
    super(kind, goods, rules);
    const undivided = this.session.permission_dsc_ele_theme() === 1 ? rules.undivided : undefined;
    this.sale = new SaleDraft(this.info.currency, this.lines, kind.money, undivided);
  }

  override ngOnInit(): void {
    const { sale, isEdit, kind } = this;
    const payment = inset(PaymentDetail, { sale, isEdit, payableCaption: kind.payableCaption });
    this.lastStep = { ...payment, title: 'PAYMENT DETAIL', button: 'Payment Info' };
    this.isCustomerFixed = isEdit && kind.fixesCustomer;
    super.ngOnInit();
  }

  protected override get money(): InvoiceMoney {
    return this.sale.invoiceMoney;
  }

  protected override started(answer: NewSaleAnswer): void {
    this.sale.start(answer);
  }

  /** A form without currencies and taxes is of no use, unless something was entered meanwhile. */
  protected override async notStarted(): Promise<void> {
    const isOfNoUse = () => this.info.isUntouched && this.session.isUserLogedIn();
    if (isOfNoUse() && (await this.presence.isFree()) && isOfNoUse()) {
      await this.navigation.remove(this.page);
    }
  }

  protected override postedParts(stored: StoredSale<L>): unknown[] {
    return [...super.postedParts(stored), stored.dues, stored.taxes, this.overdrawnIn(stored)];
  }

  /** The stored lines that now sell more out of an approval than others have left there. */
  private overdrawnIn(stored: StoredSale<L>): (Id | undefined)[] {
    const { receptItemsList: lines } = this.lines;
    const now = lines.length > 0 ? stored.lines(this.money) : [];
    return now
      .filter(one =>
        lines.some(line => {
          const isRaised = this.takenFromApproval(line) > this.takenFromApproval(one);
          const isLess = this.isOverdrawn(line, one) || (isRaised && this.isLentAnew(line, one));
          return sameKey(line.id, one.id) && isLess;
        }),
      )
      .map(({ id }) => id);
  }

  private takenFromApproval(line: L): number {
    const { isSold = false, taken = 0 } = this.goods.onApproval?.(line) ?? {};
    return isSold ? taken : 0;
  }

  /** Whether the line sells what the customer had on approval when it was made, and `now` lacks. */
  private isOverdrawn(line: L, now: L): boolean {
    const [before, left] = [line, now].map(one => this.goods.onApproval?.(one));
    return !!before?.isSold && !!left && left.left < Math.min(before.taken, before.left);
  }

  /** What was returned is credited to the customer, who therefore stays. */
  protected override open(stored: StoredSale<L>): void {
    this.sale.load(stored);
    this.isCustomerFixed ||= this.lines.receptItemsList.some(({ lock }) => !!lock);
  }

  protected override renewed({ header, dues = [] }: StoredSale<L>): void {
    this.sale.money.receive(header, dues);
  }

  protected override currencyChosen(): void {
    super.currencyChosen();
    this.sale.money.currencyChanged();
  }

  /** A rate typed for the base currency changes no amount. */
  protected override rateTyped(): void {
    super.rateTyped();
    if (this.money.code !== this.session.baseCurrency.currency_code) {
      this.sale.money.currencyChanged();
    }
  }

  protected override customerChosen(customer?: SuggestionEntry): void {
    super.customerChosen(customer);
    if (customer && this.sale.asksTermsOf(customer.id)) {
      this.coming = this.addPayTermCustomerWise(customer);
    }
  }

  private async addPayTermCustomerWise(customer: SuggestionEntry): Promise<void> {
    const request = this.requests.terms(customer.id);
    const { answer } = await this.answers.ask(request, { blank: 'alert', others: 'nowhere' });
    if (customer === this.info.selectedCustomerObj) {
      const terms = answer?.terms?.map(({ CustomerTerm }) => CustomerTerm);
      this.sale.takeTerms(terms);
      this.coming = undefined;
    }
  }

  /**
   * Waits for the customer's terms, which are asked for again if they didn't come. False when the
   * user has closed the busy indicator, and may be doing something else.
   */
  private async isDoneWithTerms(customer: SuggestionEntry): Promise<boolean> {
    this.loader.startLoader();
    await (this.coming ??= this.addPayTermCustomerWise(customer));
    const isWaitedFor = this.loader.isLoaderShowing;
    this.loader.stopLoader();
    await this.pro.alertClosed();
    return isWaitedFor && this.presence.isHere;
  }

  protected override get question(): Question {
    return this.sale.lacksTerms ? { ...super.question, message: WITHOUT_TERMS } : super.question;
  }

  /** No invoice goes without its customer's terms only because these are slower than the user. */
  protected override async saveInvoiceHandler(): Promise<void> {
    const { selectedCustomerObj: customer } = this.info;
    if (!customer || !this.sale.lacksTerms || (await this.isDoneWithTerms(customer))) {
      await super.saveInvoiceHandler();
    }
  }

  protected override nextAndSave(): void {
    super.nextAndSave();
    if (this.steps.open === 3) {
      const { selectedCustomerObj: customer } = this.info;
      if (customer && this.sale.lacksTerms) {
        // They got no answer: the user shouldn't make up others in their place.
        this.coming ??= this.addPayTermCustomerWise(customer);
      }
      this.sale.cal_TotalPrice();
    }
  }

  protected override passes(): boolean {
    if (this.steps.open < 3) {
      return super.passes();
    }
    const term = this.isEdit ? undefined : firstPaidWithoutMethod(this.sale.money.paymntTerms);
    if (term) {
      const start = this.texts._translateLang('Please select payment method in term number ');
      this.pro.showAlert('REQUIRED!', `${start}${term} !`);
    }
    return !term;
  }

  protected post(): Observable<AnswerEnvelope> {
    const sold = this.lines.receptItemsList.filter(
      line => isBlank(line.id) && this.goods.onApproval?.(line).isSold,
    );
    return forkJoin([of(undefined), ...sold.map(line => this.hasLessOnApproval(line))]).pipe(
      map(found => found.find(Boolean)),
      switchMap(line => (line ? of(this.lessOnApproval(line)) : this.postInvoice())),
    );
  }

  /** Some of what the customer had when the line was made may have come back, or been sold. */
  private hasLessOnApproval(line: L): Observable<L | undefined> {
    const { goods, lines, customerId: customer_id } = this;
    const form = { selected_StockIds: [], customer_id };
    return needed(goods.item(lines.stockIdOf(line), 'id', form)).pipe(
      map(answer => {
        const item = answer.response === 'success' && goods.found(answer, 'id');
        const now = item && goods.takenIn(item);
        return now && (this.isOverdrawn(line, now) || this.isLentAnew(line, now))
          ? line
          : undefined;
      }),
      catchError(() => of(undefined)),
    );
  }

  /**
   * What is posted names the lines of approvals. Where one has gone and another has come, what the
   * latter has would be taken out of stock.
   */
  private isLentAnew(line: L, now: L): boolean {
    const [before = [], left = []] = [line, now].map(one => this.goods.onApproval?.(one).on);
    const lacks = (names: string[], others: string[]) => others.some(one => !names.includes(one));
    return lacks(left, before) && lacks(before, left);
  }

  private lessOnApproval(line: L): AnswerEnvelope {
    const words = this.texts._translateLang(LESS_ON_APPROVAL);
    return { response: 'error', message: `${words} ${String(this.goods.codeOf(line))}` };
  }

  private postInvoice(): Observable<AnswerEnvelope> {
    const { info, sale } = this;
    const basics = {
      date: info.currentDate,
      customer_id: this.customerId,
      remarks: info.remark,
      id: this.isEdit ? this.invoiceId : '',
    };
    return this.requests.save(saleRecord(basics, info.currency, sale.money), {
      lines: this.lines.receptItemsList,
      terms: sale.money.paymntTerms,
      taxes: sale.money.tax_headings,
    });
  }
}
