import { Injectable } from '@angular/core';

/**
 * The saves that are on their way, also those whose pages the user has left. What was read before
 * one has ended may lack it: whoever saves next waits, and looks again.
 */
@Injectable({ providedIn: 'root' })
export class RunningSaves {
  private readonly running = new Set<Promise<unknown>>();

  get isAny(): boolean {
    return this.running.size > 0;
  }

  /** Counts a save in until it has ended, whatever becomes of it. */
  async add<T>(save: Promise<T>): Promise<T> {
    this.running.add(save);
    try {
      return await save;
    } finally {
      this.running.delete(save);
    }
  }

  /** Resolves once all have ended that run now. */
  async ended(): Promise<void> {
    await Promise.allSettled(this.running);
  }
}
