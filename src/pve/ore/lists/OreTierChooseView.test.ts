/*
 * Checks which tiers and areas are offered, where a choice or the return button leads, and how the
 * list of a tier's players grows at its end. Each test begins in a given tier through entered and
 * reads the rows' data rather than their words.
 */
import { expect, test } from 'vitest';
import type { Game } from '../../../../tests/kit/play';
import { playOre } from '../../../../tests/kit/playOre';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';
import type { OrePlace } from './OreTierChooseItem';

async function entered(begins: number) {
  const game = await playOre({ ore: { begins } });
  OreCtrl.ins().sendMainInfo();
  // Without this info the window takes the player's tier to be 1, so the answer has to be in
  // before it opens.
  OreCtrl.ins().sendGetTierInfo();
  await game.settle();
  return game;
}

const places = (game: Game): OrePlace[] => game.part('list').rows.items;
const place = () => {
  const view = Vmgr.getView('OreAreaView')!;
  return [view['tier'], view['area']];
};

// Two tiers above the own one are shown, up to the last: 4 gives 6, while 11 would give 13 and
// stops at 12.
test.each([[4, 6], [11, 12]])('from tier %i a player sees all up to tier %i; a locked one says so and leaves the list open', async (own, highest) => {
  const game = await entered(own);
  await game.open('OreTierChooseView');
  expect(places(game).map(({ TierNum }) => TierNum)).toEqual(Array.from({ length: highest }, (_, i) => highest - i));
  // Takes away the player's progress in the model, so that the highest tier counts as locked.
  OreModel.ins().mainInfo!.f_chapter_no = 0;
  game.row('list', 0).tap('btnGo');
  expect([game.told.length, game.front, game.shows('tabs')]).toEqual([1, 'OreTierChooseView', false]);
  game.tap('btnReturn');
  await game.settle();
  expect([game.front, ...place()]).toEqual(['OreAreaView', own, 1]);
});

test('from an area its neighbours are offered too', async () => {
  const game = await entered(1);
  await game.open('OreAreaView', 2, 1);
  await game.open('OreTierChooseView', 2);
  game.row('tabs', 1).tap();
  await game.settle();
  expect(places(game).map(({ AreaNum }) => AreaNum)).toEqual([1, 2, 3, 4]);
  // Row 2 is area 3, since rows count from 0 and areas from 1.
  game.row('list', 2).tap('btnGo');
  await game.settle();
  expect([game.front, ...place()]).toEqual(['OreAreaView', 2, 3]);
});

test('the end of a list of players brings the next ones, until there are no more', async () => {
  const game = await entered(1), all = game.world.world.state.oreWar.holders.filter(({ tier }) => tier === 2).length;
  await game.open('OreTierRoleView', 2);
  for (let i = 0; i < 3; i++) {
    const scroll = game.part('scroll');
    scroll.scrollY = 1e6;
    scroll.raise('rest');
    await game.settle();
  }
  // Players come ten at a time: 24 of them take three requests, the one made on opening included,
  // and a further scroll must send nothing.
  expect([game.part('list').rows.length, game.sent(1268).length]).toEqual([all, Math.ceil(all / 10)]);
});
