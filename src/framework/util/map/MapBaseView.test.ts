/*
 * Drives a map view and a mover through the engine and checks the numbers they yield. The view
 * runs on a fresh stage with stub textures that note each tile asked for, so `shown` must be
 * emptied before a later step is measured.
 */
import { beforeEach, expect, test } from 'vitest';
import { frames, ImageTexture, Picture, resetEngine, stage, type Texture } from '../../../engine';
import { MapBaseView } from './MapBaseView';
import { Mover } from './Mover';

const image: Texture = new ImageTexture(256, 256, null);
let shown: Set<string>;

class Meadow extends MapBaseView {
  protected override getThumbSource() {
    return image;
  }

  protected override getTileSource(col: number, row: number) {
    shown.add(`${col},${row}`);
    return image;
  }
}

beforeEach(() => {
  resetEngine();
  shown = new Set();
});

test('only the tiles around the screen are brought, and more on the way', () => {
  const map = stage.add(new Meadow());
  map.change(0, 0, 2560, 2560, [], 40, 40);
  frames.frame(16);
  // The screen of 720 by 1280, and 100 around it.
  expect(shown.size).toBe(4 * 6);
  map.lookat(1280, 1390);
  expect([map.x, map.y]).toEqual([-920, -640]);
  shown.clear();
  frames.frame(16);
  // The view now spans x 820 to 1740, so columns 3 to 6; column 2 ends at 768.
  expect(shown).toContain('6,7');
  expect(shown).not.toContain('2,2');
  // Scrolls by 50 pixels, within one cell of 64, so no tile update is queued.
  map.lookat(1330, 1390);
  shown.clear();
  frames.frame(16);
  expect(shown.size).toBe(0);
});

test('a map smaller than the screen lies in its middle', () => {
  const map = stage.add(new Meadow());
  map.change(50, 50, 520, 1080, [], 1, 1);
  expect([map.x, map.y]).toEqual([100, 100]);
});

test('a figure arrives in its time, and at once where it stands already', () => {
  const figure = new Picture();
  const arrivals: number[] = [];
  const mover = new Mover(figure);
  mover.autoRotation = true;
  mover.setCompleteFunc(() => arrivals.push(figure.x), arrivals);
  // Both x values truncate to 0, so `move` arrives without any `update`.
  mover.move(0, 0.5, 0, 100);
  expect([arrivals, mover.moving]).toEqual([[0.5], false]);
  // 100 pixels at 100 a second last 1000 ms; straight up gives -90 degrees, wrapped to 270.
  mover.move(0, 0.5, -100, 100);
  mover.update(500);
  expect([figure.x, figure.y, figure.rotation, mover.moving]).toEqual([0.5, -50, 270, true]);
  mover.update(1000);
  expect([figure.y, arrivals.length, mover.moving]).toEqual([-100, 2, false]);
});
