/*
 * Plays the final boss through a simulated game, from the state behind the last cell to the
 * rewards and the weapons lent for the fight. `atTheEnd` builds that state and loads it into the
 * client's models; the tests then act through views or controllers and let the game settle before
 * they read the outcome. Most checks compare both sides, what a window shows and what the
 * simulated world holds.
 */
import { expect, test } from 'vitest';
import { ownSide } from '../../../../sandbox/battle/own';
import { addUp, drawReward } from '../../../../sandbox/bag/rewards';
import { ready } from '../../../../sandbox/battle/ready';
import { tables } from '../../../../sandbox/data';
import type { State } from '../../../../sandbox/slice';
import { openFight } from '../../../../tests/kit/openFight';
import { type Game, play } from '../../../../tests/kit/play';
import { layers } from '../../../framework/view/layers';
import { Vclose } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../../hero/HeroModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const [BOSS, CAMPAIGN, LAST] = [138, 1, 30];
const SWORD = 1001;
/**
 * `more` is spread last, so a test can override any default, such as the grade, or add fields like
 * `ExclusiveGrade`.
 */
const hero = (Id: number, more = {}) => ({ Id, HeroNo: SWORD, Grade: 200, Rare: 12, LockType: 2, ...more });

/** The first area's last guard has fallen. */
async function atTheEnd(more: Partial<State['relic']> = {}, list = [1, 2, 3, 4, 5].map((id) => hero(id))): Promise<Game> {
  const game = await play({
    relic: {
      score: 10, hard: 1, until: 0, cell: LAST, left: [], used: [], actions: 9, buffs: 5, isFirst: false, taken: [],
      box: { coins: 0, seconds: 0, since: 0 }, bosses: [], bossBoxes: [],
      isShow: true, isSkip: false, isMotion: false, wishes: [], guards: 9, logs: [], ...more,
    },
    heroes: { list, lastId: 20 },
    lineup: { owarlist: list.slice(0, 5).map(({ Id: hero_id }, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 },
    role: { numbers: { Grade: 80 } },
  });
  // The views read `RelicModel`, so the map is asked for and its answer awaited before a test
  // opens one.
  RelicCtrl.ins().sendMapInfo();
  await game.settle();
  return game;
}

test('the boss falls once at a difficulty, and his stars open boxes, each taken once', async () => {
  const game = await atTheEnd();
  await openFight(game, BOSS, 2);
  expect((await game.fight(60)).result).toBe(1);
  await game.settle();
  // Beating difficulty 2 is worth 3 stars: the number of the difficulty and its stars are separate
  // scales.
  expect([RelicModel.ins().bossdiff, RelicModel.ins().star]).toEqual([[2], 3]);
  layers.LAYER_FIGHT.clear();
  await openFight(game, BOSS, 2);
  expect(game.told.at(-1)).toBe('该难度已经通关');

  const view = await game.open('RelicTowerBossFinalView'), box = (i: number) => view['boxes'][i]!;
  // The window opens on the first boss of the list, who is still unbeaten, so the battle button
  // shows. Three stars reach two of the boxes but not the third.
  expect([game.text('starLb'), game.shows('btnBattle'), [0, 1, 2].map((i) => box(i).state)]).toEqual(['3', true, ['canGet', 'canGet', 'notGet']]);
  game.row('bossList', 1).tap();
  await game.settle();
  expect([game.shows('btnBattle'), game.shows('imgPass')]).toEqual([false, true]);
  const coins = () => game.world.state.role.numbers.jetpower ?? 0;
  box(0).raise('tap');
  await game.settle();
  // One tap takes both ready boxes, so the 600 is their sum and not the content of the first
  // alone.
  expect([coins(), [0, 1, 2].map((i) => box(i).state)]).toEqual([600, ['yetGet', 'yetGet', 'notGet']]);
  RelicCtrl.ins().sendBossReward();
  await game.settle();
  // A second request pays nothing, and the player is told that the goal is not reached.
  expect([coins(), game.told.at(-1)]).toEqual([600, '目标尚未达成']);
});

test('the preview of the boss promises what his boxes hold, all together', () => {
  ready();
  for (const { StartScore, ShowReward } of Object.values(tables.JetHardDegree)) {
    // The rewards of all boxes are added up before the comparison; `arrayContaining` lets them
    // hold more than the preview shows, but not less.
    const { Reward } = tables.JetFinalBoss[RelicHelp.parseScore2Arena(StartScore)]!;
    expect(addUp(Reward.flatMap(({ RewardNo }) => drawReward(RewardNo)))).toEqual(expect.arrayContaining(drawReward(ShowReward)));
  }
});

test('boxes that nobody has taken are paid when the board closes', async () => {
  // Every ordinary target counts as taken already, which leaves the boxes for the 3 stars of
  // difficulty 2 to account for the 600.
  const taken = Object.keys(tables.JetThroneTarget[1]!).map(Number), game = await atTheEnd({ bosses: [2], taken });
  const { relic, role } = game.world.state;
  // The end is moved into the past once the game is running, so the minute that passes next closes
  // the board.
  relic.until = 1;
  await game.pass(60_000);
  expect([game.front, role.numbers.jetpower]).toEqual(['RewardView', 600]);
});

test('a lent weapon goes to one hero who owns one, and makes him stronger in the tower alone', async () => {
  const owner = { ExclusiveGrade: 0 };
  // Heroes 1 and 2 have an `ExclusiveGrade`, and 0 is enough. Hero 3 has none and hero 4 is of
  // rarity 4, so both must stay off the list for rarity 5.
  const owners = [hero(1, owner), hero(2, { ...owner, Grade: 100 }), hero(3), hero(4, { ...owner, Rare: 4 })];
  const game = await atTheEnd({ cell: 45 }, owners), { player } = game.world;
  const listed = () => game.part('list').rows.items.map(({ Id }: { Id: number }) => Id);
  await game.open('RelicTowerExRecomView');
  expect(game.row('list', 2).text('descLb')).toBe('达到70阶解锁');
  await game.open('RelicTowerHeroSelectView', { rare: 5, idx: 2 });
  expect(listed()).toEqual([1, 2]);
  const ackOf = (type: number) => {
    // The side is built for one kind of fight, so the same hero's attack can be compared between
    // the tower boss and the campaign.
    const [own] = ownSide(player, { owarlist: [{ hero_id: 1, pos: 1 }] }, [], type).owarlist;
    return own!.i_attr.find(({ key }) => key === 'Ack')!.value;
  };
  const before = [ackOf(BOSS), ackOf(CAMPAIGN)];
  game.row('list', 0).tap('changeBtn');
  await game.settle();
  expect([game.front, game.sent(2360)]).toEqual(['RelicExActivView', [{ slot: 2, hero_id: 1 }]]);
  expect([ackOf(BOSS) > before[0]!, ackOf(CAMPAIGN), HeroModel.ins().heroInfo[1]!.CJetTrialExclusiveGrade]).toEqual([true, before[1], 15]);
  Vclose('RelicExActivView');
  await game.open('RelicTowerHeroSelectView', { rare: 5, idx: 1 });
  // Hero 1 already holds the weapon of slot 2, so slot 1 offers hero 2 alone.
  expect(listed()).toEqual([2]);
  Vclose('RelicTowerHeroSelectView');
  await game.open('RelicTowerHeroSelectView', { rare: 5, idx: 2 });
  game.row('list', 0).tap('btnTake');
  await game.settle();
  // Taking the weapon back must restore the exact attack from before, not merely lower it.
  expect([ackOf(BOSS), RelicModel.ins().towerExList]).toEqual([before[0], []]);
});
