/*
 * Checks which files `ViewCode` reads when a window is asked for by name, using fake files that
 * count their reads. Paths and skins decide what comes along, so each test lays out its own small
 * tree. The last test instead holds the real file list against the declared window names.
 */
import { readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { Widget } from '../../engine';
import { ViewCode } from './ViewCode';
import { viewFiles } from './viewFiles';

/**
 * The computed key gives the anonymous class its name, which a test reads back through `.name`.
 */
const type = (name: string, skin: object = {}) =>
  ({ [name]: class extends Widget { static override skin: object = skin; } })[name]!;

/** A file of the client that counts how often it is read. */
function file(name: string, skin?: object) {
  // The class is made outside the loader, so repeated reads would give the same one. `other` is an
  // export that is no class.
  const made = type(name, skin);
  return vi.fn(() => Promise.resolve({ [name]: made, other: 5 }));
}

test('a window comes with its room, the common widgets, and what skins name elsewhere, even in a circle', async () => {
  // The circle: GardenView names HeroHead inside a group, and HeroHead's list names BedItem, back
  // in the garden folder. The `seeds` subfolder is not part of that room.
  const files = {
    '/src/garden/GardenView.ts': file('GardenView', { bed: { is: 'Group', parts: { hero: { is: 'HeroHead' } } } }),
    '/src/garden/BedItem.ts': file('BedItem'),
    '/src/hero/HeroHead.ts': file('HeroHead', { list: { is: 'List', rowClass: 'BedItem' } }),
    '/src/ui/kit/Star.ts': file('Star'),
    '/src/garden/seeds/SeedsView.ts': file('SeedsView'),
    '/src/bag/BagView.ts': file('BagView'),
  };
  const code = new ViewCode(files);
  const loading = code.load('GardenView');
  expect(code.find('GardenView')).toBeNull();
  expect(((await loading) as unknown as typeof Widget).name).toBe('GardenView');
  // A second load must leave the counts at 1.
  await code.load('GardenView');
  expect(Object.values(files).map((load) => load.mock.calls.length)).toEqual([1, 1, 1, 1, 0, 0]);
  expect(['BedItem', 'HeroHead', 'Star', 'BagView'].map((name) => !!code.find(name))).toEqual([true, true, true, false]);
});

test('what a feature adds to the battle comes with the battle, and not with its windows', async () => {
  const files = {
    '/src/garden/beds/BedsView.ts': file('BedsView'),
    '/src/garden/beds/fight/BedsFightView.ts': file('BedsFightView'),
    '/src/battle/view/hud/FightBar.ts': file('FightBar'),
  };
  const code = new ViewCode(files), read = () => Object.values(files).map((load) => load.mock.calls.length);
  await code.load('BedsView');
  expect(read()).toEqual([1, 0, 0]);
  // Brings the `fight` folder and the battle's bar, while BedsView stays at one read.
  await code.load('BedsFightView');
  expect([read(), !!code.find('FightBar')]).toEqual([[1, 1, 1], true]);
});

test('a folder that could not be had is asked for again', async () => {
  const load = file('AView');
  // Only the first read fails, so the last load succeeds only if the failure was not kept.
  load.mockRejectedValueOnce(new Error('offline'));
  const code = new ViewCode({ '/src/a/AView.ts': load });
  await expect(code.load('AView')).rejects.toThrow('offline');
  expect(code.find('AView')).toBeNull();
  expect(await code.load('AView')).not.toBeNull();
});

test('every window that may be opened by name is there', () => {
  // Takes each word between single quotes in the declarations as a window name; the comparison
  // with an empty list then shows the unknown ones.
  const names = readFileSync('src/framework/view/GameWindow.d.ts', 'utf8').match(/(?<=')\w+(?=')/g)!, code = new ViewCode(viewFiles);
  expect(names.filter((name) => !code.knows(name))).toEqual([]);
});
