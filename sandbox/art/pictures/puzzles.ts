import { drawFigure, personOf } from '../people';
import { embed } from '../raster';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { scene } from '../views';

const SIDE = 518;

/** A place and two who have met there, as the name says. */
const meeting = (wish: Wish): Sketch =>
  sketch(wish, SIDE, SIDE, () => {
    const [place = '', ...heroes] = wish.caught;
    const view = embed(scene({ ...wish, name: place, hints: {} }).svg, [0, -330, SIDE, 1122], 1);
    return view + heroes.map((no, i) => embed(drawFigure(personOf(no!), 300, 380), [-10 + 238 * i, 122, 300, 380], 1.5)).join('');
  }, 1);

/** The pictures under the cells of a puzzle. */
export default [
  [/puzzle\/([a-z]+)_(\d+)_(\d+)(?:\.jpg)?$/, meeting],
] satisfies readonly Rule[];
