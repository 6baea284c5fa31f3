import { box } from '../Pen';
import { number, type Sketch, sketch, type Wish } from '../sketch';
import { grounds } from './grounds';

const FAR = [1440, 900] as const;
const NEAR = [2100, 1140] as const;

/** One of the two layers of a battlefield: "behind1" is the far one, "1" is the ground, clear above its edge. */
export const battlefield = (wish: Wish): Sketch => {
  const [map = '', behind] = wish.caught, [width, height] = behind ? FAR : NEAR;
  const [ground, time] = grounds[(Math.max(1, number(map)) - 1) % grounds.length]!, air = ground[time], night = time === 'night';
  return sketch({ ...wish, hints: {} }, width, height, (pen) => {
    if (behind) return ground.far(pen, width, height, air, night);
    return ground.near(pen, width, height, air, night) +
      pen.flat(box(0, height * 0.76, width, height * 0.24), pen.blend(90, '#1a1430/0', '#1a1430/0.5'));
  }, 1);
};
