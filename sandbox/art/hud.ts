/*
 * Draws the bars, buttons, slots and edge shadows shown round a battle and gathers them in one
 * table from name to piece. Loading the module fixes sizes, slices and colours; the shapes are
 * made later, when a piece's draw is handed a pen. The table calls the makers above it while it is
 * being built, so the constants among them have to come first.
 */
import { type Colour, dim, lit } from './colours';
import type { KitPiece } from './KitPiece';
import { box, oval, type Pen, range } from './Pen';

const BRASS = '#e9c27a';
/**
 * Stays a bare hex value, because the shades and the foot append an opacity to it, as in
 * NIGHT/0.72.
 */
const NIGHT = '#100c22';

/**
 * Takes the same margin from both sides to get the slice, so x must stay under half the width and
 * y under half the height. A bar of 16 by 10 with margins 4 and 4 gets a slice of 8 by 2; a y of 0
 * leaves the full height in it.
 */
function frame(width: number, height: number, x: number, y: number, draw: KitPiece['draw']): KitPiece {
  return { width, height, slice: { x, y, width: width - 2 * x, height: height - 2 * y }, draw };
}

/** What fills a thin bar. */
const fill = (colour: Colour) =>
  frame(16, 10, 4, 4, (pen) =>
    pen.flat(box(0, 0, 16, 10, 3), pen.blend(90, lit(colour, 0.4), colour, dim(colour, 0.3))) + pen.flat(box(1.5, 1.2, 13, 2, 1), '#ffffff', 0.45));

const track = frame(20, 12, 6, 5, (pen) => pen.flat(box(0, 0, 20, 12, 5), '#000000', 0.45) + pen.flat(box(1, 1, 18, 10, 4), '#1a1330', 0.92));

/** Darkness that comes from an edge of the screen. */
const shade = (isTop: boolean) =>
  frame(12, 190, 4, 0, (pen) => pen.flat(box(0, 0, 12, 190), pen.blend(isTop ? 90 : -90, `${NIGHT}/0.72`, `${NIGHT}/0.42/0.5`, `${NIGHT}/0`)));

const disc = (isDown: boolean): KitPiece => ({
  width: 74, height: 74,
  draw(pen) {
    // The button sinks by 2 while its shadow stays at 40, so the gap between their lower edges
    // shrinks from 3.5 to 1.5. Any part added to the button needs this offset too.
    const y = isDown ? 2 : 0;
    return pen.flat(oval(37, 40, 33.5), '#0c0818', 0.5) + pen.flat(oval(37, 36 + y, 34), '#4a2b12') +
      pen.flat(oval(37, 36 + y, 33), pen.blend(60, '#fff0bd', BRASS, '#9a6228')) +
      pen.flat(oval(37, 36 + y, 29), '#1b2047') +
      pen.flat(oval(37, 36 + y, 28), pen.bloom(0.4, 0.26, 0.85, isDown ? '#4d5798' : '#7a86d6', isDown ? '#333b78' : '#454f9c', '#262c62')) +
      pen.flat(`M12 ${31 + y}Q16 ${11 + y} 37 ${10 + y}Q58 ${11 + y} 62 ${31 + y}Q37 ${21 + y} 12 ${31 + y}Z`, '#ffffff', isDown ? 0.08 : 0.18);
  },
});

/** Two tails of light on a circle. */
const ring: KitPiece = {
  width: 86, height: 86,
  draw(pen) {
    const at = (degrees: number) => [43 + Math.cos((degrees * Math.PI) / 180) * 39, 43 + Math.sin((degrees * Math.PI) / 180) * 39] as const;
    const tail = (turn: number) => range(14).map((i) => {
      // Steps are 9 degrees apart but an arc spans 9.4, so neighbours overlap and leave no seam.
      const [x1, y1] = at(turn + i * 9), [x2, y2] = at(turn + i * 9 + 9.4);
      // Opacity climbs from 1/14 to 1 and width from 2 to 5.64, which makes the tail fade out
      // behind its head.
      return `<path d="M${x1} ${y1}A39 39 0 0 1 ${x2} ${y2}" fill="none" stroke="#ffe08a" stroke-opacity="${(i + 1) / 14}" stroke-width="${2 + i * 0.28}"/>`;
    }).join('');
    const head = (turn: number) => {
      // 14 steps of 9 degrees make 126, so the head covers the blunt end of the tail. Its radius
      // of 4 on a circle of 39 just reaches the edge of the field, 43 from the centre.
      const [x, y] = at(turn + 126);
      return pen.flat(oval(x, y, 4), '#fffbe0');
    };
    return [0, 180].map((turn) => tail(turn) + head(turn)).join('');
  },
};

/**
 * The inner box is inset by 2 and its corner is smaller by 2, which keeps the rim equally wide
 * round the bends; corner must therefore be at least 2.
 */
const ground = (pen: Pen, width: number, height: number, corner: number) =>
  pen.flat(box(0, 0, width, height, corner), '#0c0818') + pen.flat(box(2, 2, width - 4, height - 4, corner - 2), pen.blend(90, '#3a4180', '#171b40'));

/** The pieces around the field of a battle. */
export const hudKit: Readonly<Record<string, KitPiece>> = {
  'hud-shade': shade(true),
  'hud-shade-up': shade(false),
  'hud-disc': disc(false),
  'hud-disc-down': disc(true),
  'hud-ring': ring,
  'hud-track': track,
  'hud-green': fill('#4fd03a'),
  'hud-red': fill('#ee4a3c'),
  'hud-orange': fill('#f59a34'),
  'hud-purple': fill('#a968ec'),
  'hud-blue': fill('#489fee'),
  'hud-gold': fill('#fdc040'),
  'hud-pale': frame(16, 10, 4, 4, (pen) => pen.flat(box(0, 0, 16, 10, 3), '#ffe9c4')),
  // Rage: the nearer to its need, the hotter.
  'hud-rage1': fill('#e87a24'),
  'hud-rage2': fill('#f6a92c'),
  'hud-rage3': fill('#ffdf5a'),
  'hud-card': frame(40, 40, 16, 16, (pen) => ground(pen, 40, 40, 14)),
  'hud-slot': frame(48, 48, 14, 14, (pen) => pen.flat(box(0, 0, 48, 48, 12), BRASS, 0.85) + pen.flat(box(1.6, 1.6, 44.8, 44.8, 10.6), '#1b1c40') +
    pen.flat(box(3, 3, 42, 42, 9), pen.blend(90, '#262a58', '#3c4486'))),
  'hud-foot': frame(12, 62, 4, 0, (pen) => pen.flat(box(0, 0, 12, 62), pen.blend(90, `${NIGHT}/0`, `${NIGHT}/0.75/0.5`, `${NIGHT}/0.95`))),
  'hud-mask': frame(40, 40, 14, 14, (pen) => pen.flat(box(0, 0, 40, 40, 10), '#0c0a1c', 0.58)),
};
