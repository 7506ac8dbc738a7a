import { Injectable } from '@angular/core';

/**
 * The saves that are on their way, also those whose pages the user has left. What was read before
 * one has ended may lack it: whoever then saves something of the same waits, and looks again. Each
 * names what it concerns; saves that have none of it in common go their own ways.
 */
@Injectable({ providedIn: 'root' })
export class RunningSaves {
  private readonly running = new Map<Promise<unknown>, readonly string[]>();

  isAny(concerns: readonly string[]): boolean {
    return this.of(concerns).length > 0;
  }

  /** Counts a save in until it has ended, whatever becomes of it. */
  async add<T>(save: Promise<T>, concerns: readonly string[]): Promise<T> {
    this.running.set(save, concerns);
    try {
      return await save;
    } finally {
      this.running.delete(save);
    }
  }

  /** Resolves once all of these have ended that run now. */
  async ended(concerns: readonly string[]): Promise<void> {
    await Promise.allSettled(this.of(concerns));
  }

  private of(concerns: readonly string[]): Promise<unknown>[] {
    return [...this.running]
      .filter(([, others]) => others.some(other => concerns.includes(other)))
      .map(([save]) => save);
  }
}
