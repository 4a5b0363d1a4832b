import { defineConfig } from 'vitest/config';

// Days and weeks begin at the machine's midnight. Tests give their dates in UTC; one that needs another zone stubs `TZ`.
process.env.TZ = 'UTC';

export default defineConfig({
  test: {
    // Prints the console output of failed tests only.
    silent: 'passed-only',
    experimental: { fsModuleCache: true },
    projects: [
      {
        test: {
          name: 'headless',
          include: ['**/*.test.{ts,tsx}'],
          exclude: ['node_modules', 'build'],
          // Tests wait in game time; these limits only stop a test that hangs, and allow for a busy machine.
          testTimeout: 120_000,
          hookTimeout: 60_000,
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/journeys/*.ts'],
          testTimeout: 120_000,
          hookTimeout: 60_000,
          fileParallelism: false,
        },
      },
    ],
  },
});
