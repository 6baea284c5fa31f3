/*
 * Plays `InBattleWin2` through its whole life with a clock that the tests push on, from `show`
 * over the callback to the end. The spans passed are chosen around the curtain's own times: the
 * least and most seconds given to `show`, the cap of ten seconds, and the 240 ms of lifting.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { touches } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { awaitBattle, battleArrived } from './awaitBattle';
import { InBattleWin2 } from './InBattleWin2';

let game: Game;
const said: string[] = [];
const say = (word: string) => () => void said.push(word);
/**
 * A curtain that is lifting still counts as shut until it has closed, so the tests pass 300 ms
 * before they look.
 */
const isShut = () => !!InBattleWin2.ins();

beforeEach(async () => {
  game = await play();
  // Emptied in place, since the functions made by `say` push to this same array.
  said.length = 0;
});

test('what waits for the end comes once: at once without a curtain, else when it has been seen long enough', async () => {
  InBattleWin2.setCB(say('no curtain'));
  InBattleWin2.show(2, 8);
  InBattleWin2.setCB(say('outcome'));
  await game.pass(1000);
  expect([said, isShut()]).toEqual([['no curtain'], true]);
  // At 3000 ms the least time of 2 s and the lift of 240 ms are both over.
  await game.pass(2000);
  expect([said, isShut()]).toEqual([['no curtain', 'outcome'], false]);
});

test('a tap ends it as soon as the outcome is known', async () => {
  InBattleWin2.show(5, 8);
  await game.pass(100);
  touches.down(0, 360, 700);
  touches.up(0, 360, 700);
  expect(isShut()).toBe(true);
  InBattleWin2.setCB(say('outcome'));
  await game.pass(300);
  expect([said, isShut()]).toEqual([['outcome'], false]);
});

test('over a battle that loads it stays shut, but not for ever', async () => {
  const [battle, lost] = [{}, {}];
  InBattleWin2.show(0.5, 8);
  InBattleWin2.setCB(() => awaitBattle(battle));
  await game.pass(4000);
  expect(isShut()).toBe(true);
  battleArrived(battle);
  await game.pass(300);
  expect(isShut()).toBe(false);
  InBattleWin2.show(0.5, 60);
  awaitBattle(lost);
  // The 60 seconds asked for are cut to 10, so 11 seconds cover the lift as well.
  await game.pass(11_000);
  expect(isShut()).toBe(false);
  // The awaited battles outlive a test: left in, this one would hold the curtains of the next.
  battleArrived(lost);
});

test('a battle that is there before its curtain is not hidden by it', async () => {
  const battle = {};
  InBattleWin2.show(2, 8);
  awaitBattle(battle);
  battleArrived(battle);
  await game.pass(300);
  expect(isShut()).toBe(false);
});

test('what was refused takes it away at once, and calls nobody', async () => {
  InBattleWin2.show(2, 8);
  InBattleWin2.setCB(say('never'));
  await game.pass(100);
  Vclose(InBattleWin2);
  await game.pass(9000);
  expect([said, Vmgr.getView('InBattleWin2')]).toEqual([[], undefined]);
});

test('nobody waits behind it for a battle whose start was lost with the line', async () => {
  InBattleWin2.show(2, 8);
  await game.pass(100);
  game.world.player.visit!.leave();
  // Only 600 ms have gone of the 2 s at least, so it is the loss that lifts it.
  await game.pass(500);
  expect(isShut()).toBe(false);
});
