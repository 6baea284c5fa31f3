import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vitest/config';

const folders = ['src', 'sandbox', 'tools', 'game', 'tests/kit'];

/** Tests that play: each of them begins the client anew by itself, so they may share its code. */
const playing = folders
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .filter((file) => file.endsWith('.test.ts') && /^import .*'(\.|.*\/tests\/kit)\/(play|start|tour\w*)'/m.test(readFileSync(file, 'utf8')));

/** Only a test that hangs takes so long. The machine may be slow, and the first test of a run reads the whole client. */
const PATIENCE = { testTimeout: 600_000, hookTimeout: 600_000 };

/** Files share their code, and so must leave nothing behind. */
const shared = { ...PATIENCE, pool: 'threads', isolate: false, restoreMocks: true, unstubGlobals: true } as const;

/** Code is kept from run to run, but for files that list others: a new one must be found. */
const keepsCode: Plugin = {
  name: 'keeps code',
  configureVitest({ experimental_defineCacheKeyGenerator: addRule }) {
    addRule(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : null));
  },
};

export default defineConfig({
  publicDir: false,
  plugins: [keepsCode],
  test: {
    // What passes has nothing to say.
    silent: 'passed-only',
    slowTestThreshold: 20_000,
    experimental: { fsModuleCache: true },
    // Data is read as files, not imported.
    forceRerunTriggers: ['**/build/public/**/*.{cfg,json}', '**/vitest.config.ts'],
    projects: [
      {
        extends: true,
        test: { ...shared, name: 'play', include: playing },
      },
      {
        extends: true,
        test: {
          ...shared,
          name: 'unit',
          include: [`{${folders}}/**/*.test.ts`],
          exclude: ['**/*.browser.test.ts', ...playing],
          setupFiles: ['tools/test/setup.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts', 'src/**/*.browser.test.ts'],
          globalSetup: ['tests/browser/setup.ts'],
          ...PATIENCE,
          expect: { poll: { timeout: 300_000 } },
          isolate: false,
        },
      },
    ],
  },
});
