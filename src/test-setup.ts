import { beforeEach } from 'vitest';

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

// Spec files share one page: what an earlier test left open must not answer for the next, and nobody
// types there any more.
beforeEach(() => {
  document.body.replaceChildren();
  document.body.click();
});
