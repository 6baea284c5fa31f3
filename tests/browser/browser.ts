import { chromium, type Browser } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { ClientPage } from './ClientPage';

/** Without a graphics card the processor fills every dot: few are enough. */
export const PHONE = { width: 270, height: 480 };
export const LONG_PHONE = { width: 270, height: 585 };
export const TABLET = { width: 360, height: 480 };
/** A dot of the page is one of the stage. */
export const WHOLE = { width: 720, height: 1280 };

/** A slow machine reads the whole client before the first page is there. */
const PATIENCE = 300_000;

/** What moves is drawn again and again: a page that rests in between leaves the processor to the others. */
const REST = `const { requestAnimationFrame } = window;
window.requestAnimationFrame = (call) => setTimeout(() => requestAnimationFrame(call), 30);`;

let browser: Promise<Browser> | undefined;

/** Opens a path of the client. It closes when the test ends, and a red line in its console fails the test. */
export async function open(path: string, size = PHONE) {
  const shared = await (browser ??= chromium.connect(inject('browser')));
  const context = await shared.newContext({ viewport: size, hasTouch: true, locale: 'zh-CN' });
  context.setDefaultTimeout(PATIENCE);
  await context.addInitScript(REST);
  const client = new ClientPage(await context.newPage());
  onTestFinished(async () => {
    await context.close();
    expect(client.takeErrors().join('\n'), `red lines in the console of ${path}`).toBe('');
  });
  await client.page.goto(new URL(path, inject('client')).href);
  return client;
}
