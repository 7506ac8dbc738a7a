/**
 * Wraps what a button must not do twice, such as a save or a question: a second tap does nothing
 * while the first one still works. What is fetched to be shown is a `NewestAnswer`'s instead: there a
 * further tap begins anew.
 */
export function singly<A extends unknown[]>(
  action: (...args: A) => Promise<void>,
): (...args: A) => Promise<void> {
  let isRunning = false;
  return async (...args) => {
    if (!isRunning) {
      isRunning = true;
      try {
        await action(...args);
      } finally {
        isRunning = false;
      }
    }
  };
}

/** Wraps what can run for several things at a time, but only once for each. */
export function singlyEach<T extends object>(
  action: (thing: T) => Promise<void>,
): (thing: T) => Promise<void> {
  const each = new WeakMap<T, () => Promise<void>>();
  return thing => {
    const run = each.get(thing) ?? singly(() => action(thing));
    each.set(thing, run);
    return run();
  };
}
