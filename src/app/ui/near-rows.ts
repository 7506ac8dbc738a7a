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

/** One copy of the template, with the rows that it shows when it is near. */
class Block<T> {
  rows: readonly T[] = [];

  constructor(
    readonly element: HTMLElement,
    private readonly view: EmbeddedViewRef<Context<T>>,
    public isNear: boolean,
  ) {}

  /** `height` is what the rows take, or 0 when that isn't known: then they have to be there. */
  draw(height: number): void {
    const isEmpty = !this.isNear && height > 0;
    this.view.context.$implicit = isEmpty ? [] : this.rows;
    this.element.style.height = isEmpty ? `${height}px` : '';
  }
}

/**
 * Keeps a long list as quick as a short one. `<div class="cards" *nearRows="let rows of items">`
 * stands there once for every few rows; while they are far from what the user sees, it is given
 * none and keeps their height.
 */
@Directive({ selector: '[nearRows]' })
export class NearRows<T> implements DoCheck, OnDestroy {
  private readonly template = inject<TemplateRef<Context<T>>>(TemplateRef);
  private readonly views = inject(ViewContainerRef);

  @Input({ required: true }) nearRowsOf!: readonly T[];
  private items: readonly T[] = [];
  private length = 0;
  private blocks: Block<T>[] = [];
  /** Of a row, as far as is known. */
  private height = 0;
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
      const block = this.blocks[i] ?? this.add();
      block.rows = items.slice(i * SIZE, (i + 1) * SIZE);
      block.draw(this.height * block.rows.length);
      this.length = i * SIZE + block.rows.length;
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
    const block = new Block(element, view, this.blocks.length === 0);
    this.blocks.push(block);
    this.observer ??= this.observe(element.closest('ion-content'));
    void this.observer.then(observer => {
      observer.observe(element);
    });
    return block;
  }

  /** Two screens above and below still count as near. */
  private async observe(content: HTMLIonContentElement | null): Promise<IntersectionObserver> {
    const follow = (changes: IntersectionObserverEntry[]) => {
      for (const { target, isIntersecting, boundingClientRect } of changes) {
        const block = this.blocks.find(({ element }) => element === target);
        // Without a height the whole page is hidden.
        if (block && boundingClientRect.height > 0) {
          this.height = boundingClientRect.height / block.rows.length;
          block.isNear = isIntersecting;
          block.draw(boundingClientRect.height);
        }
      }
    };
    const root = await content?.getScrollElement();
    return new IntersectionObserver(follow, { root, rootMargin: '200% 0px' });
  }
}
