import type { ById, Int } from '../kinds';

/** What equipment sells for: by its rarity, then by its star. */
export interface EquipSell {
  /** In gold. */
  count: Int;
  /** What the sale window calls this rarity; the first star says it. */
  selTxt?: string;
}

export type Table = ById<ById<EquipSell>>;
