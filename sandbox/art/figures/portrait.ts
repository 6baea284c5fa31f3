/*
 * Turns a still drawing of a person into a one-bone figure that breathes in every action it is
 * given. The name must have passed isPortrait, since the digits are read from it without a check.
 */
import { SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { drawFigure, personOf } from '../people';
import { embed } from '../raster';
import { Figure, type Times } from './Figure';

const NAME = /^(\d+)lihui$/;
const [WIDTH, HEIGHT] = [620, 640];

export const isPortrait = (name: string): boolean => NAME.test(name);

/** Somebody as large as life, who only breathes: "5014lihui". */
export function portrait(name: string, times: Times = {}): Figure {
  const figure = new Figure(name, [WIDTH, HEIGHT], 1.2);
  const art = drawFigure(personOf(NAME.exec(name)![1]!), WIDTH, HEIGHT);
  figure.bone('body', 'root', 0, 0);
  // The picture spans y -640 to 0, so scaling keeps the feet in place.
  figure.slot('body', 'body', embed(art, [-WIDTH / 2, -HEIGHT, WIDTH, HEIGHT], 1.2));
  for (const [action, time] of Object.entries(times)) {
    // Width gives what height takes: 1.012 goes with 0.988.
    const at = (part: number, scaleY: number) => [part * time.duration, { body: { scaleY, scaleX: 2 - scaleY } }, SMOOTH] as const;
    figure.act(action, time, [at(0, 1), at(0.5, 1.012), at(1, 1)]);
  }
  return figure;
}
