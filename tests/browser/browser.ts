import { chromium, type Browser } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { ClientPage } from './ClientPage';

export const PHONE = { width: 720, height: 1280 };
export const LONG_PHONE = { width: 720, height: 1560 };
export const TABLET = { width: 960, height: 1280 };

/** A slow machine reads the whole client before the first page is there. */
const PATIENCE = 300_000;

let browser: Promise<Browser> | undefined;

/** Opens a path of the client. It closes when the test ends, and a red line in its console fails the test. */
export async function open(path: string, size = PHONE) {
  const shared = await (browser ??= chromium.connect(inject('browser')));
  const context = await shared.newContext({ viewport: size, hasTouch: true, locale: 'zh-CN' });
  context.setDefaultTimeout(PATIENCE);
  const client = new ClientPage(await context.newPage());
  onTestFinished(async () => {
    await context.close();
    expect(client.takeErrors(), `red lines in the console of ${path}`).toEqual([]);
  });
  await client.page.goto(new URL(path, inject('client')).href);
  return client;
}
