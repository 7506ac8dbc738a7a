import { firstValueFrom, Observable } from 'rxjs';

/**
 * Whether keys are going into a field. Whatever takes the focus meanwhile takes the next ones, too, so
 * it waits until the user pauses or does something else.
 */
let isTyping = false;
let pause: ReturnType<typeof setTimeout> | undefined;
/** Who presses no key for so long looks at what has come of the last one. */
const PAUSE = 2000;
let waiting: (() => void)[] = [];

const FIELD = 'ion-input, ion-textarea, input:not([type=checkbox], [type=radio])';

export const isInField = (target: EventTarget | null): boolean =>
  target instanceof Element && target.closest(FIELD) !== null;

/** The Enter that takes a composed word has another code. */
export function isEnter(event: Event): boolean {
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- WebKit says it in no other way.
  return (event as KeyboardEvent).keyCode === 13;
}

/** Whether somebody types at this moment. */
export const areKeysComing = (): boolean => isTyping;

/** Resolves at once while nothing is typed. */
export function typingEnds(): Promise<void> {
  return firstValueFrom(typingEnded);
}

/** Tells once; in the same turn while nothing is typed. */
export const typingEnded = new Observable<void>(told => {
  const tell = (): void => {
    told.next();
    told.complete();
  };
  if (isTyping) {
    waiting.push(tell);
  } else {
    tell();
  }
});

function end(): void {
  isTyping = false;
  const told = waiting;
  waiting = [];
  for (const go of told) {
    go();
  }
}

function goOn(): void {
  isTyping = true;
  clearTimeout(pause);
  pause = setTimeout(end, PAUSE);
}

/** By the kind of event: whether it ends the typing. */
const ENDS: Record<string, (event: Event) => boolean> = {
  focusout: event => !isInField((event as FocusEvent).relatedTarget),
  click: ({ target }) => !isInField(target),
  keydown: isEnter,
  backbutton: () => true,
};

// Captured: what a tap brings about finds the typing ended.
for (const [kind, isEnd] of Object.entries(ENDS)) {
  const hear = (event: Event) => {
    if (isEnd(event)) {
      end();
    }
  };
  document.addEventListener(kind, hear, true);
}
const hearKey = (event: Event) => {
  // A checkbox has a plain event.
  if (event instanceof InputEvent) {
    goOn();
  }
};
document.addEventListener('input', hearKey, true);
// The keyboard's next key is one, too, and more follow. What a field brings about as it is left finds
// that said: `focusout` comes only after `blur`.
const hearNext = ({ target, relatedTarget }: FocusEvent) => {
  if (isInField(target) && isInField(relatedTarget)) {
    goOn();
  }
};
document.addEventListener('blur', hearNext, true);

/**
 * The field that the user is in while another window is in front, perhaps to copy an amount there.
 * They haven't left it: nobody hears of that, nor of their coming back.
 */
let kept: Element | undefined;

const keep = (event: FocusEvent) => {
  const isKept = event.target === document.activeElement && isInField(event.target);
  kept = isKept ? (event.target as Element) : undefined;
  if (isKept) {
    event.stopImmediatePropagation();
  }
};
document.addEventListener('blur', keep, true);

const comeBack = (event: FocusEvent) => {
  if (event.target === kept) {
    event.stopImmediatePropagation();
  }
  kept = undefined;
};
document.addEventListener('focus', comeBack, true);

// The window hears of it first. What took the focus meanwhile did so without a word to the field.
window.addEventListener('focus', () => {
  if (kept !== document.activeElement) {
    kept?.dispatchEvent(new FocusEvent('blur'));
  }
});
