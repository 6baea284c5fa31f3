/*
 * Drives the ranking windows with a game from the test kit, started anew in each test from a
 * prepared player. The tests open or call up a window, tap in it, and read the result from rows,
 * texts, models and the messages that were sent. Where an outcome depends on an answer, the game
 * has to settle before the check.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { GuildModel } from '../../guild/core/GuildModel';
import { MonumentModel } from './MonumentModel';
import { MonumentRank } from './MonumentConst';

/**
 * The name holds what looks like colour markup, so that a window which reads names as markup would
 * fail the check for the literal text.
 */
const grown = { role: { numbers: { Grade: 40, CamAttackScore: 30000 }, texts: { Name: '|C=0xff0000&T=云|' } }, campaign: { won: 25, last: 0, taken: [] } };

const rows = (game: Game) => game.part('list').rows.items.map(({ RankId }: { RankId: number }) => RankId);

test('three tabs with the leaders; a tap leads to the whole ranking with the own row', async () => {
  const game = await play(grown as never);
  await game.open('MonumentView');
  expect(rows(game)).toEqual([101, 201, 301, 401, 501]);
  // Tabs count from 0, so this is the second one.
  game.row('tabs', 1).tap();
  await game.settle();
  expect(rows(game)).toEqual([1, 2, 3, 5, 6]);
  game.row('tabs', 2).tap();
  await game.settle();
  expect(rows(game)).toEqual([701, 801]);
  game.row('list', 0).tap();
  await game.settle();
  expect([game.front, MonumentModel.ins().rankList.length]).toEqual(['MonumentRankView', 50]);
  expect(game.text('grpOwn')).toContain('|C=0xff0000&T=云|');
  expect(game.text('grpOwn')).toContain(Lang.NOT_LISTED);
});

test('a closed function hides its ranking; the guilds of one server rest while those of all fight', async () => {
  const game = await play(grown as never), open = ActivateModel.ins().openFuncMap;
  // The entries go before the window opens, because its list is filtered when it is filled.
  // Without these two functions 201 and 401 drop out of the five rankings of the first tab.
  for (const func of [Func.TOWER, Func.ARENA]) delete open[func];
  await game.open('MonumentView');
  expect(rows(game)).toEqual([101, 301, 501]);
  GuildModel.ins().enterCrossGuildTime = 1;
  await game.open('MonumentRankView', 101);
  await game.settle();
  // 501 was still in the hall above; once the time is set it is no longer among the tabs, and 201
  // and 401 stay away as before.
  expect(game.part('tabs').rows.items.map(({ rankId }: { rankId: number }) => rankId)).toEqual([101, 301]);
});

test('a reward that waits lights the ranking; it is paid once, and then the light is out', async () => {
  // The new role replaces the whole one in the spread, the name included. The currency starts at
  // 0, so the 2 at the end is the reward paid once.
  const game = await play({ ...grown, role: { numbers: { Grade: 40, CamAttackScore: 12000, RealYuanBao: 0 } } } as never);
  await game.open('MonumentRankView', MonumentRank.POWER);
  expect(game.redDot('btnReward')).toBe(true);
  game.tap('btnReward');
  await game.settle();
  const take = game.row('list', 0);
  take.tap('btnTake');
  // The second tap comes before the game settles, while the first request is still under way. Only
  // one message 316 may result.
  take.tap('btnTake');
  await game.settle();
  const { monument, role, redTips } = game.world.state;
  expect([game.sent(316).length, monument.taken, role.numbers.RealYuanBao]).toEqual([1, { 301: [1] }, 2]);
  expect(redTips).not.toContain(10407);
});

test('the best heroes of a camp; a camp without a ranking is only told', async () => {
  const game = await play(grown as never);
  call('MonumentHelper.openCamp', 9);
  // Nothing opens for camp 9: the window in front is still the one from before the call.
  expect([game.told, game.front]).toEqual([[Lang.NO_SUCH_RANKING], 'AirShipView']);
  call('MonumentHelper.openCamp', 1);
  await game.settle();
  game.row('list', 0).tap('comHero');
  await game.settle();
  expect(game.front).toBe('OneOtherHeroView');
});

test('everything in the hall lets the player come back', async () => {
  const game = await play(grown as never);
  expect(await tapAll(game, 'MonumentView')).toContain('MonumentItem');
  expect(await tapAll(game, 'MonumentRankView', 1)).toContain('btnReward');
});
