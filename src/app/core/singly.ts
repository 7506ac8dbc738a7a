/** For what a button starts: a second tap does nothing while the first one still works. */
export function singly(action: () => Promise<void>): () => Promise<void> {
  let isRunning = false;
  return async () => {
    if (!isRunning) {
      isRunning = true;
      try {
        await action();
      } finally {
        isRunning = false;
      }
    }
  };
}
