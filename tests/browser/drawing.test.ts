import { expect, test } from 'vitest';
import { open, WHOLE } from './browser';

test('a drawn rectangle is on the screen, in its colour and at its place', async () => {
  const client = await open('/tests/browser/pages/rectangle.html', WHOLE);
  await client.page.waitForFunction(() => document.title === 'drawn');
  expect(await client.pixel(250, 400)).toEqual([0xe0, 0x40, 0x20]);
  expect(await client.pixel(99, 400)).toEqual([0x10, 0x20, 0x30]);
  expect(await client.pixel(250, 601)).toEqual([0x10, 0x20, 0x30]);
});
