import { box, type Pen } from '../Pen';
import { number, type Sketch, sketch, type Wish } from '../sketch';
import { grounds } from './grounds';
import { waysides } from './waysides';

const FAR = [1440, 900] as const;
const NEAR = [2100, 1140] as const;
/** Grounds with higher numbers lie beside the way of a chapter. */
const WAYSIDE = 100;

function placeOf(no: number) {
  const at = Math.max(1, no), places = at > WAYSIDE ? waysides : grounds;
  return places[((at % WAYSIDE) - 1 + places.length) % places.length]!;
}

/** The far scene of a ground, for a strip of any length: its horizon lies low in it. */
export function drawFarStrip(pen: Pen, width: number, height: number, no: number) {
  const [ground, time] = placeOf(no), size = height / 360;
  return pen.at(0, -430 * size, ground.far(pen, width / size, 900, ground[time], time === 'night'), 0, size);
}

/** One of the two layers of a battlefield: "behind1" is the far one, "1" is the ground, clear above its edge. */
export const battlefield = (wish: Wish): Sketch => {
  const [map = '', behind] = wish.caught, [width, height] = behind ? FAR : NEAR;
  const [ground, time] = placeOf(number(map)), air = ground[time], night = time === 'night';
  return sketch({ ...wish, hints: {} }, width, height, (pen) => {
    if (behind) return ground.far(pen, width, height, air, night);
    return ground.near(pen, width, height, air, night) +
      pen.flat(box(0, height * 0.76, width, height * 0.24), pen.blend(90, '#1a1430/0', '#1a1430/0.5'));
  }, 1);
};
