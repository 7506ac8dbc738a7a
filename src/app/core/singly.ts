/** For what a button starts: a second tap does nothing while the first one still works. */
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
