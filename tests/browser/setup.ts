import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { bundlePlugin } from '../../tools/bundle';
import { launchServer } from '../../tools/chromium';
import { serveClient } from '../../tools/client';

declare module 'vitest' {
  interface ProvidedContext {
    client: string;
    browser: string;
    /** What the run writes lies here: another one may go on at the same time. */
    folder: string;
  }
}

const PAGES = 'tests/browser/pages';

/** One browser and one server for all browser tests of a run. */
export default async function start(project: TestProject) {
  const folder = mkdtempSync(join(tmpdir(), 'browser-'));
  const scripts = readdirSync(PAGES).flatMap((file) => (file.endsWith('.ts') ? [`${PAGES}/${file}`] : []));
  const [browser, client] = await Promise.all([launchServer(), serveClient({ folder: `${folder}/accounts`, bundle: bundlePlugin(scripts) })]);
  project.provide('browser', browser.wsEndpoint());
  project.provide('client', client.address);
  project.provide('folder', folder);
  return async () => {
    await browser.close();
    await client.close();
    rmSync(folder, { recursive: true, force: true });
  };
}
