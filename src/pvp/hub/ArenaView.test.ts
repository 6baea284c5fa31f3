import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { tellFunctions } from '../../../sandbox/main/functions';
import { setNumber } from '../../../sandbox/role/role';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ArenaCtrl } from '../arena/ArenaCtrl';

const ARENA = 1003;
const ENTER = 184;
const LAST = 6;

// Whichever contests are there, the arena is one of them, and the last one is not.
beforeEach(() => {
  const knows = viewCode.knows.bind(viewCode);
  vi.spyOn(viewCode, 'knows').mockImplementation((name) => name === 'ArenaSimpleView' || (name !== 'PlatformEnterView' && knows(name)));
  return () => vi.restoreAllMocks();
});

const state = (game: Game, row: number) => game.row('list', row).text('labState');

test('a contest says which level opens it; with that level it is there at once, and one still to come says so', async () => {
  const game = await play();
  await game.open('ArenaView');
  game.row('list', 0).tap();
  await game.settle();
  expect([state(game, 0), state(game, LAST), game.row('list', 0).shows('imgRed')]).toEqual(['20级开启', '60级开启', false]);
  expect([game.told, game.front, game.sent(ENTER)]).toEqual([[Conf.ActivateData[ARENA]!.Info], 'ArenaView', []]);
  const { world } = game.world;
  world.change(() => {
    const player = world.online()[0]!;
    setNumber(player, 'Grade', 60);
    tellFunctions(player);
  });
  await game.settle();
  expect([state(game, 0), state(game, LAST)]).toEqual([expect.stringContaining(Lang.ARENA_SEASON_COUNTDOWN), Lang.COMING_SOON]);
});

test('a box of the arena that waits lights its tile, and a tap leads there', async () => {
  const game = await play({ role: { numbers: { Grade: 40 } }, arena: { count: 5 } } as never);
  ArenaCtrl.ins().sendChallengeMsg();
  await game.open('ArenaView');
  const tile = game.row('list', 0), open = vi.spyOn(Vmgr, 'openNamed').mockResolvedValue(undefined);
  tile.tap();
  expect([tile.shows('imgRed'), open.mock.calls[0]?.[0]]).toEqual([true, 'ArenaSimpleView']);
});
