import {
  Directive,
  inject,
  Input,
  TemplateRef,
  ViewContainerRef,
  type DoCheck,
  type EmbeddedViewRef,
  type OnDestroy,
} from '@angular/core';

/** Rows that come and go together. As cards they fill whole lines of two, three or four. */
const SIZE = 12;

interface Context<T> {
  $implicit: readonly T[];
}

/** One copy of the template, and the rows for it. */
class Block<T> {
  private rows: readonly T[] = [];

  constructor(
    readonly element: HTMLElement,
    private readonly view: EmbeddedViewRef<Context<T>>,
  ) {}

  show(rows: readonly T[] = this.rows): void {
    this.rows = rows;
    this.view.context.$implicit = rows;
    this.element.style.height = '';
  }

  hide(height: number): void {
    this.view.context.$implicit = [];
    this.element.style.height = `${height}px`;
  }
}

/**
 * Keeps a long list as quick as a short one. `<div class="cards" *nearRows="let rows of items">`
 * stands there once for every few rows; while they are far from what the user sees, it is given
 * none and keeps its height.
 */
@Directive({ selector: '[nearRows]' })
export class NearRows<T> implements DoCheck, OnDestroy {
  private readonly template = inject<TemplateRef<Context<T>>>(TemplateRef);
  private readonly views = inject(ViewContainerRef);

  @Input({ required: true }) nearRowsOf!: readonly T[];
  private items: readonly T[] = [];
  private length = 0;
  private blocks: Block<T>[] = [];
  private observer?: Promise<IntersectionObserver>;

  static ngTemplateContextGuard<T>(_: NearRows<T>, context: unknown): context is Context<T> {
    return Boolean(context);
  }

  /** A list grows at its end, or is another one. */
  ngDoCheck(): void {
    const items = this.nearRowsOf;
    if (items !== this.items || items.length < this.length) {
      this.clear();
      this.items = items;
    }
    // The last block may have room for more.
    for (let i = Math.floor(this.length / SIZE); this.length < items.length; i++) {
      const rows = items.slice(i * SIZE, (i + 1) * SIZE);
      this.length = i * SIZE + rows.length;
      const block = this.blocks[i] ?? this.add();
      block.show(rows);
    }
  }

  ngOnDestroy(): void {
    this.clear();
  }

  private clear(): void {
    void this.observer?.then(observer => {
      observer.disconnect();
    });
    this.views.clear();
    this.blocks = [];
    this.length = 0;
  }

  private add(): Block<T> {
    const view = this.views.createEmbeddedView(this.template, { $implicit: [] });
    const element = view.rootNodes[0] as HTMLElement;
    const block = new Block(element, view);
    this.blocks.push(block);
    this.observer ??= this.observe(element.closest('ion-content'));
    void this.observer.then(observer => {
      observer.observe(element);
    });
    return block;
  }

  /** A screen above and one below still count as near. */
  private async observe(content: HTMLIonContentElement | null): Promise<IntersectionObserver> {
    const follow = (changes: IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting, boundingClientRect } of changes) {
        const block = this.blocks.find(({ element }) => element === target);
        if (isIntersecting) {
          block?.show();
        } else if (boundingClientRect.height > 0) {
          // Else the whole page is hidden.
          block?.hide(boundingClientRect.height);
        }
      }
    };
    const root = await content?.getScrollElement();
    return new IntersectionObserver(follow, { root, rootMargin: '200% 0px' });
  }
}
