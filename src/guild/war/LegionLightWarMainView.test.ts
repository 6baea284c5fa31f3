/*
 * Plays the battlefield of the ships in a simulated world, from choosing a target through the
 * line-ups to the result. enter() prepares role, heroes, legion and a stored defence and opens the
 * main window; aim() then picks the first ship's part, which opens the line-ups if a raid is left.
 * The tests compare the window in front, the messages told and the requests sent, and they read
 * the model where the picture is not enough.
 */
import { expect, test } from 'vitest';
import { guildOf } from '../../../sandbox/guild/guilds';
import { gameDay, nextDay } from '../../../sandbox/pve/days';
import { numberOf } from '../../../sandbox/role/role';
import { joinLegion } from '../../../tests/kit/legion';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { watchOut } from '../../../tests/kit/watchOut';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { LegionLightWarCtrl } from './LegionLightWarCtrl';
import { LegionLightWarModel } from './LegionLightWarModel';

const TEAMS = [146, 147, 148];
/**
 * The message under which sendChallenge goes out.
 */
const CHALLENGE = 4206;
/**
 * Messages by which the requests of a takeover are counted below.
 */
const [SPIRITS, MAGIC, LINEUPS] = [1505, 2285, 845];
/**
 * Three teams of five take fifteen of these, so one hero is left over.
 */
const list = Array.from({ length: 16 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 120, Rare: 6 }));
/**
 * team(6) puts heroes 6 to 10 on positions 1 to 5.
 */
const team = (first: number) => ({ owarlist: [0, 1, 2, 3, 4].map((i) => ({ hero_id: first + i, pos: i + 1 })), assist_id: 0 });
/**
 * Keys join fight type and side, 2 being the defence: 146_2 holds heroes 1 to 5, 147_2 holds 6 to
 * 10 and 148_2 holds 11 to 15.
 */
const defence = Object.fromEntries(TEAMS.map((type, i) => [`${type}_2`, team(1 + 5 * i)]));

/**
 * A key in `state` replaces the whole default of that name, as it is spread last; nothing is
 * merged inside.
 */
async function enter(state: object = {}): Promise<Game> {
  const campaign = { won: 41, last: 0, taken: [] };
  const game = await play({ role: { numbers: { Grade: 70 } }, heroes: { lastId: 16, list }, campaign, lineups: defence, ...state });
  await joinLegion(game);
  await game.open('LegionLightWarMainView');
  return game;
}
const tap = async (game: Game, name: string) => {
  game.tap(name);
  await game.pass(700);
};
const aim = async (game: Game) => {
  game.row('list', 0).tap('part1');
  await game.settle();
};
const shownTeams = () => Vmgr.getView('LegionLightWarArrayView')!._queueTeamA.map((one) => one.map(({ id }) => id));

test('three teams attack a part of a ship: what they hit is gone, counts and pays once', async () => {
  const game = await enter(), { player } = game.world;
  await aim(game);
  expect([game.front, game.text('fight'), game.text('btnOnUp')]).toEqual(['LegionLightWarArrayView', '挑 战', '继承防守布阵']);
  await tap(game, 'fight');
  await game.pass(2000);
  await watchOut(game, 'BaseFightResult');
  expect([game.front, game.sent(CHALLENGE).length]).toEqual(['BaseFightResult', 1]);
  // How many teams hit depends on the battles, so it is derived from the contribution, 10 for each
  // hit. Two hits would mean 20 contribution, 4 of 6 hp left and 24 coins.
  const { left_cnt, contribute, ships } = LegionLightWarModel.ins().info!, hits = contribute / 10;
  expect([left_cnt, ships![0]!.equips![0]!.hp, numberOf(player, 'LegionCoin')]).toEqual([2, 6 - hits, 12 * hits]);
});

test('a new day brings new raids to who looks at the ships', async () => {
  const game = await enter(), { world } = game.world;
  // The clock is set just short of the next day with all three raids used, so the first aim is
  // turned away. Passing 6000 crosses into the new day, and the second one gets through.
  world.turnOn(nextDay(world) - world.now - 3);
  Object.assign(game.world.state.shipRaids, { day: gameDay(world), used: 3 });
  LegionLightWarCtrl.ins().sendShips();
  await game.settle();
  await aim(game);
  expect([game.told.at(-1), game.front]).toEqual([Lang.LEGION_SHIP_NO_CNT, 'LegionLightWarMainView']);
  await game.pass(6000);
  await aim(game);
  expect(game.front).toBe('LegionLightWarArrayView');
});

test('the attack takes over the defence with wares and spirits, asked for once; another mode that is saved changes nothing', async () => {
  const spirit = [{ pos: 1, id: 1 }], bag = { lastId: 1, items: [{ Id: 1, ItemNo: 110001, Amount: 1, IsWarElf: 2, Pos: 1 }] };
  const game = await enter({ bag, standing: { plans: [], lineups: { '146_2': spirit, '147_2': [], '148_2': spirit } } });
  await aim(game);
  // Counted before the taps, so that only requests made by the takeover are compared.
  const asked = game.sent(LINEUPS).length;
  // The first tap asks for the defence; the second reuses what was kept, hence a single request
  // more.
  for (const _ of [1, 2]) await tap(game, 'btnOnUp');
  expect([shownTeams(), game.sent(LINEUPS).length]).toEqual([[[1, 2, 3, 4, 5], [6, 7, 8, 9, 10], [11, 12, 13, 14, 15]], asked + 1]);
  // The two messages name their fields differently, so either spelling is read. Only the first
  // three requests are compared.
  const saved = (id: number) => game.sent(id).map((one) => [one.battle_type ?? one.battleType, one.ad_type ?? one.adType]).slice(0, 3);
  // The first team without spirits ends it.
  expect([saved(MAGIC), saved(SPIRITS)]).toEqual([TEAMS.map((type) => [type, 1]), [[146, 1], [146, 1]]]);
  // Type 121 is none of this window's. An answer to a save or a question that the window did not
  // start must neither close it nor change its teams.
  FightCtrl.ins().arraySetMoreFormation([{ ad_type: 2, battle_type: 121, ...team(2) }]);
  FightCtrl.ins().arrayGetMoreFormation([121, 122]);
  await game.settle();
  expect([game.front, shownTeams()[0]]).toEqual(['LegionLightWarArrayView', [1, 2, 3, 4, 5]]);
});

test('a team is not left empty while somebody is free, and its number is told', async () => {
  const game = await enter();
  await aim(game);
  // Row 1 is the second team, the one named in the message. Taking its heroes off sets them free,
  // so the challenge is held back before anything is sent.
  game.row('tabTeam', 1).tap();
  await game.settle();
  game.tap('btnOneDown');
  await tap(game, 'fight');
  expect([game.front, game.told, game.sent(CHALLENGE)]).toEqual(['LegionLightWarArrayView', ['2队至少上阵1个英雄'], []]);
});

test('both sides are saved beside the battles, and what comes next challenges again', async () => {
  const game = await enter();
  await tap(game, 'btnDefence');
  expect([game.text('fight'), game.text('btnOnUp'), shownTeams()[0]]).toEqual(['保 存', '继承进攻布阵', [1, 2, 3, 4, 5]]);
  await tap(game, 'fight');
  expect([game.front, game.told]).toEqual(['LegionLightWarMainView', ['保存布阵成功']]);
  // Closing the window resets setArray, so the next one opened challenges although the last one
  // saved.
  await aim(game);
  expect(game.text('fight')).toBe('挑 战');
});

test('what others have sunk meanwhile is gone from the list too', async () => {
  const game = await enter(), { world, player } = game.world, { shipId } = LegionLightWarModel.ins().info!.ships![0]!;
  await aim(game);
  // Six hits use up all the hp of the part while the line-ups are still open. The challenge is
  // then refused with one message, and the ships asked for afterwards show 0 hp.
  world.change(() => (guildOf(player)!.parts.ships!.hits[`${shipId}_1`] = 6));
  await tap(game, 'fight');
  expect([game.told.length, LegionLightWarModel.ins().info!.ships![0]!.equips![0]!.hp]).toEqual([1, 0]);
});

// An entrance message without an end time closes line-ups that were opened for a challenge, so the
// main window is in front again.
test('when the ships leave nobody is challenged any more', async () => {
  const game = await enter();
  await aim(game);
  await game.order('phase lightwar rest');
  await game.pass(61_000);
  expect([game.front, game.shows('part1'), LegionLightWarModel.ins().entranceInfo]).toEqual(['LegionLightWarMainView', false, undefined]);
});

test('everything on the battlefield leads back', async () => {
  // Checks only that these three were among the things tapped; others may be in the list too.
  expect(await tapAll(await enter(), 'LegionLightWarMainView')).toEqual(expect.arrayContaining(['part1', 'btnAttack', 'btnDefence']));
});
