/*
 * Turns wishes for frames, tip heads, podium badges and buttons into finished sketches. Most of it
 * goes through piece, which fetches a named part of the kit and fits it to the wanted size;
 * rankFrame, speltFrame and button only work out which part to ask for and how large. Stretched
 * parts are kept in the store behind painted, so that an equal request finds its PNG again. A null
 * from piece means that the kit has no such part, and the frame functions hand it on to their
 * caller.
 */
import { dim, lit, mix, RANKS } from './colours';
import { Dice } from './Dice';
import { drawKit } from './kit';
import { rankColour, textWidth } from './marks';
import { box, oval, Pen, star } from './Pen';
import { painted } from './painted';
import { encodePng } from './png';
import { embed, embedded, pixelsOf } from './raster';
import { finished, icon, type Sketch, sketch, square, type Wish } from './sketch';
import { stretch } from './stretch';
import { titleOf } from './titles';

/** A piece of the kit, stretched as its frame allows. */
export function piece(wish: Wish, name: string, width?: number, height?: number): Sketch | null {
  const found = drawKit(name);
  if (!found) return null;
  const { slice, svg } = found;
  // A size hinted in the wish wins over the caller's, and that over the part's own. Width and
  // height are settled separately, so one may be hinted and the other not.
  const [w, h] = [wish.hints.width ?? width ?? found.width, wish.hints.height ?? height ?? found.height];
  if (w === found.width && h === found.height) return finished(svg, w, h);
  // A part without a slice is scaled as a whole. The factor follows the side that grows more, up
  // to 4: a part of 100 by 50 wanted at 300 by 100 gives 2 * 3 = 6, and no part goes above 8.
  if (!slice) return sketch(
    wish, w, h, () => embed(svg, [0, 0, w, h], 2 * Math.min(4, Math.max(w / found.width, h / found.height))),
  );
  // The pixels below are taken at scale 2, so the slice has to be doubled with them; otherwise the
  // stretch would cut in the wrong places.
  const double = { x: slice.x * 2, y: slice.y * 2, width: slice.width * 2, height: slice.height * 2 };
  const place = painted.placeOf(svg, double, w, h);
  // Rasterizing, stretching and encoding happen only when nothing is kept under this place, which
  // is made from the SVG, the slice and the size.
  const frame = painted.find(place) ?? painted.keep(place, encodePng(stretch(pixelsOf(svg, 2, false), double, w * 2, h * 2)));
  return sketch(wish, w, h, () => embedded(frame, [0, 0, w, h]));
}

export const small = (name: string, width?: number, height?: number) => (wish: Wish) =>
  piece(wish, name, width, height);

/** Frames in the colour of a rank, named by their step. */
export function rankFrame(wish: Wish, form: string, step: number): Sketch | null {
  const names = ['green', 'blue', 'purple', 'orange', 'red', 'rainbow', 'gold', 'pink'];
  // Steps count from 1. Zero and NaN count as 1, lower ones end at green too, and 12 is held to 8,
  // which is pink.
  const name = names[Math.max(0, Math.min(names.length, step || 1) - 1)] ?? 'green';
  if (/circle|yuan/.test(form)) {
    const colour = rankColour(step);
    // With the even-odd rule the inner oval is a hole, so each path is a ring: a dark one from 41
    // to 49.5 and the coloured one from 42.5 to 48 over it.
    return square(
      wish, 104, (pen) =>
        `<path fill-rule="evenodd" d="${oval(50, 50, 49.5)}${oval(50, 50, 41)}" fill="${dim(colour, 0.65)}"/><path fill-rule="evenodd" d="${oval(50, 50, 48)}${oval(50, 50, 42.5)}" fill="${pen.blend(55, lit(colour, 0.6), colour, dim(colour, 0.25))}"/>`,
    );
  }
  if (/card|bg1/.test(form)) return piece(wish, `rank-${name}`, 160, 224);
  return piece(wish, /box|kuang/.test(form) ? `rim-${name}` : `rank-${name}`);
}

/**
 * Its order must match SPELT_FRAMES entry by entry, and tipHead uses the same index for RANKS. It
 * differs from the list in rankFrame, where rainbow comes before gold and pink.
 */
const SPELT = ['lv', 'lan', 'zi', 'cheng', 'hong', 'fen', 'jin', 'huancai'];

const SPELT_FRAMES = ['green', 'blue', 'purple', 'orange', 'red', 'pink', 'gold', 'rainbow'];

/** A frame whose name spells the colour of its rank; "yuan" is a round one. */
export function speltFrame(wish: Wish): Sketch | null {
  const [round, colour = ''] = wish.caught;
  // "feng" is taken as another spelling of "fen", so both give index 5 and the pink frame.
  const step = SPELT.indexOf(colour.replace('feng', 'fen'));
  return round ? rankFrame(wish, 'yuan', step + 1) : piece(wish, `rank-${SPELT_FRAMES[step]}`);
}

/** The head of a tip: light of a thing's rank falls over clouds. */
export const tipHead = (wish: Wish) =>
  sketch(wish, 614, 175, (pen) => {
    // An unknown spelling gives index -1, which finds nothing, so the first rank's colour is used.
    const colour = RANKS[SPELT.indexOf(wish.caught[0] ?? '')] ?? RANKS[0];
    const shape = 'M0 14Q0 0 14 0H600Q614 0 614 14V175H0Z';
    const beams = [-34, -16, 0, 15, 30, 44].map((turn, i) =>
      pen.at(88, 90, pen.flat('M0 0L640 -26V26Z', pen.blend(0, `${lit(colour, 0.5)}/0.3`, `${colour}/0.16/0.3`, `${colour}/0`), i % 2 ? 0.55 : 0.9), turn));
    const puffs = (y: number, see: number, from: number) =>
      pen.flat(
        [0, 1, 2, 3, 4, 5, 6].map((i) => oval(from + i * 96, y + (i % 3) * 7, 64 - (i % 2) * 14, 30 + (i % 3) * 5)).join(''),
        lit(colour, 0.35), see,
      );
    // Beams and clouds reach beyond the head, so they are clipped to its rounded shape. The golden
    // line along the foot, from 172 to 175, is added after the clip.
    return pen.clip(
      shape,
      pen.flat(shape, pen.blend(8, mix(colour, '#3a2a5c', 0.2), `${mix(colour, '#262b5c', 0.5)}/1/0.2`, `${mix(colour, '#20265a', 0.8)}/1/0.45`, '#1d2252')) + beams.join('') +
        pen.halo(88, 90, 120, lit(colour, 0.4), 0.55) + puffs(172, 0.1, 60) + puffs(190, 0.14, 10) +
        pen.spark(574, 34, 9, '#fff6d8', 0.8) + pen.spark(540, 62, 5, '#fff6d8', 0.6) + pen.spark(590, 78, 4, '#fff6d8', 0.5),
    ) + pen.flat(box(0, 172, 614, 3), pen.blend(0, '#a8763a', '#ffe9b0', '#e9c27a', '#a8763a'));
  });

/** The first three places wear gold, silver and bronze. */
const PODIUM = ['#f6c04a', '#cbd6e6', '#d8965a'];
export const place = (wish: Wish, rank: number) =>
  icon(wish, 72, (pen) => {
    // Rank 1 takes the first metal; from the fourth place on it is a plain blue-grey.
    const metal = PODIUM[rank - 1] ?? '#8a9ac0';
    return pen.solid(
      'M28 58L16 96L34 88L44 98L52 70ZM72 58L84 96L66 88L56 98L48 70Z', rank === 1 ? '#d8483c' : '#4a7ac0',
      { edge: 2.4 },
    ) +
      pen.solid(star(50, 42, 40, 0.86, 12), metal, { edge: 3.4 }) +
      pen.solid(oval(50, 42, 26), lit(metal, 0.25), { line: 1.8, edge: 2.4 }) +
      pen.words(String(rank), 50, 56, 38, { colour: '#fff8e4', ink: dim(metal, 0.7), line: 3 });
  });

export function button(wish: Wish): Sketch {
  const text = wish.hints.text ?? titleOf(wish.name) ?? '';
  // The first test that fits decides, so a name ending in 2 is blue even if it also contains
  // "red".
  const colour = /lan|blue|2$/.test(wish.name)
    ? 'blue'
    : /hong|red/.test(wish.name)
    ? 'red'
    : /lv|green/.test(wish.name)
    ? 'green'
    : 'gold';
  // Without a hint the button grows with its text, with 60 to spare, but is never narrower than
  // 160.
  const width = wish.hints.width ?? Math.max(160, Math.round(textWidth(text, 30) + 60));
  const base = piece(wish, `button-${colour}`, width, wish.hints.height ?? 76)!;
  if (!text) return base;
  const pen = new Pen(new Dice(wish.name));
  // Long text shrinks to fit a fixed width: at 160, five characters give 130 / 5.4, about 24,
  // while four would still get the full 30.
  const size = Math.min(30, (width - 30) / Math.max(1, text.length * 1.08));
  const label = pen.words(
    text, width / 2, base.height / 2 + size * 0.3, size,
    colour === 'gold' ? { colour: '#5a2c0c', line: 0 } : { line: 2 },
  );
  // The label goes in just before the closing tag, so that it lies over the button.
  return { ...base, svg: base.svg.replace(/<\/svg>$/, `${label}</svg>`), written: true };
}
