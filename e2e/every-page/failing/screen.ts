/** What the user has before them. */
export interface Sight {
  /** Everything wrong with the screen, whatever was asked and answered. */
  faults: string[];
  /** The words of alerts, toasts and panels. */
  told: string;
  /** The same of the alerts that were tapped away since the mark. */
  answered: string;
  saysNothingFound: boolean;
  offersRetry: boolean;
  isLogin: boolean;
  /** How many buttons and fields there are, beside photographs. */
  controls: number;
  /** The text of the page or list that lies below the alerts, and what stands in its fields. */
  shown: string;
}

/** Eyes and a finger in the page. A call from outside costs more than most of what they do. */
export interface Screen {
  look(): Sight;
  /** Fails on what is hidden or covered, as a finger does. */
  tap(target: Element): Promise<void>;
  closeNotices(): Promise<void>;
  /** Asks the shop again; false where the page asks whether to leave instead. */
  retry(): Promise<boolean>;
  /** Opens each tab, part and fold in turn, and looks at it. */
  lookAround(): Promise<string[]>;
  /** Notes what lies on top, with all that it shows. */
  mark(): void;
  /** The texts that were typed there, before the mark or `since`, and are gone. */
  lost(since?: string, changesRows?: boolean): string[];
  /** Leaves all that lies above the mark. True when that is there: as it was, unless `anyhow`. */
  backToMark(anyhow: boolean): Promise<boolean>;
  /** Leaves every page by the phone's back button, the busy indicator first. False where the user is still on the same one. */
  goOn(): Promise<boolean>;
  /** Leaves every page. True when that ends at the login. */
  leaveAll(): Promise<boolean>;
}

declare global {
  var probe: Screen;
  var hasRun: unknown;
}

/** Runs in the page, before the app. `layers` selects whatever can lie on top. */
export function watchScreen(layers: string): void {
  const ALERT = 'ion-alert:not(.overlay-hidden)';
  const RETRY = 'load-panel ion-button, ion-button.retry';
  const ROOT = 'page-home, authentication-page';
  const WAITING = 'ion-loading, ion-skeleton-text, ion-spinner:not(.list-end > *)';
  const CONTROLS = ':is(button, ion-button, input, textarea):not(photo-strip *)';
  const NONSENSE = /.{0,20}(\bnull|null\b|undefined|NaN|Infinity|\[object|Invalid Date).{0,20}/g;

  const all = (selector: string, place: ParentNode = document): HTMLElement[] =>
    [...place.querySelectorAll<HTMLElement>(selector)].filter(element => element.checkVisibility());
  const top = (): HTMLElement =>
    all(layers).findLast(layer => !layer.matches(ALERT)) ?? document.body;
  const fields = (place: HTMLElement, which = '*'): string[] =>
    (all(`${which}:is(input, textarea)`, place) as HTMLInputElement[]).map(field =>
      /checkbox|radio/.test(field.type) ? String(field.checked || '') : field.value,
    );
  const names = (place: HTMLElement) =>
    all('[aria-label]', place).map(({ ariaLabel }) => ariaLabel);
  const shown = (place: HTMLElement): string =>
    [place.innerText, ...fields(place), ...names(place)].join('\n');
  const nameOf = (button: HTMLElement): string =>
    (button.shadowRoot?.querySelector('button') ?? button).ariaLabel ?? button.innerText.trim();
  const notices = (): string[] => [
    ...all(`${ALERT}, load-panel:has(img), .bad[role=status]`).map(notice => notice.innerText),
    ...[...document.querySelectorAll('ion-toast')].map(
      ({ message }) => `Toast: ${message as string}`,
    ),
  ];
  const wayOut = (): HTMLElement | undefined =>
    all('ion-back-button, ion-button, button', top()).find(button =>
      /^(back|close|cancel|may be later)$/i.test(nameOf(button)),
    );

  let answered = '';
  const isFree = (target: Element): boolean => {
    const { x, y, width, height } = target.getBoundingClientRect();
    const hit = document.elementFromPoint(x + width / 2, y + height / 2);
    const host = (target.getRootNode() as Partial<ShadowRoot>).host ?? target;
    return host.contains(hit) && !host.matches(':disabled, .button-disabled');
  };
  const tap = async (target: Element | undefined) => {
    if (target && !isFree(target)) {
      target.scrollIntoView({ block: 'center', behavior: 'instant' });
      await pace.restDrawn();
    }
    if (!target || !isFree(target)) {
      const what = target?.outerHTML.slice(0, 200) ?? 'the way out';
      throw new Error(`In ${top().localName}, told "${notices().join()}", one cannot tap ${what}`);
    }
    answered += all(ALERT).at(-1)?.innerText ?? '';
    if (!target.matches('input')) {
      (document.activeElement as HTMLElement).blur();
    }
    (target as HTMLElement).click();
    await pace.rest();
  };

  const faults = (): string[] => {
    const place = top();
    const inShadows = all('ion-select, ion-checkbox', place).map(
      field => field.shadowRoot?.textContent,
    );
    const words = [shown(place), ...inShadows, ...notices()].join('\n');
    return [
      ...new Set([
        ...(window.hasRun || document.querySelector('[onerror], ion-app script')
          ? ['Markup from the shop can run.']
          : []),
        ...all(WAITING).map(({ localName }) => `${localName} is left.`),
        ...[...words.matchAll(NONSENSE)].map(([found]) => `It says "${found}".`),
        ...(wayOut() || place.matches(ROOT) ? [] : ['There is no way out.']),
      ]),
    ];
  };

  const closeNotices = async () => {
    for (const toast of document.querySelectorAll('ion-toast')) {
      await toast.dismiss();
    }
    for (let alert; (alert = all(ALERT).at(-1));) {
      await tap(all('button', alert)[0]);
    }
    await pace.rest();
  };
  const leaveUntil = async (isThere: (layer: HTMLElement) => boolean) => {
    for (let taps = 0; taps < 20; taps++) {
      await closeNotices();
      if (isThere(top()) || top().matches(ROOT)) {
        return;
      }
      await tap(wayOut());
      const question = all(ALERT).find(({ innerText }) => innerText.includes('CANCELLATION!'));
      if (question) {
        await tap(all('button', question).at(-1));
      }
    }
    throw new Error(`${top().localName} cannot be left.`);
  };

  /** Rows may have come that have no text. */
  const state = () => `${shown(top())} ${top().querySelectorAll('list-frame *').length}`;
  let marked: { layer?: HTMLElement; state?: string; fields?: string[]; besideRows?: string[] } =
    {};
  window.probe = {
    look: () => ({
      faults: faults(),
      told: notices().join('\n'),
      answered,
      saysNothingFound: /not found|no (more|new|any)|not avilable/i.test(top().innerText),
      offersRetry: all(RETRY, top()).length > 0,
      isLogin: top().matches('authentication-page'),
      controls: all(CONTROLS, top()).length,
      shown: shown(top()),
    }),
    tap,
    closeNotices,
    retry: async () => {
      await tap(all(RETRY, top())[0]);
      return !notices().join().includes('CANCELLATION!');
    },
    lookAround: async () => {
      const VIEWS = 'ion-segment-button, filter-frame > nav > button';
      const FOLDS = ':is(summary, [aria-expanded=false])';
      const found = faults();
      await closeNotices();
      for (const view of [
        ...all(`ion-content ${FOLDS}`, top()).slice(0, 1),
        ...all(VIEWS, top()),
      ]) {
        await tap(view);
        found.push(...faults());
      }
      return found;
    },
    mark: () => {
      answered = '';
      marked = {
        layer: top(),
        state: state(),
        fields: fields(top()),
        besideRows: fields(top(), ':not(list-frame *)'),
      };
    },
    lost: (since = '', changesRows = false) => {
      const left = marked.layer?.checkVisibility() ? fields(marked.layer) : undefined;
      const typed = [...((changesRows ? marked.besideRows : marked.fields) ?? []), since].filter(
        Boolean,
      );
      const count = (value: string, among: string[]) => among.filter(of => of === value).length;
      return [...new Set(typed)].filter(value => left && count(value, left) < count(value, typed));
    },
    backToMark: async anyhow => {
      await leaveUntil(layer => layer === marked.layer || !marked.layer?.isConnected);
      (document.activeElement as HTMLElement).blur(); // Suggestions close without the focus.
      await pace.rest();
      return top() === marked.layer && (anyhow || state() === marked.state);
    },
    goOn: async () => {
      const waiting = top();
      if (waiting.matches(`${ROOT}, ion-popover`)) {
        return false;
      }
      do {
        const question = all(ALERT).at(-1);
        if (question) {
          await tap(all('button', question).at(-1));
        } else {
          document.dispatchEvent(new Event('backbutton'));
          await pace.rest();
        }
      } while (!top().matches(ROOT) || all(ALERT).length > 0);
      return top() !== waiting;
    },
    leaveAll: async () => {
      await leaveUntil(() => false);
      return top().matches('authentication-page');
    },
  };
}
