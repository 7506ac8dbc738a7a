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
