/*
 * Plays the story window in a simulated game, with real touches on the stage and time passed by
 * hand. One test follows a single hero through tabs, preview, drag, pinch and closing, each step
 * building on the place and scale left by the last. The other covers a hero whom the player lacks
 * and a player of too low a level.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { stage, touches } from '../../../engine';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { FavorModel } from '../favour/FavorModel';

const [BOOK, VOICE, PREVIEW] = [0, 1, 2];
const STRANGER = 1023;

/**
 * The heroes come from a function because the models may be asked only after play has begun the
 * game.
 */
async function story(heroes = () => FavorModel.ins().getHeroAry, grade = 80) {
  const game = await play({ role: { numbers: { Grade: grade } } });
  await game.open('FavorHeroMainWin', 0, heroes(), 1, true);
  const place = () => {
    const { x, y, scaleX } = game.part('gpImage');
    return [x, y, Number(scaleX.toFixed(2))];
  };
  // Waits 600, longer than the fade of 250, so that the preview has settled.
  const tab = async (index: number) => {
    game.row('comTab', index).tap();
    await game.pass(600);
  };
  return { game, place, tab };
}

/**
 * The finger rests for 600 before it lifts. That is beyond the 500 after which the view calls a
 * touch a drag, so the lifting does not close the preview.
 */
async function drag(game: Game, x: number, y: number) {
  touches.down(0, 360, 500);
  touches.move(0, 360 + x, 500 + y);
  await game.pass(600);
  touches.up(0, 360 + x, 500 + y);
  await game.settle();
}

test('a story has a past and voices; the preview is left by a tap and never stays chosen', async () => {
  const { game, place, tab } = await story();
  expect([game.part('comTab').rows.length, game.shows('comHistory'), game.text('comHistory')]).toEqual([3, true, expect.stringContaining('开刃')]);
  await tab(VOICE);
  expect([game.shows('scrVoice'), game.part('listVoice').rows.length]).toEqual([true, 3]);
  // Outside the preview the same gesture must leave the drawing alone.
  await drag(game, 50, 20);
  expect(place()).toEqual([360, 720, 1]);
  await tab(PREVIEW);
  expect([game.part('comTab').selectedIndex, game.shows('comClose'), game.shows('bottomGroup1'), game.shows('btnRight')]).toEqual([VOICE, true, false, false]);
  // Of the 300 asked sideways only 100 is granted, from 360 to 460; the 40 upwards is granted
  // whole.
  await drag(game, 300, -40);
  expect([place(), game.shows('comClose')]).toEqual([[460, 680, 1], true]);
  // The fingers begin 100 apart and go to 120, which makes a scale of 1.2.
  touches.down(0, 300, 500);
  touches.down(1, 400, 500);
  touches.move(1, 420, 500);
  await game.settle();
  expect(place()).toEqual([460, 680, 1.2]);
  // Now they are 400 apart, but the scale stops at 1.5 and the slider at its end.
  touches.move(1, 700, 500);
  touches.up(1, 700, 500);
  touches.up(0, 300, 500);
  await game.settle();
  expect([place()[2], game.part('slider').value]).toEqual([1.5, 100]);
  // A short tap, without the wait that makes a drag, ends the preview. The scale stays until
  // another hero comes.
  touches.down(0, 200, 300);
  touches.up(0, 200, 300);
  await game.pass(600);
  expect([game.shows('comClose'), game.shows('bottomGroup1'), game.shows('btnRight'), place()[2]]).toEqual([false, true, true, 1.5]);
  game.tap('btnRight');
  await game.settle();
  expect([place(), game.part('comTab').selectedIndex]).toEqual([[360, 720, 1], BOOK]);
});

test('of a hero whom the player never had only his picture is seen; low levels read no stories', async () => {
  // Made from his number alone and not taken from the player's heroes, so only name and picture
  // can be shown.
  const { game, tab } = await story(() => [HeroItemInfo.getHeroItemData(STRANGER)]);
  expect([game.shows('labNone'), game.shows('comHistory')]).toEqual([true, false]);
  await tab(VOICE);
  expect([game.shows('labNone'), game.shows('scrVoice'), game.text('labName')]).toEqual([true, false, '沧海龙女']);
  // A second game without the raised grade: the tab is refused with a message, and touches must
  // still work afterwards.
  const young = await play();
  await young.open('FavorHeroMainWin', 0, FavorModel.ins().getHeroAry, 0, true);
  young.row('listTab', 1).tap();
  await young.settle();
  expect([young.part('listTab').selectedIndex, young.told]).toEqual([0, ['玩家达到10级开启英雄往事']]);
  expect(stage.touchesOn).toBe(true);
});
