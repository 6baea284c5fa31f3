/*
 * These tests drive the dungeon model through the same calls that replies of the server and taps
 * of the player lead to, then read its getters and the stored check boxes. Each test puts a board
 * in with setBaseInfo or a post method first, since most updates change the board that is held.
 * The floors at which settings open come from the configuration, so the floor numbers used below
 * depend on it.
 */
import { beforeEach, expect, test } from 'vitest';
import type { dungeon } from '../../../build/types/messages';
import { play } from '../../../tests/kit/play';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';

const { key_cbxOneKey: DIRECT, key_cbxOneKey_Battle: BUTTON, key_cbxAuto: AUTO } = DungeonFloorConfHelp;
const isOn = (key: string) => CommonUtils.getCheckBState(key);

/**
 * Spreading this copies only references, so boards made by boardOf share these lists unless they
 * bring their own. A test that fills a list passes a new one in the second argument.
 */
const empty = { stat: 1, monsters: [], heros: [], items: [], dropItems: [], battleTimes: 0, wipeFloor: 0, wipeTop: 0, endTime: 0 };
const boardOf = (floor: number, more: object = {}): dungeon.S2c_get_info => ({ ...empty, floor, ...more });
const nextFloor = (floor: number) => ({ floor, monsters: [], items: [], rinfo: [] });

let model: DungeonFloorModel;
beforeEach(async () => {
  await play();
  model = DungeonFloorModel.ins();
});

// This rests on a LayerSkip of 2: floor 1 clears both boxes, and going from 1 to 2 switches them
// on. Clearing isSetted by hand lets the same board switch skipping on again, which shows that
// this flag alone had protected the player's choice.
test('a new period begins with replays; later floors leave them out once, and then the player decides', () => {
  model.postIsSkipBattleRecord(true);
  model.postSetOneKey(true);
  model.setBaseInfo(boardOf(1));
  expect([model.isSkipBattleRecord, isOn(DIRECT)]).toEqual([false, false]);
  model.postSetNextFloor(nextFloor(2));
  expect([model.isSkipBattleRecord, isOn(DIRECT)]).toEqual([true, true]);
  model.postIsSkipBattleRecord(false);
  model.setBaseInfo(boardOf(2));
  expect(model.isSkipBattleRecord).toBe(false);
  model.isSetted = false;
  model.setBaseInfo(boardOf(2));
  expect(model.isSkipBattleRecord).toBe(true);
});

// Both settings open above floor 2 and no later than 4, but the search stops at the first that has
// opened. Going on to 5 does not make up for AUTO, because its floor is by then no longer above
// the old one.
test('a change of floors switches on one setting, also where it passes two', () => {
  model.setBaseInfo(boardOf(2));
  model.postSetNextFloor(nextFloor(4));
  expect([isOn(BUTTON), isOn(AUTO)]).toEqual([true, false]);
  model.postSetNextFloor(nextFloor(5));
  expect(isOn(AUTO)).toBe(false);
});

// Hero 1 starts with 0 hp, so when hero 3 falls the choice passes over him to hero 2, and to
// undefined once that one has fallen too.
test('the chosen hero fights until he has fallen, then the first who lives', () => {
  const heros = [0, 50, 80].map((hp, i) => ({ heroId: i + 1, hp }));
  model.setBaseInfo(boardOf(1, { heros }));
  model.postChooseMyHero({ heroId: 3 });
  const first = model.getChoosedMyHeroId();
  model.postUpdateBattleResult({ hero: { heroId: 3, hp: 0 } as dungeon.Hero });
  const second = model.getChoosedMyHeroId();
  model.postUpdateBattleResult({ hero: { heroId: 2, hp: 0 } as dungeon.Hero });
  expect([first, second, model.getChoosedMyHeroId()]).toEqual([3, 2, undefined]);
});

test('a trader stays with his goods, what is sold is so everywhere, and a board that came meanwhile has no drop twice', () => {
  const drop = { pos: 3, itemNo: 1401, amount: 1, shopItems: [] }, row = { itemId: 7 } as dungeon.ShopRow;
  model.setBaseInfo(boardOf(1, { dropItems: [drop] }));
  // The shop gets a copy of the row, so the purchase has to mark two separate objects, one in the
  // shop and one with the trader.
  model.postShopListRspn({ items: [{ ...row }] });
  model.postUseItem({ itemNo: 1401, pos: 3, shopItems: [row] });
  model.postShopItemBuy(7);
  const [opened] = model.baseInfo!.dropItems;
  expect([opened!.shopItems[0]!.stat, model.getShopItemById(7)]).toEqual([1, { index: 0, item: { itemId: 7, stat: 1 } }]);
  model.pushDropItems([drop]);
  model.postUseItem({ itemNo: 1401, pos: 3 });
  expect(model.baseInfo!.dropItems).toEqual([]);
});

test('pages of the ranking fill their places', () => {
  const page = (cursor: number) => ({ cursor, ranks: [{ rank: cursor }, { rank: cursor + 1 }] as dungeon.Rank[] });
  // The later page comes first: cursor 3 fills indexes 2 and 3 and leaves 0 and 1 open until
  // cursor 1 arrives.
  model.postUpdateRankInfo(page(3));
  model.postUpdateRankInfo(page(1));
  expect(model.rankInfos.map(({ rank }) => rank)).toEqual([1, 2, 3, 4]);
});
