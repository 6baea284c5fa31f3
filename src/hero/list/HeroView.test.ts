/*
 * Plays the hero screen as a player would, in a game started with chosen heroes, line-up and
 * money. The tests tap, let the game settle and then compare what the screen shows: order and
 * filter of the list, buying room, closed tabs and the return from another window. Settling
 * matters after each tap, since the answer and the refill do not come at once.
 */
import { expect, test, vi } from 'vitest';
import { giveHero } from '../../../sandbox/hero/heroes';
import { play } from '../../../tests/kit/play';
import { AppVars } from '../../framework/util/AppVars';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { HeroListView } from './HeroListView';

/**
 * Grade 1 is the default because it is one of the conditions for counting as untouched; a higher
 * grade rules that out.
 */
const hero = (Id: number, HeroNo: number, Grade = 1) => ({ Id, HeroNo, Grade, Rare: 6, LockType: 2, ShowItemRed: 1 });

test('the heroes stand strongest first; a camp filters them, and an empty one says so', async () => {
  const list = [hero(1, 1001), hero(2, 1002, 9), hero(3, 1003, 30), hero(4, 1006, 12)];
  const game = await play({ heroes: { list, lastId: 4 }, lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 } });
  await game.open('HeroView');
  const names = () => game.part('list').rows.items.map((one: HeroItemInfo) => one.config?.Name);
  expect(names()).toEqual(['青衣剑客', '赤焰刀王', '星象师', '凌波仙子']);
  game.row('campTab', 1).tap();
  await game.settle();
  expect([names(), game.shows('noHero')]).toEqual([['凌波仙子'], false]);
  // None of the four heroes belongs to this camp, so the list is empty and the message takes its
  // place.
  game.row('campTab', 5).tap();
  await game.settle();
  expect([names(), game.text('noHero')]).toEqual([[], '一个英雄都没有哦']);
  game.row('campTab', 0).tap();
  await game.settle();
  game.row('list', 1).tap();
  await game.settle();
  expect([game.front, game.text('rareItem').slice(0, 4)]).toEqual(['HeroFrameView', '赤焰刀王']);
  // The hero window was given the sorted list and index 1, so one step to the left leads to the
  // first card.
  game.tap('leftBtn');
  await game.settle();
  expect(game.text('rareItem').slice(0, 4)).toBe('青衣剑客');
});

test('heroes as they came stand behind the others, whatever their rank', async () => {
  await play({});
  const made = (Id: number, Grade: number, Rare: number) => Object.assign(new HeroItemInfo(1004), { Id, Grade, Rare, Score: 0 });
  const sorted = [made(11, 1, 4), made(12, 1, 4), made(13, 2, 4), made(14, 1, 5)].sort(HeroListView.sortHero);
  // 13 has grade 2 and 14 another rarity, so both go ahead. 11 and 12 are untouched and share a
  // hero number: their difference is 0, and the stable sort keeps them as they came.
  expect(sorted.map(({ Id }) => Id)).toEqual([14, 13, 11, 12]);
});

test('more room for heroes is bought with diamonds; without them the way to get some opens', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 60 } } });
  await game.open('HeroView');
  expect(game.text('numLab')).toBe('5/100');
  const buy = async () => {
    game.tap('addBtn');
    await game.settle();
    game.part('grpBtns').at(1).raise('tap');
    await game.settle();
  };
  await buy();
  expect([game.text('numLab'), game.told]).toEqual(['5/105', ['扩容成功']]);
  await buy();
  // The number of messages is still 1: the second try found too little money and opened the other
  // window instead of sending.
  expect([game.front, game.sent(573).length]).toEqual(['ItemGetWayView', 1]);
});

test('however many heroes change, the list fills itself once a frame', async () => {
  const game = await play({});
  await game.open('HeroView');
  // Set up after the window has opened, so the first fill is not counted.
  const fill = vi.spyOn(EuiUtils, 'setListDelay');
  for (const { Id } of HeroModel.ins().heroes) {
    HeroModel.ins().dispatch('HERO_PROP_CHANGE', Id);
    HeroModel.ins().dispatch('HERO_GRADE_CHANGE', Id);
  }
  await game.settle();
  expect(fill).toHaveBeenCalledTimes(1);
});

test('a hero who joins while the player looks at the others stands among them', async () => {
  const game = await play({ heroes: { list: [hero(1, 1001)], lastId: 1 } });
  await game.open('HeroView');
  // The hero is given in the game world and not in the model, so the news has to reach the list by
  // the usual way.
  game.world.world.change(() => giveHero(game.world.player, 1002));
  await game.settle();
  expect([game.text('numLab'), game.part('list').rows.length]).toEqual(['2/100', 2]);
});

test('closed tabs tell their rules and leave the list; a review has no handbook', async () => {
  const game = await play({});
  const view = await game.open('HeroView');
  game.row('tabList', 2).tap();
  await game.settle();
  // Tapping the closed tab opens its rules, while both the bar and the page stay at 0.
  expect([game.front, view.ui.tabBar.selectIndex, view.getTabPaneIndex()]).toEqual(['HelpView', 0, 0]);
  AppVars.isAuditing = 1;
  // The entries keep their numbers from the full order, so 1 is left out and the rest do not move
  // up.
  expect(view.getTabDatas().map(({ index }) => index)).toEqual([0, 2, 3]);
  // AppVars is shared, so the flag must be put back for the tests that follow.
  AppVars.isAuditing = 0;
  expect(HeroModel.ins().heroes).toHaveLength(5);
});

test('who is led to the handbook finds its tab chosen, and not the room for heroes', async () => {
  const game = await play({});
  Vmgr.setNextOpenTab(1);
  const view = await game.open('HeroView');
  expect([view.getTabPaneIndex(), view.ui.tabBar.selectIndex, game.shows('addGroup')]).toEqual([1, 1, false]);
});

test('behind the hero window the list rests; it is in order again when the player comes back', async () => {
  // The same hero twice at grade 5: neither is untouched, so strength alone decides, and one
  // upgrade is enough to swap them.
  const list = [hero(1, 1001, 5), hero(2, 1001, 5)];
  const game = await play({
    heroes: { list, lastId: 2 }, lineup: { owarlist: [], assist_id: 0 }, role: { numbers: { Cash: 1e6, HeroExp: 1e6 } },
  });
  const view = await game.open('HeroView');
  const order = () => game.part('list').rows.items.map(({ Id }: HeroItemInfo) => Id);
  const [strong, weak] = order();
  await game.open('HeroFrameView', 0, undefined, undefined, HeroModel.ins().heroInfo[weak!]);
  game.tap('gradeBtn');
  await game.settle();
  // With the list's window hidden, the upgrade marks the list as old; the refill waits for the way
  // back.
  expect(view.visible).toBe(false);
  game.tap('goBackBtn');
  await game.settle();
  expect(order()).toEqual([weak, strong]);
});
