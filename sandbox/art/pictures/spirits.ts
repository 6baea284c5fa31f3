/*
 * Draws what belongs to spirits: tabs, the water flower for eggs, cards with their frames, rarity
 * words and the round portraits of a fetter. Most rules capture a digit or an id from the
 * picture's name and use it to pick a colour, a word, an icon or a pet. Rarity has three steps,
 * which share one set of colours across cards, words and lights. Frame, ground, mask and veil of a
 * card are separate pictures built on the same rounded box, so they fit when laid over each other.
 */
import { dim, GOLD, INK, lit } from '../colours';
import { piece } from '../frames';
import { drawFunction } from '../functions';
import { cast } from '../letters';
import { box, oval, type Pen, range } from '../Pen';
import { drawFigure, drawHead, petOf } from '../people';
import { embed } from '../raster';
import { finished, icon, type Rule, type Sketch, sketch, type Wish } from '../sketch';

/** Rare, epic, legendary. */
const TONES = ['#5a9be0', '#b06be0', '#f0a030'] as const;
const WORDS = ['稀有', '史诗', '传说'] as const;
/**
 * Reads the second captured group, which is why the rules that need a tone also put the fixed part
 * of the name in brackets. With a single group the digit would land in the first place and every
 * tone would be the first. Digits outside 1 to 3 give the first tone too.
 */
const toneOf = (wish: Wish) => TONES[Number(wish.caught[1]) - 1] ?? TONES[0];

/**
 * All petals grow from the same point, 112 and 118, and turn around it in degrees. Upright at size
 * 1, the tip stands at about y 39, since 92 is shortened by 0.86.
 */
const petal = (pen: Pen, turn: number, colour: string, size = 1) =>
  pen.at(112, 118, pen.solid('M0 0C-34 -22 -34 -66 0 -92C34 -66 34 -22 0 0Z', colour, { line: 2.6, edge: 4 }), turn, [size, size * 0.86]);

/** A water flower in which an egg can lie; a closed one is still green. */
const bud = (isShut: boolean) => (pen: Pen) => {
  const leaves = [-78, 78].map((turn) => petal(pen, turn, '#5f9a4e', 1.1)).join('');
  const ground = pen.flat(oval(112, 124, 104, 22), '#1b2047', 0.35) + leaves;
  // The petals go from the outside in, so the middle one is painted last and lies over the rest.
  // Its turn of 0 counts as false, which makes it the only one that is lightened.
  if (isShut) return ground + [-34, 34, -14, 14, 0].map((turn) => petal(pen, turn, lit('#7fae62', turn ? 0 : 0.2), 1.15)).join('');
  // The open flower has a tall row behind, then the golden heart, then a shorter row in front. The
  // heart has to stay between the two rows to look like a hollow that holds something.
  const back = [-58, 58, -34, 34, -11, 11].map((turn) => petal(pen, turn, '#f08ab0', 1.02)).join('');
  return ground + back + pen.solid(oval(112, 104, 72, 17), '#ffe08a', { edge: 4 }) +
    [-72, 72, -50, 50].map((turn) => petal(pen, turn, '#ffb3cc', 0.66)).join('');
};

/** The frame and the ground of a card. */
const card = (wish: Wish, isFrame: boolean) => {
  // The frame is made of strokes alone and leaves its middle open, so the ground can show through
  // when the two are laid together. The ink stroke is 12 wide under a coloured one of 8, which
  // leaves a dark edge of 2 on both sides.
  const tone = toneOf(wish);
  return sketch(wish, 210, 290, (pen) =>
    isFrame
      ? pen.stroke(box(6, 6, 198, 278, 16), INK, 12) + pen.stroke(box(6, 6, 198, 278, 16), dim(tone, 0.1), 8) + pen.stroke(box(10, 10, 190, 270, 13), lit(tone, 0.6), 2.5)
      : pen.flat(box(6, 6, 198, 278, 16), pen.blend(90, lit(tone, 0.55), tone, dim(tone, 0.45))) + pen.halo(105, 120, 110, lit(tone, 0.8), 0.8));
};

/** A fetter holds its spirits as round pictures; until then they are only shapes. */
const portrait = (isMask: boolean) => (wish: Wish): Sketch => {
  const size = 128, head = drawHead(petOf(wish.caught[0]!), size, size, 1.15);
  return sketch(wish, size, size, (pen) => {
    // The head is cut to a radius of 56 on a gold disc of 60, so a rim of 4 remains. The mask
    // fills the same 56 and thus covers exactly the area of the face.
    const round = oval(64, 64, 56);
    if (isMask) return pen.flat(round, '#2b2a45', 0.78);
    return pen.solid(oval(64, 64, 60), GOLD, { line: 3, edge: 4 }) + pen.clip(round, embed(head, [0, 0, size, size], 2));
  });
};

/** A rail between the tabs of tasks; those at an end have a gem on it. */
const rail = (hasGem: boolean) => (pen: Pen) =>
  pen.solid(box(6, 8, 88, 8, 4), GOLD, { line: 2, edge: 3 }) + (hasGem ? pen.solid(oval(50, 12, 9, 9), '#d8483c', { line: 2, edge: 3 }) : '');

/**
 * Task tabs count from 1, and a number beyond these two gets the general tasks icon.
 */
const TASKS = ['pets', 'tree'] as const;
/**
 * Spirit tabs count from 1 as well, but an unknown number falls back to the first entry.
 */
const TABS = ['pets', 'tree', 'summon', 'heart', 'book'] as const;

/** Pictures about spirits, by name. */
export default [
  [/spirit_tab_(\d)_/, (w) => icon(w, 76, (pen) => drawFunction(pen, TABS[Number(w.caught[0]) - 1] ?? 'pets'))],
  [/yeqian_lingtu/, (w) => icon(w, 76, (pen) => drawFunction(pen, 'destiny'))],
  [/jljj_lun(\d)/, (w) => icon(w, 76, (pen) => drawFunction(pen, TASKS[Number(w.caught[0]) - 1] ?? 'tasks'))],
  [/public_yeqian(\d)$/, (w) => sketch(w, 100, 24, rail(Number(w.caught[0]) < 3))],
  [/hatch_bud(_shut)?$/, (w) => sketch(w, 224, 150, bud(!!w.caught[0]))],
  [/spirit_mist$/, (w) => sketch(w, 720, 1560, (pen) => pen.flat(box(0, 0, 720, 1560), pen.blend(90, '#1b2047/0.55', '#1b2047/0/0.22', '#1b2047/0/0.6', '#1b2047/0.6')), 0.5)],
  [/(spirit_di)(\d)$/, (w) => sketch(w, 420, 470, (pen) => pen.at(210, 235, pen.halo(0, 0, 230, toneOf(w), 0.75)) +
    range(12).map((i) => pen.at(210, 235, pen.flat('M-16 -60L0 -226L16 -60Z', lit(toneOf(w), 0.5), 0.16), i * 30)).join(''))],
  [/(spirit_rare|lingchong_pingzhi)(\d)$/, (w) => sketch(w, 108, 56, (pen) => cast(pen, WORDS[Number(w.caught[1]) - 1] ?? '', 54, 28, 42, lit(toneOf(w), 0.35)))],
  [/(spirit_egg_name)(\d)$/, (w) => sketch(w, 200, 44, (pen) => cast(pen, `${['普通', '史诗', '传说'][Number(w.caught[1]) - 1]}灵宠蛋`, 100, 22, 32, lit(toneOf(w), 0.35)))],
  [/(spirit_atlas_frame_bg)(\d)$/, (w) => card(w, false)],
  [/(spirit_atlas_frame)(\d)$/, (w) => card(w, true)],
  [/spirit_atlas_mask/, (w) => sketch(w, 210, 290, (pen) => pen.flat(box(6, 6, 198, 278, 16), '#ffffff'))],
  [/spirit_atlas_veil/, (w) => sketch(w, 210, 290, (pen) => pen.flat(box(6, 6, 198, 278, 16), '#2b2a45', 0.62))],
  [/fetter_spirit_(\d+)$/, portrait(false)],
  [/fetter_mask_(\d+)$/, portrait(true)],
  [/fetter_item_bg\d+$/, (w) => piece(w, 'row', 640, 200)],
  [/icon\/spirit\/(\w+)$/, (w) => finished(drawFigure(petOf(w.caught[0]!), 400, 400), 400, 400, 1.5)],
] satisfies readonly Rule[];
