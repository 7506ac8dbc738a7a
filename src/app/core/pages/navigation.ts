import { ElementRef, inject, Injectable, type Type } from '@angular/core';
import type { ModalOptions, PopoverOptions } from '@ionic/angular';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { Dialogs } from '../messages/dialogs';
import { ProSpecificLib } from '../messages/pro-specific-lib';
import { isReplaced } from './newer-build';
import { isAbove, openOverlays } from './open-windows';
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

/** A page on its way to the screen. */
interface Opening {
  page: PageRef;
  params: object;
  /** Its code has come, and it shows. */
  isShown: boolean;
  done?: Promise<unknown>;
}

/** Whether two taps meant different things, such as two rows of a list. Objects are made for each tap. */
const isOther = (params: object, before: object): boolean =>
  Object.entries(params).some(
    ([name, value]) =>
      !(value instanceof Object) && value !== (before as Record<string, unknown>)[name],
  );

/** Opens pages. They lie on one stack; every modal has a stack of its own above it. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly dialogs = inject(Dialogs);
  private readonly modals = inject(ModalController);
  private readonly popovers = inject(PopoverController);
  private readonly pro = inject(ProSpecificLib);
  private readonly opening = new Set<Opening>();
  /** What was tapped last: another page whose code has not come by then is dropped. */
  private newest?: Opening;
  /** How many first pages there were. A page still on its way above an earlier one is dropped. */
  private roots = 0;

  async push<P>(page: PageRef<P>, params?: Params<P>): Promise<void> {
    await this.once(page, params, async opening => {
      const code = await this.codeOf(page);
      if (code && this.shows(opening)) {
        await topStack().push(code, params);
      }
    });
  }

  /** Closes what has no pages of its own, such as a list of choices: a new page would lie below it. */
  async closeLists(): Promise<void> {
    const stack = topStack();
    const lists = openOverlays('ion-modal:not(:has(ion-nav)), ion-popover, ion-action-sheet');
    await Promise.all(lists.filter(list => isAbove(list, stack)).map(list => list.dismiss()));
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
    const next = await successor?.();
    const stack = page.closest('ion-nav');
    const index = stack ? await indexOf(page, stack) : -1;
    if (stack && index >= 0) {
      if (next) {
        await stack.insert(index + 1, next);
      }
      await stack.removeIndex(index);
    }
  }

  /**
   * Closes everything above the pages and starts a new stack. Of two at once the newer one stays.
   * `ready` is called before the page is seen, and not at all if it can't be opened.
   */
  async setRoot<P>(page: PageRef<P>, params?: Params<P>, ready?: () => void): Promise<void> {
    const root = ++this.roots;
    const code = await this.codeOf(page);
    if (!code) {
      return;
    }
    for (const overlay of [
      ...document.querySelectorAll<HTMLIonModalElement>(OF_THE_PAGES),
    ].reverse()) {
      await overlay.dismiss();
    }
    if (root === this.roots) {
      ready?.();
      await topStack().setRoot(code, params);
    }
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
    const closed = await this.once(page, params, opening =>
      this.present(
        page,
        root =>
          this.modals.create({
            backdropDismiss: false,
            ...options,
            component: IonNav,
            componentProps: { root, rootParams: params, swipeGesture: false },
          }),
        opening,
      ),
    );
    return closed ? closed.answer : new Promise(() => undefined);
  }

  /** A small page in the middle of the screen. */
  async popover<P>(
    page: PageRef<P>,
    params?: Params<P>,
    options?: Partial<PopoverOptions>,
  ): Promise<AnswerOf<P> | undefined> {
    const closed = await this.present(page, component =>
      this.popovers.create({ ...options, component, componentProps: params }),
    );
    return closed.answer;
  }

  /** Opens a window. `answer` comes when it has closed; at once where there was none to open. */
  private async present<P>(
    page: PageRef<P>,
    create: (code: Type<P>) => Promise<HTMLIonModalElement | HTMLIonPopoverElement>,
    opening?: Opening,
  ): Promise<{ answer?: Promise<AnswerOf<P> | undefined> }> {
    const root = this.roots;
    const code = await this.codeOf(page);
    const overlay = code && (await create(code));
    if (overlay && (root !== this.roots || (opening && !this.shows(opening)))) {
      overlay.remove();
      return {};
    }
    await overlay?.present();
    return { answer: overlay?.onDidDismiss<AnswerOf<P>>().then(({ data }) => data) };
  }

  /** The page's code; none if there is a new first page by then, or a browser can't fetch it. */
  private async codeOf<P>(page: PageRef<P>): Promise<Type<P> | undefined> {
    const root = this.roots;
    try {
      const code = await page();
      return root === this.roots ? code : undefined;
    } catch {
      if (await isReplaced()) {
        void this.offerNewerBuild();
      } else {
        this.pro.onInternetDisconnect({ response: 'internet' });
      }
      return undefined;
    }
  }

  private async offerNewerBuild(): Promise<void> {
    const message = 'This app has been renewed. Start it anew now? What is not saved is lost.';
    if (await this.dialogs.ask({ title: 'UPDATE!', message })) {
      location.reload();
    }
  }

  /** Opens a page once, also for a double tap. A tap on another row takes the place of the first. */
  private async once<T>(
    page: PageRef,
    params: object = {},
    open: (opening: Opening) => Promise<T>,
  ): Promise<T | undefined> {
    const isRepeated = [...this.opening].some(
      before => before.page === page && (before.isShown || !isOther(params, before.params)),
    );
    if (isRepeated) {
      return undefined;
    }
    const opening: Opening = { page, params, isShown: false };
    this.opening.add(opening);
    this.newest = opening;
    const done = open(opening);
    opening.done = done;
    try {
      return await done;
    } finally {
      this.opening.delete(opening);
    }
  }

  /** Whether a page whose code has come is still wanted. */
  private shows(opening: Opening): boolean {
    opening.isShown = opening === this.newest;
    return opening.isShown;
  }

  /**
   * Resolves once no page is on its way and none slides: until then the one that the user has left, or
   * is about to, still counts as the upper one.
   */
  async settled(): Promise<void> {
    await Promise.allSettled([...this.opening].map(async ({ done }) => done));
    while (topStack().querySelector(':scope > .sliding')) {
      await painted();
    }
  }

  /** The element of the page that the user sees. */
  async current(): Promise<HTMLElement | undefined> {
    return (await topStack().getActive())?.element;
  }
}
