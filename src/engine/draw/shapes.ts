/*
 * Turns nine-part pictures and flat shapes into corners and triangles of a `Mesh`. `fillNine` and
 * `fillShapes` each start the mesh, add to it and end it, so callers do neither. Round shapes go
 * through `Ring`, which fans triangles out from a middle and puts a fading band around them.
 * `Ring` finds its corners by their numbers, so nothing else may add corners between its calls.
 */
import type { Area, Point } from '../display/geometry';
import type { Drawn } from '../display/Shape';
import { packColour, type Mesh } from './Mesh';

/** Over this width round edges fade out, half of it outside: smooth without more samples. */
const FADE = 1;

/** The corners of nine areas, the middle one stretched: at x, y and in the picture from 0 to 1. */
export function fillNine(mesh: Mesh, slice: Area, from: { width: number; height: number }, width: number, height: number) {
  const xs = cuts(slice.x, from.width - slice.x - slice.width, width);
  const ys = cuts(slice.y, from.height - slice.y - slice.height, height);
  const us = [0, slice.x / from.width, (slice.x + slice.width) / from.width, 1];
  const vs = [0, slice.y / from.height, (slice.y + slice.height) / from.height, 1];
  mesh.start();
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) mesh.corner(xs[column]!, ys[row]!, us[column]!, vs[row]!);
  }
  for (let row = 0; row < 3; row++) {
    for (let column = 0; column < 3; column++) {
      // Corners lie in rows of four and are counted from 0: `a` is the left top of a cell, `a + 5`
      // its right bottom.
      const a = row * 4 + column;
      mesh.triangle(a, a + 1, a + 5);
      mesh.triangle(a, a + 5, a + 4);
    }
  }
  mesh.end();
}

/** The edges keep their size, unless the box has no room for both. */
function cuts(first: number, last: number, size: number) {
  // With edges of 20 and 30, a size of 100 gives cuts at 0, 20, 70 and 100. A size of 25 halves
  // both edges, and the middle shrinks to nothing: 0, 10, 10, 25.
  const scale = first + last > size ? size / (first + last) : 1;
  return [0, first * scale, size - last * scale, size];
}

export function fillShapes(mesh: Mesh, shapes: readonly Drawn[]) {
  mesh.start();
  for (const shape of shapes) {
    if (shape.kind === 'pie') addPie(mesh, shape.centre, shape.radius, shape.from, shape.to, shape.colour, shape.alpha);
    else addRect(mesh, shape.area, shape.corner, shape.colour, shape.alpha);
  }
  mesh.end();
}

function addRect(mesh: Mesh, area: Area, corner: number, colour: number, alpha: number) {
  const { x, y, width, height } = area;
  const radius = Math.min(corner, width / 2, height / 2);
  // Under half of `FADE` the inner edge of a ring would get a negative radius, so this becomes a
  // plain box without fading edges.
  if (radius < 0.5) {
    mesh.box(x, y, width, height, 0, 0, 1, 1, packColour(colour, alpha));
    return;
  }
  const ring = new Ring(mesh, x + width / 2, y + height / 2, packColour(colour, alpha));
  const steps = stepsFor(radius, 90);
  // The quarters go from right bottom over left bottom and left top to right top. The joins
  // between them make the straight sides, and `close` adds the right one.
  for (let quarter = 0; quarter < 4; quarter++) {
    const cx = quarter === 0 || quarter === 3 ? x + width - radius : x + radius;
    const cy = quarter < 2 ? y + height - radius : y + radius;
    for (let i = 0; i <= steps; i++) ring.add(cx, cy, radius, (quarter + i / steps) * (Math.PI / 2));
  }
  ring.close();
}

function addPie(mesh: Mesh, { x, y }: Point, radius: number, from: number, to: number, colour: number, alpha: number) {
  // More than a full turn is cut to 360; an empty or backward range draws nothing.
  const angle = Math.min(360, to - from);
  if (angle <= 0 || radius <= 0) return;
  const ring = new Ring(mesh, x, y, packColour(colour, alpha));
  const steps = stepsFor(radius, angle);
  for (let i = 0; i <= steps; i++) ring.add(x, y, radius, ((from + (angle * i) / steps) * Math.PI) / 180);
  if (angle === 360) ring.close();
  else ring.fadeSides((from * Math.PI) / 180, ((from + angle) * Math.PI) / 180, radius);
}

/**
 * Larger circles get more steps: a radius of 16 over 45 degrees gives 0.5 * 7 = 3.5, so 4. Two is
 * the least.
 */
const stepsFor = (radius: number, angle: number) => Math.max(2, Math.ceil((angle / 90) * (3 + Math.sqrt(radius))));

/** A fan around a middle, with an edge that fades out. */
class Ring {
  private readonly middle: number;
  private first = -1;

  constructor(
    private readonly mesh: Mesh,
    private readonly x: number,
    private readonly y: number,
    private readonly colour: number,
  ) {
    this.middle = mesh.corner(x, y, 0.5, 0.5, colour);
  }

  /** A point of the edge, on a circle around x and y. */
  add(x: number, y: number, radius: number, angle: number) {
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    const inner = radius - FADE / 2;
    const outer = radius + FADE / 2;
    // Each point adds an inner corner and then its outer one, so `i - 2` is the inner corner
    // before, and `a + 1` in `join` is the outer partner of `a`.
    const i = this.mesh.corner(x + cos * inner, y + sin * inner, 0.5, 0.5, this.colour);
    this.mesh.corner(x + cos * outer, y + sin * outer, 0.5, 0.5, this.colour & 0xffffff);
    if (this.first < 0) this.first = i;
    else this.join(i - 2, i);
  }

  close() {
    this.join(this.mesh.count - 2, this.first);
  }

  /** The straight sides of a pie fade out too. */
  fadeSides(from: number, to: number, radius: number) {
    // Both offsets point out of the pie: from 0 to 90 degrees they are (0, -1) and (-1, 0), with y
    // growing downwards.
    this.fadeSide(from, radius, Math.sin(from) * FADE, -Math.cos(from) * FADE);
    this.fadeSide(to, radius, -Math.sin(to) * FADE, Math.cos(to) * FADE);
  }

  private fadeSide(angle: number, radius: number, outX: number, outY: number) {
    const { mesh, x, y, colour } = this;
    const endX = x + Math.cos(angle) * (radius - FADE / 2);
    const endY = y + Math.sin(angle) * (radius - FADE / 2);
    mesh.corner(x, y, 0.5, 0.5, colour);
    mesh.corner(endX, endY, 0.5, 0.5, colour);
    mesh.corner(endX + outX, endY + outY, 0.5, 0.5, colour & 0xffffff);
    mesh.corner(x + outX, y + outY, 0.5, 0.5, colour & 0xffffff);
    mesh.quad();
  }

  private join(a: number, b: number) {
    this.mesh.triangle(this.middle, a, b);
    this.mesh.triangle(a, a + 1, b + 1);
    this.mesh.triangle(a, b + 1, b);
  }
}
