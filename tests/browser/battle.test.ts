import { expect, test } from 'vitest';
import { open } from './browser';

test('a battle begins, a second one takes the screen, and the skipped one has a winner', async () => {
  const client = await open('/gallery.html?page=battle&seed=7');
  const state = () => (globalThis as unknown as { battleIs?: string }).battleIs;
  // The page is there before the code and the art of battles: on a slow machine those take as long as a page.
  const first = await client.page.waitForFunction(state);
  expect(await first.jsonValue()).toBe('running');
  /** The battles of the page that are seen, from the back to the front. */
  const seen = () =>
    client.ask('labSeed', ({ parent }) => [0, 1].map((i) => parent.at(0).at(i)).map((view) => view?.isSeen && view.constructor.name));
  for (const front of ['SecondFightView', 'SeedFightView']) {
    await client.tapOn('btnTwo');
    await expect.poll(seen).toEqual([false, front]);
  }
  await client.tapOn('btnSkip');
  await expect.poll(() => client.page.evaluate(state)).toMatch(/won|lost/);
  expect(await client.ask('labWinner', (label) => label.text)).toMatch(/方获胜$/);
});
