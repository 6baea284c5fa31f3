/*
 * Checks that a refilled mesh shows nothing of earlier fillings, and how colours are packed. A
 * mesh keeps its arrays at their largest size, so the tests count only triangles with three
 * different corners, as leftovers must collapse to no area.
 */
import { expect, test } from 'vitest';
import { Mesh, packColour } from './Mesh';

/** The triangles that cover an area, by the corners' places. */
function drawn({ indices, points }: Mesh) {
  const triangles: string[] = [];
  for (let i = 0; i < indices.length; i += 3) {
    const corners = [...indices.subarray(i, i + 3)].map((c) => `${points[c * 2]},${points[c * 2 + 1]}`);
    if (new Set(corners).size === 3) triangles.push(corners.join(' '));
  }
  return triangles;
}

test('a mesh draws only what it was filled with last, and tells when other corners are joined', () => {
  const mesh = new Mesh();
  const fill = (boxes: number) => {
    mesh.start();
    for (let i = 0; i < boxes; i++) mesh.box(i * 10, 0, 10, 10);
    mesh.end();
  };
  fill(3);
  expect(drawn(mesh)).toHaveLength(6);
  mesh.joinedAnew = false;
  fill(2);
  // The third box keeps its indices 8 to 11, but `end` has moved those corners to 0,0, so its
  // triangles vanish without new joins.
  expect(drawn(mesh)).toEqual(['0,0 10,0 10,10', '0,0 10,10 0,10', '10,0 20,0 20,10', '10,0 20,10 10,10']);
  fill(3);
  expect(drawn(mesh)).toHaveLength(6);
  // Letters that come and go need no new batches.
  expect(mesh.joinedAnew).toBe(false);

  mesh.start();
  for (const [x, y] of [[0, 0], [5, 0], [5, 5]] as const) mesh.corner(x, y, 0, 0);
  mesh.triangle(0, 2, 1);
  mesh.end();
  expect(drawn(mesh)).toEqual(['0,0 5,5 5,0']);
  expect(mesh.joinedAnew).toBe(true);
});

test('a pie that shrinks and grows again shows nothing of its largest form', () => {
  const mesh = new Mesh();
  const fill = (sectors: number) => {
    mesh.start().corner(50, 50, 0, 0);
    for (let i = 0; i <= sectors; i++) mesh.corner(i * 10, i * i, 0, 0);
    for (let i = 1; i <= sectors; i++) mesh.triangle(0, i, i + 1);
    mesh.end();
  };
  // Going from 8 to 2 leaves four corners. The old triangle 0, 3, 4 would still span an area, so
  // `end` turns its 3 into 0.
  for (const sectors of [8, 2, 4]) {
    fill(sectors);
    expect(drawn(mesh)).toHaveLength(sectors);
  }
});

test('colours are packed as the graphics card reads them', () => {
  expect(packColour(0x112233, 1).toString(16)).toBe('ff332211');
  // Half of 255 is 127.5, which rounds to 128, or 80 in hex.
  expect(packColour(0xff0000, 0.5).toString(16)).toBe('800000ff');
});
