/*
 * Drives the platform game with simulated fingers and frames and reads the state of its figure,
 * clock and level. `begin` opens a game and waits through the count-in, `pass` lets frames go by,
 * and `press` puts a finger on a button found by name. Some tests set the clock or the place of
 * the figure directly, so that the end of a level is reached without playing it through.
 */
import { expect, test } from 'vitest';
import { play, type Game } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { frames, touches, type Visual } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { MixtureGameModel } from './MixtureGameModel';
import { PlayerState } from './clgame/CLPlayer';

/**
 * These are functions because view, core and figure may be replaced or gone later in a test; each
 * use looks them up anew.
 */
const view = () => Vmgr.getView('CLGameView')!;
/**
 * `core` is private to the view; access by brackets lets the test reach it with its type kept.
 */
const core = () => view()['core']!;
const figure = () => core().scene.player.control;

/** Past the count-in. */
async function begin(game: number): Promise<Game> {
  const played = await play();
  await played.open('CLGameView', game);
  await played.pass(3000);
  return played;
}

async function pass(ms: number) {
  // Time goes by in whole frames and is rounded up: `pass(50)` runs four frames, which is 64 ms.
  for (let passed = 0; passed < ms; passed += 16) await passFrame(16);
}

function middle(name: string) {
  // Buttons of the result panel belong to the view, those for playing to the core's own ui, so
  // both are searched.
  const button = view().part<Visual>(name) ?? core().ui.ui.part<Visual>(name)!;
  return button.toStage(button.width / 2, button.height / 2);
}

function press(finger: number, name: string) {
  const { x, y } = middle(name);
  touches.down(finger, x, y);
}

test('two fingers run and jump at once; one that slides off its button lets it go where it is lifted', async () => {
  await begin(1041);
  const { x, y } = figure();
  press(1, 'btnRight');
  press(2, 'btnUp');
  await pass(200);
  expect([figure().x > x + 30, figure().y < y - 60]).toEqual([true, true]);
  // The first finger slides away from its button but stays down, so the figure has to keep running
  // until it is lifted.
  touches.move(1, 360, 500);
  await pass(50);
  expect([figure().right, figure().up]).toEqual([true, true]);
  touches.up(1, 360, 500);
  // A touch that is cancelled must release its button just like one that is lifted.
  touches.cancel(2);
  expect([figure().right, figure().up]).toEqual([false, false]);
  await pass(1200);
  expect([figure().speedX, figure().isOnGround]).toEqual([0, true]);
});

test('nothing goes on while nobody sees the game', async () => {
  await begin(1041);
  press(1, 'btnRight');
  await pass(200);
  const { x } = figure(), { time } = core().ui;
  frames.hidden = true;
  // A hundred frames of 500 ms are 50 seconds, and neither place nor clock may move. The finger is
  // still down, so the figure runs on once the game is seen again.
  for (let i = 0; i < 100; i++) await passFrame(500);
  frames.hidden = false;
  expect([figure().x, core().ui.time]).toEqual([x, time]);
  await pass(200);
  expect(figure().x).toBeGreaterThan(x);
});

test('the time runs out once; then one begins anew, and a button that is still held counts', async () => {
  const game = await begin(1041);
  core().ui.time = 1;
  await pass(2200);
  expect([core().paused, game.text()]).toEqual([true, expect.stringContaining('差一点点')]);
  game.tap('btnOnceMore');
  // The finger goes down before the restart and is not lifted, so the new try has to take over the
  // held button.
  press(1, 'btnRight');
  game.tap('btnRetry');
  await pass(100);
  expect([core().paused, core().ui.timeStr, figure().right]).toEqual([false, '01:00', true]);
});

test('who is in a hurry sees the bar flash in the last third, and falls at its end', async () => {
  await begin(1042);
  const { ui } = core();
  // From 14 the clock reaches 13 after the first wait, where nothing flashes yet, and 12 after the
  // second, where the bar does.
  ui.time = 14;
  await pass(1100);
  expect(ui.isFlash).toBe(false);
  await pass(1000);
  expect([ui.isFlash, ui.ui.part<Visual>('red')!.visible]).toEqual([true, true]);
  ui.time = 1;
  await pass(1100);
  // Running out of time first puts the figure in a state of its own; the game is paused only after
  // that.
  expect(core().scene.player.state).toBe(PlayerState.OUT_OF_TIME);
  await pass(1000);
  expect(core().paused).toBe(true);
});

test('a level that is won opens the next one, also after a pause and on another day', async () => {
  const game = await begin(1042);
  game.tap('btnPause');
  await pass(500);
  expect(core().ui.time).toBeGreaterThan(37);
  game.tap('btnCon');
  // Copies the door's place onto the figure, which wins the level at once.
  Object.assign(figure(), core().scene['world'].door);
  await pass(1500);
  game.tap('btnNext');
  await pass(100);
  expect([core().ui.curPass, MixtureGameModel.ins().passedOf(1042)]).toEqual([2, 1]);
  game.tap('btnPause');
  game.tap('btnExit');
  await game.settle();
  expect(view()).toBeUndefined();
  // Opened anew, the game starts one level after the last that was passed: 1 + 1 = 2.
  await game.open('CLGameView', 1042);
  expect(core().ui.curPass).toBe(2);
});

test('a tap as short as can be still jumps, also one that comes just before the feet are down', async () => {
  await begin(1041);
  // Up is towards smaller y, so the top of a jump is the least y seen, and the height is the
  // ground minus that.
  const ground = figure().y, highest = async () => {
    let top = figure().y;
    for (let i = 0; i < 40; i++) {
      await pass(16);
      top = Math.min(top, figure().y);
    }
    return ground - top;
  };
  // Down and up with no frame in between: the jump must not depend on the button being held when a
  // frame runs.
  const tap = () => (press(1, 'btnUp'), touches.up(1, middle('btnUp').x, middle('btnUp').y));
  tap();
  expect(await highest()).toBeGreaterThan(50);
  // Lifts the figure 20 above the ground, so this tap comes in the air and has to be remembered
  // until it lands.
  figure().y -= 20;
  tap();
  expect(await highest()).toBeGreaterThan(50);
});
