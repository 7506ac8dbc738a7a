import { Directive, inject, Input, type OnInit } from '@angular/core';
import type { Observable } from 'rxjs';
import { NewestAnswer } from '../../api/newest-answer';
import type { AnswerEnvelope, Id, PagedAnswer } from '../../api/records';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { OneAtATime } from '../../core/messages/one-at-a-time';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';
import { sameKey } from '../../core/values/same-key';
import { MyCartProvider, type ItemCart } from '../../goods/cart/carts';
import { Picks } from '../../goods/grid/picks';
import type { StockGrid } from '../../goods/grid/stock-grid';
import type { StockKind } from '../stock-kind';

/** Marks that the list adds to a record: it is in the cart, or picked for the document form. */
export interface Marks {
  check?: boolean;
  isAdded?: boolean;
}

/**
 * The stock of a business: to browse, with a cart to fill, or as the picker of a document form, which
 * takes its new items from `currentAddedIvoiceItems`.
 */
@Directive()
export abstract class StockBrowserPage<R extends Marks> implements OnInit {
  protected readonly navigation = inject(Navigation);
  private readonly carts = inject(MyCartProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly newest = new NewestAnswer();
  private readonly pro = inject(ProSpecificLib);

  /** A document form picks its items here. */
  @Input() invoiceFilter = false;
  /** The items that the form has already, which the server leaves out. */
  @Input() selected_StockIds: readonly Id[] = [];
  @Input() allStock = false;

  protected abstract readonly kind: StockKind<R>;
  protected abstract readonly grid: StockGrid<R, { not_in_ids?: string }, PagedAnswer>;
  protected abstract readonly heading: TextKey;
  /** The kind of stock that the server lists. */
  protected abstract readonly recordListType: string;
  /** The number on the cart's button: a new object each time that it turns. */
  protected badge?: { count: number };
  private readonly picks = new Picks<R>(record => this.kind.stockOf(record));
  private readonly added = new OneAtATime();
  private readonly deleted = new OneAtATime();

  /** Asks for what the document form needs of an item, if that is still to be had. */
  protected abstract lookUp(row: R): Observable<AnswerEnvelope & { record: R | undefined }>;

  ngOnInit(): void {
    this.grid.source.filter.not_in_ids = this.selected_StockIds.join(',');
  }

  ionViewWillEnter(): void {
    void this.grid.open();
  }

  /** Marks new rows for the grid, and counts the cart unless the user is typing. */
  protected readonly mark = (rows: R[]): void => {
    const { cart } = this;
    const inCart = cart.keys();
    for (const row of rows) {
      row.check = inCart.some(key => sameKey(key, cart.keyOf(row)));
      row.isAdded = this.picks.holds(row);
    }
    if (!this.grid.isSearching) {
      this.showTotalForCart();
    }
  };

  protected itemDetail(row: R): void {
    void this.navigation.push(this.kind.detailPage, {
      itemIdParam: this.cart.keyOf(row),
      parent: 'Active',
      isForAddEdit: this.invoiceFilter,
      stockType: this.recordListType,
    });
  }

  protected editStock(row: R): void {
    const stock_no = this.cart.keyOf(row);
    void this.navigation.push(this.kind.formPage, { isEdit: true, stock_no });
  }

  protected cartList(): void {
    void this.navigation.push(this.kind.cartPage);
  }

  protected addToCart(row: R): void {
    row.check = true;
    this.cart.add(this.kind.forCart(row, this.kind.photoOf(row)));
    this.added.close();
    this.added.open(() => this.toast('Added into cart'));
    this.showTotalForCart();
  }

  protected removeFromCart(row: R): void {
    row.check = false;
    this.cart.remove(this.kind.stockOf(row).id);
    this.deleted.close();
    this.deleted.open(() => this.toast('Deleted from cart'));
    this.showTotalForCart();
  }

  /** Opens the item's detail to confirm a pick. */
  protected async addPick(row: R): Promise<void> {
    const { answer } = await this.newest.load(this.lookUp(row), 'alert');
    if (answer && !answer.record) {
      this.pro.tell('Stock Detail is not avilable!');
    } else if (answer?.record) {
      const isAdded = await this.navigation.modal(this.kind.detailPage, {
        itemDetail: { stock_data: answer.record },
        isForAddEdit: true,
        receiptItemDetail: true,
      });
      if (isAdded) {
        this.picks.confirm(row, 'Stock Added Message', this.kind.numberOf(row));
      }
    }
  }

  protected removePick(row: R): void {
    this.picks.takeBack(row);
  }

  private get cart(): ItemCart<R> {
    return this.kind.cart(this.carts);
  }

  /** Turns the number on the cart's button, which shows nothing while the cart is empty. */
  private showTotalForCart(): void {
    const count = this.cart.items.length;
    if (count > 0 || this.badge?.count) {
      this.badge = { count };
    }
  }

  private toast(message: TextKey): Promise<HTMLIonToastElement> {
    return this.dialogs.toast(message, {
      duration: 1000,
      position: 'middle',
      cssClass: TOAST.done,
    });
  }
}
