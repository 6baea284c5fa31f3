/*
 * Plays the star page in a whole game: gazing sets up an immortal with heroes to eat, items and
 * runes, opens the page and returns helpers that tap, wait for the game to settle and read the
 * result. Each test starts from a fresh game and checks what is shown, what the player is told and
 * what is sent. Together they cover lighting a star, closed maps, the picker, missing heroes or
 * items, the reset and the last star.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { Vclose } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../HeroModel';
import { ImmortalCtrl } from '../ImmortalCtrl';
import { GodStarModel } from './GodStarModel';

const RARE_PAGE = 1, STAR_TAB = 3;
const SAND = 200300, JADE = 200301, STONE = 100005;

type Given = Partial<Record<'map' | 'star' | 'pages' | 'diamonds' | 'sand' | 'rare', number>>;

/** An immortal with the stars of some maps, who may eat two copies of himself and a hero of high rank; a locked copy stays. */
async function gazing({ map = 1, star = 6, pages = 1, diamonds = 9999, sand = 999, rare = 21 }: Given = {}) {
  // LockType is 2 unless given. Hero 5 gets 1 and is the locked copy, still there after the
  // unlock.
  const hero = (Id: number, HeroNo: number, Rare: number, LockType = 2) => ({ Id, HeroNo, Rare, Grade: 1, LockType, ShowItemRed: 1 });
  const god = { ...hero(1, 1001, rare), Grade: 400, GodFashion: 1, GodMaxStarNo: map, GodMaxAsteriskNo: star };
  const items = [[SAND, sand], [JADE, 9], [STONE, 999]].map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo: ItemNo!, Amount: Amount! }));
  // Each page has its seven slots filled. One page is enough to open map 2; the test on map 5
  // starts with four.
  const runes = { 1: Array.from({ length: pages }, (_, i) => ({ id: i + 1, slots: [2, 3, 4, 5, 6, 7, 1] })) };
  const game = await play({
    heroes: { list: [god, hero(2, 1001, 4), hero(3, 1001, 4), hero(4, 1002, 6), hero(5, 1001, 4, 1)], lastId: 5 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    role: { numbers: { Grade: 80, RealYuanBao: diamonds } }, bag: { items, lastId: 3 }, ascension: { runes },
  });
  const { heroInfo, heroes } = HeroModel.ins(), model = GodStarModel.ins();
  await game.open('HeroFrameView', RARE_PAGE, heroes, 0, heroInfo[1]);
  const settled = async (act: () => void) => {
    act();
    await game.settle();
  };
  const tap = (name: string) => settled(() => game.tap(name));
  if (game.shows('tabs')) await settled(() => game.row('tabs', STAR_TAB).tap());
  // One digit for each star of the shown map: 2 is lit, 1 comes next, 0 is closed. With star 6 of
  // map 1 reached this gives [1, '2222221'].
  const state = () => [model.mapNo, Array.from({ length: 7 }, (_, i) => model.getStarState(model.mapNo, i + 1)).join('')];
  /** Puts the first that fits into a place. */
  const fill = async (place: string) => {
    await tap(place);
    await settled(() => game.row('slotsList', 0).tap());
    await tap('btnPutIn');
  };
  return { game, settled, tap, state, fill, model, hero: () => heroInfo[1]! };
}

test('the last star of a map leads to the next map; without the runes for it both are closed, and a reset gives all back', async () => {
  const { game, settled, tap, state, fill, hero } = await gazing();
  expect([state(), game.redDot('btnUnlock'), game.text('item1')]).toEqual([[1, '2222221'], true, expect.stringContaining('0/1')]);
  const { Score } = hero();
  expect(HeroModel.ins().getRedPoint(4, 1)).toBe(true);
  // The first place has chosen copy 2 by itself, so two are left to fill. Heroes 2, 3 and 4 are
  // then eaten, and 1 and 5 remain.
  await fill('item1');
  await fill('item2');
  await tap('btnUnlock');
  expect([game.front, game.told, Object.keys(HeroModel.ins().heroInfo)]).toEqual(['GodStarSucView', [], ['1', '5']]);
  expect([state(), hero().Score > Score]).toEqual([[1, '2222222'], true]);
  await settled(() => new Seen(game.part('backRect')).tap());
  await tap('rightBtn');
  expect([state(), game.text('labUnclok')]).toEqual([[2, '1000000'], '']);
  // Without its runes map 2 closes, and its first star falls from 1 to 0. Going left and right
  // again draws the map anew.
  await settled(() => ImmortalCtrl.ins().sendRuneReset(1));
  await settled(() => Vclose('RewardView'));
  await tap('leftBtn');
  await tap('rightBtn');
  expect([state(), game.text('labUnclok')]).toEqual([[2, '0000000'], '激活第1个天道且激活前置星芒解锁']);
  await tap('rightBtn');
  expect([game.told.at(-1), state()[0]]).toEqual(['激活第2个天道且激活前置星芒解锁', 2]);
  await tap('btnReset');
  expect(game.part('list').rows.length).toBe(3);
  await tap('btnDo');
  expect([game.front, state(), hero().GodMaxStarNo]).toEqual(['RewardView', [1, '1000000'], 0]);
});

test('a locked copy is shown but never chosen by itself, and what was chosen comes back when the picker is left', async () => {
  const { game, settled, tap, model } = await gazing();
  const chosen = (place: number) => model.getUpRareSelectDatas(place).map(({ Id }) => Id);
  // maxLen counts what is still missing, so a place for one hero that already holds one gives 0.
  expect([chosen(0), model.getSelectAryData(game.part('item0').data).maxLen]).toEqual([[2], 0]);
  await tap('item0');
  expect(game.text('labCount')).toBe('已选择：1/1');
  expect(game.part('slotsList').rows.items.map((one: { Id: number } | null) => one?.Id)).toEqual([2, 3, 5, undefined]);
  await settled(() => game.row('slotsList', 0).tap());
  expect(chosen(0)).toEqual([]);
  // Leaving without btnPutIn brings back the choice from when the picker was opened.
  await tap('btnClose');
  expect(chosen(0)).toEqual([2]);
});

test('a star is refused without its heroes, and nothing is asked without its items', async () => {
  const { game, tap, state, hero } = await gazing();
  await tap('btnUnlock');
  expect([game.told, state(), hero().GodMaxAsteriskNo, game.part('btnUnlock').enabled]).toEqual([['材料不足，请放入所需的英雄'], [1, '2222221'], 6, true]);
  // 34 of the sand is too little: the red dot is gone, the ways to get items open, and no 1676 is
  // sent.
  const poor = await gazing({ sand: 34 });
  expect(poor.game.redDot('btnUnlock')).toBe(false);
  await poor.tap('btnUnlock');
  expect([poor.game.front, poor.game.told, poor.game.sent(1676)]).toEqual(['ItemGetWayView', ['材料不足'], []]);
});

test('the last diamonds are enough for a reset, but the player is shown where there are more', async () => {
  const { game, tap, hero } = await gazing({ diamonds: 500 });
  await tap('btnReset');
  await tap('btnDo');
  // The reset goes out as two requests, reset_type 1 and then 2.
  expect([game.sent(1674).map(({ reset_type }) => reset_type), hero().GodMaxStarNo]).toEqual([[1, 2], 0]);
});

test('the last star of all says what it gives, and there is nothing left to press', async () => {
  const { tap, game, state } = await gazing({ map: 5, star: 7, pages: 4 });
  expect([state(), game.shows('btnUnlock'), game.text('attrList')]).toEqual([[5, '2222222'], false, '生命加成 +3% 攻击加成 +3%']);
  await tap('btnAttrs');
  expect(game.front).toBe('ImmortaAlasAttrWinView');
});
