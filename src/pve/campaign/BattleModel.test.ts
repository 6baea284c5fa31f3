/*
 * Checks the campaign's model inside a played game whose server side is the sandbox. playAt starts
 * a game with a given number of won levels, and its win changes the world and then lets the game
 * settle, so that the model has the new state before a test reads it. The tests go through the
 * wait between two chapters, the foes after a defeat, the end of the campaign and the pay of the
 * hook.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { fought } from '../../../sandbox/pve/campaign';
import { levels } from '../../../sandbox/pve/levels';
import { setNumber } from '../../../sandbox/role/role';
import { Conf } from '../../framework/config/Conf';
import { HeroModel } from '../../hero/HeroModel';
import { InformationModel } from '../../social/information/InformationModel';
import { BattleCtrl } from './BattleCtrl';
import { RequestHookRewardType } from './BattleConst';
import { BattleModel } from './BattleModel';
import { CampaignHelper } from './CampaignHelper';

const GET = RequestHookRewardType.GETREWARD;

/** A game of somebody who has won so many levels, and what the server does with the next ones. */
async function playAt(won: number, Grade = 80) {
  const game = await play({ campaign: { won, last: 0, taken: [] } }), { world } = game.world;
  const player = world.online()[0]!, model = BattleModel.ins();
  world.change(() => setNumber(player, 'Grade', Grade));
  const win = async () => {
    // The list counts from 0, so the number of won levels is the index of the next one: with 9 won
    // it is the tenth.
    world.change(() => fought(player, levels()[player.state.campaign.won]!, true));
    await game.settle();
  };
  return { game, model, win, player, world };
}

test('the chapter that is won stays on the map until the player has the level for the next one', async () => {
  const { model, win, game, player } = await playAt(9, 2);
  expect([model.currLevelInfo?.LevelNum, model.isBoss, InformationModel.ins().getCampaignData(model.currLevelId)]).toEqual([10, true, '云海启程 1-10']);
  await win();
  // The level due already lies in chapter 2 while next_wait is set, so the model shows chapter 2 -
  // 1 = 1 and offers no level.
  expect([model.isNextChapter, model.currChapterInfo, model.currLevelInfo]).toEqual([true, { ChapterId: 1 }, undefined]);
  expect([CampaignHelper.getCurrLevelCnf()?.OpenLevel, CampaignHelper.getRealLevelCnf()!.PassNum - 1]).toEqual([3, 10]);
  const { gainExp } = await import('../../../sandbox/role/experience');
  // The player has grade 2 and the next chapter wants 3; the experience has to lift him over that.
  game.world.world.change(() => gainExp(player, 120));
  await game.settle();
  expect([model.isNextChapter, model.currChapterInfo, model.currLevelInfo?.LevelNum]).toEqual([false, { ChapterId: 2 }, 1]);
});

test('after a defeat others pass by the level, and those who live there stay', async () => {
  const { model, game, player, world } = await playAt(20), foes = () => model.foes.map(({ no }) => no), before = foes();
  world.change(() => fought(player, levels()[20]!, false));
  await game.settle();
  // not.arrayContaining holds as soon as one of the earlier numbers is missing, so some of the
  // passers-by may come again.
  expect([foes().slice(0, 3), foes().slice(3)]).toEqual([before.slice(0, 3), expect.not.arrayContaining(before.slice(3))]);
});

test('behind the last level stands nobody, and its hero can be taken', async () => {
  // The list ends with the closing row, which is not fought. The last fight is therefore at index
  // length - 2, and with as many levels won, win() takes just that one.
  const all = levels(), last = all.at(-2)!, { game, model, win } = await playAt(all.length - 2);
  await win();
  expect([model.isEnd, model.currLevelId, model.currLevelInfo, model.currLevelInfoAry.length]).toEqual([2, last.id, undefined, 10]);
  // Whole-number keys come in rising order, so the loop expects the rewards to be offered from the
  // lowest id up.
  for (const id of Object.keys(Conf.CamPassReward).map(Number)) {
    expect(model.customRewardShowId).toBe(id);
    BattleCtrl.ins().requestGetCustomReward(id);
    await game.settle();
  }
  expect([model.customRewadIsGet, HeroModel.ins().heroes.some(({ HeroNo }) => HeroNo === 1012)]).toEqual([true, true]);
});

test('the hook pays what it showed, at the rates at which it was earned, and only once', async () => {
  const { game, model, win, world } = await playAt(0), ctrl = BattleCtrl.ins();
  const collect = async () => {
    const before = game.world.state.role.numbers['Cash']!;
    ctrl.requestHookReward(GET);
    await game.settle();
    return game.world.state.role.numbers['Cash']! - before;
  };
  const earned = (seconds: number) => {
    // The hook began so many seconds ago, with nothing banked from earlier.
    const since = world.now - seconds;
    Object.assign(game.world.state.hook, { since, from: since, banked: [] });
  };
  earned(58);
  expect([await collect(), game.told]).toEqual([0, ['挂机时间太短，还没有收益']]);
  earned(600);
  // The win falls between two spans of ten minutes: the first earns 69 a minute, the second 78,
  // which makes 690 + 780 = 1470.
  await win();
  world.turnOn(600);
  ctrl.requestHookReward(RequestHookRewardType.LOOKINFO);
  await game.settle();
  const shown = model.hookRewardInfo!.RewardList.find(({ PropType }) => PropType === 'cash')?.Num;
  // The elements are worked out from left to right, so the second collect finds the hook just
  // emptied and gets 0.
  expect([shown, await collect(), await collect()]).toEqual([10 * 69 + 10 * 78, shown, 0]);
  world.turnOn(24 * 3600);
  await game.pass(24 * 3600);
  // A whole day pays no more than the hook holds: 8 hours are 480 minutes at 78.
  expect([model.hookMaxTime, await collect()]).toEqual([8 * 3600, 480 * 78]);
});
