import { DestroyRef, Directive, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { Panel } from '../../api/panel';
import type { AnswerEnvelope, Id } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { closesWith, Navigation } from '../../core/pages/navigation';
import { singly } from '../../core/pages/singly';
import { Texts, type TextKey } from '../../core/texts';
import { MyCartProvider, type ItemCart } from '../../goods/cart/carts';
import { Picks } from '../../goods/grid/picks';
import { ItemDetailBar } from '../../goods/sheet/item-detail-bar';
import type { StockFacts } from '../../goods/sheet/stock-facts';
import { StockSheet } from '../../goods/sheet/stock-sheet';
import { LoadPanel } from '../../ui/list/load-panel';
import { parts } from '../../ui/parts';
import { CartButton } from '../cart/cart-button';
import type { StockDetailParams, StockKind } from '../stock-kind';

/** What the shared template is made of. */
export const detailParts = [
  CartButton,
  IonFooter,
  IonSkeletonText,
  ItemDetailBar,
  LoadPanel,
  parts,
  StockSheet,
];

/** A button beside the facts, or the one at the foot. Without an item it does nothing. */
export interface DetailAction<R> {
  text: TextKey;
  picture: string;
  run: (record: R) => unknown;
  isQuiet?: boolean;
  isDisabled?: boolean;
}

/** One item of the stock. The parameters say for what purpose it is shown. */
@Directive()
export abstract class StockDetailPage<
  R extends object,
  A extends AnswerEnvelope & { stock_data?: R },
>
  implements OnInit, StockDetailParams
{
  private readonly answers = inject(Answers);
  private readonly carts = inject(MyCartProvider);
  protected readonly dialogs = inject(Dialogs);
  private readonly life = inject(DestroyRef);
  protected readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);
  readonly close = closesWith<true>();

  @Input() itemIdParam: Id = '';
  @Input() itemDetail?: { stock_data: R };
  @Input() parent?: StockDetailParams['parent'];
  @Input() stockType = 'active';
  @Input() isForAddEdit = false;
  @Input() receiptItemDetail = false;
  @Input() viewdetailModel = false;

  protected abstract readonly kind: StockKind<R>;
  /** Whether an item to look at has the page's own bar above it, and not the cross alone. */
  protected readonly viewHasPageBar: boolean = false;
  /** Whether a new try shows grey bars again. */
  protected readonly showsSkeletonAgain: boolean = false;

  protected readonly panel = new Panel('alert');
  protected record?: R;
  protected item?: StockFacts;
  protected isPlaceholderShowing = true;
  protected isRecordNotFound = false;
  protected badge = { count: 0 };
  protected isInCart = false;
  private isSelectedForInvoice = false;
  private readonly picks = new Picks<R>(record => this.kind.stockOf(record));

  protected abstract getStockItemDetailApi(): Observable<A>;
  /** `answer` is what came with a record that was loaded. */
  protected abstract factsOf(record: R, answer?: A): StockFacts;
  protected abstract readonly showHistroyOfItem: (record: R) => unknown;

  ngOnInit(): void {
    if (this.itemDetail) {
      this.show(this.itemDetail.stock_data);
    }
  }

  ionViewWillEnter(): void {
    if (!this.record) {
      void this.load();
    }
    this.showCartTotal();
  }

  protected get hasPageBar(): boolean {
    return !this.receiptItemDetail && (this.viewHasPageBar || !this.viewdetailModel);
  }

  protected get hasCartButton(): boolean {
    return this.parent === 'Active' && !this.isForAddEdit && this.badge.count > 0;
  }

  protected get tools(): DetailAction<R>[] {
    const { showHistroyOfItem: run } = this;
    return [{ text: 'History', picture: 'assets/imgs/history.png', run }];
  }

  protected get footAction(): DetailAction<R> | undefined {
    if (this.receiptItemDetail || this.viewdetailModel || this.parent !== 'Active') {
      return undefined;
    }
    if (this.isForAddEdit) {
      const text = this.isSelectedForInvoice ? 'Already Added To Invoice' : 'Add To Invoice';
      return { text, picture: 'assets/imgs/add_item.png', run: this.addItemToInvoice };
    }
    return {
      text: this.isInCart ? 'Remove From Cart' : 'Add To Cart',
      picture: 'assets/imgs/cart-icon.png',
      run: this.addToCart,
      isQuiet: this.isInCart,
      isDisabled: this.record && this.kind.isLost(this.record),
    };
  }

  protected cartList(): void {
    void this.navigation.push(this.kind.cartPage);
  }

  /** Leaves the detail unless the user has: by a page, or by the modal that began with it. */
  protected async mayBeLetter(picked?: true): Promise<void> {
    if (!this.life.destroyed && !(await this.navigation.pop())) {
      await this.close(picked);
    }
  }

  protected readonly addItemToInvoice = singly(async (record: R) => {
    if (this.picks.holds(record)) {
      await this.dialogs.failure('Product already added.');
      await this.mayBeLetter();
      return;
    }
    this.pro.currentAddedIvoiceItems.push(this.kind.forForm(record, this.item?.photos[0]));
    if (this.pickToast > 0) {
      const words = this.texts.message('Stock Added Message', this.kind.numberOf(record));
      void this.dialogs.toast({ words }, { duration: this.pickToast, position: 'middle' });
    }
    await this.mayBeLetter(true);
  });

  /** How long a toast tells of a pick, in milliseconds. A modal leaves that to its opener. */
  protected get pickToast(): number {
    return this.parent === 'Active' ? 1000 : 0;
  }

  private readonly addToCart = (record: R): void => {
    if (this.isInCart) {
      this.cart.remove(this.kind.stockOf(record).id);
    } else {
      this.cart.add(this.kind.forCart(record, this.item?.photos[0]));
    }
    this.showCartTotal();
  };

  protected showCartTotal(): void {
    this.badge = { count: this.cart.items.length };
    this.isInCart = this.cart.holds(this.itemIdParam);
  }

  protected get cart(): ItemCart<R> {
    return this.kind.cart(this.carts);
  }

  /** Loads the item. A user who has left hears no more of it. */
  protected async load(): Promise<void> {
    this.isPlaceholderShowing ||= this.showsSkeletonAgain;
    const request = this.getStockItemDetailApi().pipe(takeUntilDestroyed(this.life));
    const { answer, dealtWith } = await this.answers.ask(request, this.panel);
    this.isPlaceholderShowing = false;
    const record = answer?.stock_data;
    // Some servers write an item that isn't there as an empty list.
    if (record && Object.keys(record).length > 0) {
      this.show(record, answer);
      this.isSelectedForInvoice = this.isForAddEdit && this.picks.holds(record);
    }
    this.isRecordNotFound = !this.record && !dealtWith;
  }

  private show(record: R, answer?: A): void {
    this.record = record;
    this.item = this.factsOf(record, answer);
  }
}
