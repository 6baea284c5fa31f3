/*
 * Plays the event against the sandbox world: each test puts a state in place, opens the window,
 * taps or lets time pass, then compares the texts on screen with the world's state. The cases
 * cover a battle, a goal reached exactly, the settlement with the window open, and a tap on
 * everything.
 */
import { expect, test } from 'vitest';
import { endOf, roundOf } from '../../../sandbox/activity/godcome';
import { drawReward } from '../../../sandbox/bag/rewards';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { GodComeModel } from './GodComeModel';

/**
 * Ids run from 1 to 5, and `lastId` in the team must match the highest of them.
 */
const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 60, Rare: 6, LockType: 2, ShowItemRed: 1 }));
const team = { heroes: { list, lastId: 5 }, role: { numbers: { Grade: 999 } } };

/** With so much damage today. */
async function enter(own: { hurt?: number; used?: number; taken?: number[] }): Promise<Game> {
  // `own` is spread last, so a test names just the values that differ from a fresh day.
  const game = await play(team), { state, world } = game.world;
  state.godcome = { no: roundOf(world), used: 0, hurt: 0, taken: [], ...own };
  await game.open('GodComeView');
  return game;
}

test('a battle costs an attempt, its damage counts, and the next goal shows', async () => {
  // 49,999 is one short of the first goal, so 50000 is still announced and the battle's damage
  // brings the red dot of the rewards. `own` is a reference, not a copy: the later checks see the
  // battle because the world changes this object in place.
  const game = await enter({ hurt: 49_999 }), own = game.world.state.godcome;
  expect([game.text('labChance'), game.text('labReward'), game.redDot('btnEnter')]).toEqual(['今日剩余次数：3', '达到50000伤害获得', true]);
  await openFight(game, 39, 1);
  // The world counts whole damage, so the battle's total is floored before it is compared.
  const hurt = Math.floor((await game.fight(60))._bossAllHurt);
  await game.pass(3000);
  expect([game.front, own.hurt, own.used]).toEqual(['GodComeFightResultView', 49_999 + hurt, 1]);
  expect(game.text('rewardGroup')).toContain(CommonUtils.transFightNum(hurt));
  await leave(game);
  expect([game.front, game.text('labChance'), game.redDot('btnReward')]).toEqual(['GodComeView', '今日剩余次数：2', true]);
  expect(game.text('labHurt')).toContain(CommonUtils.transFightNum(own.hurt));
});

test('a goal that is just reached is done and pays once; beyond the last there is none', async () => {
  // Damage equal to the goal is enough: at 50,000 the window already announces 300,000. Three
  // attempts used leave 0.
  const game = await enter({ hurt: 50_000, used: 3 });
  expect([game.text('labChance'), game.text('labReward')]).toEqual(['今日剩余次数：0', '达到300000伤害获得']);
  game.tap('btnEnter');
  await game.settle();
  expect([game.front, game.told]).toEqual(['GodComeView', ['今日的挑战次数已用完']]);
  game.tap('btnReward');
  await game.settle();
  // Two taps with no wait between them: one message 4711 may go out, and goal 1 is noted once.
  game.row('list', 0).tap('btnTake');
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect([game.sent(4711).length, game.world.state.godcome.taken]).toEqual([1, [1]]);
  const model = GodComeModel.ins();
  // Set straight into the model: damage beyond the last goal leaves no next one, and a `chance` of
  // 5, more than a day's 3, must still give 0 left and not a negative number.
  model.setMainInfo({ ...model.mainViewInfo!, hurt: 50_000_000, chance: 5 });
  expect([model.nextHurt, model.chancesLeft]).toEqual([undefined, 0]);
});

test('at the settlement the open window is new, and the mail brings what the place and the damage have earned', async () => {
  const game = await play(team), { world } = game.world, god = () => GodComeModel.ins().mainViewInfo!;
  await game.order('phase godcome end');
  // Comes after the order, because the order moves the world's time and `roundOf` reads the world.
  game.world.state.godcome = { no: roundOf(world), used: 2, hurt: 400_000, taken: [1] };
  await game.open('GodComeView');
  // Kept from before the settlement: `god()` reads the model anew at each call and gives the new
  // god afterwards.
  const { bossId, rank } = god();
  expect([game.text('labChance'), GodComeModel.ins().settlement]).toEqual(['今日剩余次数：1', endOf(roundOf(world))]);
  await game.pass(125_000);
  expect([game.text('labChance'), god().hurt, god().bossId !== bossId]).toEqual(['今日剩余次数：3', 0, true]);
  const [letter] = game.world.state.mail.letters;
  expect([letter!.title, letter!.text]).toEqual(['神临排名奖励', expect.stringContaining(`T=${rank}|名`)]);
  expect(letter!.rewards).toEqual(expect.arrayContaining(drawReward(13201)));
});

test('who still chooses his heroes at the settlement does not fight the god of yesterday for an attempt of today', async () => {
  const game = await play(team);
  await game.order('phase godcome end');
  await game.open('GodComeView');
  game.tap('btnEnter');
  // The choice of heroes stays open while the settlement passes, so the tap on `fight` still
  // belongs to the old god. The player must be told, led back, and keep all attempts.
  await game.pass(125_000);
  game.tap('fight');
  await game.pass(1000);
  expect([game.told, game.front, game.world.state.godcome.used]).toEqual([['活动已结束'], 'GodComeView', 0]);
});

test('whatever a player taps here leads back', async () => {
  const game = await enter({});
  expect(await tapAll(game, 'GodComeView')).toEqual(expect.arrayContaining(['btnEnter', 'btnRank', 'btnReward', 'btnForeshow', 'btnTab1']));
});
