import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { play } from '../../tests/kit/play';
import { assets } from '../../src/engine';
import { artNames } from './names';
import { filesOf } from './paintAll';

test('the build paints every picture that the screens show', async () => {
  const painted = new Set(artNames().flatMap(filesOf));
  const isThere = (url: string) => painted.has(url) || existsSync(`build/public/${url}`);
  const missing = new Set<string>();
  const game = await play();
  for (const window of ['BagView', 'HeroView', 'HeroFrameView'] as const) {
    await game.open(window);
    for (const [{ url }] of assets.images()) if (!isThere(url)) missing.add(url);
  }
  expect([...missing], 'to be named in the type of a table, or in sandbox/art/names.ts').toEqual([]);
});
