import fc from 'fast-check';
import { beforeEach } from 'vitest';

// The same cases at each run: a rare one is not to fail somebody else's change. Another seed finds others.
fc.configureGlobal({ seed: 5 });

const nothing = (): void => undefined;

// The tests' browser lays nothing out: nothing scrolls, and nothing ever comes into view.
Element.prototype.scrollTo = nothing;
Element.prototype.scrollIntoView = nothing;
globalThis.IntersectionObserver = class {
  readonly root = null;
  readonly rootMargin = '';
  readonly scrollMargin = '';
  readonly thresholds = [];
  readonly observe = nothing;
  readonly unobserve = nothing;
  readonly disconnect = nothing;
  readonly takeRecords = () => [];
};

// What an earlier test left open must not answer for the next, and nobody types there any more.
beforeEach(() => {
  document.body.replaceChildren();
  document.body.click();
});
