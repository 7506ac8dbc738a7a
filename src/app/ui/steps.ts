import { ElementRef, inject } from '@angular/core';
import { Dialogs } from '../core/messages/dialogs';
import { takeBackButton } from '../core/pages/back-button';
import { Navigation } from '../core/pages/navigation';
import { singly } from '../core/pages/singly';
import type { TextKey } from '../core/texts';
import { leaveField } from './fields/leave-field';

export interface StepsOptions {
  /** Asked under "CANCELLATION!" before the page is left. Without it the page closes at once. */
  question?: TextKey;
  /** The way out, where that is more than going back by a page. */
  leave?: () => Promise<unknown>;
  /** A step back opens at its top too; else the page stays where it is scrolled to. */
  scrollsBack?: boolean;
  /** Called after every change of the open step. */
  opened?: (step: number, from: number) => void;
}

/**
 * How far the user has come in a page of several steps: those before the open one are passed,
 * those after it have to be passed again. Made as a field of the page, whose back button it takes.
 */
export class Steps {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The open step, from 1. A page that starts further on sets it in `ngOnInit`. */
  open = 1;

  constructor(private readonly options: StepsOptions = {}) {
    takeBackButton(() => {
      this.back();
    });
  }

  /** Opens a step at its top. */
  show(step: number): void {
    this.change(step);
    void this.page.querySelector('ion-content')?.scrollToTop();
  }

  /** Goes on to the next step, if the open one passes. The check tells the user why it doesn't. */
  next(passes: () => boolean = () => true): void {
    leaveField();
    if (passes()) {
      this.show(this.open + 1);
    }
  }

  /** Back by a step, and from the first one out of the page, as by the bar's arrow. */
  back(): void {
    if (this.open === 1) {
      void this.cancel();
    } else if (this.options.scrollsBack) {
      this.show(this.open - 1);
    } else {
      this.change(this.open - 1);
    }
  }

  /** Leaves the page, from any step. */
  readonly cancel = singly(async () => {
    const { question, leave = () => this.navigation.pop() } = this.options;
    if (!question || (await this.dialogs.ask({ title: 'CANCELLATION!', message: question }))) {
      await leave();
    }
  });

  private change(step: number): void {
    leaveField();
    const from = this.open;
    this.open = step;
    if (step !== from) {
      this.options.opened?.(step, from);
    }
  }
}
