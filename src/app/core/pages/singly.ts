import { inject } from '@angular/core';
import { LoaderProvider } from '../messages/loader';

type Action<A extends unknown[]> = (...args: A) => Promise<void>;

/**
 * Wraps what a button must not do twice, such as a save or a question. A second tap does nothing
 * while the first one still works, but to bring back the busy indicator that the user has closed.
 * What is fetched to be shown is a `NewestAnswer`'s instead: there a further tap begins anew.
 */
export function singly<A extends unknown[]>(action: Action<A>): Action<A> {
  return guarded(action, inject(LoaderProvider));
}

/** Wraps what can run for several things at a time, but only once for each. */
export function singlyEach<T extends object>(action: Action<[T]>): Action<[T]> {
  const loader = inject(LoaderProvider);
  const each = new WeakMap<T, Action<[]>>();
  return thing => {
    const run = each.get(thing) ?? guarded(() => action(thing), loader);
    each.set(thing, run);
    return run();
  };
}

function guarded<A extends unknown[]>(action: Action<A>, loader: LoaderProvider): Action<A> {
  let isRunning = false;
  return async (...args) => {
    if (isRunning) {
      loader.showAgain();
      return;
    }
    isRunning = true;
    try {
      await action(...args);
    } finally {
      isRunning = false;
    }
  };
}
