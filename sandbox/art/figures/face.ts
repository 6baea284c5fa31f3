/*
 * Draws the parts of a hero's face as strings of art: the bare head with ear, nose and mouth, the
 * three states of the eyes, and the beard. They are separate so that the caller can layer them,
 * but share one set of fixed coordinates, with the eyes centred at y = -103. A shift in one part
 * therefore has to be matched in the others. The look's build, sex, beard and face number choose
 * between the variants.
 */
import { dim, INK, lit, mix } from '../colours';
import { oval, type Pen } from '../Pen';
import { BUILDS } from './builds';
import type { HeroLook } from './HeroLook';

const HEADS = {
  round: 'M-29 -110C-31 -143 37 -145 37 -110C37 -93 24 -78 8 -77.5C-13 -77.5 -28 -91 -29 -110Z',
  fine: 'M-28 -112C-31 -144 37 -146 36.5 -112C36 -95 26 -83 13 -76.5Q8 -75 2 -77C-14 -81 -27 -94 -28 -112Z',
  square: 'M-29 -113C-31 -144 37 -146 37.5 -113C37.5 -101 36 -90 30 -81Q18 -74 6 -75.5C-8 -76 -28 -92 -29 -113Z',
};

/** How high the eyes are: large ones are young. */
function eyeHeight({ build, female, beard }: HeroLook) {
  // These are half heights, used as the vertical radius of the eye. The order matters: a child
  // gets 9 before anything else is asked, so chin and beard count just for grown men.
  if (build === 'child') return 9;
  if (female) return 8.4;
  return BUILDS[build].chin === 'square' || beard === 'long' ? 5.6 : 6.8;
}

/** Head without hair, seen half from the side, looking to the right. */
export function drawFace(pen: Pen, look: HeroLook): string {
  const { skin, build, female } = look;
  const warm = female || build === 'child' ? 0.36 : 0.16;
  // The far cheek on the right is narrower, 4.5 against 6.5, because the head is half turned.
  const blush = pen.flat(oval(-9, -92, 6.5, 3.6), '#f2665a', warm) + pen.flat(oval(31, -92, 4.5, 3.4), '#f2665a', warm);
  const ear = pen.solid(oval(-27, -101, 5.5, 7.5), skin, { line: 2, edge: 1.5, inside: pen.stroke('M-29 -104Q-24 -102 -27 -97', dim(skin, 0.35), 1.6) });
  const shadow = pen.flat('M-34 -118Q-8 -108 6 -112Q24 -112 42 -104V-150H-34Z', mix(skin, '#a04a4a', 0.5), 0.28);
  const head = pen.solid(HEADS[BUILDS[build].chin], skin, { line: 2.2, edge: 3, relief: 0.5, paint: pen.blend(60, lit(skin, 0.3), skin, dim(skin, 0.12)), inside: shadow + blush });
  const nose = pen.stroke(female || build === 'child' ? 'M19.5 -96L21 -93.5L18.5 -93' : 'M19 -101Q23 -94 22 -93L18 -92.5', dim(skin, 0.42), 1.6, 0.85);
  // The ear comes first, so the head covers its inner edge; nose and mouth must follow the head or
  // it would hide them.
  return ear + head + nose + mouth(pen, look);
}

function mouth(pen: Pen, { face, female, build }: HeroLook): string {
  const line = (d: string) => pen.stroke(d, '#7a2a2c', 2.1);
  // Faces 0 to 3 have mouths of their own, and any other number falls to the default, which is
  // where face 4 ends up.
  switch (face) {
    case 0:
      return line('M12 -86.5Q17 -82 22 -87');
    case 1:
      return pen.solid('M12 -88Q18 -89.5 23 -88Q22 -81 17 -81Q13 -81.5 12 -88Z', '#b23a3e', { line: 1.4, edge: 0, paint: '#b23a3e', inside: pen.flat(oval(17.5, -81, 4, 2.6), '#f08a86') });
    case 2:
      return female ? pen.flat('M13.5 -86.5Q16 -88.5 17.8 -87Q19.8 -88.5 22 -86.8Q18 -81.6 13.5 -86.5Z', '#d8505a') : line('M12 -85L21 -86.5');
    case 3:
      return build === 'child' ? line('M12 -87Q15 -83.5 17 -86.5Q19.5 -83.5 22.5 -87.5') : line('M11 -86Q17 -81.5 23 -88');
    default:
      return female ? line('M13 -86Q17 -82.5 21.5 -87') : line('M13 -85.5Q18 -84.5 23 -88.5');
  }
}

/** Open, shut, and pressed shut by a blow. */
export function drawEyes(pen: Pen, look: HeroLook): string[] {
  const { eyes, face, female, hair } = look;
  const h = eyeHeight(look);
  // Holds for grown men alone, as their 5.6 and 6.8 lie under 7 while a boy has 9. Raising a man's
  // eye height to 7 or more would also thin his brows and level them.
  const isManly = !female && h < 7;
  const tilt = face === 2 || face === 4 || isManly ? 3.4 : 0;
  const brow = dim(hair, 0.25);
  const top = -103 - h;
  const thick = isManly ? 4.2 : 2.6;
  const y = top - (isManly ? 4.5 : 7);
  // The inner ends, at x = 11 and 21, sink by tilt while the outer ones rise by half of it, which
  // gives a stern look. For a man with h = 6.8, top is -109.8 and y is -114.3, so the brow runs
  // from -116 down to -110.9.
  const brows = pen.stroke(`M-5 ${y - tilt * 0.5}Q4 ${y - 3.2} 11 ${y + tilt}`, brow, thick) + pen.stroke(`M21 ${y + tilt}Q27 ${y - 3} 33 ${y - tilt * 0.5}`, brow, thick - 0.3);
  // Painted from back to front: white, iris, pupil, then a large and a small glint. Their sizes
  // are shares of w and h, so they follow the eye when it grows.
  const eye = (x: number, w: number) =>
    pen.flat(oval(x, -103, w, h), '#ffffff') +
    pen.flat(oval(x + 0.9, -102.6, w * 0.78, h * 0.94), pen.blend(90, dim(eyes, 0.65), eyes, lit(eyes, 0.5))) +
    pen.flat(oval(x + 1, -103, w * 0.38, h * 0.52), dim(eyes, 0.85)) +
    pen.flat(oval(x - w * 0.2, -103 - h * 0.42, w * 0.34, h * 0.29), '#ffffff') +
    pen.flat(oval(x + w * 0.45, -103 + h * 0.5, w * 0.2, h * 0.16), '#ffffff', 0.9);
  // The sign of out turns the lashes away from the nose: -1 for the eye on the left, 1 for the one
  // on the right.
  const lid = (x: number, w: number, out: number) =>
    pen.stroke(`M${x - w - 0.6} ${top + h * 0.72}Q${x - w * 0.4} ${top - 1.4} ${x + w * 0.5} ${top - 0.4}Q${x + w} ${top + 0.6} ${x + w + 0.8} ${top + h * 0.6}`, INK, 2.9) +
    (female ? pen.stroke(`M${x + w * out} ${top + 2.5}L${x + (w + 4) * out} ${top - 1}M${x + w * out * 0.8} ${top + 0.8}L${x + (w + 2) * out} ${top - 2.6}`, INK, 1.9) : '');
  const open = brows + eye(4, 6.6) + eye(27, 5) + lid(4, 6.6, -1) + lid(27, 5, 1);
  const shut = brows + pen.stroke('M-2.5 -103Q4 -97.5 10.5 -103', INK, 2.8) + pen.stroke('M22 -103Q27 -98 32 -103', INK, 2.6);
  const hurt = pen.stroke('M-2 -109L8 -103.5L-2 -98', INK, 2.9) + pen.stroke('M32.5 -109L24 -103.5L32.5 -98', INK, 2.9);
  // The order is a contract: poses choose by index, and those for blows and falls ask for show 2.
  return [open, shut, hurt];
}

export function drawBeard(pen: Pen, { beard, hair }: HeroLook): string {
  const strand = (d: string) => pen.stroke(d, dim(hair, 0.35), 1.7, 0.7);
  const solid = (d: string, inside = '') => pen.solid(d, hair, { line: 2, edge: 2.4, relief: 0.5, inside });
  // Two short strokes above the mouth.
  const moustache = pen.stroke('M15.5 -90.2Q11 -91.4 7.5 -88.6M20 -90.4Q24 -91.6 27 -89', INK, 4.6) + pen.stroke('M15.5 -90.2Q11 -91.4 7.5 -88.6M20 -90.4Q24 -91.6 27 -89', hair, 2.6);
  // The moustache is joined on after the beard so that it lies on top. It is stroked twice, ink at
  // 4.6 under hair at 2.6, which leaves an outline of 1 on either side. A beard of another kind,
  // such as none, gives an empty string.
  switch (beard) {
    case 'thin':
      return moustache;
    case 'full':
      return solid('M-20 -98Q-10 -86 4 -88Q16 -80 26 -88Q33 -88 36 -98Q40 -66 16 -56Q-14 -62 -20 -98Z', strand('M-8 -84Q0 -68 10 -62M8 -80Q12 -70 14 -60M26 -82Q24 -70 18 -62')) + moustache;
    case 'chin':
      return solid('M8 -81Q17 -77 26 -81Q25 -69 17 -64Q10 -69 8 -81Z') + moustache;
    case 'long':
      return solid('M-18 -98Q-8 -85 5 -87Q16 -79 26 -87Q33 -88 36 -98Q42 -72 34 -48Q28 -30 18 -14Q10 -28 0 -46Q-16 -70 -18 -98Z', strand('M-8 -84Q-2 -50 14 -24M8 -80Q10 -50 17 -24M26 -82Q28 -56 20 -28')) + moustache;
    default:
      return '';
  }
}
