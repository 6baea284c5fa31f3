/*
 * Runs cells on a real map that is put on the stage afresh for each test, with frames stepped by
 * hand so that waits and tweens can be measured. Helpers build an element and a cell, and the
 * tests then read the cell's flags, its tile in `mapGroup` and the skeleton inside it.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { frames, type Picture, stage, trouble } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import type { CellSetup, GuildAdvElement } from './GuildAdvBgItem';
import { GuildAdvBgItem } from './GuildAdvBgItem';
import { GuildAdvHelp } from './GuildAdvHelp';
import { GuildAdvMap } from './GuildAdvMap';

let map: GuildAdvMap;

beforeAll(() => play({}, { skeletons: true }));
beforeEach(() => {
  stage.find('adventure')?.removeSelf();
  map = stage.add(Object.assign(new GuildAdvMap(), { name: 'adventure' }));
  map.allPos['2_1'] = GuildAdvHelp.posOf(2, 1);
});

/**
 * `more` changes the outer fields, but `elementInfo` is set after it, so what belongs to the row
 * goes in the first argument.
 */
const element = (elementInfo: object, more: Partial<GuildAdvElement> = {}) =>
  ({ id: 7, type: 1, state: [], x: 2, y: 1, ...more, elementInfo: { Type: 1, ...elementInfo } }) as GuildAdvElement;

/**
 * The default order 3 is the first wave, so such a tile rises without a wait.
 */
function cell(setup: Partial<CellSetup> = {}) {
  const one = map.addEntity(new GuildAdvBgItem(map));
  one.init({ mapId: 1, order: 3, row: 1, col: 2, smalleMapId: 1, zIndex: 3, ...setup });
  return one;
}

/**
 * Real turns of the event loop are let through between frames, so that promises can settle. Time
 * goes in whole frames: 300 ms become 19 of them, or 304.
 */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 16) {
    frames.frame(16);
    await new Promise(setImmediate);
  }
}

const skeleton = (one: GuildAdvBgItem) => BaseUIEntity.getUIEntities(one)[0];

// The wait is 150 ms for each step away from order 3, on either side: 1 and 5 both give 300. The
// tile starts 100 lower, and the 85 leaves room for the part of a frame by which `pass`
// overshoots.
test.each([[3, 0], [1, 300], [5, 300], [6, 450]])('a tile of order %i begins to rise after %i ms', async (order, wait) => {
  cell({ order, hadEffect: true });
  const tile = map.mapGroup.at(0) as Picture, { y } = GuildAdvHelp.posOf(2, 1);
  await pass(wait);
  expect(tile.y).toBeGreaterThan(y + 85);
  await pass(320);
  expect(tile.y).toBe(y);
});

// An element's own `Stop` replaces what the decoration said, so the decorated cell opens for one
// without it.
test('what decorates a cell closes it, and so does who stands in the way; where he has gone it is free', () => {
  const one = cell({ descriptionId: 101 });
  expect([one.isWall, cell().isWall, cell({ smalleMapId: undefined }).isWall]).toEqual([true, false, true]);
  one.refreshElement(element({ PhotoId: 201 }));
  expect(one.isWall).toBe(false);
  one.refreshElement(element({ PhotoId: 201, Stop: 1 }));
  expect([one.isWall, one.isHaveElement]).toEqual([true, true]);
  map.isRequestMonsterInfo = true;
  one.removeElement();
  expect([one.isWall, one.isHaveElement, one.elementData, map.isRequestMonsterInfo]).toEqual([false, false, null, false]);
});

// A photo wins over a model, `DragonAction` over `ModelId`, and `model_value` over the name in the
// row.
test.each([
  [{ PhotoId: 201, ModelId: '5002' }, {}, undefined, 'icon/guildAdv/eleAndDesc/201.png'],
  [{ ModelId: '5002' }, {}, '5002', null],
  [{ ModelId: '5002', DragonAction: ['5006', 'loading'] }, {}, '5006', null],
  [{ ModelId: '5002' }, { model_value: '5004' }, '5004', null],
])('%j with %j is drawn as %s', async (row, more, dbName, picture) => {
  const one = cell({ element: element(row, more) });
  await pass(100);
  expect([skeleton(one)?.dbName, one.ui.eleImg.source]).toEqual([dbName, picture]);
});

test.each([[undefined, false], [0, false], [1, false], [2, true]])('the direction %s mirrors: %s', async (Direction, mirrored) => {
  const turned = Direction === undefined ? {} : { Direction }, one = cell({ element: element({ ModelId: '5002', ...turned }) });
  await pass(100);
  expect(skeleton(one)!.mirrored).toBe(mirrored);
});

test.each([[[], true, false], [[4], false, true]])('a hidden trap in the states %j is grey: %s, and plays: %s', async (state, grey, plays) => {
  const one = cell({ element: element({ ModelId: '5013', SubType: 4 }, { state }) });
  await pass(600);
  expect([skeleton(one)!.greyed, skeleton(one)!.isPlaying, one.isHidOrgan]).toEqual([grey, plays, true]);
});

// Both halves cancel while the skeleton is still waiting for its frame. The count of 0 shows that
// `destory` takes the tile out of the map's group too.
test('who is gone before his skeleton was built does not come any more', async () => {
  const one = cell({ element: element({ ModelId: '5002' }) });
  one.removeElement();
  await pass(200);
  expect(skeleton(one)).toBeUndefined();
  one.refreshElement(element({ ModelId: '5002' }));
  one.destory();
  await pass(200);
  expect([skeleton(one), map.mapGroup.count]).toEqual([undefined, 0]);
});

test('without a map there is a word to those who work on it, and the cell comes all the same', () => {
  const told: unknown[] = [];
  trouble.report = (error) => void told.push((error as Error).message);
  expect([cell({ mapId: 0 }).isWall, told]).toEqual([false, ['没有地图id']]);
});
