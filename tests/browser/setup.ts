import { readdirSync, rmSync } from 'node:fs';
import type { TestProject } from 'vitest/node';
import { launchServer } from '../../tools/chromium';
import { serveClient } from '../../tools/client';

declare module 'vitest' {
  interface ProvidedContext {
    client: string;
    browser: string;
  }
}

const PAGES = 'tests/browser/pages';

/** One browser and one server for all browser tests of a run. */
export default async function start(project: TestProject) {
  const folder = 'build/browser/accounts';
  const scripts = readdirSync(PAGES).flatMap((file) => (file.endsWith('.ts') ? [`${PAGES}/${file}`] : []));
  rmSync(folder, { recursive: true, force: true });
  const [browser, client] = await Promise.all([launchServer(), serveClient({ folder, scripts })]);
  project.provide('browser', browser.wsEndpoint());
  project.provide('client', client.address);
  return async () => {
    await browser.close();
    await client.close();
  };
}
