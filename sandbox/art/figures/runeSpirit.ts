/*
 * Builds figures of one bone and one drawing, and fits the motion of each action to its duration.
 * The whole name picks the drawing from a table, while its last digit picks the beats. A name has
 * to pass isOfRuneSpirits before it goes to runeSpiritBody, which calls the table entry without a
 * check.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { oval, type Pen, range, star } from '../Pen';
import { type Beat, Figure, type Times } from './Figure';

const LIGHT = '#8fe6ff';
const VIOLET = '#b48aff';

/** A rift in the ground, with light in its depth. */
const rift = (pen: Pen) =>
  pen.halo(0, 0, 230, VIOLET, 0.6) + pen.flat(oval(0, 0, 190, 84), '#140e3a', 0.8) + pen.flat(oval(0, 4, 160, 64), VIOLET, 0.35) +
  pen.flat(oval(0, 8, 112, 40), LIGHT, 0.5) + pen.stroke(oval(0, 0, 190, 84), LIGHT, 4, 0.7);

/** Runes around whoever stands in front. */
const circle = (pen: Pen) =>
  pen.stroke(oval(0, 0, 150), LIGHT, 3, 0.7) + pen.stroke(oval(0, 0, 128), VIOLET, 2, 0.7) + pen.stroke(star(0, 0, 128, 0.52, 6), LIGHT, 2, 0.6) +
  range(6).map((i) => pen.spark(139 * Math.cos((i * Math.PI) / 3), 139 * Math.sin((i * Math.PI) / 3), 12, '#ffffff', 0.9)).join('');

const burst = (pen: Pen) => pen.halo(0, 0, 220, '#ffffff', 0.9) + pen.stroke(oval(0, 0, 190), LIGHT, 8, 0.8) + pen.flat(star(0, 0, 210, 0.16, 8), LIGHT, 0.7);

const drawings: Readonly<Record<string, (pen: Pen) => string>> = {
  xukongliefeng1: circle, xukongliefeng2: burst, xukongliefeng3: circle, xukongliefeng4: rift,
};

export const isOfRuneSpirits = (name: string): boolean => Object.hasOwn(drawings, name);

/** The rift behind the pillars, and what happens when one of them falls. */
export function runeSpiritBody(name: string, times: Times = {}): Figure {
  const figure = new Figure(name, [520, 520], 0.8);
  figure.bone('art', 'root', 0, 0);
  figure.slot('art', 'art', drawings[name]!(figure.pen));
  for (const [action, time] of Object.entries(times)) figure.act(action, time, beatsOf(name, time.duration));
  return figure;
}

function beatsOf(name: string, end: number): Beat[] {
  // Parts from 0 to 1 become times through end. Names on 1 and 3 are pressed to 0.4 of their
  // height, so that the round circle seems to lie on the ground: size 1.7 gives scaleX 1.7 and
  // scaleY 0.68. The rift needs no such pressing, as its ovals are drawn flat.
  const at = (part: number, size: number, alpha: number, turn = 0, ease = SMOOTH): Beat =>
    [part * end, { art: { scaleX: size, scaleY: size * (name.endsWith('1') || name.endsWith('3') ? 0.4 : 1), alpha, turn } }, ease];
  // Ends as it began, so that it can repeat without a jump; the last case below does the same.
  if (name.endsWith('1')) return [at(0, 1, 0.9, 0, LINE), at(0.5, 1.06, 0.6, 0, SMOOTH), at(1, 1, 0.9)];
  // Ends at alpha 0, as the next case does, so nothing is left to see after the last beat.
  if (name.endsWith('2')) return [at(0, 0.3, 0, 0, EASE_OUT), at(0.35, 1, 1), at(1, 1.35, 0)];
  if (name.endsWith('3')) return [at(0, 1, 0.9, 0, EASE_OUT), at(0.5, 1.7, 0.9), at(1, 2.1, 0)];
  return [at(0, 1, 0.75), at(0.5, 1.08, 1), at(1, 1, 0.75)];
}
