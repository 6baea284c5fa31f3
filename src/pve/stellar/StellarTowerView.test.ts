/*
 * Plays the tower screen against a simulated server: climber sets up a player who has passed a
 * given number of floors, and the tests tap parts, let time pass and compare the front window, the
 * labels and the server's state. In this data floor 21 is the last layer, so climber(20) stands
 * right before it. The waiting times have to outlast the animations and answers between two taps.
 */
import { expect, test } from 'vitest';
import type { skycracktower } from '../../../build/types/messages';
import { skycrack } from '../../../sandbox/pve/skycrack/period';
import type { State } from '../../../sandbox/slice';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { StellarTowerModel } from './StellarTowerModel';

const NOS = [1001, 1002, 1006, 1010, 1012];
const heroes = { lastId: 5, list: NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 200, Rare: 12, LockType: 2, ShowItemRed: 1 })) };
/** Somebody strong, who has passed so many floors. */
const climber = (floor: number) =>
  play({ heroes, skycrack: skycrack.start('gods') as State['skycrack'], stellar: { floor, hits: {}, isKnown: true, isQuick: false } });

test('a quick fight raises the floor, and the next one can be fought from its result', async () => {
  const game = await climber(5), { stellar } = game.world.state;
  await game.open('StellarTowerView');
  game.tap('cbxSkip');
  await game.settle();
  game.tap('btnChallenge');
  await game.pass(4000);
  // Floor 5 was passed before, so the fight was for 6: the server now has 6, and curLayer is 7.
  expect([game.front, stellar.floor, StellarTowerModel.ins().curLayer]).toEqual(['StellarTowerResultSkipFloatPanel', 6, 7]);
  game.tap('strengBtn');
  await game.pass(2000);
  expect([game.front, stellar.floor]).toEqual(['StellarTowerResultSkipFloatPanel', 7]);
  // The second win made it 7, so once the result closes the view must name the boss of floor 8.
  game.tap('lookBtn');
  await game.pass(3000);
  expect([game.front, game.text('labName')]).toEqual(['StellarTowerView', Conf.MonsterData[Conf.SkyCrackTowerList[8]!.Boss]!.Name]);
});

test('quick fights stay on or off as the server knows it', async () => {
  const game = await climber(20), ticked = () => game.part('cbxSkip').selected;
  await game.open('StellarTowerView');
  game.tap('cbxSkip');
  await game.settle();
  // Choosing a boss draws the panel anew, which must take the tick from the model and not lose it.
  game.row('listBoss', 1).tap();
  await game.settle();
  expect([ticked(), game.world.state.stellar.isQuick]).toEqual([true, true]);
  // The server turns the next change down, so the box must end up showing what the model still
  // holds.
  game.world.player.visit!.troubles.set(2540, 'no');
  game.tap('cbxSkip');
  await game.settle();
  expect([ticked(), game.world.state.stellar.isQuick]).toEqual([true, true]);
});

test('on the final floor the chosen boss is fought, and his best damage rises', async () => {
  const game = await climber(20), { stellar } = game.world.state;
  await game.open('StellarTowerView');
  game.row('listBoss', 2).tap();
  game.tap('btnChallenge');
  await game.pass(1500);
  // Row 2 is the third one, and boss numbers start at 1.
  expect(game.sent(2079)).toEqual([{ boss: 3 }]);
  game.tap('fight');
  await game.pass(500);
  await game.fight(80);
  await game.settle();
  expect([Object.keys(stellar.hits), stellar.hits[3]! > 0, game.front]).toEqual([['3'], true, 'StellarTowerFightResultWin']);
});

test('all of its windows open, and the player comes back from each', async () => {
  const game = await climber(18);
  expect(await tapAll(game, 'StellarTowerView')).toContain('btnRecommend');
});

const pass = (hits = 0) => ({ uid: 1, name: '寒江先生', hits, boxes: [3, 1, 2].map((pos) => ({ box_no: 10 + pos, pos })) });

// Other floors have five slots, filled or not; the last layer has one row for each recent fight,
// or five empty ones.
test.each([
  ['a floor that only one has passed', { floor: 3, fastOne: pass(), recent: [] }, ['haveData', 'notData', 'notData', 'notData', 'notData']],
  ['the final floor before anybody was there', { floor: 21 }, Array(5).fill('notData')],
  ['the final floor', { floor: 21, recent: [pass(9), pass(8)] }, ['haveData', 'haveData']],
])('the records of %s', async (_, records, states) => {
  const game = await climber(18);
  await game.open('StellarTowerRecordView', records.floor);
  StellarTowerModel.ins().getRecordCB(records as skycracktower.S2c_battle_list);
  await game.settle();
  expect(states.map((_, i) => game.row('list', i).visual.state)).toEqual(states);
  expect(game.part<List>('list').rows.length).toBe(states.length);
  // The boxes arrive with pos 3, 1, 2 and must be shown in the order of pos.
  if (states[0] === 'haveData') expect(game.part<List<{ pos: number }>>('listBox').rows.items.map(({ pos }) => pos)).toEqual([1, 2, 3]);
});
