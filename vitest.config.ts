import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What passed has nothing to say.
    silent: 'passed-only',
    experimental: { fsModuleCache: true },
    projects: [
      {
        test: {
          name: 'headless',
          include: ['**/*.test.{ts,tsx}'],
          exclude: ['node_modules', 'build'],
          // A test waits by the game's own clock; these only end what hangs, on a busy machine too.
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
