/*
 * Feeds BagModel the messages a server would send and checks its counts, lists, room,
 * announcements and red points, and at the end the picture names of BagHelp. Singletons and tables
 * are made anew before each test, so stacks never carry over from one to the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { item } from '../../build/types/messages';
import { frames } from '../engine';
import { Conf } from '../framework/config/Conf';
import { MessageCenter } from '../framework/event/MessageCenter';
import { dropAll } from '../framework/event/Singleton';
import { HeroModel } from '../hero/HeroModel';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { BagHelp } from './BagHelp';
import { BagModel } from './BagModel';

const row = (Kind: number, SubKind: number, PageType: number, more = {}) => ({ Kind, SubKind, PageType, OverLap: 99, Rare: 1, ...more });
const stack = (Id: number, ItemNo: number, Amount: number, more = {}) => ({ Id, ItemNo, Amount, ...more }) as item.ItemInfo;

let bag: BagModel;
beforeEach(() => {
  dropAll();
  // Ten of 21 make one of item 1, thirty of 22 make hero 1001, and 23 has no recipe. The new
  // ItemData object also makes BagHelp rebuild its page map, which is kept per table object.
  Object.assign(Conf, {
    HeroData: {},
    ItemData: {
      1: row(1, 100, 1), 2: row(1, 105, 1), 3: row(3, 301, 3, { Rare: 4 }), 15: row(15, 1501, 17),
      21: row(2, 203, 2, { RelaKey: { MergeItemNo: 1, MergeItemCount: 10 } }),
      22: row(2, 201, 2, { RelaKey: { MergeHeroNo: 1001, MergeHeroCount: 30 } }),
      23: row(2, 205, 2),
    },
    GodStarBase: { RpNeedItems: [] },
    MultipleItemInfo: {},
    EquipForgeData: {},
    EquipStreng: {},
    XinghunBreak: {},
    Ncircle_Info: {},
  });
  bag = BagModel.ins();
});

const nums = (...nos: number[]) => nos.map((no) => bag.getItemNum(no));

test('the full list replaces what was known; what comes meanwhile stays', () => {
  const announced = vi.spyOn(MessageCenter.ins(), 'dispatch');
  bag.bagInfo = [stack(1, 1, 10), stack(2, 1, 5)];
  bag.bagInfo = [stack(3, 3, 1)];
  bag.refreshBagInfo();
  expect(nums(1, 3)).toEqual([15, 1]);
  expect(announced).not.toHaveBeenCalled();
  // The line was lost and is back: one stack has grown, one is gone, one comes before the list is over.
  bag.reset();
  bag.bagInfo = [stack(1, 1, 12)];
  bag.addItem(stack(4, 1, 7));
  bag.refreshBagInfo();
  // Until the refresh stack 2 still counts, 12 + 5 + 7 = 24; dropping it leaves 19. Dropping stack
  // 3 announces the equipment.
  expect([nums(1, 3), bag.getBagInfoByItemNo(1).map(({ Id }) => Id)]).toEqual([[19, 0], [1, 4]]);
  expect(announced).toHaveBeenCalledWith('BagModel.postUpdateEquipItem', undefined);
  // With no list under way a refresh finds nothing listed and drops every stack.
  bag.refreshBagInfo();
  expect(nums(1)).toEqual([0]);
});

test('the same stack told twice counts once, and hidden or unknown things not at all', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const changed = vi.fn();
  bag.onEv('BAG_INFO_CAHNGE', changed, {});
  bag.addItems([stack(1, 1, 5), stack(1, 1, 8), stack(2, 2, 3), stack(3, 999, 1)]);
  // The second telling replaces 5 by 8. Item 2 is skipped silently, 999 logs the one error, and
  // the change is announced once after the loop.
  expect([nums(1, 2, 999), changed.mock.calls.length, error.mock.calls.length]).toEqual([[8, 0, 0], 1, 1]);
  error.mockRestore();
});

test('a change of the amount changes the count, other changes do not; only fields can be changed', () => {
  bag.addItems([stack(1, 1, 5), stack(2, 1, 4, { Runes: { pos: 501 } })]);
  bag.changeInt({ id: 1, key: 'Amount', value: 2 });
  bag.changeInt({ id: 1, key: 'Streng', value: 9 });
  bag.changeInt({ id: 1, key: 'constructor', value: 9 });
  bag.changeInt({ id: 7, key: 'Amount', value: 9 });
  bag.changeString({ id: 2, key: 'WearId', value: '12', pos: -1 });
  // 2 + 4 = 6. A pos of -1 leaves the rune at 501, and the unknown stack 7 is passed over.
  expect([nums(1), bag.getBagInfoById(1)!.Streng, bag.getBagInfoById(2)!.Runes!.pos]).toEqual([[6], 9, 501]);
  expect([bag.getGoodsNumByNo(1), bag.getGoodsNumByNo(1, true), bag.getEquipArrByHeroId(12).length]).toEqual([6, 2, 1]);
  bag.changeString({ id: 2, key: 'WearId', value: '', pos: 502 });
  expect(bag.getBagInfoById(2)!.Runes!.pos).toBe(502);
  bag.delItems([1, 7, 2]);
  expect([nums(1), bag.getBagArrByTabType([1])]).toEqual([[0], []]);
});

test('what is worn or set in is not free; lists are copies', () => {
  bag.addItems([stack(1, 3, 30), stack(2, 3, 12), stack(3, 3, 1, { WearId: '5' }), stack(4, 15, 2, { Pos: 3 }), stack(5, 15, 1)]);
  // 30 + 12 = 42 without the worn piece; the seal stack with a Pos is not free.
  expect([bag.getGoodsDataByNo(3, true)[0]!.Amount, bag.getGoodsNumByNo(15, true)]).toEqual([42, 1]);
  bag.getBagInfoByItemNo(3).length = 0;
  expect([bag.getBagInfoByNo(3, true)!.Id, bag.getBagInfoById(1)!.Amount]).toEqual([3, 30]);
  expect([bag.getBagArrByTabType([3]).length, bag.getBagArrByTabType([3], true).length]).toEqual([2, 1]);
});

// Two free cells hold 2 * 99 = 198. A stack of 150 leaves 99 - 150 % 99 = 48 more, so 246.
test.each([
  [150, 246],
  [0, 198],
  [99, 297],
])('with %i products in two free cells more, %i find room', (held, room) => {
  if (held) bag.addItem(stack(1, 1, held));
  // The held stack takes a cell itself, hence one more in the grid.
  bag.tabAllNum({ frameno: 1, max_grid: held ? 3 : 2 });
  expect(bag.getItemLeft(21)).toBe(room);
});

test('fragments ask to be merged while there are enough, and room for the hero', () => {
  bag.onInitAssociatedRP();
  HeroModel.ins().onInitAssociatedRP();
  RoleModel.ins().pushRoleInfoInt({ key: 'HeroGridCnt', value: 1 });
  Object.assign(Conf, { HeroData: { 1001: {} } });
  HeroModel.ins().data = [{ Id: 8, HeroNo: 1001 } as never];
  bag.addItems([stack(1, 22, 20), stack(2, 22, 10), stack(3, 23, 50)]);
  const pass = () => {
    for (let i = 0; i < 10; i++) frames.frame(50);
  };
  pass();
  // 20 + 10 fragments reach the 30 needed, yet without room for a hero the mark stays off.
  expect([bag.getRedPoint(1), HeroModel.ins().heroBagNum, RoleModel.ins().getAttrValue(RoleAttr.HeroGridCnt)]).toEqual([false, 0, 1]);
  HeroModel.ins().delData({ id: 8 });
  pass();
  // Stack 3 has plenty of fragments but no recipe, so it never asks.
  expect([bag.getRedPoint(1, 1), bag.getRedPoint(1, 3), bag.getRedPoint()]).toEqual([true, false, true]);
});

test('pictures are named by the colour of a rarity', () => {
  // These work detached because they call each other through BagHelp, not this. Rarity 11 gives
  // index 5, pink, spelt "feng" here; 15 has no colour, so one falls back to "lv" and the other
  // keeps only its suffix.
  const { getColorSpell, getItemBg, getShopItemBg } = BagHelp;
  expect([1, 3, 10, 14, 15, 0].map(getColorSpell)).toEqual(['lv', 'lan', 'fen', 'huancai', '', '']);
  expect([getItemBg(11, true), getItemBg(15), getShopItemBg(6, '_1'), getShopItemBg(15, '_1')]).toEqual([
    'img_pinzhikuang_feng_1_png', 'img_pinzhikuang_lv_2_png', 'img_sc_pinzhi_cheng_1_png', '_1_png',
  ]);
});
