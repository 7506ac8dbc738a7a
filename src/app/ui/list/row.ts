import {
  afterNextRender,
  Directive,
  inject,
  Input,
  NgZone,
  TemplateRef,
  ViewContainerRef,
  type DoCheck,
  type EmbeddedViewRef,
  type OnDestroy,
} from '@angular/core';
import { bandsOf, guessed, stretchBetween, updated, type Band, type Stretch } from './row-bands';

interface Context<T> {
  $implicit: T;
}

const ALL: Stretch = { from: 0, to: Infinity, before: 0, after: 0 };
/** How many screens of rows there are above and below the one that is seen. */
const KEPT = 3;

/**
 * `<article *row="let item of list">` repeats as `@for` does, but keeps only the rows near the
 * screen: a list stays quick however far it is read. The element around the rows holds nothing
 * else; its padding takes the place of those that are not there.
 */
@Directive({ selector: '[row][rowOf]' })
export class Row<T> implements DoCheck, OnDestroy {
  private readonly anchor = inject(ViewContainerRef);
  private readonly template = inject<TemplateRef<Context<T>>>(TemplateRef);
  private readonly zone = inject(NgZone);

  /** A `PagedList`, or whatever else has `items`. Another array is another list. */
  @Input({ required: true }) rowOf!: { readonly items: readonly T[] };
  /** How many rows of a long list come first: more than any screen holds, in up to four columns. */
  @Input() rowFirst = 48;
  private first?: Stretch;
  private items?: readonly T[];
  private views: EmbeddedViewRef<Context<T>>[] = [];
  private stretch = ALL;
  /** The bands of all rows that were ever laid out or guessed at, from the first one on. */
  private bands: Band[] = [];
  private scroller?: HTMLElement;
  private readonly onScroll = (): void => {
    this.follow();
  };

  constructor() {
    afterNextRender(() => void this.listen());
  }

  static ngTemplateContextGuard<T>(_row: Row<T>, context: unknown): context is Context<T> {
    return context !== undefined;
  }

  ngDoCheck(): void {
    if (this.items !== this.rowOf.items) {
      this.items = this.rowOf.items;
      this.bands = [];
      this.first = { ...ALL, to: this.rowFirst };
      this.place(this.items.length > this.rowFirst ? this.first : ALL);
    }
    this.repeat(this.items.slice(this.stretch.from, this.stretch.to));
  }

  ngOnDestroy(): void {
    this.scroller?.removeEventListener('scroll', this.onScroll);
  }

  private get box(): HTMLElement {
    return (this.anchor.element.nativeElement as Comment).parentNode as HTMLElement;
  }

  private async listen(): Promise<void> {
    this.scroller = await this.box.closest('ion-content')?.getScrollElement();
    // Outside the zone, or each step would check every page of the app.
    this.zone.runOutsideAngular(() => {
      this.scroller?.addEventListener('scroll', this.onScroll, { passive: true });
    });
  }

  private place(stretch: Stretch): void {
    this.stretch = stretch;
    this.box.style.paddingTop = stretch.before ? `${stretch.before}px` : '';
    this.box.style.paddingBottom = stretch.after ? `${stretch.after}px` : '';
  }

  private repeat(items: readonly T[]): void {
    const wanted = new Set(items);
    this.drop(this.views.filter(view => !wanted.has(view.context.$implicit)));
    items.forEach((item, index) => {
      if (this.views[index]?.context.$implicit !== item) {
        const view = this.anchor.createEmbeddedView(this.template, { $implicit: item }, index);
        this.views.splice(index, 0, view);
      }
    });
    this.drop(this.views.slice(items.length)); // Rows that have changed places were made anew.
  }

  private drop(views: readonly EmbeddedViewRef<Context<T>>[]): void {
    views.forEach(view => {
      view.destroy();
    });
    this.views = this.views.filter(view => !view.destroyed);
  }

  /** Moves the stretch along before the user comes to its end, and when it has grown long. */
  private follow(): void {
    const screen = this.scroller?.clientHeight ?? 0;
    const box = this.box.getBoundingClientRect();
    if (box.height === 0) {
      return; // The list is hidden while something else in the page scrolls.
    }
    const top = (this.scroller?.getBoundingClientRect().top ?? 0) - box.top;
    const above = top - this.stretch.before;
    const below = box.height - this.stretch.after - top - screen;
    const isShort = (room: number, hidden: number): boolean => hidden > 0 && room < screen;
    if (
      this.stretch === this.first ||
      isShort(above, this.stretch.before) ||
      isShort(below, this.stretch.after) ||
      Math.max(above, below) > 2 * KEPT * screen
    ) {
      this.measure();
      const next = stretchBetween(this.bands, top - KEPT * screen, top + (KEPT + 1) * screen);
      this.zone.run(() => {
        this.place(next);
      });
    }
  }

  private measure(): void {
    const rows = this.views.map(view => (view.rootNodes[0] as HTMLElement).getBoundingClientRect());
    const tops = rows.map(row => row.top);
    const bands = bandsOf(tops, Math.max(...rows.map(row => row.bottom)));
    if (this.stretch === this.first) {
      this.bands = guessed(bands, this.rowOf.items.length);
      return;
    }
    // Where more rows follow, the height of the last band is known from before, with its gap.
    const known = this.stretch.after > 0 ? bands.slice(0, -1) : bands;
    this.bands = updated(this.bands, this.stretch.from, known);
  }
}
