/*
 * Opens the hall of wares in a simulated game and checks which tab it lands on, where the back
 * button leads, and how the way to copies ends. `jump` imitates a player who follows a way to an
 * item, and `tab` one who taps a tab himself; the hall treats the two differently when going back.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { ItemGetWayItem } from '../../bag/ways/ItemGetWayItem';
import type { ItemWayData } from '../../../build/types/tables';
import { SourceWareMainView } from './SourceWareMainView';

const LUTE = 105, CUBE_CORE = 120301;
/**
 * The gap skips index 3, the pane for compounding.
 */
const [WARES, CUBE, BAG, , RESEARCH] = [0, 1, 2, 3, 4];

async function enter(Grade: number, isOpen = false, cores = 0): Promise<Game> {
  const items = cores ? [{ Id: 1, ItemNo: CUBE_CORE, Amount: cores }] : [];
  return play({
    role: { numbers: { Grade, SourceCubeGrade: 1 } }, bag: { items, lastId: 1 },
    wares: { isOpen, list: [{ s_source_no: LUTE, source_no: 5, ware_state: 0 }] },
  });
}

/** The player follows a way to an item. */
async function jump(game: Game, way: Partial<ItemWayData>) {
  const row = new ItemGetWayItem();
  row.data = { Title: '', Priority: 1, ...way } as ItemWayData;
  // `go` isn't public, so it is reached by its name in brackets.
  row['go']();
  await game.settle();
}

const tab = async (game: Game, index: number) => {
  game.row('tabs', index).tap();
  await game.settle();
};

test('it opens at what waits; research is not to be seen before its level', async () => {
  let game = await enter(45, false, 10);
  // Ten cores pay for a level of the cube, so that is the first red tab. At level 45 there are
  // four tabs.
  let view = await game.open('SourceWareMainView');
  expect([view.getTabPaneIndex(), view.ui.tabs.rows.length, view.helpId]).toEqual([CUBE, 4, 201]);
  // Index 4 has no entry among four tabs, so the hall falls back to the first.
  await game.open('SourceWareMainView', RESEARCH);
  expect(view.getTabPaneIndex()).toBe(WARES);
  game = await enter(50);
  view = await game.open('SourceWareMainView');
  expect([view.getTabPaneIndex(), view.ui.tabs.rows.length, view.helpId]).toEqual([RESEARCH, 5, 215]);
});

test('who came by a jump goes back to the tab from before, then out; a tab of his own choice ends that', async () => {
  const game = await enter(60), view = await game.open('SourceWareMainView', CUBE);
  await jump(game, { FuncOpenNo: 1342 });
  expect(view.getTabPaneIndex()).toBe(RESEARCH);
  // The first tap on back uses up the remembered tab; the second finds none and leaves the hall.
  game.tap('backBtn');
  await game.settle();
  expect([game.front, view.getTabPaneIndex()]).toEqual(['SourceWareMainView', CUBE]);
  game.tap('backBtn');
  await game.settle();
  expect(game.front).not.toBe('SourceWareMainView');
  await game.open('SourceWareMainView', CUBE);
  await jump(game, { FuncOpenNo: 1342 });
  // A tap on a tab clears `fromJump`, so one tap on back is enough to leave.
  await tab(game, BAG);
  game.tap('backBtn');
  await game.settle();
  expect(game.front).not.toBe('SourceWareMainView');
});

test('the way to copies leads into their window, or tells what opens them', async () => {
  let game = await enter(60);
  SourceWareMainView.jump();
  await game.settle();
  // The hall isn't opened at all here; the player stays where he was and gets a message.
  expect([game.front, game.told]).toEqual(['AirShipView', ['激活太虚琴或天机镜后开启武魂镜像']]);
  game = await enter(60, true);
  SourceWareMainView.jump();
  await game.settle();
  expect(game.front).toBe('SourceWearCopyView');
});

test('whatever is tapped in the panes, the player finds back', async () => {
  // Enough of everything that the panes below offer their main buttons.
  const held = { [CUBE_CORE]: 99, 120302: 99, 120304: 99, 120305: 99, 130001: 1, 130002: 1, 130003: 1, 130004: 1 };
  const items = Object.entries(held).map(([no, Amount], i) => ({ Id: i + 1, ItemNo: Number(no), Amount }));
  const game = await play({ role: { numbers: { Grade: 60, SourceCubeGrade: 4 } }, bag: { items, lastId: 99 } });
  for (const [index, name] of [[CUBE, 'btnRise'], [BAG, 'btnRecycle'], [3, 'btnFill'], [RESEARCH, 'btnTen']] as const) {
    // Each pane must have reached its own button, or the sweep would pass without having tapped
    // what matters.
    expect(await tapAll(game, 'SourceWareMainView', index)).toContain(name);
  }
});
