/*
 * Follows a line-up of magic wares from the window to the battle and to the server. Each test
 * starts a world, opens the window for a fight type and a side, and taps rows: a tap puts a ware
 * in or takes it out. The plans are then read from the model, or from the world itself where a
 * lost line could make the two differ.
 */
import { afterEach, expect, test } from 'vitest';
import { magicSlice } from '../../../sandbox/magic/wares';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { FightView } from '../../battle/view/FightView';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel } from '../MagicModel';

const CAMPAIGN = 1, ATTACK = 1, DEFENCE = 2;
const WINDOW = 'MagicWareBattleAdjustView';

// A fight that a test has opened stays in its layer, so the layer is emptied before the next test.
afterEach(() => layers.LAYER_FIGHT.clear());

const begin = () => play({
  role: { numbers: { Grade: 90 } }, campaign: { won: 40, last: 0, taken: [] }, magic: magicSlice.start('gods') as object,
});

async function tapWare(game: Game, index: number) {
  game.row('list', index).tap();
  await game.settle();
}

/**
 * Gives undefined as long as the model has no plan for that side, which is not the same as an
 * empty plan.
 */
const planned = (side = ATTACK) => MagicModel.ins().battlePlanMap[side]?.[CAMPAIGN]?.map(({ magicNo }) => magicNo);

test('a line-up fights with wares of its own; those of the box and of the defence stay', async () => {
  const game = await begin(), model = MagicModel.ins();
  FightCtrl.ins().setNextOpenWait(false).openFight(CAMPAIGN);
  await game.settle();
  game.tap('leftMagic');
  await game.settle();
  expect([game.front, planned()]).toEqual([WINDOW, [1003, 1001]]);
  await tapWare(game, 2);
  await tapWare(game, 1);
  await tapWare(game, 3);
  // The first tap takes out 1003 and the second puts in 1002, both saved. The third finds the
  // places full, so it brings only a notice and changes nothing.
  expect([planned(), game.told]).toEqual([[1001, 1002], ['保存成功', '保存成功', '当前法宝匣可上阵法宝达到上限']]);
  Vclose(WINDOW);
  // 1002 has taken place 1, which 1003 left free. It comes last in the list all the same, as the
  // order of entries is not that of the places.
  expect(Vmgr.getView('ArrayView')!._displayData.omagiclist).toEqual([{ magicNo: 1001, pos: 2 }, { magicNo: 1002, pos: 1 }]);
  game.tap('fight');
  await game.pass(500);
  const { magicMgr } = (layers.LAYER_FIGHT.at(0) as FightView).battle;
  // The battle puts the wares in order of their places, with 0 for the empty one.
  expect(magicMgr.getMagicInfo(false).map(({ heroId }) => heroId)).toEqual([1002, 1001, 0]);
  MagicCtrl.ins().sendGetBattle(CAMPAIGN, DEFENCE);
  await game.settle();
  // The defence and the box still hold the wares they had at the start.
  expect([planned(DEFENCE), model.getCurMagicIds()]).toEqual([[1003, 1001], [1003, 1001, 0]]);
});

test('a ware that has just been woken has a red point until it stands somewhere', async () => {
  const game = await play({
    campaign: { won: 40, last: 0, taken: [] }, bag: { items: [{ Id: 1, ItemNo: 180011, Amount: 60 }] },
  });
  MagicCtrl.ins().sendUnlock(1001);
  await game.settle();
  await game.open(WINDOW, CAMPAIGN, ATTACK);
  const isRed = () => game.row('list', 0).shows('imgRed');
  expect(isRed()).toBe(true);
  await tapWare(game, 0);
  expect([planned(), isRed()]).toEqual([[1001], false]);
});

test('no plan is saved before the old one is known; after a lost line the server knows it', async () => {
  const game = await begin(), lineups = () => game.world.state.magicPlans.lineups;
  await game.open(WINDOW, CAMPAIGN, DEFENCE);
  // Forgets the plans, as if the server had not told them yet. The tap that follows must not save
  // anything, only bring the plan back.
  MagicModel.ins().battlePlanMap = {};
  await tapWare(game, 1);
  expect([game.sent(2285), planned(DEFENCE)]).toEqual([[], [1003, 1001]]);
  game.row('list', 2).tap();
  // Waits just until the world has stored the change, under fight type 1 and side 2, and then cuts
  // the line.
  await until(() => lineups()['1_2']);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open(WINDOW, CAMPAIGN, DEFENCE);
  expect(planned(DEFENCE)).toEqual([1001]);
  await tapWare(game, 2);
  // The ware that was taken out goes back to place 1, which shows that the change was built on the
  // plan of the server.
  expect(lineups()['1_2']).toEqual([{ posId: 2, magicNo: 1001 }, { posId: 1, magicNo: 1003 }]);
});
