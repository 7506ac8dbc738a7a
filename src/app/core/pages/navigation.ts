import { ElementRef, inject, Injectable, type Type } from '@angular/core';
import type { ModalOptions, PopoverOptions } from '@ionic/angular';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { Dialogs, type Question } from '../messages/dialogs';
import { LoaderProvider } from '../messages/loader';
import { ProSpecificLib } from '../messages/pro-specific-lib';
import { painted } from './pauses';

/** An entry of pages.ts: the page's code is loaded when it is first opened. */
export type PageRef<P = unknown> = () => Promise<Type<P>>;

/** A page that the app can start with: its code is imported, and so comes with the first load. */
export function atHand<P>(page: Type<P>): PageRef<P> {
  return () => Promise.resolve(page);
}

/** A page's inputs: its public fields. Everything else in it is protected, private or a method. */
export type Params<P> = {
  [K in keyof P as P[K] extends (...args: never[]) => unknown ? never : K]?: P[K];
};

type AnswerOf<P> = P extends { close: (answer?: infer A) => unknown } ? A : never;

/**
 * For a page that answers: `readonly close = closesWith<Answer>()` closes the modal or the popover
 * it lies in, whichever page of that modal's stack it is. Elsewhere it does nothing.
 */
// eslint-disable-next-line @typescript-eslint/no-unnecessary-type-parameters -- A types the answer.
export function closesWith<A>(): (answer?: A) => Promise<unknown> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return async answer =>
    host.closest<HTMLIonModalElement>('ion-modal, ion-popover')?.dismiss(answer);
}

/** A modal comes last in ion-app, so the last ion-nav is the stack that the user sees. */
function topStack(): HTMLIonNavElement {
  const stack = [...document.querySelectorAll('ion-nav')].at(-1);
  if (!stack) {
    throw new Error('There is no ion-nav.');
  }
  return stack;
}

async function indexOf(page: HTMLElement, stack: HTMLIonNavElement): Promise<number> {
  const places = Array.from({ length: await stack.getLength() }, (_, at) => stack.getByIndex(at));
  return (await Promise.all(places)).findIndex(view => view?.element === page);
}

/** Windows that belong to the pages below them; alerts of the app itself outlast those. */
const OF_THE_PAGES = 'ion-modal, ion-popover, ion-action-sheet, ion-alert:not(.outlasts-pages)';

/** Options of a modal in which nothing can be typed: a tap beside it closes it, and Escape. */
export const ONLY_SHOWS = { backdropDismiss: true };

const LOAD_ANEW: Question = {
  title: 'ALERT!',
  message: 'This page could not be loaded. Load the app anew? What is not saved is lost.',
  yes: 'Retry',
  no: 'Cancel',
};

/** Opens pages. They lie on one stack; every modal has a stack of its own above it. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly modals = inject(ModalController);
  private readonly popovers = inject(PopoverController);
  private readonly pro = inject(ProSpecificLib);
  /** Pages on their way to the screen. */
  private readonly opening = new Set<PageRef>();

  async push<P>(page: PageRef<P>, params?: Params<P>): Promise<void> {
    await this.once(page, async () => {
      const code = await this.codeOf(page);
      if (code) {
        await topStack().push(code, params);
      }
    });
  }

  /** Whether there is a page to go back to; in a modal, one of the modal's own. */
  canGoBack(): Promise<boolean> {
    return topStack().canGoBack();
  }

  /** Goes back by a page; false when there is none. */
  async pop(): Promise<boolean> {
    return (await this.canGoBack()) && topStack().pop();
  }

  /**
   * Takes the page with this element off its stack, also from below another one, and puts the
   * successor in its place. Nothing happens when the user has left it.
   */
  async remove(page: HTMLElement, successor?: PageRef): Promise<void> {
    const next = successor && (await this.codeOf(successor));
    const stack = page.closest('ion-nav');
    const index = stack ? await indexOf(page, stack) : -1;
    if (stack && index >= 0) {
      if (next) {
        await stack.insert(index + 1, next);
      }
      await stack.removeIndex(index);
    }
  }

  /** Closes everything above the pages and starts a new stack. */
  async setRoot<P>(page: PageRef<P>, params?: Params<P>): Promise<void> {
    const code = await this.codeOf(page);
    if (!code) {
      return;
    }
    for (const overlay of [
      ...document.querySelectorAll<HTMLIonModalElement>(OF_THE_PAGES),
    ].reverse()) {
      await overlay.dismiss();
    }
    await topStack().setRoot(code, params);
  }

  /**
   * Resolves with what the page closes with, or undefined when the user just leaves. The second
   * tap of a double tap is never answered: the opener goes on once, when the modal has closed.
   * A tap beside the modal would lose what is typed in it, and does nothing.
   */
  async modal<P>(
    page: PageRef<P>,
    params?: Params<P>,
    options?: Partial<ModalOptions>,
  ): Promise<AnswerOf<P> | undefined> {
    const modal = await this.once(page, async () => {
      const root = await this.codeOf(page);
      if (!root) {
        return null;
      }
      const created = await this.modals.create({
        backdropDismiss: false,
        ...options,
        component: IonNav,
        componentProps: { root, rootParams: params, swipeGesture: false },
      });
      await created.present();
      return created;
    });
    return modal === undefined
      ? new Promise(() => undefined)
      : (await modal?.onDidDismiss<AnswerOf<P>>())?.data;
  }

  /** A small page in the middle of the screen. */
  async popover<P>(
    page: PageRef<P>,
    params?: Params<P>,
    options?: Partial<PopoverOptions>,
  ): Promise<AnswerOf<P> | undefined> {
    const component = await this.codeOf(page);
    if (!component) {
      return undefined;
    }
    const popover = await this.popovers.create({ ...options, component, componentProps: params });
    await popover.present();
    return (await popover.onDidDismiss<AnswerOf<P>>()).data;
  }

  /**
   * The page's code; none where a browser can't fetch it. Where only loading the app anew brings it,
   * as after a new build, the user is asked first.
   */
  private async codeOf<P>(page: PageRef<P>): Promise<Type<P> | undefined> {
    try {
      return await page();
    } catch {
      this.loader.stopLoader(); // The page would have ended it.
      if (!navigator.onLine) {
        this.pro.onInternetDisconnect({ response: 'internet' });
      } else if (await this.dialogs.ask(LOAD_ANEW)) {
        // Most browsers fetch it now, and nothing is lost; some never ask again for missing code.
        return page().catch(() => {
          location.reload();
          return undefined;
        });
      }
      return undefined;
    }
  }

  /** A double tap opens one page. */
  private async once<T>(page: PageRef, open: () => Promise<T>): Promise<T | undefined> {
    if (this.opening.has(page)) {
      return undefined;
    }
    this.opening.add(page);
    try {
      return await open();
    } finally {
      this.opening.delete(page);
    }
  }

  /** The element of the page that the user sees, which is the upper one until it has slid away. */
  async current(): Promise<HTMLElement | undefined> {
    while (topStack().querySelector(':scope > .sliding')) {
      await painted();
    }
    return (await topStack().getActive())?.element;
  }
}
