/*
 * Plays whole battles in a game started anew for each test and looks at the window that shows
 * their result. A battle has to be opened first, because the result is filed under the `fid` of
 * its view; the window then opens and fills itself while the game settles. Most checks read the
 * window's state and rows, or count what is left in the fight layer, which tells whether the
 * battle closed along with its result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { frames, touches } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { type FightResult, FightModel } from '../flow/FightModel';
import { FightType } from '../sim/fightTypes';
import type { FightView } from '../view/FightView';

const STORY = 2;
const item = (no: number) => ({ tagtype: 'item', no, count: 2 });
/**
 * `is_new` is a second parameter, so this must not be handed bare to `map` as `item` is: the index
 * would land in it.
 */
const hero = (no: number, is_new = 1) => ({ tagtype: 'hero', no, count: 1, is_new });

let game: Game;
beforeEach(async () => (game = await play()));
// Tests count the battles in this layer, so none may remain from the one before.
afterEach(() => {
  layers.LAYER_FIGHT.clear();
});

const window = () => Vmgr.getView('BaseFightResult')!;

async function begin(type: number): Promise<FightView> {
  await openFight(game, type, 1, 1, 1, 1);
  return layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView;
}

/** A battle that ends as the server says. */
async function end(type: number, result: FightResult, isCutOut = false) {
  const view = await begin(type);
  // This comes before the result, since the window asks for `isCutOut` when it presents itself.
  view.cutOutFight(isCutOut);
  FightModel.ins().setFightResult({ fid: view.fid!, ...result }, type);
  await game.settle();
  return view;
}

test('a battle that was won shows what it brought and who did how much, and leads back', async () => {
  await game.open('BattleView');
  await begin(FightType.CAMPAIGN);
  await game.fight(60);
  await game.settle();
  const { isWin, ui } = window();
  expect([game.front, isWin, ui.rewardGroup.state, ui.rewardGroup.ui.listAward.rows.length > 2]).toEqual(['BaseFightResult', true, 'rewards', true]);
  // The rewards land first.
  await game.pass(3000);
  game.tap('btnData');
  await game.settle();
  expect(game.front).toBe('StatisticsResult');
  Vclose('StatisticsResult');
  game.tap('okBtn');
  await game.settle();
  expect([game.front, layers.LAYER_FIGHT.count]).toEqual(['BattleView', 0]);
});

test('from a lost battle the player is led to where his hero rises', async () => {
  await end(FightType.CAMPAIGN, { result: 0 });
  game.tap('strengBtn');
  await game.settle();
  // Read before the jump, which leads away from this window.
  const name = game.text('lblHero');
  game.row('list', 0).tap('btnJump');
  await game.settle();
  expect([game.front, HeroModel.ins().currentHeroInfo?.config?.Name]).toEqual(['HeroFrameView', name]);
});

test('a lost battle shows ways to become stronger, and offers another try where there is one', async () => {
  await end(FightType.CAMPAIGN, { result: 0 });
  expect([window().ui.rewardGroup.state, game.shows('btnAgain'), game.shows('strengBtn')]).toEqual(['ways', true, true]);
  // First where his heroes can still grow.
  expect(window().ui.rewardGroup.ui.listAward.rows.items[0]).toMatchObject({ condition: 'grade' });
  game.tap('btnAgain');
  await game.pass(500);
  game.tap('fight');
  await game.pass(500);
  expect([window(), layers.LAYER_FIGHT.count, game.sent(173).length]).toEqual([undefined, 1, 2]);
  // Rewards put the middle of a lost battle into `lines` instead of `ways`.
  await end(STORY, { result: 0, rinfo: [item(10001)] });
  expect([window().ui.rewardGroup.state, game.shows('btnAgain')]).toEqual(['lines', false]);
});

test('each of several victories shows its own result, and can be closed at once', async () => {
  // The counts fall as well as rise, so rows left over from an earlier result would show up in the
  // two rounds with 0.
  for (const count of [1, 0, 3, 0]) {
    await end(FightType.CAMPAIGN, { result: 1, rinfo: [10001, 10002, 10003].slice(0, count).map(item) });
    expect([window().isWin, window().ui.rewardGroup.ui.listAward.rows.length]).toEqual([true, count]);
    game.tap('okBtn');
    await game.settle();
    expect([window(), layers.LAYER_FIGHT.count]).toEqual([undefined, 0]);
  }
});

test('all of many rewards are seen at once; a victory that brings nothing says so', async () => {
  await end(STORY, { result: 1, rinfo: Array.from({ length: 12 }, (_, i) => item(21001 + i)) });
  await game.pass(3000);
  const { scroller, listAward } = window().ui.rewardGroup.ui;
  // The scroller is as high as its content, so nothing has to be scrolled into view.
  expect([listAward.rows.length, scroller.height]).toEqual([12, listAward.contentHeight]);
  await end(STORY, { result: 1 });
  expect(game.text('rewardGroup')).toBe(Lang.FIGHT_NO_REWARD);
});

test('taps end the show of a victory: all rewards are there, and the player may go on', async () => {
  game = await play({}, { skeletons: true });
  await end(FightType.CAMPAIGN, { result: 1, rinfo: [10001, 10002, 10003].map(item) });
  const { rows } = window().ui.rewardGroup.ui.listAward;
  // The opening animation still runs here: the window is locked and the list has not been filled.
  expect([window().childrenTouchable, rows.length]).toEqual([false, 0]);
  // The first tap ends the animation, and `playEffect` then starts the rewards but keeps the
  // window locked, as this is a won campaign battle with rewards. The second tap reaches `tapped`,
  // which lands them all, and `dbEnd` unlocks the window.
  for (let i = 0; i < 2; i++) {
    touches.down(0, 360, 700);
    touches.up(0, 360, 700);
  }
  expect([window().childrenTouchable, rows.length]).toEqual([true, 3]);
});

test('a battle that ends while the result of another shows leaves nothing of that one', async () => {
  const shown = () => {
    const { rewardGroup, downBtn } = window().ui;
    return [rewardGroup.ui.lines.count, downBtn.count];
  };
  await end(FightType.CAMPAIGN, { result: 1, rinfo: [item(10001)] });
  const once = shown(), first = window();
  first['showReward1stTips']();
  first['showBackViewBtn']();
  // The tips add a picture and a line of words, hence 2; the way back adds one button.
  expect(shown()).toEqual([once[0]! + 2, once[1]! + 1]);
  await end(FightType.CAMPAIGN, { result: 1, rinfo: [item(10001)] });
  // The same window is opened again without being closed, so `open` itself has to drop what was
  // added. The counts are compared with those of the first result, as the mode may add parts of
  // its own.
  expect([window() === first, shown()]).toEqual([true, once]);
});

test('heroes who have joined present themselves when it closes, one after another', async () => {
  // The last hero has `is_new` 0 and must not be presented, which is why the third round below
  // finds no card.
  await end(FightType.CAMPAIGN, { result: 1, rinfo: [hero(1002), hero(1003), hero(1001, 0)] });
  expect(Vmgr.getView('HeroCardView')).toBeUndefined();
  game.tap('okBtn');
  const shown: unknown[] = [];
  for (let i = 0; i < 3; i++) {
    await game.settle();
    shown.push(Vmgr.getView('HeroCardView')?.ui.lblName.text);
    // Closing one card makes room for the next.
    Vclose('HeroCardView');
  }
  expect(shown).toEqual([Conf.HeroData[1002]!.Name, Conf.HeroData[1003]!.Name, undefined]);
});

test('the experience runs through each level that was gained, once through the bar for each', async () => {
  const levels = Conf.RoleUpGradeData, model = FightModel.ins();
  // The player stands at level 7 with 5 points now, and the model below is set back to level 5
  // with none, so two bars have to fill before the last short run.
  const now = { [RoleAttr.Grade]: 7, [RoleAttr.Exp]: 5, [RoleAttr.ExpMax]: levels[7]!.Exp };
  vi.spyOn(RoleModel.prototype, 'getAttrValue').mockImplementation((id) => now[id as never] ?? (0 as never));
  const view = await begin(FightType.CAMPAIGN);
  // Set before the result arrives, because `showLevel` takes its starting point from the model
  // once the window fills.
  Object.assign(model, { grade: 5, exp: 0, maxExp: levels[5]!.Exp });
  FightModel.ins().setFightResult({ fid: view.fid!, result: 1 }, FightType.CAMPAIGN);
  await game.pass(100);
  // A full bar may last several frames; the set keeps its maximum once.
  const { progress } = window().ui.rewardGroup.ui, full = new Set<number>();
  for (let i = 0; i < 400; i++) {
    frames.frame(16);
    if (progress.value === progress.max) full.add(progress.max);
    // `refreshExp` awaits each run of the bar, so pending promises need a turn between frames for
    // the next level to begin.
    await Promise.resolve();
  }
  // Levels 5 and 6 were filled, while the bar of level 7 stops at 5.
  expect([[...full], progress.value, progress.max]).toEqual([[levels[5]!.Exp, levels[6]!.Exp], 5, levels[7]!.Exp]);
});

test('one that has ended behind other screens shows it small, and closes by itself', async () => {
  await end(FightType.CAMPAIGN, { result: 1, rinfo: [item(10001)] }, true);
  const panel = Vmgr.getView('BattleFightResultFloatPanel')!;
  // The large window stays away when the battle was cut out, and the small panel carries the
  // reward.
  expect([window(), panel.isWin, panel.ui.listAward.rows.length]).toEqual([undefined, true, 1]);
  // Nothing is tapped: time alone takes the panel off the stage and closes the battle.
  await game.pass(9000);
  expect([panel.stage, layers.LAYER_FIGHT.count]).toEqual([null, 0]);
});
