/**
 * Keeps a page as it is until the returned function is called. The back button can still leave it;
 * `tapped` answers a tap, or the page would seem to be dead.
 */
export function shield(page: HTMLElement, tapped: () => void): () => void {
  const stack = page.parentElement;
  // A tap goes through what is inert, to what lies beneath.
  const answer = ({ target }: Event): void => {
    if (target === stack) {
      tapped();
    }
  };
  page.inert = true;
  stack?.addEventListener('click', answer);
  return () => {
    page.inert = false;
    stack?.removeEventListener('click', answer);
  };
}
