/*
 * Opens the welfare window in a simulated game and checks which tabs it shows, which one is chosen
 * and how often panes are put up. Each test writes its own pages as kind 9, and WatchedPane notes
 * its name and arguments in shownWith whenever it is added. Changes of the world or pushed
 * messages then make the window look again at its pages.
 */
import { beforeEach, expect, test } from 'vitest';
import { ranks } from '../../sandbox/activity/limited';
import { type Game, play } from '../../tests/kit/play';
import { Conf } from '../framework/config/Conf';
import { CommonUtils } from '../framework/util/CommonUtils';
import { BaseTabPane } from '../framework/view/BaseTabPane';
import { viewCode } from '../framework/view/ViewCode';
import { Vmgr } from '../framework/view/ViewMgr';
import { WelfareHelp } from './WelfareHelp';

const shownWith: unknown[] = [];
class WatchedPane extends BaseTabPane {
  constructor(private readonly name2: string) {
    super();
  }
  override onAdded(...args: unknown[]) {
    shownWith.push([this.name2, ...args]);
  }
}
viewCode.add('/src/welfare/watched/WatchedPane.ts', async () => ({ WatchedPane }));

const page = (Name: string, more: object) => ({ Name, Icon: 'gift', ClassName: 'WatchedPane', Param: Name, Sort: 1, ...more });
/**
 * A gate that the player of these tests passes; 1319 below is one that stays shut.
 */
const always = { Special: 1, FunId: 1096 };

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 20 } } });
  shownWith.length = 0;
});

/**
 * Puts a new object in place of kind 9. WelfareHelp keeps its copied rows by table object, so
 * changing the old one in place would still show the old pages.
 */
const show = (pages: object) => Object.assign(Conf.WelfareData, { 9: pages });
const names = () => Vmgr.getView('WelfareView')!.ui.tabList.rows.items.map(({ Name }) => Name);
const chosen = () => Vmgr.getView('WelfareView')!.ui.tabList.selectedItem?.Name;
const say = async (change: () => void) => {
  game.world.world.change(change);
  await game.settle();
};

test('the page that was asked for shows once with what it was opened with; a hidden one leads to the first', async () => {
  show({
    301: page('a', always), 302: page('b', always), 303: page('c', { ...always, Sort: 0 }), 304: page('closed', { Special: 1, FunId: 1319 }),
    305: page('forced', { IsForceShow: 1, Sort: 2 }), 306: page('off', { ...always, Effective: 0 }),
  });
  // Sort puts c first and forced last, while a and b tie and keep the table's order. Page 302 is
  // thus tab 2, and of 7 and 8 only the first reaches the pane.
  await game.open('WelfareView', 9, 302, 7, 8);
  expect([names(), chosen()]).toEqual([['c', 'a', 'b', 'forced'], 'b']);
  game.row('tabList', 1).tap();
  await game.settle();
  // Back on b, which gets no 7 this time: the argument was used up when the window opened.
  game.row('tabList', 2).tap();
  await game.settle();
  expect(shownWith).toEqual([['b', 7], ['a'], ['b']]);
  // The table knows 304, but no visible tab matches it, so the search gives -1 and is raised to 0,
  // which is c.
  await game.open('WelfareView', 9, 304);
  expect(chosen()).toBe('c');
});

test('without a page it opens where something is new, and the visit ends that', async () => {
  show({ 301: page('a', always), 302: page('b', { Special: 1, FunId: 1105 }) });
  // Marks function 1105 as new, which makes b red. Opening chooses the first red tab and clears
  // the mark.
  CommonUtils.saveCheckBState('_NewFunRP1105', true);
  expect(WelfareHelp.isKindRed(9)).toBe(true);
  await game.open('WelfareView', 9);
  expect([chosen(), WelfareHelp.isKindRed(9)]).toEqual(['b', false]);
});

test('pages come and go with their activities, and with the last one the window', async () => {
  const { world } = game.world;
  show({ 301: page('summons', { LimitType: 28 }), 302: page('wishes', { LimitType: 29 }) });
  await game.open('WelfareView', 9);
  const first = names();
  await say(() => ranks.jump(world, 'wish'));
  await game.pass(60_000);
  const second = names();
  // Neither page's activity runs now, and a window left without tabs closes itself.
  await say(() => ranks.jump(world, 'tower'));
  await game.pass(60_000);
  expect([first, second, Vmgr.getView('WelfareView')]).toEqual([['summons'], ['wishes'], undefined]);
});

test('news that change no page leave the panes alone: a pane that asks cannot go round for ever', async () => {
  show({ 301: page('a', always), 58: page('platform', { Sort: 2 }) });
  await game.open('WelfareView', 9);
  // The rows are the same objects as before, so this returns early and adds no pane. The three
  // entries at the end come from opening, from the platform page coming and from its going.
  Vmgr.getView('WelfareView')!.onUpdateView();
  await say(() => game.world.player.push(2441, { openType: 1, urlData: [] }));
  const withPlatform = names();
  await say(() => game.world.player.push(2441, { openType: 0, urlData: [] }));
  expect([withPlatform, names(), shownWith]).toEqual([['a', 'platform'], ['a'], [['a'], ['a'], ['a']]]);
});

test('a pane that nobody has built says so, in the place of the one before', async () => {
  show({ 301: page('a', always), 302: page('b', { ...always, ClassName: 'NobodyHasBuiltThis' }) });
  await game.open('WelfareView', 9);
  game.row('tabList', 1).tap();
  await game.settle();
  const { tabView } = Vmgr.getView('WelfareView')!.ui;
  // Still one child: the notice has taken the place of the first pane instead of lying over it.
  expect([tabView.count, game.text('labNote')]).toEqual([1, '敬请期待']);
  game.row('tabList', 0).tap();
  await game.settle();
  expect([tabView.count, tabView.at(0)]).toEqual([1, expect.any(WatchedPane)]);
});

test('a kind without a page says so and stays closed', async () => {
  // Effective 0 shuts the page, so the list is empty and open shows the tip and closes the window.
  show({ 301: page('off', { ...always, Effective: 0 }) });
  void Vmgr.openNamed('WelfareView', [9]);
  await game.settle();
  expect([Vmgr.getView('WelfareView'), game.told]).toEqual([undefined, ['功能尚未开启']]);
});
