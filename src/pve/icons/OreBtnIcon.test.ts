/*
 * Plays the ore contest against the sandbox server and reads the icon as a player sees it: its
 * words, its visibility and where a tap leads. The first test lets the clock run over an end and a
 * start, the second posts made-up main info straight into `OreModel`. Helpers at the top look the
 * icon up anew each time, since it may be hidden or shown in between.
 */
import { expect, test } from 'vitest';
import { contests } from '../../../sandbox/pve/ore/contest';
import type { Game } from '../../../tests/kit/play';
import { playOre } from '../../../tests/kit/playOre';
import { HOUR } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { OreCtrl } from '../ore/OreCtrl';
import { OreModel } from '../ore/OreModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { iconsIn } from '../../main/icons/fillIcons';

const ICON = 105;

const icon = () => {
  const found = iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data }) => data.id === ICON);
  // A hidden icon counts as none, so a test can simply expect undefined.
  return found?.innerVisible ? found : undefined;
};
const words = () => icon()?.['labTime']?.text;

async function tap(game: Game) {
  icon()!.raise('tap');
  await game.settle();
}

test('the icon counts to the end, then to the next start, and asks for it without pestering the server', async () => {
  const game = await playOre(), { world } = game.world;
  const endsSoon = async () => {
    contests.endIn(world, 5);
    OreCtrl.ins().sendMainInfo();
    await game.settle();
    const before = words(), asked = game.sent(1239).length;
    await game.pass(60_000);
    // The last entry limits the requests 1239 sent during that minute to four, so a countdown that
    // asked again each second would fail here.
    return [before, words(), game.sent(1239).length - asked <= 4];
  };
  expect(await endsSoon()).toEqual(['1分结束', '5分开启', true]);
  expect(await endsSoon()).toEqual(['1分开启', '20分结束', true]);
});

test('it shows half a day before, and leads where the player can go on', async () => {
  const game = await playOre(), now = GameSceneModel.ins().serverTime;
  const tell = async (more: object) => {
    OreModel.ins().postUpdateMainInfo({
      act_type: 1, start_time: now - 60, end_time: now + HOUR, is_open: true, is_set: false, f_chapter_no: 1, f_gate_no: 4, ...more,
    });
    await game.settle();
  };
  // 14 hours ahead is more than the half day, so there is no icon; 11 hours ahead is within it.
  await tell({ start_time: now + 14 * HOUR, end_time: now + 15 * HOUR, is_open: false });
  expect(icon()).toBeUndefined();
  const soon = { start_time: now + 11 * HOUR, end_time: now + 15 * HOUR, is_open: false };
  await tell(soon);
  // One that has just come has asked the server itself.
  await tell(soon);
  await tap(game);
  expect([words(), game.told.splice(0)]).toEqual(['10小时开启', ['圣境争夺10小时后开启']]);
  const leadsTo = async (more: object) => {
    await tell(more);
    await tap(game);
    // The front view must be read before `backBtn` closes it, and `splice(0)` empties the tips so
    // that the next case starts with none.
    const { front } = game;
    game.tap('backBtn');
    await game.settle();
    return [front, game.told.splice(0)];
  };
  // Chapter 0 opens the main view without a tip, a line-up already set opens it with one, and a
  // missing line-up leads to the tiers.
  expect([await leadsTo({ f_chapter_no: 0 }), await leadsTo({ is_set: true }), await leadsTo({})])
    .toEqual([['OreMainView', []], ['OreMainView', ['请先设置布阵']], ['OreTierView', []]]);
});
