/*
 * Answers wishes for the pictures of stories: backdrops, portraits behind an arch, announcements,
 * titles and a ring with its base. In backdrops and announcements the digit after "plot" selects a
 * style, which ties together a place, its heroes and a colour. Finished scenes and figures are
 * embedded into a new sketch, then clipped, shaded and framed. Portrait and mask share one size
 * and corner, and ring and base share one radius, because each pair has to fit together.
 */
import { dim, GOLD, lit } from '../colours';
import { piece } from '../frames';
import { box, oval } from '../Pen';
import { drawCard, drawFigure, personOf } from '../people';
import { embed } from '../raster';
import { type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { words } from '../signs';
import { scene } from '../views';

/**
 * A filler at index 0 lets a chapter number be its own index, so 3 gives 三. Numbers above ten are
 * not found and stay as digits: 第12章.
 */
const DIGITS = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

/** By the style of a story: its place, whom it shows, and its colour. */
const styles: Readonly<Record<string, readonly [place: string, heroes: readonly string[], colour: string]>> = {
  '': ['seabed', ['1023', '1017', '1014', '1022', '1012'], '#3f8fc8'],
  2: ['volcano', ['1001', '1003'], '#c8603a'],
  3: ['bamboo', ['1005', '1011'], '#4c9c6a'],
  4: ['market', ['1009', '1015'], '#b8403a'],
  5: ['ruins', ['1010', '1026'], '#b0803c'],
};
/**
 * A style without an entry, such as 7, is drawn like the unnumbered one, which is also what role
 * gets by passing nothing.
 */
const styleOf = (style = '') => styles[style] ?? styles['']!;

/**
 * The place replaces the name so that scene draws it, while the wish's hints are kept;
 * announcement clears them instead.
 */
const ground = (wish: Wish, place: string): Sketch => scene({ ...wish, name: place });

const CARD = { width: 324, height: 393 } as const;
/**
 * Radius of the outermost box. Inner boxes take a smaller one, such as 34 for the clip, so that
 * the curves run nearly parallel.
 */
const CORNER = 42;

/** Somebody behind the arch of a chapter. */
const role = (wish: Wish): Sketch =>
  sketch(wish, CARD.width, CARD.height, (pen) => {
    // Numbers count from one and wrap around: with five heroes, role 6 gives 5 % 5 = 0, the first
    // again. A 0 would give index -1, so numbers must start at 1.
    const [, heroes, colour] = styleOf(), { width, height } = CARD, who = personOf(heroes[(Number(wish.caught[0]) - 1) % heroes.length]!);
    const view = embed(drawCard(who, width - 24, height - 24, true), [12, 12, width - 24, height - 24], 2);
    // Starts at 253 and is 128 high, so it ends at 381, exactly where the portrait does.
    const shade = pen.flat(box(12, height - 140, width - 24, 128), pen.blend(90, `${dim(colour, 0.7)}/0`, `${dim(colour, 0.75)}/0.95`));
    return pen.solid(box(3, 3, width - 6, height - 6, CORNER), dim(colour, 0.45), { line: 3, edge: 4 }) +
      pen.clip(box(12, 12, width - 24, height - 24, CORNER - 8), view + shade) +
      pen.stroke(box(10, 10, width - 20, height - 20, CORNER - 6), GOLD, 5) + pen.stroke(box(15, 15, width - 30, height - 30, CORNER - 10), '#fff0c0', 1.4, 0.7) +
      pen.gem(width / 2, 12, 13, lit(colour, 0.3), { sides: 6, line: 2.4 });
  });

const mask = (wish: Wish): Sketch =>
  sketch(wish, CARD.width, CARD.height, (pen) => pen.flat(box(3, 3, CARD.width - 6, CARD.height - 6, CORNER), '#141030'));

/** What announces a story: its place, and who is in it. From the third on it fills the screen's width. */
const announcement = (wish: Wish): Sketch => {
  const width = Number(wish.caught[0]) > 2 ? 712 : 640, height = 720;
  return sketch(wish, width, height, (pen) => {
    const [place, heroes, colour] = styleOf(wish.caught[0]), left = width / 2 - 190;
    // The scene is far taller than the picture: about 1387 at a width of 640. Raising it by 340
    // shows the part from 340 to 1060.
    const view = embed(scene({ ...wish, name: place, hints: {} }).svg, [0, -340, width, width * 2.167], 1);
    // Two heroes stand 110 to either side of the middle, at 20 and 240 for a width of 640. With
    // more than two, the place is the middle one, and the slice below keeps just the first.
    const people = heroes.slice(0, 2).map((no, i) => embed(drawFigure(personOf(no), 380, 460), [heroes.length > 2 ? left : left - 110 + 220 * i, 130, 380, 460], 1.5));
    const shade = pen.flat(box(0, 440, width, 280), pen.blend(90, `${dim(colour, 0.7)}/0`, `${dim(colour, 0.8)}/0.95`));
    return pen.clip(box(4, 4, width - 8, height - 8, 36), view + people.slice(0, heroes.length > 2 ? 1 : 2).join('') + shade) +
      pen.stroke(box(6, 6, width - 12, height - 12, 34), '#4a2a14', 9) + pen.stroke(box(6, 6, width - 12, height - 12, 34), GOLD, 5);
  }, 1.5);
};

/**
 * Half the side of both ring pictures. The groove of the base and the ring share the radius R - 13
 * = 71; the groove is 13 wide and the ring 11, which leaves a dark edge of 1 on each side.
 */
const R = 84;
const ringBase = (wish: Wish): Sketch =>
  sketch(wish, 2 * R, 2 * R, (pen) =>
    pen.solid(oval(R, R, R - 4), '#232850', { line: 3, ink: '#12142e', edge: 0, paint: pen.bloom(0.5, 0.45, 0.7, '#4a5396', '#2a3064', '#1b2047') }) +
    pen.stroke(oval(R, R, R - 13), '#12142e', 13, 0.9) + pen.stroke(oval(R, R, R - 4), GOLD, 3) + pen.stroke(oval(R, R, R - 22), GOLD, 2, 0.6));
const ring = (wish: Wish): Sketch =>
  sketch(wish, 2 * R, 2 * R, (pen) => pen.stroke(oval(R, R, R - 13), '#f0a030', 11) + pen.stroke(oval(R, R, R - 11), '#ffe9a0', 4));

/** The pictures of the stories. */
export default [
  [/^plot(\d?)_base_bg/, (wish) => ground(wish, styleOf(wish.caught[0])[0])],
  [/^img_plotchat_bg(\d+)/, (wish) => ground(wish, ['harbour', 'garden', 'snow'][(Number(wish.caught[0]) - 1) % 3]!)],
  [/^plot(\d?)_title$/, (wish) => words(wish, wish.caught[0] ? '双侠剧情' : '英雄剧情', 52)],
  [/^plot\d?_chapter_name(\d+)$/, (wish) => words(wish, `第${DIGITS[Number(wish.caught[0])] ?? wish.caught[0]}章`, 42)],
  [/^plot_role_(\d+)$/, role],
  [/^plot_role_mask_\d+$/, mask],
  [/^plot(\d?)_act_bg$/, announcement],
  [/^plot\d?_act_timebg$/, (wish) => piece(wish, 'name-plate', 460, 46)],
  [/^plot\d?_act_title1$/, (wish) => words(wish, '新的剧情开启', 50)],
  [/^img_xyxzthd_yuanjindudi2$/, (wish) => piece(wish, 'ink', 216, 270)],
  [/^img_xyxzthd_yuanjindudi$/, ringBase],
  [/^img_xyxzthd_yuanjindu$/, ring],
  [/^img_xyxzthd_xian$/, (wish) => piece(wish, 'line-ink', 180, 4)],
] satisfies readonly Rule[];
