import {
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  type OnChanges,
  type OnDestroy,
} from '@angular/core';

/**
 * `<i [anew]="page" (seen)="...">` reports each time the element comes into view, and again for
 * each new `anew` while it stays there.
 */
@Directive({ selector: '[seen]' })
export class Seen implements OnChanges, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input({ required: true }) anew: unknown;
  @Output() readonly seen = new EventEmitter<void>();
  private readonly observer = new IntersectionObserver(changes => {
    if (changes.at(-1)?.isIntersecting) {
      this.seen.emit();
    }
  });

  ngOnChanges(): void {
    this.observer.disconnect();
    this.observer.observe(this.element);
  }

  ngOnDestroy(): void {
    this.observer.disconnect();
  }
}
