/** Resolves once the user sees what has been drawn so far. */
export function painted(): Promise<unknown> {
  return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));
}

/** Resolves once the page has nothing else to do. */
export function idle(): Promise<unknown> {
  // Not every phone knows this function.
  return 'requestIdleCallback' in window
    ? new Promise(resolve => requestIdleCallback(resolve))
    : new Promise(resolve => setTimeout(resolve, 50));
}
