/*
 * Pins down when HolyRed calls for strengthening and for the next rank, with tables of one weapon
 * and a stock of one material that the test varies.
 */
import { beforeEach, expect, test } from 'vitest';
import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import { dropAll } from '../framework/event/Singleton';
import type { BagItemInfo } from '../records/BagItemInfo';
import { HolyRed } from './HolyRed';

const DISC = 32001, STONE = 100005;
const worn = { ItemNo: DISC, Streng: 1, Rare: 4 } as BagItemInfo;
let stones = 0;

beforeEach(() => {
  dropAll();
  Object.assign(Conf, {
    PyxStrengData: { [DISC]: { 2: { RoleGrade: 0, ItemNo: STONE, NeedCnt: 5 } } },
    PyxRemouldData: { [DISC]: { 4: {}, 6: { NeedItem: { ItemNo: STONE, Cnt: 3 } } } },
  });
  // Reads `stones` at the time of the call, so a later assignment changes the stock.
  BagModel.ins().getItemNum = () => stones;
});

test('a holy weapon calls until the player has looked, and again when there is another amount of material', () => {
  const red = new HolyRed();
  stones = 4;
  expect([red.getHolyStreng(worn, 1), red.getHolyCha(worn, 1)]).toEqual([false, true]);
  red.seen = { 1: { 306: true } };
  expect([red.getHolyStreng(worn, 1), red.getHolyCha(worn, 1)]).toEqual([false, false]);
  // From 4 to 5 the amount differs, which undoes the look; 5 now covers both the 5 for
  // strengthening and the 3 for the rank.
  stones = 5;
  expect([red.getHolyStreng(worn, 1), red.getHolyCha(worn, 1)]).toEqual([true, true]);
  expect(red.getHolyStreng({ ...worn, Streng: 2 } as BagItemInfo, 1)).toBe(false);
});
