import { GOLD } from './colours';
import { drawCamp } from './marks';
import { box, oval, range } from './Pen';
import { type Sketch, sketch, type Wish } from './sketch';

const [WIDTH, HEIGHT] = [620, 150];

/** By camp: the left and the right of its banner, and its light. */
const CLOTH: Readonly<Record<string, readonly [string, string, string]>> = {
  1: ['#1c4a86', '#3f8fd0', '#9fe0ff'], 2: ['#7a2018', '#d0583a', '#ffc08a'], 3: ['#12604a', '#36a67c', '#b0ffd8'],
  5: ['#80500e', '#d8a038', '#fff0b0'], 6: ['#382468', '#7a50b8', '#e0c0ff'],
};

/** A banner in the colours of a camp, with its sign and sparks that drift off it. */
export function campBanner(wish: Wish): Sketch | null {
  const camp = wish.caught[0] ?? '', cloth = CLOTH[camp];
  if (!cloth) return null;
  const [dark, bright, light] = cloth;
  return sketch({ ...wish, hints: {} }, WIDTH, HEIGHT, (pen) => {
    const { dice } = pen;
    const sparks = range(26).map(() => pen.flat(oval(dice.upTo(WIDTH), dice.upTo(HEIGHT), 1 + dice.upTo(4)), light, 0.25 + dice.upTo(40) / 100));
    const waves = range(4).map((i) => {
      const y = 54 + i * 28;
      return pen.flat(`M0 ${y}Q155 ${y - 40} 310 ${y}T620 ${y}V${HEIGHT}H0Z`, dark, 0.16);
    });
    const inside = pen.flat(box(0, 0, WIDTH, HEIGHT, 0), pen.blend(0, dark, bright)) + waves.join('') + pen.halo(76, 75, 110, light, 0.7) +
      sparks.join('');
    return pen.clip(box(0, 0, WIDTH, HEIGHT, 16), inside) + pen.stroke(box(2, 2, WIDTH - 4, HEIGHT - 4, 14), GOLD, 3) +
      pen.at(26, 25, drawCamp(pen, Number(camp)));
  }, 1);
}
