/*
 * Draws the beasts that go on four paws, all upon one shared body. Each draw function prepares its
 * tail, ears, head and marks as strings and hands them to body, which makes the bones and hangs
 * the pictures on them from the far side to the near one. The beast's name can change details
 * within a kind, such as a lion's mane or extra fox tails. Paths and bone points share one measure
 * with the paws at y = 0, so a part and its pivot have to be moved together.
 */
import { dim, INK, lit, mix } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { type Beast, BITE, eyes, fall, type Hide, solid } from './beast';
import type { Figure } from './Figure';

/** What one beast on four paws has beside the others, drawn about its head and its rump. */
interface Coat {
  tail: string;
  /** Behind the head: ears, a mane. */
  behind: string;
  head: string;
  /** On the body, ending at its rim. */
  marks?: string;
}

/**
 * What the kinds have in common, spread into each before its coat and draw. The bones named in the
 * fall must be those that body creates.
 */
const common = {
  size: [124, 112],
  face: [32, -82, 104],
  gait: 'step',
  strike: BITE,
  fall: fall({ hip: { turn: -172, x: 4, y: -6 }, head: 24, legFar: 20, legNear: -14, hindFar: -10, hindNear: 20 }),
} satisfies Omit<Beast, 'draw'>;

/** A body on four paws, running lines, the head turned half to us. */
function body(figure: Figure, { main, belly, power }: Hide, { tail, behind, head, marks = '' }: Coat) {
  const { pen } = figure;
  const s = solid(pen);
  // The limbs, tail and head hang from the hip, so a pose that moves it carries the whole beast.
  // Each pivot lies near the top of its part: legFar turns at 26 -40, and its leg is drawn around
  // x = 28 from about -46 down.
  figure.bone('hip', 'root', 0, -42);
  figure.bone('tail', 'hip', -46, -54, 0.45);
  figure.bone('hindFar', 'hip', -22, -42);
  figure.bone('legFar', 'hip', 26, -40);
  figure.bone('hindNear', 'hip', -36, -42);
  figure.bone('legNear', 'hip', 10, -40);
  figure.bone('head', 'hip', 22, -68);
  // Two short lines divide the paw. The hind leg passes x - 3 because its paw reaches only to x +
  // 13, where the fore paw reaches x + 17.
  const toes = (x: number) => pen.stroke(`M${x + 5} -1V-6M${x + 10} -1V-6`, INK, 1.5, 0.8);
  const fore = (x: number, c: string) => s(`M${x - 9} -46Q${x + 10} -50 ${x + 10} -34L${x + 7} -13Q${x + 18} -11 ${x + 17} 0H${x - 7}L${x - 6} -16Z`, c, pen.flat(`M${x - 14} -9H${x + 22}V4H${x - 14}Z`, belly) + toes(x), 2.8);
  const hind = (x: number, c: string) => s(`M${x - 14} -50C${x + 4} -62 ${x + 20} -48 ${x + 14} -32L${x + 3} -17Q${x + 14} -12 ${x + 13} 0H${x - 9}L${x - 9} -16C${x - 20} -26 ${x - 20} -40 ${x - 14} -50Z`, c, pen.flat(`M${x - 14} -9H${x + 22}V4H${x - 14}Z`, belly) + toes(x - 3), 2.8);
  figure.slot('tail', 'tail', tail);
  // Far legs are darkened by 0.28 and set off from the near ones, -20 against -36 behind and 28
  // against 10 in front, so that the pairs stay apart to the eye.
  figure.slot('hindFar', 'hindFar', hind(-20, dim(main, 0.28)));
  figure.slot('legFar', 'legFar', fore(28, dim(main, 0.28)));
  // The marks come after the belly inside the same outline, so stripes lie over the pale underside
  // and end at the body's rim.
  figure.slot('body', 'hip', s('M-50 -50C-52 -74 -26 -74 -4 -71C18 -76 42 -78 44 -54C44 -34 30 -26 14 -28C0 -36 -18 -34 -30 -32C-42 -32 -50 -38 -50 -50Z', main, pen.flat('M-40 -26C-20 -44 0 -40 16 -36Q40 -40 50 -52V-10H-40Z', belly) + marks));
  figure.slot('hindNear', 'hindNear', hind(-36, main));
  figure.slot('legNear', 'legNear', fore(10, main));
  // Ears and mane go first in the same picture: the head covers their roots, and they turn with
  // it.
  figure.slot('head', 'head', behind + head);
  // The eyes have a slot of their own so that the idle animation can switch them without touching
  // the head. Their places are fixed, so each head has to be drawn to suit 18 -88 and 48 -88.
  figure.slot('eyes', 'head', eyes(pen, power, [18, -88, 6], [48, -88, 5.4]));
}

/**
 * Everything is measured from y, so nose, mouth and fangs move as one: at -72 the nose begins
 * around -80 and the fangs end at -59.
 */
const muzzle = (pen: Pen, belly: string, y = -72) =>
  solid(pen)(oval(38, y, 16, 11), lit(belly, 0.3), '', 2) + pen.solid(`M31 ${y - 8}Q38 ${y - 12} 46 ${y - 8}Q44 ${y - 1} 38 ${y - 1}Q32 ${y - 2} 31 ${y - 8}Z`, '#2e1c26', { line: 1, edge: 1 }) +
  pen.stroke(`M38 ${y - 1}V${y + 3}Q32 ${y + 8} 27 ${y + 4}M38 ${y + 3}Q44 ${y + 8} 50 ${y + 4}`, INK, 2.2) + pen.flat(`M29 ${y + 5}L31 ${y + 13}L35 ${y + 6}Z`, '#ffffff') + pen.flat(`M42 ${y + 6}L46 ${y + 13}L48 ${y + 5}Z`, '#ffffff');
/**
 * The inner ends are 5 lower than the outer ones, which makes the scowl, and they stay just above
 * the eyes.
 */
const frown = (pen: Pen, colour: string) => pen.stroke('M8 -100L25 -95M58 -100L43 -95', dim(colour, 0.6), 3.8);

/** Beasts on four paws. */
export const pawed = {
  wolf: {
    ...common,
    coat: '#7f8aa4',
    draw(figure, hide) {
      const { pen } = figure;
      const s = solid(pen);
      const { main, belly } = hide;
      // One ear serves both sides: m = -1 mirrors it. The first ear is given the darker colour to
      // set it back.
      const ear = (x: number, m: number, c: string) => pen.at(x, -104, s('M-10 8L-8 -26L13 2Z', c, pen.flat('M-5 6L-5 -15L7 3Z', '#e89a94'), 2.2), 0, [m, 1]);
      body(figure, hide, {
        tail: s('M-42 -48C-60 -46 -84 -58 -88 -86Q-78 -76 -70 -78Q-70 -70 -60 -70Q-48 -68 -40 -60Z', main, pen.flat('M-96 -92H-66L-78 -64Z', belly), 3),
        behind: ear(12, 1, dim(main, 0.15)) + ear(54, -1, main) + s('M0 -88L-14 -76L-5 -72L-14 -58L2 -60L2 -46L18 -54L36 -44L50 -54L64 -50L64 -62L76 -66L66 -74L74 -82Z', dim(main, 0.22), '', 2.4),
        head: s('M0 -86C0 -114 64 -116 66 -86L72 -74L60 -70C54 -58 22 -58 12 -68L-4 -72Z', main, pen.flat('M-6 -74C10 -80 20 -72 32 -88L36 -88C48 -72 58 -80 76 -76V-50H-6Z', belly) + pen.stroke('M34 -114V-100', dim(main, 0.35), 5)) + muzzle(pen, belly) + frown(pen, main),
        marks: range(4).map((i) => pen.stroke(`M${-34 + i * 15} -72l5 8`, dim(main, 0.35), 2.4)).join(''),
      });
    },
  },
  fox: {
    ...common,
    coat: '#e2803a',
    draw(figure, hide) {
      const { pen } = figure;
      const s = solid(pen);
      const { main, power } = hide;
      const white = mix('#fff6ea', power, 0.06);
      const ear = (x: number, m: number, c: string) => pen.at(x, -102, s('M-12 8C-14 -18 -8 -36 -2 -42C10 -30 16 -12 14 2Z', c, pen.flat('M-12 -24H16V-46H-12Z', '#3a2430') + pen.flat('M-6 6L-3 -20L8 2Z', '#f6b6a6'), 2.2), 0, [m, 1]);
      // The brush turns about -44 -52, close to the tail's bone, so that several can fan out from
      // one root.
      const brush = (turn: number, c: string) => pen.at(-44, -52, s('M4 6C-26 10 -56 -6 -58 -40C-58 -62 -44 -74 -34 -78C-24 -60 -16 -58 -14 -40C-10 -22 2 -14 4 6Z', c, pen.flat('M-70 -48Q-52 -58 -40 -46Q-28 -56 -10 -52V-90H-70Z', white)), turn);
      // White replaces the belly colour for the body too, which gives the fox white paws. A name
      // with 九尾, 王 or 仙 adds two darker brushes behind the usual one, three in all.
      body(figure, { ...hide, belly: white }, {
        tail: (/九尾|王|仙/.test(hide.name) ? brush(46, dim(main, 0.12)) + brush(-34, dim(main, 0.16)) : '') + brush(8, main),
        behind: ear(10, 1, dim(main, 0.12)) + ear(56, -1, main),
        head: s('M2 -90C4 -114 62 -116 64 -90C66 -80 80 -74 84 -70C70 -62 54 -54 38 -54C22 -54 -2 -60 -16 -68C-8 -74 0 -80 2 -90Z', main, pen.flat('M-20 -70C4 -84 22 -82 34 -70C46 -82 64 -84 88 -72V-44H-20Z', white)) + pen.solid('M33 -73Q38 -77 44 -73Q42 -67 38 -67Q34 -68 33 -73Z', '#2e1c26', { line: 1, edge: 1 }) + pen.stroke('M38 -67V-64Q32 -59 27 -63M38 -64Q44 -59 50 -63', INK, 2.2) + frown(pen, main),
      });
    },
  },
  /** Tigers, leopards and lions, as the name says. */
  cat: {
    ...common,
    coat: '#eda23c',
    draw(figure, hide) {
      const { pen } = figure;
      const s = solid(pen);
      const { main, belly, name, power } = hide;
      const isLion = /狮/.test(name);
      const dark = mix(dim(main, 0.75), '#2a1a24', 0.5);
      const ear = (x: number) => s(oval(x, -108, 10, 10), main, pen.flat(oval(x, -107, 5, 5), '#f0a898'), 2.4);
      const mane = mix(dim(main, 0.35), '#a03a1c', 0.4);
      const stripes = range(5).map((i) => pen.stroke(`M${-42 + i * 16} -80Q${-36 + i * 16} -64 ${-42 + i * 16} -50`, dark, 4.6)).join('');
      // Nine spots, 10 apart, alternate between heights -66 and -52, which gives two staggered
      // rows.
      const spots = range(9).map((i) => pen.stroke(oval(-42 + i * 10, -66 + (i % 2) * 14, 3.4, 2.8), dark, 2.6)).join('');
      // Stripes are the default for any name that says neither 狮 nor 豹. Where both occur the lion
      // wins, since isLion is asked first wherever it matters.
      const hasStripes = !isLion && !/豹/.test(name);
      const onHead = isLion ? '' : hasStripes ? pen.stroke('M26 -112H40M25 -107H41M26 -102H40M33 -112V-102M-2 -92L8 -90M-2 -84L7 -84M70 -92L60 -90M70 -84L61 -84', dark, 2.8) : [[24, -108], [36, -111], [46, -106], [6, -92], [62, -92]].map(([x, y]) => pen.flat(oval(x!, y!, 2.8), dark)).join('');
      // The mane is a zigzag of 14 points: each step puts a corner on the inner ring, 38 by 35,
      // and one half a step on upon the outer ring, 53 by 48. The first pair is 38 0 and about
      // 51.7 10.7. A name with 王 also puts a gem on the forehead.
      body(figure, hide, {
        tail: pen.tube('M-44 -54C-72 -46 -90 -66 -82 -92', main, 9, 2.4) + (isLion ? s('M-84 -86C-98 -96 -92 -114 -78 -118C-70 -108 -70 -94 -76 -86Z', mane, '', 2) : [0, 1, 2].map((i) => pen.stroke(`M${-70 - i * 7} ${-52 - i * 13}l-6 -6`, dark, 4)).join('')),
        behind: isLion ? pen.at(33, -82, s(`${range(14).map((i) => { const a = (i / 14) * 6.283; const b = a + 0.224; return `${i ? 'L' : 'M'}${Math.cos(a) * 38} ${Math.sin(a) * 35}L${Math.cos(b) * 53} ${Math.sin(b) * 48}`; }).join('')}Z`, mane, pen.stroke(oval(0, 0, 40, 36), lit(mane, 0.3), 2.4))) : '',
        head: ear(6) + ear(60) + s('M-2 -84C-4 -116 70 -116 68 -84C66 -62 50 -54 33 -54C16 -54 0 -62 -2 -84Z', main, pen.flat(oval(34, -60, 28, 16), belly) + onHead) + muzzle(pen, belly) + pen.stroke('M14 -70L2 -72M14 -66L3 -64M60 -70L72 -72M60 -66L71 -64', '#ffffff', 1.6) + frown(pen, main) + (/王/.test(name) ? pen.gem(33, -110, 6, power, { sides: 6, line: 1.6 }) : ''),
        marks: isLion ? '' : hasStripes ? stripes : spots,
      });
    },
  },
} satisfies Record<string, Beast>;
