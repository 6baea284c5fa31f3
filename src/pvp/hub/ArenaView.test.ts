/*
 * Plays the hub of contests against a sandbox world: a test makes its own game, sets the level,
 * the events or the clock, opens the hub and compares what tiles and banner show before and after
 * a change. Two clocks need care: world.turnOn takes seconds and moves the world on before the hub
 * opens or while it stands, whereas game.pass takes milliseconds and lets the open hub live
 * through them. Where a test asks just which window a tap would open, Vmgr.openNamed is spied on
 * and opens nothing.
 */
import { expect, test, vi } from 'vitest';
import { holdEvents } from '../../../tests/kit/holdEvents';
import { type Game, play } from '../../../tests/kit/play';
import { tables } from '../../../sandbox/data';
import { tellFunctions } from '../../../sandbox/main/functions';
import { nextWeek } from '../../../sandbox/pve/days';
import { setNumber } from '../../../sandbox/role/role';
import { type Picture, time } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { pretend } from '../../framework/event/features';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { DAY, HOUR } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import type { ListBox } from '../../ui/kit/ListBox';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { WorldTeamModel } from '../worldteam/WorldTeamModel';
import { ARENATYPES } from './ArenaEnterHelper';
import { enterContest } from './contests';

const ARENA = 1003;
const ENTER = 184;
/**
 * Rows count from 0: two with one contest each, then pairs, so index 6 is the fifth row of pairs.
 */
const LAST = 6;

const state = (game: Game, row: number) => game.row('list', row).text('labState');

test('a contest says which level opens it; with that level it is there at once', async () => {
  const game = await play();
  await game.open('ArenaView');
  game.row('list', 0).tap();
  await game.settle();
  expect([state(game, 0), state(game, LAST), game.row('list', 0).shows('imgRed')]).toEqual(['17级开启', '60级开启', false]);
  // A tap on the locked tile gives one hint, leaves the hub in front and sends no request 184.
  expect([game.told, game.front, game.sent(ENTER)]).toEqual([[Conf.ActivateData[ARENA]!.Info], 'ArenaView', []]);
  const { world } = game.world;
  // The level rises while the hub stays open, and tellFunctions passes the news on; the tiles have
  // to change without the hub being opened again.
  world.change(() => {
    const player = world.online()[0]!;
    setNumber(player, 'Grade', 60);
    tellFunctions(player);
  });
  await game.settle();
  expect([state(game, 0), state(game, LAST)]).toEqual([expect.stringContaining(Lang.ARENA_SEASON_COUNTDOWN), expect.stringContaining('倒计时')]);
});

test('the banner counts down to the end of the contest that ends first, and then goes on to the next', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never), { world } = game.world;
  const next = { [ARENATYPES.TOP_TEAM]: { isOpen: false, left: 7200 } };
  // One contest has 60 seconds to its end and the other 7200 to its start, so the banner must
  // choose the first.
  holdEvents(world, { ...next, [ARENATYPES.CHAMPION]: { isOpen: true, left: 60 } });
  await game.open('ArenaView');
  const says = () => [game.part<Picture>('imgTitle').source, game.shows('imgRuns'), game.text('labTime')];
  const first = says();
  // At 55 seconds the first contest still has 5. The events change before it ends, so that whoever
  // asks at the end finds just the next one; 55 + 7 = 62 seconds then lie past the 60.
  await game.pass(55_000);
  holdEvents(world, next);
  await game.pass(7000);
  expect([first, says()]).toEqual([
    ['img_jingji_zb_png', true, expect.stringMatching(/^\d分\d+秒\n后结束$/)], ['img_jingji_zdzb_png', false, '1小时59分\n后开启'],
  ]);
});

test('the banner brings a battle of the team arena back, also when the day belongs to the teams of all servers', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never), { world } = game.world;
  holdEvents(world, { [ARENATYPES.TEAM_ARENA]: { isOpen: true, left: 7200 } });
  await game.open('ArenaView');
  // With isChange set the hub leaves the team arena out of its tiles, while the banner still
  // announces it.
  WorldTeamModel.ins().isChange = true;
  const open = vi.spyOn(Vmgr, 'openNamed').mockResolvedValue(undefined), back = vi.spyOn(FightCtrl.ins(), 'returnFightView');
  // In the first round the battle comes back and no window opens; in the second there is none to
  // bring back, and the tap opens a window instead.
  for (const runs of [true, false]) {
    back.mockReturnValueOnce(runs);
    game.tap('imgRuns');
    await game.settle();
  }
  expect([back.mock.calls, open.mock.calls.map(([name]) => name)]).toEqual([[[32], [32]], ['WorldTeamMainView']]);
});

test('the adventure arena waits for the day of the server that opens it, and is there when that day begins', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never), ADVENTURE_ROW = 2;
  // The rule stands in two tables, the game's and the sandbox's, and both must name the same day.
  const rules = [Conf, tables].map(({ CrossAdvArenaBaseData }) => CrossAdvArenaBaseData as { OpenActServerDay: number });
  for (const one of rules) one.OpenActServerDay = 2;
  // Minutes behind UTC, so -480 is eight hours ahead of it; this has to agree with the DAY / 3
  // below.
  time.setZone(-480);
  await game.open('ArenaView');
  const enter = async () => {
    const words = game.row('list', ADVENTURE_ROW).text();
    enterContest(1019);
    await game.settle();
    return [words, game.front];
  };
  // Seconds to midnight in that zone: at 04:00 UTC it is 12:00 there, and 24 - (4 + 8) leaves 12
  // hours.
  const { now } = game.world.world, left = DAY - ((now + DAY / 3) % DAY), before = await enter();
  // Stops 5 seconds short of midnight; the next 8 carry the open hub into the second day.
  game.world.world.turnOn(left - 5);
  await game.pass(8000);
  const after = await enter();
  // The tables outlive this test, so they are set back before the comparison, which would end the
  // test if it failed.
  for (const one of rules) one.OpenActServerDay = 1;
  expect([before, after]).toEqual([
    [expect.stringContaining(Lang.START_COUNT_DOWN), 'ArenaView'], [expect.stringContaining(Lang.ARENA_SEASON_COUNTDOWN), 'CadvarenaView'],
  ]);
  expect(game.told).toEqual(['开服2天后，开放跨服冒险竞技场']);
});

test('the sky peak’s tile counts to the next contest when one ends', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never), { world } = game.world, BEFORE_MONDAY = 6 * 3600;
  // Goes to 5 seconds before the moment that lies six hours ahead of the new week; the 10 seconds
  // below pass it.
  world.turnOn(nextWeek(world) - world.now - BEFORE_MONDAY - 5);
  await game.open('ArenaView');
  const before = game.text();
  await game.pass(10_000);
  const tile = (words: string) => expect.stringMatching(new RegExp(`天下巅峰\\s+${words}`));
  expect([before, game.text()]).toEqual([tile(Lang.END_COUNT_DOWN), tile(Lang.START_COUNT_DOWN)]);
});

/** It is noon on a Wednesday. The league begins at half past; on level 46 only the sky peak runs then. */
test.each([
  ['the teams of one server take their turn', 60, 24 * HOUR, (game: Game) => game.row('list', 1).text()],
  ['a contest begins that ends before the one on the banner', 46, HOUR / 2, (game: Game) => game.part<Picture>('imgTitle').source],
])('an open hub shows the same as one opened anew: %s', async (_, Grade, turn, shown) => {
  const game = await play({ role: { numbers: { Grade } } } as never);
  // The hub opens 10 seconds before the change and stays open until 60 seconds after it: for the
  // half hour that is from 12:29:50 to 12:31:00.
  game.world.world.turnOn(turn - 10);
  await game.open('ArenaView');
  const before = shown(game);
  await game.pass(70_000);
  const left = shown(game);
  Vclose('ArenaView');
  await game.open('ArenaView');
  // The false matters as much as the rest: if nothing had changed, the open hub and the new one
  // would agree without proving anything.
  expect([left === before, left]).toEqual([false, shown(game)]);
});

test('a contest that pauses shows no time and leads nowhere; one that runs counts to its end', async () => {
  // Both pretended features ask this one object at the time of the call, so replacing funIsOpen
  // later switches the two contests of the row together.
  const helper = { funIsOpen: () => false }, TOP_TEAM_ROW = 5;
  const game = await play({ role: { numbers: { Grade: 60 } } } as never);
  pretend('TopTeamHelper', helper);
  // It stands in the same row.
  pretend('SKH', { isStarKingOpen: () => helper.funIsOpen() });
  await game.open('ArenaView');
  const open = vi.spyOn(Vmgr, 'openNamed').mockResolvedValue(undefined);
  // The row is looked up on each use, since the hub replaces its rows when functions open.
  const tile = () => game.row('list', TOP_TEAM_ROW), tell = () => {
    const now = utilHooks.serverTime();
    MessageCenter.ins().dispatch('TopTeamModel.postEnter', { stime: now - 60, etime: now + 7200, index: 1 });
  };
  tell();
  game.part<ListBox>('scroll').scrollY = 800;
  tile().tap('imgHeld');
  const pausing = [tile().shows('imgHeld'), tile().shows('labState'), open.mock.calls.length];
  helper.funIsOpen = () => true;
  // Makes the hub build its tiles again; the times are then told once more for the new ones.
  ActivateModel.ins().postNewOpenFunc([]);
  await game.settle();
  tell();
  expect([pausing, tile().shows('imgHeld'), tile().text('labState')]).toEqual([[true, false, 0], false, `${Lang.END_COUNT_DOWN}2小时0分`]);
  // The pretended features are withdrawn so that they don't reach later tests.
  for (const name of ['TopTeamHelper', 'SKH']) pretend(name, null);
});

test('a box of the arena that waits lights its tile, and a tap leads there', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } }, arena: { count: 5 } } as never);
  ArenaCtrl.ins().sendChallengeMsg();
  await game.open('ArenaView');
  const tile = game.row('list', 0), open = vi.spyOn(Vmgr, 'openNamed').mockResolvedValue(undefined);
  tile.tap();
  expect([tile.shows('imgRed'), open.mock.calls[0]?.[0]]).toEqual([true, 'ArenaSimpleView']);
});

test('the tile of all platforms tells when their season began, and counts to its end', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never);
  await game.open('ArenaView');
  // Far enough down to bring the last row into view.
  game.part<ListBox>('scroll').scrollY = 1e4;
  await game.settle();
  expect(state(game, LAST)).toMatch(new RegExp(`^${Lang.END_COUNT_DOWN}\\d+天`));
  expect(game.row('list', LAST).text('labOwn')).toMatch(/\d:\d\d开启$/);
});
