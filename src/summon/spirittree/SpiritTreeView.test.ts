/*
 * Plays the spirit tree through its screens: each test starts a game with a chosen bag and tree
 * grade, touches buttons as a player would, and then reads the screen, the messages sent and the
 * state of the world. Most tests begin with grove, which shows the tab inside the small window
 * Grove and waits until it is ready. Changes to game.world.state act on the world behind the
 * client, which is how refusals are provoked. After each touch a test has to settle the game
 * before it reads a result.
 */
import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { TipSpiril } from '../../bag/tips/TipSpiril';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { BattlePort } from '../../battle/sim/BattlePort';
import { type Parts, touches } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vmgr, Vready } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeModel } from './SpiritTreeModel';

const skin = { grpPane: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 } } satisfies Parts;

/** Holds the tab alone. */
class Grove extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override open() {
    super.open();
    this.setTabParent(this.ui.grpPane);
    this.addTabPane('SpiritTreeView', undefined, 100);
    this.showTabView(0);
  }
}

const WOOD = 110021, CLOUD = 110001, MARTEN = 110002, ESSENCE = 110026;
type Stack = { ItemNo: number; Amount: number; IsWarElf?: number; Pos?: number };

/** A player with such stacks, whose tree has that grade, before his tree. */
async function grove(grade: number, stacks: readonly Stack[], rest: object = {}): Promise<Game> {
  // Ids count from 1 in the order of the stacks, and tests rely on this: the second stack is the
  // item with Id 2. lastId must match, so that later items get fresh Ids.
  const items = stacks.map((stack, i) => ({ Id: i + 1, ...stack }));
  const numbers = { Cash: 100_000, RealYuanBao: 1000, Grade: 60 };
  // rest is spread last and only one level deep, so a role given there replaces the default
  // numbers as a whole instead of being merged with them.
  const game = await play({ bag: { items, lastId: items.length }, tree: { grade }, role: { numbers }, ...rest });
  await Vready(Grove);
  await game.settle();
  return game;
}

const grade = (game: Game) => game.world.player.state.tree.grade;
const place = (game: Game, pos: number) => new Seen(game.part(`item${pos}`));

/**
 * Presses the middle of the button in stage coordinates, keeps the finger down for ms, and lifts
 * it at the same point. What the hold set going is settled before this returns.
 */
async function hold(game: Game, name: string, ms: number) {
  const button = game.part(name), { x, y } = button.toStage(button.width / 2, button.height / 2);
  touches.down(0, x, y);
  await game.pass(ms);
  touches.up(0, x, y);
  await game.settle();
}

test('held, the button raises the tree until the wood runs out; then the way to it opens, and the heroes are stronger', async () => {
  // The score is read here, before the hold, as the comparison below needs the old value.
  const game = await grove(1, [{ ItemNo: WOOD, Amount: 15 }]), power = () => HeroModel.ins().getHeroInfoById(1)!.Score, before = power();
  await hold(game, 'btnUp', 3000);
  // 15 wood pays for three rises, 1 to 4, and not for a fourth. The next attempt of the same hold
  // finds the shortage, tells it once and ends.
  expect([grade(game), game.front, game.told]).toEqual([4, 'ItemGetWayView', ['灵木不足']]);
  expect(power()).toBeGreaterThan(before);
  expect(game.part('labGrade')).toMatchObject({ text: '4/10' });
});

test('a refusal ends the hold; the next press tries again', async () => {
  const game = await grove(1, [{ ItemNo: WOOD, Amount: 999 }]), { numbers } = game.world.state.role;
  // Only the world's cash is emptied. The client still lets the request go out, so it is the
  // answer to it that ends the rise.
  Object.assign(numbers, { Cash: 0 });
  await hold(game, 'btnUp', 2000);
  // Two seconds of holding send a single 1500: upSuccess stays false after the refusal, and the
  // view sends nothing more during this press.
  expect([grade(game), game.sent(1500).length, game.told]).toEqual([1, 1, ['货币不足']]);
  Object.assign(numbers, { Cash: 100_000 });
  // A new press sets upSuccess again; without that the tree would stay at 1 although the cash is
  // back.
  game.tap('btnUp');
  await game.settle();
  expect(grade(game)).toBe(2);
});

test('at the end of a stage the hold ends: the new stage shows what it gives, and a place has opened', async () => {
  // Grade 9 is one below the bound at 10, and 999 wood rules out a shortage as the reason why the
  // hold stops.
  const game = await grove(9, [{ ItemNo: WOOD, Amount: 999 }, { ItemNo: CLOUD, Amount: 1 }]);
  expect(place(game, 2).text()).toContain('树屋10级解锁');
  await hold(game, 'btnUp', 3000);
  // The hold passes 10 and stops at 11, not at 10: the view opens the success window when the
  // grade just left is a bound, here 11 - 1 = 10.
  expect([grade(game), game.front]).toEqual([11, 'SpiritTreeBreakSucView']);
  expect(place(game, 2).text()).toContain('请放置灵宠');
});

test('a spirit that is put on the tree stands and casts in the next battle', async () => {
  const game = await grove(10, [{ ItemNo: CLOUD, Amount: 2 }, { ItemNo: MARTEN, Amount: 1 }]);
  game.tap('item1');
  await game.settle();
  // Rows count from 0. The second row is the cloud here, as the name on place 1 shows below,
  // although its stack comes first in the bag.
  game.row('list', 1).tap();
  await game.settle();
  game.tap('btnUp');
  await game.settle();
  expect([place(game, 1).text(), game.front, game.told]).toEqual(['云团子', 'Grove', ['保存成功']]);
  FightCtrl.ins().setNextOpenWait(false).openFight(1);
  await game.settle();
  game.tap('fight');
  await game.settle();
  // The spy has to be set after the fight view exists and before the fight runs, or casts would be
  // missed. The bracket access reaches a member that is not public.
  const { battle } = Vmgr.getView('CharpterFightView')!, cast = vi.spyOn(battle['port'] as BattlePort, 'onRunElfSkill');
  await game.fight();
  expect(battle.elfMgr.getElfList(false).map(({ info }) => info._heroId)).toContain(CLOUD);
  expect(cast).toHaveBeenCalled();
});

test('another star eats copies and leaves the spirit where it stands; without copies nothing is asked', async () => {
  const onTree = { ItemNo: CLOUD, Amount: 1, IsWarElf: 2, Pos: 1 };
  // The spirit on the tree and its two copies are separate stacks, Ids 1 and 2, so the test can
  // tell which of them is eaten.
  const game = await grove(1, [onTree, { ItemNo: CLOUD, Amount: 2 }, { ItemNo: ESSENCE, Amount: 30 }]);
  expect(place(game, 1).shows('imgRed')).toBe(true);
  game.tap('item1');
  await game.settle();
  game.tap('btnUp');
  await game.settle();
  expect(game.front).toBe('RewardView');
  Vclose('RewardView');
  // Some time passes after the reward window closes, before the button is pressed again.
  await game.pass(300);
  game.tap('btnUp');
  await game.settle();
  // The count of 1499 stays at one, from the first press: the second is stopped by the missing
  // material before a request is sent.
  expect([game.sent(1499).length, game.told]).toEqual([1, ['消耗材料不足']]);
  const spirits = game.world.state.bag.items.map(({ Id, ItemNo, Amount }) => [Id, ItemNo, Amount]);
  // The star cost one copy and 10 essence: stack 2 goes from 2 to 1, stack 3 from 30 to 20. Id 1
  // keeps its identity and only its ItemNo changes, so places that refer to the Id still hold.
  expect(spirits).toEqual([[1, 110101, 1], [2, CLOUD, 1], [3, ESSENCE, 20]]);
});

test('a reset names the plan that needs the spirit; who declines keeps it', async () => {
  // The spirit with Id 1 stands in the second plan only, so the question must name plan 2.
  const plans = [{ seq: 1, name: '', forms: [] }, { seq: 2, name: '', forms: [{ pos: 1, id: 1 }] }];
  const game = await grove(1, [{ ItemNo: 110101, Amount: 1 }], { standing: { lineups: {}, plans } });
  await game.open('SpiritResetView', SpiritTreeModel.ins().getSpirilData()[0]!);
  // Button 0 declines and button 1 agrees.
  const answer = async (button: number) => {
    Vmgr.getView('ConfirmWin')!.btns[button]!.raise('tap');
    await game.settle();
  };
  // Goes as far as the question about the plan: the reset button, then consent to the price. The
  // answer is left to the test.
  const ask = async () => {
    game.tap('btnDo');
    await game.settle();
    Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
    await game.settle();
  };
  await ask();
  expect(game.text()).toContain('该灵宠已在【方案2】方案中使用');
  await answer(0);
  expect(game.sent(2050)).toEqual([]);
  await ask();
  await answer(1);
  expect([game.sent(2050), game.front]).toEqual([[{ item_id: 1 }], 'RewardView']);
  // The reset gives back what the star took: one spirit becomes two plain copies, and 10 essence
  // return.
  expect(game.world.state.bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount])).toEqual([[CLOUD, 2], [ESSENCE, 10]]);
});

test('after a lost line and a restart the tree and the plans are as they were, and it goes on growing', async () => {
  const game = await grove(10, [{ ItemNo: WOOD, Amount: 999 }, { ItemNo: MARTEN, Amount: 1 }]), ctrl = SpiritTreeCtrl.ins();
  // The marten is the second stack, so its Id is 2, and it goes to place 2.
  ctrl.doChangeBattle(2, 2, 1, 1);
  ctrl.sendNewPreset();
  await game.settle();
  ctrl.sendBattleAsPreset(1, 1, 1);
  ctrl.sendPresetName(1, '月下竹林');
  await game.settle();
  const button = game.part('btnUp'), { x, y } = button.toStage(button.width / 2, button.height / 2);
  // The finger stays down across the restart, so the line is lost in the middle of a hold.
  touches.down(0, x, y);
  game.world.restart();
  await game.pass(8000);
  touches.up(0, x, y);
  await Vready(Grove);
  await game.settle();
  expect(place(game, 2).text()).toBe('火尾貂');
  await game.open('SpiritAdjustView', 1, 1, 1);
  expect(game.row('listPlans', 0).text()).toContain('月下竹林');
  Vclose('SpiritAdjustView');
  // Read only now, because the hold may have raised the tree by a number of grades that the test
  // does not fix.
  const before = grade(game);
  game.tap('btnUp');
  await game.settle();
  expect(grade(game)).toBe(before + 1);
});

test('a line-up screen sets the spirits of its own fight type, and leaves those on the tree alone', async () => {
  const game = await grove(10, [{ ItemNo: MARTEN, Amount: 1, IsWarElf: 2, Pos: 1 }, { ItemNo: CLOUD, Amount: 1 }]);
  await game.open('SpiritAdPresetView', 2, 1, 1);
  game.row('list', 1).tap();
  await game.settle();
  game.tap('btnUp');
  await game.settle();
  const { sellTypePreset, treeTypePreset } = SpiritTreeModel.ins();
  // The line-up of type 2 holds both spirits, while that of type 1 still has only Id 1; the same
  // spirit may stand in both.
  expect(sellTypePreset).toMatchObject({ battleType: 2, formations: [{ forms: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] }] });
  expect(treeTypePreset).toMatchObject({ battleType: 1, formations: [{ forms: [{ pos: 1, id: 1 }] }] });
  expect(place(game, 2).text()).toContain('请放置灵宠');
});

test('spirits are released from their bag, one by one or all of a rarity; those on the tree stay', async () => {
  const stacks = [{ ItemNo: CLOUD, Amount: 1, IsWarElf: 2, Pos: 1 }, { ItemNo: CLOUD, Amount: 3 }, { ItemNo: MARTEN, Amount: 2 }];
  const game = await grove(1, stacks), left = () => game.world.state.bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount]);
  // Settles first, since the question appears only after the press that asked for it has been
  // worked off.
  const agree = async () => {
    await game.settle();
    Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
    await game.settle();
    Vclose('RewardView');
  };
  await game.open('SpiritBagView');
  await game.open('SpiritDelView', SpiritTreeModel.ins().getSpiritBagMap()[CLOUD]!);
  // One press on plus makes the amount two: of three loose clouds one is left, and two releases
  // bring 20 essence.
  game.tap('btnPlus');
  game.tap('btnDel');
  await agree();
  expect([left(), game.front]).toEqual([[[CLOUD, 1], [CLOUD, 1], [MARTEN, 2], [ESSENCE, 20]], 'SpiritBagView']);
  game.tap('btnOneKey');
  await game.settle();
  game.tap('btnDel');
  await agree();
  // The last loose cloud is worth 10 more. The cloud on the tree stays, and so do the martens,
  // which this release does not cover.
  expect(left()).toEqual([[CLOUD, 1], [MARTEN, 2], [ESSENCE, 30]]);
});

test('a spirit that the player only looks at cannot be reset, also from the bag of his own ones', async () => {
  const game = await grove(1, [{ ItemNo: 110101, Amount: 1 }]), canReset: boolean[] = [];
  await game.open('SpiritBagView');
  game.row('list', 0).tap();
  await game.settle();
  canReset.push(game.shows('btnDestroy'));
  // The same ItemNo is opened by number instead of from the bag. The player does own one, yet this
  // way of opening offers no reset.
  TipSpiril.openByItemNo(110101);
  await game.settle();
  canReset.push(game.shows('btnDestroy'));
  expect([game.front, canReset]).toEqual(['TipSpiril', [true, false]]);
});

test('from each window of the tree the player comes back', async () => {
  const game = await grove(10, [{ ItemNo: CLOUD, Amount: 3 }, { ItemNo: 110502, Amount: 1 }, { ItemNo: ESSENCE, Amount: 99 }]);
  const spirits = SpiritTreeModel.ins().getSpirilData();
  Vclose(Grove);
  // The windows are gone through one after another, each awaited before the next opens. The names
  // are gathered so that the check below can prove that the main buttons were really reached.
  const tapped = [
    ...await tapAll(game, 'SpiritAdjustView', 1, 1, 1), ...await tapAll(game, 'SpiritBagView'), ...await tapAll(game, 'SpiritUpStarView', spirits.at(-1)!),
    ...await tapAll(game, 'SpiritUpStarFullView', spirits[0]!), ...await tapAll(game, 'SpiritTreeUpRareView', 0), ...await tapAll(game, 'SpiritChgPreNameView', 1),
  ];
  expect(tapped).toEqual(expect.arrayContaining(['btnNew', 'btnOneKey', 'btnUp', 'btnSave']));
});

test('without enough diamonds nothing is reset', async () => {
  // This role replaces the default one, so Grade is given again. 199 diamonds are too few, while
  // the 1000 of the default role are enough in the test of the reset above.
  const game = await grove(1, [{ ItemNo: 110101, Amount: 1 }], { role: { numbers: { RealYuanBao: 199, Grade: 60 } } });
  await game.open('SpiritResetView', SpiritTreeModel.ins().getSpirilData()[0]!);
  game.tap('btnDo');
  await game.settle();
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect([game.told, game.sent(1507).length]).toEqual([['钻石不足，无法重置'], 1]);
});
