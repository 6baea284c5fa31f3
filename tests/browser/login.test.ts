/*
 * Plays the way into the game in a browser: a new player gets a name and finds it again after a
 * reload, an address opens a window directly, and a failed start can be repeated by a tap. Each
 * test opens its own page by an address whose parameters choose the account and the host.
 */
import { expect, test } from 'vitest';
import { open } from './browser';
import type { ClientPage } from './ClientPage';

/** The name, the level and the money that the top bar shows. */
const shown = (client: ClientPage) =>
  expect.poll(() => Promise.all(['lblName', 'lblLevel', 'lblGold'].map((name) => client.ask(name, (label) => label.text))));

test.each([
  ['on a page', '云中客', ''],
  ['in the app', '听雨客', '&host=shell'],
])('%s a new player comes into the city, and back after a reload', async (_, name, host) => {
  // The length of `host` keeps the accounts apart: `sailor0` on a page, `sailor11` in the app. So
  // each run meets a player without a name.
  const client = await open(`/?account=sailor${host.length}&skipGuide=1${host}`);
  const logIn = async () => {
    // The notice of the day.
    if (host) await client.tapOn('btnClose');
    await client.tapOn('btnLogin');
  };
  await logIn();
  // On a fresh machine the city is painted first.
  await client.settle();
  await client.ask('boxName', (box, _, name) => (box.text = name), name);
  await client.tapOn('btnCreate');
  await shown(client).toEqual([name, '1级', '1000']);
  await client.page.reload();
  // No name is given this time: the top bar must show the one that was kept.
  await logIn();
  await shown(client).toEqual([name, '1级', '1000']);
});

test('the address opens a window of the game, with what it opens with', async () => {
  const client = await open('/?host=kit&account=rich&open=HelpView&args=[4]');
  expect(await client.ask('labTitle', (label) => label.text)).toBe('命运之殿');
});

test('a page whose game cannot begin says so, and a tap tries again; it can without a script of its host', async () => {
  const client = await open('/?account=rich'), { page } = client, texts = '**/i18n_cn.json';
  await client.ask('btnLogin', () => true);
  await page.route(texts, (route) => route.abort());
  await page.reload();
  const words = page.getByText('点击屏幕重试');
  await words.waitFor();
  expect(client.takeErrors().join()).toContain('i18n_cn.json');
  // Must come before the tap, or the second try would lose the same file again.
  await page.unroute(texts);
  await words.click();
  await client.ask('btnLogin', () => true);
  // The script has no source and loads nothing; the event alone plays a script that failed after
  // the game had begun.
  await page.evaluate(() => document.head.appendChild(document.createElement('script')).dispatchEvent(new Event('error')));
  expect(await words.isVisible()).toBe(false);
});
