import { defineConfig } from 'vitest/config';

export default defineConfig({
  publicDir: false,
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,sandbox,tools,game,tests/kit}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts'],
          setupFiles: ['tools/test/setup.ts'],
          // The first test of a run reads the whole client.
          testTimeout: 30_000,
          hookTimeout: 30_000,
          pool: 'threads',
          isolate: false,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts', 'src/**/*.browser.test.ts'],
          globalSetup: ['tests/browser/setup.ts'],
          testTimeout: 180_000,
          hookTimeout: 180_000,
          isolate: false,
        },
      },
    ],
  },
});
