/*
 * Checks the treasure cards without a window: what a card shows for a treasure, and the path it
 * flies once chosen.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { MazeBuffBagRenderer } from './MazeBuffBagRenderer';
import { MazeBuffRenderer } from './MazeBuffRenderer';

test('a card says whom it is for: a camp or a career; one that nobody knows changes nothing', async () => {
  await play();
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {}), card = new MazeBuffRenderer();
  const shown = (id: number) => {
    card.data = { id };
    return [card.ui.labName.text, card.ui.imgType.source, card.ui.imgBg.source];
  };
  // Icons up to 6 are camps, and careers start after 10, so icon 11 gives career 1. The unknown
  // 9999 returns early and leaves the card as treasure 1 had drawn it.
  expect([102, 302, 1, 9999].map(shown)).toEqual([
    ['坚甲', 'com_career_1_png', 'img_symg_baowudi1_png'], ['衰弱', 'com_camp_6_png', 'img_symg_baowudi3_png'],
    ['先机', 'com_camp_0_png', 'img_symg_baowudi1_png'], ['先机', 'com_camp_0_png', 'img_symg_baowudi1_png'],
  ]);
  expect([logged.mock.calls.length, Object.assign(new MazeBuffBagRenderer(), { data: 203 }).ui.labName.text]).toEqual([1, '战意']);
  logged.mockRestore();
});

test('a chosen card flies down first, and then across', async () => {
  await play();
  const card = Object.assign(new MazeBuffRenderer(), { x: 0, y: 0 });
  card.setEndPos(100, 200);
  const way = [0, 0.5, 1].map((t) => {
    card.Bezier = t;
    return [card.x, card.y];
  });
  // The curve bends at the start's x and half the height: halfway, x is 0.25 * 100 = 25 and y is
  // 0.5 * 100 + 0.25 * 200 = 100.
  expect(way).toEqual([[0, 0], [25, 100], [100, 200]]);
});
