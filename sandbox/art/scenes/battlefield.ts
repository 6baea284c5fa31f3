import { Dice } from '../Dice';
import { Pen } from '../Pen';
import { embed } from '../raster';
import { type Sketch, sketch, type Wish } from '../sketch';
import { NEAR } from './Place';
import { placeOf } from './placeOf';
import { drawPlace } from './places';

const WIDTH = 720;
const HEIGHT = 1560;

/**
 * One of the two layers of a battlefield: "behind1" is the far one, "1" is the ground. The scene and its mirror image
 * stand side by side, so that no seam shows where the picture begins anew.
 */
export const battlefield = (wish: Wish): Sketch => {
  const [map = '', behind] = wish.caught;
  const view = new Pen(new Dice(`battlefield ${map}`));
  const [place, air] = placeOf(view, `fight/map/${map}`);
  const [far = '', near = far] = drawPlace(view, place, WIDTH, HEIGHT, air).split(NEAR);
  const half = embed(view.svg(WIDTH, HEIGHT, behind ? far : near), [0, 0, WIDTH, HEIGHT], 1);
  return sketch({ ...wish, hints: {} }, WIDTH * 2, HEIGHT, (pen) => half + pen.at(WIDTH * 2, 0, half, 0, [-1, 1]), 1);
};
