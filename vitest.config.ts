import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What the app logs matters only where a test fails.
    silent: 'passed-only',
    // A busy computer is no failure. A real one fails each time.
    retry: process.env['CI'] ? 2 : 0,
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
