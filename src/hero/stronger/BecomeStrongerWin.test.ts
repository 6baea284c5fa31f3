/*
 * Plays the window through a running game: it opens it, taps rows and buttons, and checks which
 * view is in front and what the player is told. Rows of the growth list are addressed by position,
 * so a new order of the ways to grow breaks these tests.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { HeroModel } from '../HeroModel';
import { GameSceneModel } from '../../role/GameSceneModel';

test('the hero that was chosen is led to where he grows; ways that are closed say until when', async () => {
  const game = await play();
  await game.open('BecomeStrongerWin');
  // Row 0 is taken before another hero is chosen and read after it, so the handle has to outlast
  // the refill of the list.
  const holy = game.row('list', 2), level = game.row('list', 0);
  expect([holy.shows('btnJump'), holy.shows('lblDes'), holy.shows('lblLeft'), holy.text('lblLock')])
    .toEqual([false, false, false, '玩家达到44级开启神兵']);
  game.row('heroes', 1).tap();
  await game.settle();
  const name = game.text('lblHero');
  expect([level.text('lblLeft'), level.text('lblRight')]).toEqual(['当前 1', '上限 80']);
  level.tap('btnJump');
  await game.settle();
  // The name read in the window is compared with the current hero, which proves that the jump took
  // the chosen hero along and not the first one.
  expect([game.front, HeroModel.ins().currentHeroInfo?.config?.Name]).toEqual(['HeroFrameView', name]);
});

test('a hero who is too young stays in the window and learns at which level', async () => {
  const game = await play();
  await game.open('BecomeStrongerWin');
  game.row('list', 3).tap('btnJump');
  game.row('list', 4).tap('btnJump');
  await game.settle();
  // Both refusals are expected in the order of the taps, and the window must still be in front.
  expect([game.front, game.told]).toEqual(['BecomeStrongerWin', ['英雄20级开启', '角色达到50级或开服第14天角色达到40级开启']]);
});

test('everything in it leads somewhere or says why not', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  expect(await tapAll(game, 'BecomeStrongerWin', 2)).toContain('icon');
});

// Level 45 lies between the two limits of the role: on day 13 it still needs 50, on day 14 the 40
// is enough, and then the hero's own limit of 60 is what stops him.
test.each([[13, '角色达到50级或开服第14天角色达到40级开启'], [14, '英雄60级开启']])('on day %i of the server soul jades say %s', async (day, why) => {
  const game = await play({ role: { numbers: { Grade: 45 } } });
  GameSceneModel.ins().setServerOpenDay(day);
  await game.open('BecomeStrongerWin');
  game.row('list', 4).tap('btnJump');
  await game.settle();
  expect([game.front, game.told]).toEqual(['BecomeStrongerWin', [why]]);
});
