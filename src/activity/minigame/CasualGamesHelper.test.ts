/*
 * Follows a player from the start of the client to the main scene when the launch data name small
 * games. `come` starts a fresh client, sets the list and creates a role where one is asked for;
 * the tests then wait for a game, the choice or the main scene. Whatever the list holds, and
 * however he leaves, he has to arrive in the main scene.
 */
import { expect, test } from 'vitest';
import { sandbox, type SandboxOptions } from '../../../sandbox/sandbox';
import { Game } from '../../../tests/kit/play';
import { forget, start, until } from '../../../tests/kit/start';
import { host } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { liveViewNamed } from '../../framework/view/View';
import { NativeJSBridge } from '../../login/host/NativeJSBridge';
import { MainScene } from '../../login/scene/MainScene';
import { SceneMgr } from '../../login/scene/SceneMgr';
import { CasualGamesHelper } from './CasualGamesHelper';
import { MixtureGameModel } from './MixtureGameModel';

const isIn = () => SceneMgr.getCurrentScene() === MainScene;

/** Somebody whom his host has logged in, with a list of games in the launch data. */
async function come(casualGameList: unknown, options: SandboxOptions = {}): Promise<Game> {
  // Drops what an earlier test has left, before a new world is started.
  forget();
  const world = await sandbox({ account: 'rookie', ...options });
  await start(world);
  Object.assign(AppVars, { casualGameList });
  const game = new Game(world);
  // Waits for either of two ends: an account that has a role already reaches the main scene and
  // skips the creation below.
  await until(() => liveViewNamed('CreateRoleView') ?? isIn());
  if (isIn()) return game;
  await game.settle();
  game.part('boxName').text = '听雨';
  game.tap('btnCreate');
  // Does not wait for what follows the creation, as that differs with the list; each test waits
  // for its own view.
  return game;
}

// None of these leaves a game to offer: the first three hold no entries, 77 is not known here, and
// both 'x' and null are read as 0.
test.each([[undefined], [[]], [''], [[77, { gameId: 'x' }, null]]])('with %j for games a new player goes straight into the game', async (list) => {
  const game = await come(list);
  await until(isIn);
  expect([liveViewNamed('CLGameView'), liveViewNamed('CasualGamesSelectView'), game.sent(26).length]).toEqual([undefined, undefined, 1]);
});

test('a single game begins at once, and leads into the game', async () => {
  const game = await come([{ gameId: 1041 }]);
  await until(() => liveViewNamed('CLGameView'));
  await game.pass(3000);
  // While he plays, request 26 has not been sent; it goes out once, after he has left the game.
  expect([isIn(), game.sent(26)]).toEqual([false, []]);
  game.tap('btnPause');
  game.tap('btnExit');
  await until(isIn);
  await game.settle();
  expect([liveViewNamed('CLGameView'), game.sent(26).length]).toEqual([undefined, 1]);
});

test('of several one is chosen; then comes the choice again, and from there the game', async () => {
  const game = await come([1041, 1042]);
  await until(() => liveViewNamed('CasualGamesSelectView'));
  await game.settle();
  // Row 1 is the second game, 1042.
  game.row('list', 1).tap('btnPlay');
  await game.pass(3000);
  game.tap('btnPause');
  game.tap('btnExit');
  await game.settle();
  // The choice still lies under the game, so leaving leads back there and not yet into the main
  // scene.
  expect([game.front, isIn()]).toEqual(['CasualGamesSelectView', false]);
  game.tap('btnGo');
  await until(isIn);
});

test.each([[[1041]], [[1041, 1042]]])('with %j the key for "back" of a phone leads into the game, too', async (list) => {
  const game = await come(list);
  await until(() => liveViewNamed('CLGameView') ?? liveViewNamed('CasualGamesSelectView'));
  await game.settle();
  // The page gets a shell with an empty `call` before the bridge is set up; then the key is
  // reported through the page function, as a phone would do it.
  host.page['nativeShell'] = { call() {} };
  NativeJSBridge.init();
  host.pageFunction('onNativeShell')!('onBackPressed', '');
  await until(isIn);
  await game.settle();
});

test('who has left in the middle of his first game meets it again, once', async () => {
  forget();
  const world = await sandbox({ account: 'rich' });
  await start(world);
  AppVars.casualGameList = [1041];
  // Set by hand, as if he had begun a game on an earlier visit and broken off. Without it, a
  // player who has a role is not led to a game.
  MixtureGameModel.ins().isBegun = true;
  await until(() => liveViewNamed('CLGameView'));
  const game = new Game(world);
  await game.pass(3000);
  game.tap('btnPause');
  game.tap('btnExit');
  await until(isIn);
  // Leaving has cleared `isBegun`, so the next start does not bring the game again.
  expect(CasualGamesHelper.isCreateEnterSmallGame()).toBe(false);
});

test('a line that is lost meanwhile ends no game, and he still comes in', async () => {
  const game = await come([1041]);
  await until(() => liveViewNamed('CLGameView'));
  // Less than the 3000 that other tests allow for the count-in, so the line is lost while it is
  // still running.
  await game.pass(2500);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(4000);
  expect([isIn(), !!liveViewNamed('CLGameView')]).toEqual([false, true]);
  game.tap('btnPause');
  game.tap('btnExit');
  await until(isIn);
  await game.settle();
});
