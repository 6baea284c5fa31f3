import { dim, INK, lit } from '../colours';
import { oval, type Pen } from '../Pen';
import type { HeroLook } from './HeroLook';

/** Head without hair, seen half from the side, looking to the right. */
export function drawFace(pen: Pen, look: HeroLook): string {
  const { skin } = look;
  const blush = pen.flat(oval(-9, -93, 6.5, 3.6), '#f2665a', 0.34) + pen.flat(oval(31, -93, 4.5, 3.4), '#f2665a', 0.34);
  const ear = pen.solid(oval(-27, -101, 5.5, 7.5), skin, { line: 2, edge: 1.5, inside: pen.stroke('M-29 -104Q-24 -102 -27 -97', dim(skin, 0.35), 1.6) });
  const head = pen.solid('M-29 -110C-31 -143 37 -145 37 -110C37 -93 24 -78 8 -77.5C-13 -77.5 -28 -91 -29 -110Z', skin, {
    line: 2.2,
    edge: 3,
    relief: 0.5,
    paint: pen.blend(60, lit(skin, 0.25), skin, dim(skin, 0.12)),
    inside: blush,
  });
  const nose = pen.stroke('M19.5 -97L21 -94.5L18.5 -94', dim(skin, 0.4), 1.4, 0.8);
  return ear + head + nose + mouth(pen, look);
}

function mouth(pen: Pen, { face, female }: HeroLook): string {
  const line = (d: string) => pen.stroke(d, '#7a2a2c', 2);
  switch (face) {
    case 0:
      return line('M12 -87Q17 -82.5 22 -87.5');
    case 1:
      return pen.solid('M12 -88.5Q18 -90 23 -88.5Q22 -81.5 17 -81.5Q13 -82 12 -88.5Z', '#b23a3e', { line: 1.4, edge: 0, paint: '#b23a3e', inside: pen.flat(oval(17.5, -81.5, 4, 2.6), '#f08a86') });
    case 2:
      return line(female ? 'M14 -86.5Q18 -84 21 -87' : 'M12 -85.5L21 -86.5');
    case 3:
      return line('M12 -87Q15 -83.5 17 -86.5Q19.5 -83.5 22.5 -87.5');
    default:
      return line('M13 -86Q18 -85 22.5 -89');
  }
}

/** Open, shut, and pressed shut by a blow. */
export function drawEyes(pen: Pen, { eyes, face, female, hair }: HeroLook): string[] {
  const tilt = face === 2 || face === 4 ? 3 : 0;
  const brow = dim(hair, 0.2);
  const brows =
    pen.stroke(`M-4 ${-118 - tilt * 0.4}Q4 -121.5 11 ${-118 + tilt}`, brow, 2.6) + pen.stroke(`M21.5 ${-118 + tilt}Q27 -121 32 ${-118 - tilt * 0.4}`, brow, 2.4);
  const eye = (x: number, w: number) =>
    pen.flat(oval(x, -103.5, w, 8.6), '#ffffff') +
    pen.flat(oval(x + 0.9, -103, w * 0.8, 8), pen.blend(90, dim(eyes, 0.65), eyes, lit(eyes, 0.45))) +
    pen.flat(oval(x + 1, -103.5, w * 0.4, 4.6), dim(eyes, 0.85)) +
    pen.flat(oval(x - w * 0.2, -107, w * 0.34, 2.5), '#ffffff') +
    pen.flat(oval(x + w * 0.45, -99, w * 0.2, 1.4), '#ffffff', 0.9);
  const lash = (x: number, w: number, out: number) =>
    pen.stroke(`M${x - w - 0.6} -106Q${x - w * 0.4} -113.5 ${x + w * 0.5} -112.4Q${x + w} -111.5 ${x + w + 0.8} -107`, INK, 2.8) +
    (female ? pen.stroke(`M${x + w * out} -108L${x + (w + 3.4) * out} -110.5`, INK, 2.2) : '');
  const open = brows + eye(4, 6.6) + eye(27, 5) + lash(4, 6.6, -1) + lash(27, 5, 1);
  const shut = brows + pen.stroke('M-2.5 -103Q4 -97.5 10.5 -103', INK, 2.8) + pen.stroke('M22 -103Q27 -98 32 -103', INK, 2.6);
  const hurt = pen.stroke('M-2 -109L8 -103.5L-2 -98', INK, 2.9) + pen.stroke('M32.5 -109L24 -103.5L32.5 -98', INK, 2.9);
  return [open, shut, hurt];
}

export function drawBeard(pen: Pen, { beard, hair }: HeroLook): string {
  const solid = (d: string) => pen.solid(d, hair, { line: 2, edge: 2.4, relief: 0.5 });
  const moustache = pen.stroke('M17 -90.5Q9 -92 5 -85', hair, 3.4) + pen.stroke('M18 -90.5Q25 -92 28.5 -86', hair, 3.2);
  if (beard === 1) return pen.stroke('M17 -90.5Q9 -92 4 -82Q3 -76 0 -72', hair, 2.6) + pen.stroke('M18 -90.5Q26 -92 28 -82Q29 -76 32 -73', hair, 2.6);
  if (beard === 2) return solid('M-10 -92Q2 -82 12 -84Q18 -80 24 -84Q30 -84 34 -94Q36 -66 14 -50Q-8 -66 -10 -92Z') + moustache;
  return solid('M8 -82Q17 -78 26 -82Q25 -70 17 -66Q10 -70 8 -82Z') + moustache;
}
