import { type Colour, lit } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';

/** Larger than any screen: from afar one sees more of them. They are painted smaller than they are shown. */
const [WIDTH, HEIGHT, PAINTED] = [1200, 2080, 0.7];
const OUTER = [3, 2, 1];

/** By how near they are: the colour of the leaves, how large they are, and how far they leave the middle free. */
const groves: Readonly<Record<string, readonly [leaf: Colour, size: number, free: number]>> = {
  1: ['#241a5c', 1.9, 372], 2: ['#3a2c86', 1.45, 318], 3: ['#5a49b0', 1.05, 268],
};

const puff = (pen: Pen, x: number, y: number, size: number, colour: Colour) =>
  pen.at(x, y, [[-38, 12, 34], [40, 10, 36], [0, -10, 48]].map(([dx, dy, r]) => pen.solid(oval(dx!, dy!, r!, r! * 0.86), colour, {
    line: 2, ink: '#140e38', edge: 4, paint: pen.blend(90, lit(colour, 0.28), colour),
  })).join(''), 0, size);

/** Trees of the night sky around an opening through which one flies: stars hang in their leaves. */
export const stellarGrove = (wish: Wish): Sketch => sketch(wish, WIDTH * PAINTED, HEIGHT * PAINTED, (pen) => {
  const [leaf, size, free] = groves[wish.caught[0] ?? ''] ?? groves['1']!, { dice } = pen;
  const ring = (no: number) => {
    const count = 24 + 6 * no;
    return range(count).map((i) => {
      const turn = ((i + dice.between(-0.3, 0.3)) * 2 * Math.PI) / count, far = free + dice.between(0, 26) + 50 * size + 105 * no;
      return [WIDTH / 2 + Math.cos(turn) * far, HEIGHT / 2 + Math.sin(turn) * far * 1.9] as const;
    });
  };
  const inner = ring(0), all = [...OUTER.flatMap(ring), ...inner];
  const leaves = all.map(([x, y]) => puff(pen, x, y, size * dice.between(0.85, 1.15), leaf)).join('');
  const stars = inner.filter((_, i) => i % 3 === 0).map(([x, y]) => pen.halo(x, y, 30 * size, '#ffe9a0', 0.5) + pen.spark(x, y, 9 * size)).join('');
  return pen.at(0, 0, leaves + stars, 0, PAINTED);
}, 1);
