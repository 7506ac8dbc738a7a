import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What the app logs matters only where a test fails.
    silent: 'passed-only',
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
