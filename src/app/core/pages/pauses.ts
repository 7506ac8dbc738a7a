/** The user sees what has been drawn so far. */
export function painted(): Promise<unknown> {
  return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));
}

/** The page has nothing else to do. */
export function idle(): Promise<unknown> {
  // Not known to every phone.
  return 'requestIdleCallback' in window
    ? new Promise(resolve => requestIdleCallback(resolve))
    : new Promise(resolve => setTimeout(resolve, 50));
}
