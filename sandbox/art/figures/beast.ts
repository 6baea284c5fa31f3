import { type Colour, INK, lit } from '../colours';
import { oval, type Pen } from '../Pen';
import type { Fall, Strike } from './fighting';
import type { Figure, Pose } from './Figure';

/** The colours of a monster. */
export interface Hide {
  main: Colour;
  belly: Colour;
  /** Horns, claws, shells, leaves. */
  second: Colour;
  /** Eyes and powers. */
  power: Colour;
  /** What else is known of it: stripes, a mane. */
  name: string;
}

/** A kind of monster: its bones and drawings, and how it moves. */
export interface Beast {
  size: readonly [width: number, height: number];
  /** Where its head is, and how much room a portrait of it takes. */
  face: Figure['face'];
  /** Its own colour, where its name says none. */
  coat?: Colour;
  draw(figure: Figure, hide: Hide): void;
  gait: 'step' | 'hop' | 'fly';
  strike: Strike;
  fall: Fall;
}

export const solid = (pen: Pen) => (d: string, colour: string, inside = '', edge = 3.4) => pen.solid(d, colour, { line: 2.4, edge, relief: 0.55, inside });

/** How it is flung and lies. */
export const fall = (fallen: Pose, flung: Pose = { hip: { turn: -34, x: -4, y: -8 }, head: -12, legFar: -24, legNear: 20, hindFar: -20, hindNear: 26 }): Fall => ({
  flung: { ...flung, eyes: { show: 2 } },
  fallen: { ...fallen, eyes: { show: 2 } },
});

export const BITE = {
  back: { hip: { x: -14, y: 4, turn: -7 }, head: -16, jaw: 18, wingFar: -20, wingNear: 20, armFar: -60, armNear: 50 },
  hit: { hip: { x: 34, y: -4, turn: 8 }, head: 16, jaw: 0, wingFar: 20, wingNear: -24, armFar: 34, armNear: -60, legFar: -30, legNear: -20, hindFar: 26, hindNear: 30 },
} satisfies { back: Pose; hit: Pose };

export const SPIT = {
  back: { hip: { x: -10, scaleX: 0.94, scaleY: 1.08 }, head: -18, jaw: 8, armFar: -40, armNear: 40, wingFar: -20 },
  hit: { hip: { x: 8, scaleX: 1.06, scaleY: 0.95 }, head: 12, jaw: 26, armFar: 26, armNear: -30, wingFar: 10 },
  flies: true,
} satisfies { back: Pose; hit: Pose; flies: boolean };

/** Eyes for monsters, each with its place and size: open, shut, and pressed shut by a blow. */
export function eyes(pen: Pen, colour: Colour, ...places: readonly (readonly [x: number, y: number, r: number])[]): string[] {
  const each = (draw: (x: number, y: number, r: number, i: number) => string) => places.map(([x, y, r], i) => draw(x, y, r, i)).join('');
  return [
    each((x, y, r) =>
      pen.flat(oval(x, y, r + 1.8, r * 1.15 + 1.8), INK) + pen.flat(oval(x, y, r, r * 1.15), lit(colour, 0.85)) + pen.flat(oval(x + r * 0.25, y, r * 0.72, r * 0.95), colour) +
      pen.flat(oval(x + r * 0.35, y, r * 0.34, r * 0.7), INK) + pen.flat(oval(x - r * 0.1, y - r * 0.5, r * 0.28, r * 0.28), '#ffffff'),
    ),
    each((x, y, r) => pen.stroke(`M${x - r} ${y}Q${x} ${y + r} ${x + r} ${y}`, INK, 2.8)),
    each((x, y, r, i) => pen.stroke(i % 2 ? `M${x + r} ${y - r}L${x - r * 0.6} ${y}L${x + r} ${y + r}` : `M${x - r} ${y - r}L${x + r * 0.6} ${y}L${x - r} ${y + r}`, INK, 2.9)),
  ];
}
