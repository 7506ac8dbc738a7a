import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // Each spec file has a page of its own: what another one has left running can't take its focus.
    isolate: true,
    // What the app logs matters only where a test fails.
    silent: 'passed-only',
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
