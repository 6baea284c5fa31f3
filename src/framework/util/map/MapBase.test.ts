/*
 * Checks finding ways, opening cells and drawing lines on small maps. `mapOf` turns drawn rows
 * into a grid, and `middle` turns cells into the places that `getPath` takes and answers. Besides
 * fixed cases, random maps are compared with a plain flood fill, which knows whether there is a
 * way at all.
 */
import { expect, test, vi } from 'vitest';
import { Random } from '../../../engine';
import { BresenhamLine } from './BresenhamLine';
import { MapBase } from './MapBase';
import { MapGrid } from './MapGrid';

/** "." can be walked on. */
function mapOf(...lines: string[]) {
  const map = new MapBase();
  const cols = lines[0]!.length;
  // The flags go column by column: with two rows, flag 3 belongs to row 1 of column 1.
  const flags = Array.from({ length: cols * lines.length }, (_, i) => {
    return lines[i % lines.length]![Math.floor(i / lines.length)] === '.' ? MapGrid.WALKABLE : 0;
  });
  map.initGrid(lines.length, cols, flags);
  map.gridSize = 10;
  return map;
}

const middle = (x: number, y: number) => ({ x: x * 10 + 5, y: y * 10 + 5 });

test.each([
  ['a free line is one step', ['...', '...'], [0, 0], [2, 1], [25, 15]],
  ['no way onto what is closed', ['.#'], [0, 0], [1, 0], null],
  ['no way through a wall', ['.#.', '.#.'], [0, 0], [2, 0], null],
  ['around a wall', ['.#.', '.#.', '...'], [0, 0], [2, 0], [5, 15, 15, 25, 25, 15, 25, 5]],
  ['past a closed corner', ['..', '#.'], [1, 1], [0, 0], [10, 9, 5, 5]],
  ['on a high map', ['...', ...Array(9).fill('##.')], [2, 9], [0, 0], [25, 15, 15, 5, 5, 5]],
] as const)('%s', (_, lines, [sx, sy], [tx, ty], path) => {
  // The goal is passed first, then the start. At the closed corner the exact diagonal isn't free,
  // since a line enters the cell beside it, (0, 1), before it goes up.
  expect(mapOf(...lines).getPath(middle(tx, ty), middle(sx, sy))).toEqual(path);
});

test('out of the map there is a line on the console and no way', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const map = mapOf('#.');
  expect([map.getPath(middle(1, 0), middle(-1, 0)), map.getPath(middle(5, 0), middle(1, 0))]).toEqual([null, null]);
  expect(log.mock.calls.flat()).toEqual(['寻路的起始位置参数无效：(-1, 0)', '寻路的目的位置参数无效：(5, 0)']);
  log.mockRestore();
});

test('on any map a way is found where there is one, and its stretches are free', () => {
  const random = new Random(3);
  let found = 0;
  for (let round = 0; round < 1000; round++) {
    const line = () => Array.from({ length: 12 }, () => (random.next() < 0.4 ? '#' : '.')).join('');
    const map = mapOf(...Array.from({ length: 8 }, line));
    const [sx, sy, tx, ty] = [random.whole(0, 11), random.whole(0, 7), random.whole(0, 11), random.whole(0, 7)];
    // `AStar` answers null for a way to its own cell, whereas the set below holds the start.
    if (sx === tx && sy === ty) continue;
    const reached = new Set([`${sx},${sy}`]);
    // A set also visits what is added during the loop, so this goes on until no new cell is
    // reached. Corners count as neighbours, as they do in `AStar`.
    for (const cell of reached) {
      const [x = 0, y = 0] = cell.split(',').map(Number);
      for (let i = 0; i < 9; i++) {
        const [nx, ny] = [x + (i % 3) - 1, y + Math.floor(i / 3) - 1];
        if (map.isWalkable(nx, ny)) reached.add(`${nx},${ny}`);
      }
    }
    const path = map.getPath(middle(tx, ty), middle(sx, sy));
    expect(path !== null).toBe(reached.has(`${tx},${ty}`));
    if (!path) continue;
    found++;
    expect(path.slice(-2)).toEqual([tx * 10 + 5, ty * 10 + 5]);
    expect(path.every((at) => at >= 0 && at <= 120)).toBe(true);
  }
  // Keeps the test from passing on maps that hardly ever have a way.
  expect(found).toBeGreaterThan(200);
});

test('cells are opened and closed, and keep what else they are', () => {
  const map = new MapBase();
  map.initGrid(4, 2, Array(8).fill(MapGrid.HIDDEN));
  // Four numbers are two opposite corners, both included; two are a single cell, and one alone
  // does nothing.
  map.setRectAreaWalkable([[0, 1, 1, 2], [1, 3], [0]], true);
  // Closes (1, 1) again; (9, 9) lies outside and changes nothing.
  map.setWalkable([1, 1, 9, 9], false);
  const open = [0, 1, 2, 3].map((y) => [0, 1].map((x) => (map.isWalkable(x, y) ? 1 : 0)).join(''));
  expect(open).toEqual(['00', '10', '11', '01']);
  expect([map.isHidden(1, 1), map.isHidden(2, 0)]).toEqual([true, false]);
});

test('a random cell nearby', () => {
  const map = mapOf('.#.', '#.#');
  // The cell in the middle is free as well, but is only chosen when the last argument asks for it.
  for (let i = 0; i < 20; i++) expect([[0, 0], [2, 0]]).toContainEqual(map.randomGrid(1, 1, 1));
  expect(map.randomGrid(1, 1, 0)).toBeNull();
  expect(map.randomGrid(1, 1, 0, true)).toEqual([1, 1]);
  expect(() => map.randomGrid(0, 0, 6)).toThrow(RangeError);
});

test.each([
  [[0, 0, 30, 0], 10, [0, 0, 20, 0]],
  [[0, 0, 5, 0], 10, [0, 0]],
  [[30, 0], 10, [20, 0]],
  [[5, 0], 10, []],
])('the way %j ends %i earlier', (path, distance, shorter) => {
  // The way starts at (0, 0), which serves as the point before when the path holds just one: [30,
  // 0] becomes [20, 0]. A last stretch of 5 is dropped whole.
  BresenhamLine.shortenPath(0, 0, path, distance);
  expect(path).toEqual(shorter);
});

test('a line names the cells that it passes', () => {
  // At the edge x = 2 the line is at y = 1.25, so it enters (1, 1) before (2, 1).
  expect(BresenhamLine.tileLine(0.5, 0.5, 2.5, 1.5)).toEqual([0, 0, 1, 0, 1, 1, 2, 1]);
  // Straight up there is no column to cross, and only the rows are walked.
  expect(BresenhamLine.tileLine(1.5, 2.5, 1.5, 0.5)).toEqual([1, 2, 1, 1, 1, 0]);
});
