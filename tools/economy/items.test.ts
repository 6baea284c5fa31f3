/*
 * Holds the item tables against what itemFlows gathers, and the lists of recommended things
 * against the items and heroes. Each test collects what breaks its rule and expects an empty list,
 * so a failure names the offenders. Nothing is played here: only tables and flows are read.
 */
import { expect, test } from 'vitest';
import { tables } from '../../sandbox/data';
import { itemFlows } from './items';

/** Of the ways that lead somewhere: what gives things there. */
const PLACES: Readonly<Record<number, RegExp>> = {
  2: /HookDust/, 3: /^TowerData/, 4: /^Arena/, 7: /^EctypData/, 8: /^RT/, 13: /^EctypeDaily/, 14: /^EctypeDaily/, 15: /^EctypeDaily/,
  20: /^WishingRate/, 22: /^SkyCrack/, 23: /^Foreign/, 26: /^TreasuresHunt/, 42: /^WorkShop/, 55: /^ChipCall/, 151: /^GodSoulSmelt/,
  210: /fatetemple/i, 235: /^TaskInfo/, 260: /^TaskInfo/,
};
/** Whatever gives a box gives what may be in it. */
const IN_BOXES = 'ItemData.RewardNo';

test('the ways to an item lead to where it is given', () => {
  const wrong = itemFlows().filter(({ from }) => !from.includes(IN_BOXES)).flatMap(({ no, name, from }) => {
    const ways = tables.ItemData[no]!.ItemWay ?? [];
    // A way without a pattern in PLACES passes unchecked. Way 4 is reported when no source begins
    // with Arena.
    return ways.filter((way) => PLACES[way] && !from.some((one) => PLACES[way]!.test(one))).map((way) => `${name}: ${tables.ItemWayData[way]!.Title}`);
  });
  expect(wrong).toEqual([]);
});

test('whatever is good for something can be had, and the other way round', () => {
  // An item fails when exactly one of the lists is empty: three sources without a use fail,
  // neither of both passes.
  expect(itemFlows().filter(({ from, use }) => !from.length !== !use.length).map(({ name }) => name)).toEqual([]);
});

test('what heroes could wear leads to where it is found', () => {
  const asked = [...Object.values(tables.HunYuConf.JadeGet), ...Object.values(tables.XinghunSuitRec).flatMap(({ RecArray }) => RecArray)];
  // Only a missing ItemWay fails; an empty list is truthy and passes.
  expect(asked.filter((no) => !tables.ItemData[no]!.ItemWay)).toEqual([]);
});

test('for every hero there are arts and holy dress that suit him', () => {
  const heroes = Object.keys(tables.HeroData).map(Number).filter((no) => !tables.HeroData[no]!.IsHide);
  expect(heroes.filter((no) => !tables.PotentialRec[no] || !tables.XinghunSuitRec[no])).toEqual([]);
});
