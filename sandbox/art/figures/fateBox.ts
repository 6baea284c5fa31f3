/*
 * Builds the figure of a chest with a light behind it, whose tone comes from the digit that ends
 * the name. The chest slot holds a shut and an open drawing, and the beats switch between them
 * while they move the chest and raise the light.
 */
import { EASE_OUT, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { gradeOf, gradeTone } from '../grades';
import { chest } from '../kitChest';
import { type Beat, Figure, type Times } from './Figure';

const NAME = /^sstz_baoxiang(\d)$/;
const SIZE = 1.9;

export const isFateBox = (name: string): boolean => NAME.test(name);

/** A box of the fate temples: it drops, opens, and glows in the colour of its rating. */
export function fateBox(name: string, times: Times = {}): Figure {
  // The name must have passed isFateBox; for another one exec gives null and this line throws.
  const figure = new Figure(name, [320, 320]), { pen } = figure, tone = gradeTone(gradeOf(NAME.exec(name)![1]!));
  const art = (isOpen: boolean) => pen.at(-48 * SIZE, -92 * SIZE, chest(isOpen).draw(pen), 0, SIZE);
  figure.bone('chest', 'root', 0, 0);
  figure.slot('light', 'root', pen.halo(0, -60 * SIZE, 86 * SIZE, tone, 0.95), { alpha: 0 });
  figure.slot('chest', 'chest', [art(false), art(true)]);
  for (const [action, time] of Object.entries(times)) {
    const at = (part: number, show: number, y: number, scaleY: number, alpha: number): Beat =>
      [part * time.duration, { chest: { show, y, scaleY }, light: { alpha } }, part ? SMOOTH : EASE_OUT];
    // Over 60 frames the box lands at 15, squats again at 30 and is open with a hop at about 35.
    const comes = [at(0, 0, -90, 1, 0), at(0.25, 0, 0, 0.86, 0.2), at(0.4, 0, 0, 1, 0.3), at(0.5, 0, 0, 0.84, 0.4), at(0.58, 1, -14, 1.1, 1), at(1, 1, 0, 1, 0.8)];
    // Other actions start and end in the pose where in stops, so they can follow it and repeat
    // without a jump.
    figure.act(action, time, action === 'in' ? comes : [at(0, 1, 0, 1, 0.8), at(0.5, 1, 0, 1.02, 1), at(1, 1, 0, 1, 0.8)]);
  }
  return figure;
}
