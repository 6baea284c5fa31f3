/*
 * Paints a night storm out of strings of drawing, in which what is joined later lies over what
 * came before. The bolt, the cloud rows and the great lamp stand alone, each drawn around its own
 * origin or over a given width, so that other scenes can use them too. The deck puts them together
 * in two layers: `far` goes from the sky down past the horizon, and `near` covers everything from
 * the edge of the deck to the bottom.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { around } from './around';
import { EDGE, type Ground, HORIZON } from './Ground';
import { type Air, airship, cloud, hangingLantern, sky } from './pieces';

/** The night in which the lights went out. */
export const STORM: Air = {
  sky: ['#090b1c', '#151a3c', '#2b3564', '#4a5688'], haze: '#39446e', cloud: '#46527e', green: '#34545a', rock: '#34335a', lamp: '#d4dcff',
};

/** A flash that runs down from a cloud and splits. */
export const bolt = (pen: Pen, x: number, y: number, high: number) => {
  // Seven equal steps bring the flash down by exactly `high`, while the sideways shifts add up.
  // With a height of 520 a step is about 74, and the end can stray at most 364 to either side.
  const step = high / 7;
  let d = 'M0 0', twigs = '', [px, py] = [0, 0];
  range(7).forEach((i) => {
    px += pen.dice.between(-0.7, 0.7) * step;
    py += step;
    d += `L${px.toFixed(1)} ${py.toFixed(1)}`;
    // The odd steps 1, 3 and 5 each start a twig at the point just reached. Its two parts are
    // relative and fall 0.8 and 0.6 of a step.
    if (i % 2) twigs += `M${px.toFixed(1)} ${py.toFixed(1)}l${(pen.dice.between(-1, 1) * step).toFixed(1)} ${(step * 0.8).toFixed(1)}l${(pen.dice.between(-0.6, 0.6) * step).toFixed(1)} ${(step * 0.6).toFixed(1)}`;
  });
  // The thin white line comes last, over its own broad blue glow and the roots of the twigs, so
  // the core stays bright.
  return pen.at(x, y, pen.halo(0, high * 0.4, high * 0.6, '#a8b8ff', 0.34) + pen.stroke(d, '#9fb0ff', 13, 0.3) + pen.stroke(twigs, '#c8d4ff', 3, 0.7) + pen.stroke(d, '#ffffff', 5));
};

/** Heavy clouds in rows, the lower the lighter. */
export const thunderheads = (pen: Pen, w: number, from: number, to: number, air = STORM) =>
  range(16).map((i) => {
    // Dividing by 15 and not 16 puts the last of the sixteen clouds exactly at `to`, in the full
    // colour of the air.
    const part = i / 15, tone = mix(dim(air.cloud, 0.55), air.cloud, part);
    // Steps of 0.618 of the width, wrapped, scatter the clouds evenly without dice: they begin at
    // 0, 0.618, 0.236 and 0.854.
    return around(pen, w, ((i * 0.618) % 1) * w, from + (to - from) * part, 420, cloud(pen, tone, 0, 0, pen.dice.between(360, 620), 0.92));
  }).join('');

/** The great lamp of the ship: glass and brass on a post, and light all around; flatter where the picture ends above it. */
export const greatLamp = (pen: Pen, [wide, near] = [1, 1]) => {
  const brass = '#c98a3a';
  // The origin is the foot of the post, so both lights sit at -150, in the middle of the glass.
  // `wide` and `near` press only the height of the lights: at 0.36 the big one reaches 119 up and
  // down instead of 330, and the lamp itself keeps its shape.
  return pen.at(0, -150, pen.halo(0, 0, 330, '#ffb44a', 0.5), 0, [1, wide!]) + pen.at(0, -150, pen.halo(0, 0, 150, '#ffe2a0', 0.8), 0, [1, near!]) +
    pen.solid('M-16 6L-10 -92H10L16 6Z', '#6e4430', { edge: 4 }) + pen.solid(box(-34, -4, 68, 16, 5), '#8a5a3a', { edge: 3 }) +
    pen.solid(box(-32, -104, 64, 14, 4), brass, { edge: 3 }) +
    pen.solid('M-30 -104L-36 -186H36L30 -104Z', '#ffe9a8', { edge: 3, paint: pen.bloom(0.5, 0.6, 0.7, '#ffffff', '#ffe9a0', '#f7a13c') }) +
    pen.stroke('M-12 -104L-14 -186M12 -104L14 -186', brass, 5) + pen.flat('M0 -172C8 -152 17 -144 13 -128C9 -116 -9 -116 -13 -128C-16 -142 -6 -150 0 -172Z', '#fffdf2') +
    pen.solid('M-44 -184Q0 -196 44 -184L24 -214H-24Z', brass, { edge: 4 }) + pen.ball(0, -222, 10, GOLD, 3);
};

/** The deck of a ship in the storm, with the last lamp on it; beyond the rail come those who want it. */
export const stormDeck: Ground = {
  day: STORM, night: STORM,
  far(pen, w, h, air) {
    // Ship and glow are mirrored together, so the red light drawn at the left ends up on the
    // right.
    const raider = (size: number) => pen.at(0, 0, airship(pen, 0, 0, size, ['#4a2c3c', '#6a3a48'], 0.2, air.haze) + pen.halo(-size * 0.5, 0, size * 0.3, '#ff5a3c', 0.7), 0, [-1, 1]);
    // The low clouds lie in three rows 46 apart, each with more haze than the row above. They come
    // after the raiders and so cover what hangs down into them.
    return sky(pen, air, w, HORIZON + 60) + thunderheads(pen, w, 60, 560) +
      around(pen, w, w * 0.42, 560, 260, raider(230)) + around(pen, w, w * 0.66, 500, 200, raider(150)) + around(pen, w, w * 0.94, 580, 220, raider(190)) +
      range(22).map((i) => around(pen, w, (i / 22) * w + pen.dice.between(-20, 20), HORIZON - 90 + (i % 3) * 46, 320, cloud(pen, mix(air.cloud, air.haze, 0.2 + (i % 3) * 0.2), 0, 0, pen.dice.between(300, 420)))).join('') +
      pen.flat(box(0, HORIZON - 10, w, h - HORIZON + 10), mix(air.cloud, air.haze, 0.5));
  },
  near(pen, w, h) {
    const wood: Colour = '#6a4a48', seam = dim(wood, 0.55), light = '#ffca74';
    // The rows grow towards the viewer: the gaps are 31, 41, 51 and so on, ten more each time,
    // which makes the deck look as if it runs away into the distance.
    const rows = range(12).map((i) => EDGE + 10 + i * 26 + i * i * 5);
    const planks = rows.map((y, i) => {
      // The last row starts 901 below EDGE, has no successor and is filled down to `h`, so `h`
      // must be greater than that.
      const next = rows[i + 1] ?? h, count = 4;
      // Each row shifts its joints by a further 0.37 of a plank, so that they don't line up with
      // those of the row above.
      return pen.flat(box(0, y, w, next - y), i % 2 ? lit(wood, 0.07) : dim(wood, 0.06)) + pen.stroke(`M-10 ${y}H${w + 10}`, seam, 2.4 + i * 0.4, 0.8) +
        range(count).map((k) => pen.stroke(`M${(((k + ((i * 0.37) % 1)) / count) * w).toFixed(0)} ${y}V${next}`, seam, 2 + i * 0.3, 0.7)).join('');
    }).join('');
    const puddle = pen.flat(oval(0, 0, 120, 14), '#8fa6dc', 0.3) + pen.flat(oval(-22, -3, 54, 4), '#dce8ff', 0.4);
    const splash = pen.stroke('M-8 -5Q-4 -9 -2 0M8 -5Q4 -9 2 0', '#dce8ff', 2, 0.6) + pen.stroke(oval(0, 1, 11, 3), '#dce8ff', 1.6, 0.4);
    // Posts stand in the middle of their twentieth of the width. Half a step is left at both ends,
    // so the spacing holds where the right end meets the left.
    const step = w / 20;
    const rail = range(20).map((i) => pen.at(i * step + step / 2, EDGE + 14, pen.solid('M-9 4L-6 -74H6L9 4Z', '#7c5244', { edge: 3 }) + pen.ball(0, -88, 9, GOLD, 2.4))).join('') +
      [[-70, 17], [-36, 10]].map(([up, thick]) => pen.flat(box(-5, EDGE + 14 + up!, w + 10, thick!), pen.blend(90, '#b07a58', '#6e4638')) + pen.stroke(`M-5 ${EDGE + 14 + up!}H${w + 5}M-5 ${EDGE + 14 + up! + thick!}H${w + 5}`, '#2a1820', 3)).join('');
    const barrel = pen.solid('M-34 4Q-46 -42 -34 -88H34Q46 -42 34 4Z', '#7c5040', { edge: 5, inside: [-74, -16].map((y) => pen.flat(box(-50, y, 100, 11), '#4a4458')).join('') }) + pen.flat(oval(0, -88, 33, 8), '#5a3a34');
    const rope = range(4).map((i) => pen.stroke(oval(0, -i * 8, 38 - i * 3, 11), '#2a1820', 11) + pen.stroke(oval(0, -i * 8, 38 - i * 3, 11), '#c8a878', 7)).join('');
    const mast = pen.solid(box(-27, -330, 54, 344, 4), '#6e4638', { edge: 6 }) + [-60, -130].map((y) => pen.flat(box(-30, y, 60, 18, 3), '#c8a878')).join('') + pen.at(52, -120, hangingLantern(pen, 0, 0, 17));
    const put = (x: number, y: number, reach: number, art: string, size = 1) => around(pen, w, x, y, reach, art, 0, size);
    // The order gives the depth: the dark veil tones down the planks but not what stands on them,
    // the rail covers wet spots behind it, and mast, barrels and ropes stand before the rail. The
    // lamp is last, so its light falls over the things near it.
    return pen.flat(box(0, EDGE, w, h - EDGE), wood) + planks + pen.flat(box(0, EDGE, w, h - EDGE), pen.blend(90, '#2a2a5a/0.1', '#15152f/0.5')) +
      range(12).map((i) => put((i * 0.618 % 1) * w, EDGE + 90 + ((i * 137) % 640), 170, puddle, 0.7 + (i % 4) * 0.3)).join('') +
      range(70).map((i) => put(pen.dice.between(0, w), EDGE + 40 + i * 11, 40, splash, 0.8 + i * 0.012)).join('') + rail +
      put(w * 0.56, EDGE + 40, 200, mast) + put(w * 0.24, EDGE + 52, 120, barrel) + put(w * 0.275, EDGE + 66, 120, barrel, 0.85) + put(w * 0.4, EDGE + 62, 120, rope) +
      put(w * 0.74, EDGE + 56, 120, barrel) + put(w * 0.86, EDGE + 60, 120, rope) +
      put(186, EDGE + 88, 760, pen.at(0, 60, pen.halo(0, 0, 420, light, 0.3), 0, [1, 0.36]) + pen.at(0, 0, greatLamp(pen, [0.36, 0.8]), 0, 1.1));
  },
};
