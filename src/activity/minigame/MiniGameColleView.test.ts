/*
 * Plays through small windows and helpers of the small games in a running game: the collection
 * with its reward, the count-in with its callback, the numbering of levels, and a dialogue.
 */
import { afterEach, expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr, Vready } from '../../framework/view/ViewMgr';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';
import { FSGHelper } from './FSGHelper';

const ICON = 139;
const isShown = () => CommonIconsHelp.getIconIsOpen(CommonIconsHelp.getCnf(ICON)!);

// The picture's name is global and would otherwise show the icon in later tests too.
afterEach(() => {
  delete AppVars.minGaCollImgUrl;
});

test('the collection of the host shows only where he names its picture, and brings something once', async () => {
  const game = await play();
  // The comma expressions set the name first and then read the icon, from left to right; the last
  // name stays set for the window opened next.
  expect([isShown(), ((AppVars.minGaCollImgUrl = ''), isShown()), ((AppVars.minGaCollImgUrl = 'games.png'), isShown())])
    .toEqual([false, false, true]);
  await game.open('MiniGameColleView');
  // Three taps in a row, yet just one request 4754 may go out.
  for (let i = 0; i < 3; i++) game.part('btnTake').raise('tap');
  await game.settle();
  expect([game.sent(4754).length, game.front, game.world.state.gameCollection.isTaken]).toEqual([1, 'RewardView', true]);
});

test('whoever counts in for a small game calls back once, or nobody', async () => {
  const game = await play();
  let calls = 0;
  // Opened without a callback first, so the one call counted below belongs to the second opening.
  // A count takes 4 × 560 = 2240 ms, which 3000 covers.
  await Vready('SmallGamePrepareView');
  await game.pass(3000);
  await Vready('SmallGamePrepareView', 0, () => void calls++);
  await game.pass(3000);
  expect([calls, Vmgr.getView('SmallGamePrepareView')]).toEqual([1, undefined]);
});

test('levels of the full-screen game count from 1; of a chapter that is not there is none', async () => {
  await play();
  expect([FSGHelper.getPassCfg(1, 1)?.Name, FSGHelper.getPassCfg(1, 3), FSGHelper.getPassCfg(2, 1)]).toEqual(['初探云海', undefined, undefined]);
});

test('a dialogue of the wolf colony is read line by line', async () => {
  const game = await play();
  await game.open('WolfColonyMiniDialogView', 1);
  expect(game.text('labText')).toContain('狼群');
  for (let i = 0; i < 2; i++) game.tap('backRect');
  await game.settle();
  expect(game.front).not.toBe('WolfColonyMiniDialogView');
});
