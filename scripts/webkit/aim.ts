// Functions that run in the page.

export interface Target {
  selector?: string;
  /** A text that stands somewhere in the element. */
  text?: string;
  /** The name of a button, in capitals or not, since styles may write it so. */
  name?: string;
  /** The selector of whatever can lie on top and hold the element. */
  layers?: string;
}

/** Where a finger hits the first such element, or why it can't. */
export function aim({ selector, text = '', name, layers = '' }: Target) {
  const top = [...document.querySelectorAll(layers)].at(-1);
  // An `ion-button` hands its label on to the button inside.
  const said = (element: Element) =>
    (
      element.shadowRoot?.querySelector('button')?.ariaLabel ??
      element.ariaLabel ??
      (element as HTMLElement).innerText
    )
      .replace(/\s+/g, ' ')
      .trim();
  const element = [
    ...(top?.querySelectorAll(selector ?? 'button, ion-button, ion-segment-button') ?? []),
  ].find(
    candidate =>
      candidate.checkVisibility() &&
      (selector
        ? candidate.textContent.includes(text)
        : said(candidate).toLowerCase() === name?.toLowerCase()) &&
      !candidate.matches(':disabled, [disabled], [aria-disabled=true]'),
  );
  if (!element) {
    return `There is no ${name ?? selector ?? ''} ${text}`;
  }
  const box = () => element.getBoundingClientRect();
  if (box().top < 0 || box().bottom > innerHeight) {
    element.scrollIntoView({ block: 'center' });
  }
  const x = Math.round(box().x + box().width / 2);
  const y = Math.round(box().y + box().height / 2);
  const hit = document.elementFromPoint(x, y);
  if (hit && (element.contains(hit) || hit.contains(element))) {
    return { x, y };
  }
  element.scrollIntoView({ block: 'center' }); // Out from under a footer, for the next attempt.
  return `${name ?? selector ?? ''} is covered by ${hit?.localName ?? 'nothing'}`;
}

/** Whether nothing is on its way, and nothing slides. */
export function isAtRest(): boolean {
  const waiting = [...document.querySelectorAll('ion-loading, ion-skeleton-text')];
  const roots = [document, ...[...document.querySelectorAll('ion-modal')].map(at => at.shadowRoot)];
  return (
    !waiting.some(element => element.checkVisibility()) &&
    roots
      .flatMap(root => root?.getAnimations() ?? [])
      .every(
        ({ playState, effect }) =>
          playState !== 'running' || effect?.getTiming().iterations === Infinity,
      )
  );
}
