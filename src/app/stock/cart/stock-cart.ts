import { Directive, inject, ViewChild } from '@angular/core';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonFabList } from '@ionic/angular/ion-fab-list';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import type { TextKey } from '../../core/texts';
import { currencySymbol } from '../../core/values/currency';
import { MyCartProvider, type ItemCart } from '../../goods/cart/carts';
import { Thumb } from '../../goods/thumb';
import { parts } from '../../ui/parts';
import type { StockKind } from '../stock-kind';
import { cartTotal } from './cart-amounts';

/** What the template is made of, beside the `cart-entry` of the business. */
export const cartParts = [IonFab, IonFabButton, IonFabList, parts, Thumb];

const KINDS = {
  quotation: {
    picture: 'create-Quotation.png',
    question: 'Are you sure you want to create Quotation?',
  },
  approval: {
    picture: 'create-Approval.png',
    question: 'Are you sure you want to create Approval?',
  },
  sale: { picture: 'sales.png', question: 'Are you sure you want to create Invoice?' },
} as const;

/** A document that the cart becomes. */
interface CartDocument<R> {
  kind: keyof typeof KINDS;
  text: TextKey;
  form: PageRef<{ isFromCart?: boolean }>;
  /** A form that takes only some of the entries: how many, and what is said when it is none. */
  taken?: { count: (entries: R[]) => number; none: TextKey };
}

/** What the cart of a business says, reckons and leads to. */
export interface CartKind<R> {
  stock: StockKind<R>;
  home: PageRef;
  documents: CartDocument<R>[];
  pictures: 'assets/imgs/home_jewels/' | 'assets/imgs/home_gems/';
  words: { item: TextKey; items: TextKey; total: TextKey; deleteTitle: TextKey };
  /** How long the user reads that an entry is deleted, in milliseconds. */
  deletedFor: number;
  /** The amount that an entry adds to the total. */
  valueOf: (entry: R) => number;
  /** Completes an entry with all that the document forms read of it. */
  complete?: (entry: R) => R;
}

/** What is collected for a customer: quantities and prices can be changed before a document begins. */
@Directive()
export abstract class StockCartPage<R> {
  private readonly carts = inject(MyCartProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);

  @ViewChild(IonFab) private readonly fab?: IonFab;
  protected abstract readonly cartKind: CartKind<R>;
  protected readonly symbol = currencySymbol(inject(LoginUserSessionProvider).baseCurrency.unicode);
  protected readonly kinds = KINDS;
  /** The entries, in the order in which they are stored. */
  protected itemList: R[] = [];

  /** Reads the cart anew: entries may have come or gone on the pages above. */
  ionViewWillEnter(): void {
    const { complete = (entry: R) => entry } = this.cartKind;
    this.itemList = this.cart.items.map(complete);
    this.cart.items = this.itemList;
  }

  protected get totalAmount(): number {
    return cartTotal(this.itemList.map(this.cartKind.valueOf));
  }

  /** Stores an entry after every change in its fields. */
  protected store(entry: R): void {
    const { complete = () => entry } = this.cartKind;
    this.cart.replace(complete(entry));
  }

  protected async deleteItem(entry: R): Promise<void> {
    const message = 'Are you sure you want to delete item?';
    if (await this.confirm(this.cartKind.words.deleteTitle, message)) {
      this.cart.remove(this.cartKind.stock.stockOf(entry).id);
      this.itemList = this.itemList.filter(other => other !== entry);
      void this.dialogs.toast('Deleted successfully', { duration: this.cartKind.deletedFor });
    }
  }

  protected async emptyCart(): Promise<void> {
    if (await this.confirm('EMPTY CART!', 'Are you sure you want to empty cart?')) {
      this.cart.items = [];
      this.itemList = [];
    }
  }

  protected goToJewelsStock(): void {
    void this.navigation.pop();
  }

  protected hideFab(): void {
    void this.fab?.close();
  }

  /** Opens a form, which takes its lines out of the cart, and empties that once it is saved. */
  protected async create({ kind, form, taken }: CartDocument<R>): Promise<void> {
    this.hideFab();
    if (taken?.count(this.itemList) === 0) {
      this.pro.tell(taken.none);
    } else if (await this.confirm('ALERT!', KINDS[kind].question)) {
      this.loader.startLoader(); // The form ends it.
      await this.navigation.setRoot(this.cartKind.home);
      await this.navigation.push(form, { isFromCart: true });
    }
  }

  private confirm(title: TextKey, message: TextKey): Promise<boolean> {
    return this.dialogs.ask({ title, message, yes: 'Ok', no: 'Cancel' });
  }

  private get cart(): ItemCart<R> {
    return this.cartKind.stock.cart(this.carts);
  }
}
