/*
 * Checks on plain objects, without a running game, how goods are cut into groups, ordered by shop
 * and changed after a purchase.
 */
import { expect, test } from 'vitest';
import type { Goods } from './ShopModel';
import { groupsOfThree, orderedGoods, withBought } from './shopRows';

/**
 * `sort_no` falls as `idx` rises, so the two orders are opposite: 9, 5 and 2 get 1, 5 and 8.
 */
const good = (idx: number, more: Partial<Goods> = {}) =>
  ({ idx, item_cnt: 1, price: 1, price_type: 1, sort_no: 10 - idx, leftbuy_cnt: -1, ...more }) as Goods;

// Seven goods fill three groups and leave the fourth empty; 13 need five, more than the least of
// 4.
test.each([[0, 4, [0, 0, 0, 0]], [7, 4, [3, 3, 1, 0]], [13, 4, [3, 3, 3, 3, 1]]])('%s goods stand in groups of three, with empty ones below', (count, least, sizes) => {
  const goods = Array.from({ length: count }, (_, i) => good(i + 1));
  expect(groupsOfThree(1001, goods, least).map(({ list }) => list.length)).toEqual(sizes);
});

test('goods stand as the shop orders them; where they wait for the player, those that are sold out stand last', () => {
  const goods = [good(5, { leftbuy_cnt: 0, buy_condtips: '' }), good(2, { leftbuy_cnt: 1 }), good(9, { leftbuy_cnt: 1, buy_condtips: '胜20场' })];
  expect(orderedGoods(1001, goods).map(({ idx }) => idx)).toEqual([9, 5, 2]);
  expect(orderedGoods(1018, goods).map(({ idx, isRed }) => [idx, isRed])).toEqual([[2, false], [9, true], [5, false]]);
  // Good 9 is now sold out but keeps its place in the middle: a purchase does not sort again.
  const [group] = withBought(groupsOfThree(1018, orderedGoods(1018, goods), 1), good(9, { leftbuy_cnt: 0 }));
  expect(group!.list.map(({ leftbuy_cnt }) => leftbuy_cnt)).toEqual([1, 0, 0]);
});
