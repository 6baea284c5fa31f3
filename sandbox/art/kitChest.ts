/*
 * Builds a kit piece for a chest by joining strings back to front, lid, body, rim and lock, so
 * that each later part covers what lies under it.
 */
import { dim, GOLD, lit } from './colours';
import type { KitPiece } from './KitPiece';
import { box, type Pen } from './Pen';

const WOOD = '#b5582f';
const INSIDE = '#4a2416';

const bands = (pen: Pen) => pen.flat(box(20, 0, 10, 100), GOLD) + pen.flat(box(66, 0, 10, 100), GOLD);

/** A chest that waits on a bar; an open one is empty. */
export const chest = (isOpen: boolean, wood = WOOD): KitPiece => ({
  width: 96,
  height: 96,
  draw(pen) {
    const lid = isOpen
      ? pen.solid('M12 46Q10 10 48 10Q86 10 84 46Z', dim(wood, 0.2), { edge: 3, inside: bands(pen) }) +
        pen.solid('M17 46Q18 24 48 24Q78 24 79 46Z', INSIDE, { edge: 0 })
      : pen.solid('M10 50Q10 18 48 18Q86 18 86 50Z', wood, { edge: 4, inside: bands(pen) });
    const lock = isOpen ? '' : pen.solid('M38 46H58V62Q48 72 38 62Z', lit(GOLD, 0.25), { edge: 2 }) + pen.gem(48, 56, 5, '#d2463c', { sides: 6, line: 1.4 });
    // The gold rim spans y 46 to 55 and so hides the seam at 50, where a closed lid meets the
    // body. The lock comes last, to lie over both.
    return lid +
      pen.solid(box(10, 50, 76, 36, 6), wood, { edge: 4, inside: pen.stroke('M8 62H88M8 74H88', dim(wood, 0.4), 2, 0.6) + bands(pen) }) +
      pen.solid(box(7, 46, 82, 9, 3), GOLD, { edge: 2 }) + lock;
  },
});
