import type { sent } from '../../build/types/messages';

/** Of a prepared account: the plates of the first two heroes. */
export const PLATE_GRADES: Readonly<Record<number, number>> = { 1: 4, 2: 1 };

/** What they wear: the item, the hero, the place and the level. */
const WORN = [
  [160014, 1, 1011, 4], [160015, 1, 1012, 3], [160016, 1, 1013, 5],
  [160019, 1, 1021, 2], [160013, 1, 1022, 6], [160020, 1, 1024, 1],
  [160021, 1, 1031, 3], [160022, 1, 1033, 1],
  [160010, 2, 1011, 1], [160011, 2, 1013, 2],
] as const;

export function wearSouls(items: readonly sent.item.ItemInfo[]): void {
  for (const [no, hero, Pos, Streng] of WORN) {
    const piece = items.find(({ ItemNo, WearId }) => ItemNo === no && !WearId)!;
    Object.assign(piece, { WearId: `${hero}`, Pos, Streng });
  }
}
