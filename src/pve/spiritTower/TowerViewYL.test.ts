/*
 * Plays the spirit tower through a simulated game, from taps on its windows to the state of the
 * simulated server. Each test starts its own game with a chosen team and tower state, moves the
 * clock where days or weeks matter, and then reads labels, models or letters. The world's clock
 * counts in seconds while game.pass takes milliseconds, so the two must not be mixed up when a
 * test steps over a deadline.
 */
import { expect, test } from 'vitest';
import { drawReward } from '../../../sandbox/bag/rewards';
import { tables } from '../../../sandbox/data';
import { gameDay, nextWeek } from '../../../sandbox/pve/days';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { GameCmd } from '../../login/gm/GameCmd';
import { DAY, WEEK } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { TowerFightBossHead } from './TowerFightBossHead';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { TowerHelperYL } from './TowerHelperYL';
import { TowerRankItemYL } from './TowerRankItemYL';
import { TowerYLCtrl } from './TowerYLCtrl';
import { TowerYLModel } from './TowerYLModel';

/** Heroes of that level: guards, a warrior, a mage and a helper. */
const team = (Grade: number, Rare = 6) => {
  // The ids run from 1 to 5, and lastId below has to agree with the last of them.
  const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1 }));
  return { heroes: { list, lastId: 5 }, role: { numbers: { Grade: 999, RealYuanBao: 500 } } };
};

// Three won floors put the player before floor 4. Two fights follow against the same boss, who
// must be unhurt at the first and wounded at the second.
test('a boss keeps his wounds from try to try; a weak line-up is asked first', async () => {
  const fids = ['a', 'b', 'c'], game = await play({ ...team(25), spiritTower: { fids, time: 0, day: 0, fought: 0, bought: 0 } });
  GameCmd.catchCmd('@spiritTower');
  await game.settle();
  const model = TowerYLModel.ins(), { maxHp } = model.getHpValues(), left: number[] = [];
  // The boss is still whole, so there is nothing to begin again and btnAgain is hidden.
  expect([game.front, model.currTowerNum, game.shows('btnAgain')]).toEqual(['TowerViewYL', 4, false]);
  for (let round = 0; round < 2; round++) {
    game.tap('btnFight');
    await game.pass(1500);
    expect(game.front).toBe('TowerSpiritArrayView');
    // Read before the fight, so left holds what the boss had at the start of each round.
    left.push(Number.parseFloat(game.text('lblHp')));
    game.tap('fight');
    await game.settle();
    // The count of messages equals the number of earlier rounds: while the question is open, this
    // round's fight has not been sent.
    expect([game.front, game.sent(103).length]).toEqual(['ConfirmWin', round]);
    Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
    await game.pass(3000);
    await game.fight(60);
    await game.pass(3000);
    expect(game.front).toBe('BaseFightResult');
    game.tap('okBtn');
    await game.settle();
  }
  const { left_hp } = model.getHpValues();
  // One attempt remains after the two fights, so a try that doesn't fell the boss is used up all
  // the same.
  expect([left[0], left[1]! < 100, left_hp < maxHp, model.mainUIInfo.battle_cnt]).toEqual([100, true, true, 1]);
});

// Checks the head alone, without a window around it, first with no hit points given and then with
// two shares.
test('what a boss head shows', async () => {
  await play();
  const head = new TowerFightBossHead(), shown = (values: object) => {
    head.init({ MonsterId: 5007, HPBarConut: 1, ...values });
    return [head.ui.lblHp.text, head.ui.barHp.value / head.ui.barHp.max];
  };
  expect(shown({})).toEqual(['100%', 1]);
  expect(shown({ maxHp: 3, hp: 2 })).toEqual(['66.67%', 2 / 3]);
  expect(shown({ maxHp: 6, hp: 3 })).toEqual(['50%', 0.5]);
  // Sorted as numbers; sorted as text, 10 would come before 2.
  expect(TowerHelperYL.getRankRewadDatas()).toEqual([1, 2, 3, 10]);
});

test('in the ranking the server of a player stands before his name', async () => {
  await play();
  // Setting data is enough to draw the row, so no list is needed.
  const row = Object.assign(new TowerRankItemYL(), { data: CmnRankHelper.getItem({ rank: 1, name: 's7.云中客' }) });
  expect(row.ui.labName.text).toBe('[s7]云中客');
});

// Starts with a boss at 1000 hit points and no attempt left. The restart shows him whole, but
// going back without a fight must bring the 1000 back.
test('begun again, the boss is whole, and no challenge is paid; a bought one is, once none is left', async () => {
  const game = await play({ ...team(25), spiritTower: { fids: ['a', 'b', 'c'], time: 0, hp: 1000, day: 1e6, fought: 3, bought: 0 } });
  // The day is known once the game runs, so it is filled in afterwards; the three fights then
  // count as today's.
  game.world.state.spiritTower.day = gameDay(game.world.world);
  await game.open('TowerViewYL');
  expect(game.text('list')).toContain('1000/');
  game.tap('btnAgain');
  await game.settle();
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(1500);
  expect([game.front, game.text('lblHp')]).toEqual(['TowerSpiritArrayView', '100%']);
  game.tap('backBtn');
  await game.settle();
  expect(TowerYLModel.ins().getHpValues().left_hp).toBe(1000);
  // With no attempt left, the same button leads to the purchase instead of a fight.
  game.tap('btnFight');
  await game.settle();
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  // The purchase gives one attempt and takes 50: 500 becomes 450.
  expect([TowerYLModel.ins().mainUIInfo.battle_cnt, game.world.state.role.numbers['RealYuanBao']]).toEqual([1, 450]);
});

test('the page that leads into the tower, left open as a new week begins, shows it as it begins anew', async () => {
  const game = await play({ ...team(80), spiritTower: { fids: ['a', 'b', 'c', 'd', 'e'], time: 1 } }), { world } = game.world;
  const shown = () => ['labFloor', 'labRank'].map((part) => game.text(part));
  // Leaves five seconds of the week. The ten that pass below end five seconds into the new one.
  world.turnOn(nextWeek(world) - world.now - 5);
  await game.open('WelfareView', 7, 35);
  const before = shown();
  await game.pass(10_000);
  expect([before, shown()]).toEqual([['当前层数：5', '当前排名：1'], ['当前层数：0', '当前排名：无排名']]);
});

test('the tower that is left open as a new week begins is climbed anew', async () => {
  const game = await play({ ...team(80), spiritTower: { fids: ['a', 'b', 'c', 'd', 'e'], time: 1 } }), { world } = game.world;
  world.turnOn(nextWeek(world) - world.now - 5);
  await game.open('TowerViewYL');
  // Taken out of the model now, as the value before the change of week; the floor is read from the
  // model again afterwards.
  const { isAtTop } = TowerYLModel.ins();
  await game.pass(10_000);
  expect([isAtTop, TowerYLModel.ins().currTowerNum]).toEqual([true, 1]);
});

// The player is away while the week ends and the clock jumps two days past it. Matching against a
// list of one also proves that no second letter came.
test('a letter pays the place at the end of the week, once, also to who comes back days later', async () => {
  const game = await play(team(80)), { state, world } = game.world, end = nextWeek(world);
  await game.open('TowerViewYL');
  Object.assign(state.spiritTower, { fids: ['a', 'b', 'c', 'd', 'e'], time: end - 60 });
  world.turnOn(end - world.now + 2 * DAY);
  await game.pass(130_000);
  const letters = state.mail.letters.filter(({ title }) => title === '精灵塔排行奖励');
  // Place 7 falls under row 3 of the reward table.
  expect(letters).toMatchObject([{ text: expect.stringContaining('第7名'), rewards: drawReward(tables.SpiritRewardData[3]!.Reward) }]);
});

// Runs through a whole week: first place a minute after the only win, a worse one just before
// climbing closes, and a letter for the place held at the end.
test('others climb all week; two days before its end nobody does any more, and the place seen then is paid', async () => {
  // One week further than the next change, so that the test has a full week from its first second.
  const game = await play(team(80)), { state, world } = game.world, end = nextWeek(world) + WEEK;
  const placeAt = async (time: number) => {
    world.turnOn(time - world.now);
    TowerYLCtrl.ins().requestTowerRank();
    await game.settle();
    return TowerYLModel.ins().myRankInfo!.rank;
  };
  await placeAt(end - WEEK);
  Object.assign(state.spiritTower, { fids: ['a'], time: world.now });
  await game.open('TowerViewYL');
  // The second time is 30 seconds before the closing, while btnFight can still be tapped.
  const first = await placeAt(end - WEEK + 60), later = await placeAt(end - 2 * DAY - 30);
  expect([first, later > first]).toEqual([1, true]);
  game.tap('btnFight');
  // A minute carries the open line-up over the closing, so the fight is refused from there with a
  // message.
  await game.pass(60_000);
  game.tap('fight');
  await game.settle();
  expect([game.told, game.text('labCount')]).toEqual([['本期挑战已结束，请等待下期'], '本期挑战已结束']);
  // Asked 30 seconds before the week ends; the two minutes that follow bring the letter, which
  // must name this same place.
  const place = await placeAt(end - 30);
  await game.pass(120_000);
  const letters = state.mail.letters.filter(({ title }) => title === '精灵塔排行奖励');
  expect(letters).toMatchObject([{ text: expect.stringContaining(`第${place}名`) }]);
});

// The three buttons named must be among those that tapAll got to.
test('whatever a player taps here leads back', async () => {
  const game = await play({ ...team(80), spiritTower: { fids: ['a'], time: 0, day: 0, fought: 0, bought: 0 } });
  expect(await tapAll(game, 'TowerViewYL')).toEqual(expect.arrayContaining(['btnFight', 'btnRank', 'btnAdd']));
});
