import { Directive, inject, Input, ViewChildren, type OnInit, type QueryList } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { NewDocumentAnswer } from '../../api/document-records';
import { bringing } from '../../api/outcome';
import type { AnswerEnvelope, Id, SuggestionEntry } from '../../api/records';
import { LoginUserSessionProvider } from '../../core/session/session';
import { Texts, type TextKey } from '../../core/texts';
import { mobileNoPattern } from '../../core/values/patterns';
import { Beginning } from '../../ui/beginning';
import type { Inset } from '../../ui/inset';
import { saveQuestion, Saving } from '../../ui/saving';
import { Steps } from '../../ui/steps';
import type { FormGoods } from '../picking/form-goods';
import { StockPicker } from '../picking/stock-picker';
import { BasicInfo } from './basic-info';
import type { InCurrency } from './document-currency';
import { DocumentLines, type DocumentLine, type LineRules } from './document-lines';
import type { FormKind, FormRequests, LastStep, StoredDocument } from './form-kind';
import type { LineCard } from './line-card';
import { Refusals } from './refusals';

/**
 * The form of a sale, an approval or a quotation: whom it is for, then its lines. `L` is one of
 * them, `R` an item as it is picked, `A` the answer of a load and `S` the stored document in it.
 */
@Directive()
export abstract class DocumentForm<
  L extends DocumentLine,
  R extends object,
  A extends NewDocumentAnswer,
  S extends StoredDocument<L> = StoredDocument<L>,
> implements OnInit {
  protected readonly answers = inject(Answers);
  protected readonly refusals = inject(Refusals);
  protected readonly session = inject(LoginUserSessionProvider);
  protected readonly texts = inject(Texts);

  /** The items of the cart become the first lines. */
  @Input() isFromCart = false;
  @Input() isEdit = false;
  /** The number of the document to change, and the id under which it is saved. */
  @Input() inoviceNo = '';
  @Input() invoiceId: Id = '';
  /** "dashboard" when the home opened the form. */
  @Input() parent = '';

  @ViewChildren('card') private readonly cards!: QueryList<LineCard<L>>;
  protected readonly mobileNoPattern = mobileNoPattern;
  protected readonly info = new BasicInfo();
  protected readonly lines: DocumentLines<L>;
  protected readonly picker: StockPicker<L, R>;
  protected readonly steps: Steps;
  private readonly saving = new Saving();
  protected readonly beginning = new Beginning<A>({
    read: () => this.firstAnswer(),
    takeIn: answer => this.takeIn(answer),
    failed: () => !this.isEdit && this.notStarted?.(),
  });

  protected abstract readonly requests: FormRequests<A>;
  /** Fields of the page's own, between the creation date and the currency. */
  protected readonly furtherFields?: Inset;
  protected lastStep?: LastStep;
  /** Whether customer and phone number stay as they are. */
  protected isCustomerFixed = false;

  constructor(
    protected readonly kind: FormKind,
    protected readonly goods: FormGoods<L, R>,
    rules: LineRules<L>,
  ) {
    const { cancelQuestion = 'Are you sure you want to cancel invoice?' } = kind;
    this.steps = new Steps({ question: cancelQuestion, scrollsBack: kind.scrollsBack });
    this.lines = new DocumentLines(rules, () => this.money);
    this.picker = new StockPicker(
      goods,
      this.lines,
      this.steps,
      () => this.customerId,
      this.saving,
    );
  }

  /** The parts of a stored document; undefined when the answer has none. */
  protected abstract stored(answer: A): S | undefined;
  protected abstract post(): Observable<AnswerEnvelope>;
  /** Takes in what a new document has beside its basic info. */
  protected started?(answer: A): void;
  /** What to do when a new document got no answer. */
  protected notStarted?(): unknown;
  /** What `furtherFields` lack, for the user. */
  protected furtherRefusal?(): TextKey | undefined;

  ngOnInit(): void {
    void this.beginning.load();
  }

  ionViewWillEnter(): void {
    this.picker.takePicksIn();
  }

  /** The document's currency and rate, by which its lines are priced. */
  protected get money(): InCurrency {
    return this.info.currency.now;
  }

  protected get customerId(): Id {
    return this.info.selectedCustomerObj?.id ?? '';
  }

  /** The stored document hasn't come: a save now would overwrite what the user never saw. */
  protected get isAwaited(): boolean {
    return this.isEdit && !this.beginning.hasCome;
  }

  protected get titles(): TextKey[] {
    return ['BASIC INFO', 'ITEMS LIST', ...(this.lastStep ? [this.lastStep.title] : [])];
  }

  /** What the headers say of the steps that are passed. */
  protected get summaries(): (string | undefined)[] {
    const items = `${this.lines.totalItems} ${this.texts._translateLang('Items ')}`;
    return [this.info.selectedCustomerObj?.data_element, items];
  }

  private firstAnswer(): Observable<A> {
    return this.isEdit
      ? bringing(answer => this.stored(answer), this.requests.stored(this.inoviceNo))
      : bringing('currency_list', this.requests.blank());
  }

  private takeIn(answer: A): boolean {
    const stored = this.isEdit ? this.stored(answer) : undefined;
    if (stored && !this.refusals.isWhole(stored)) {
      return false;
    }
    if (stored) {
      this.info.load(answer, stored);
      this.open(stored);
    } else {
      this.info.start(answer, this.session.baseCurrency);
      this.lines.showReceiptItemsList(this.isFromCart ? this.goods.cartLines().reverse() : []);
      this.started?.(answer);
    }
    return true;
  }

  /** Takes in what a stored document has beside its basic info. */
  protected open(stored: S): void {
    this.lines.showReceiptItemsList(stored.lines(this.money));
  }

  protected dateChosen(day: string): void {
    this.refusals.passes(this.info.takeDate(day));
  }

  protected customerChosen(customer?: SuggestionEntry): void {
    this.info.takeCustomer(customer);
  }

  protected nextAndSave(): void {
    if (this.beginning.hasCome) {
      this.steps.next(() => this.passes());
    } else {
      void this.beginning.load();
    }
  }

  /** The check of the open step, which tells the user what is wrong. */
  protected passes(): boolean {
    const { info, kind, lines, refusals } = this;
    if (this.steps.open === 1) {
      // A fixed customer's phone number can't be filled in, and isn't asked for.
      const asked = this.isCustomerFixed ? {} : kind;
      return refusals.passes(info.basicInfovalidation(asked, this.furtherRefusal?.()));
    }
    return lines.totalItems || kind.mayBeEmpty
      ? refusals.linesPass(lines.fault, this.cards.toArray())
      : refusals.passes('Please add item.');
  }

  protected saveInvoiceHandler(): Promise<void> {
    return this.saving.run({
      passes: () => this.passes(),
      question: saveQuestion(this.isEdit, 'Ok'),
      post: () => this.post(),
      saved: () => {
        this.saved();
      },
      successor: this.parent === 'dashboard' || this.isFromCart ? this.kind.list : undefined,
    });
  }

  /** Called as soon as the server has saved. The cart is empty once a document was made of it. */
  protected saved(): void {
    if (this.isFromCart) {
      this.goods.emptyCart();
    }
  }
}
