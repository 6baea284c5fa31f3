/*
 * Draws a banner and, as a separate string, the sign for it, both chosen by one number that counts
 * from 1.
 */
import { dim, GOLD, lit, WOOD } from './colours';
import type { Pen } from './Pen';
import { drawSign, type SignName } from './skills/signs';

const CLOTHS = ['#b8383a', '#3f6fb8', '#3a8a62', '#7a4ab0', '#c87a2a', '#3a3a62'];
const SIGNS: readonly SignName[] = ['swords', 'dragon', 'sun', 'wings', 'fire', 'wave', 'star', 'moon'];

/** A banner that hangs from its spear, in a field of 120 by 140. */
export function drawLegionFlag(pen: Pen, no: number): string {
  // The number wraps round, so 7 has the cloth of 1. With 6 cloths and 8 signs, the same pair
  // returns after 24. A 0 would give the index -1, where there is no colour.
  const cloth = CLOTHS[(no - 1) % CLOTHS.length]!, shape = 'M14 18H106V112L60 134L14 112Z';
  return pen.tube('M4 16H116', WOOD, 9, 2.4) + pen.ball(5, 16, 6, GOLD, 2) + pen.ball(115, 16, 6, GOLD, 2) +
    pen.solid(shape, cloth, { line: 2.8, edge: 4, paint: pen.blend(90, lit(cloth, 0.25), cloth, dim(cloth, 0.3)) }) +
    pen.stroke('M22 24V108L60 125L98 108V24', GOLD, 3.4, 0.95);
}

/** What stands on the cloth. */
export const drawLegionSign = (pen: Pen, no: number): string => drawSign(pen, SIGNS[(no - 1) % SIGNS.length]!, '#f6d88a');
