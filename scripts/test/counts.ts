import type { Suite, TestCase } from '@playwright/test/reporter';
import type { TestModule } from 'vitest/node';

export interface Counts {
  tests: number;
  passed: number;
  failed: number;
}

const LINE = /(\d+) tests, (\d+) passed, (\d+) failed$/;

export function readCounts(line: string): Counts | undefined {
  const numbers = LINE.exec(line)?.slice(1).map(Number);
  if (!numbers) {
    return undefined;
  }
  const [tests = 0, passed = 0, failed = 0] = numbers;
  return { tests, passed, failed };
}

/** Tells `npm test` how far a run is. Playwright and Vitest each call the methods that they know. */
export default class CountsReporter {
  private readonly counts: Counts = { tests: 0, passed: 0, failed: 0 };

  /** Called by Playwright, before the first test. */
  onBegin(_config: unknown, suite: Suite): void {
    this.counts.tests = suite.allTests().length;
    this.tell();
  }

  /** Called by Playwright, after each test. */
  onTestEnd(test: TestCase): void {
    this.count(test.outcome() === 'expected', test.outcome() === 'unexpected');
    this.tell();
  }

  /** Called by Vitest, after the last test. */
  onTestRunEnd(modules: readonly TestModule[]): void {
    for (const test of modules.flatMap(({ children }) => [...children.allTests()])) {
      const { state } = test.result();
      this.counts.tests++;
      this.count(state === 'passed', state === 'failed');
    }
    this.tell();
  }

  private count(hasPassed: boolean, hasFailed: boolean): void {
    this.counts.passed += Number(hasPassed);
    this.counts.failed += Number(hasFailed);
  }

  private tell(): void {
    const { tests, passed, failed } = this.counts;
    process.stderr.write(`${tests} tests, ${passed} passed, ${failed} failed\n`);
  }
}
