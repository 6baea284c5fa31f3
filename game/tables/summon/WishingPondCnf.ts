import type { ById, Id, Int } from '../kinds';

export interface WishingPondCnf {
  /** Who gives a hero of this rarity or a better one is asked first. */
  Rarity: Int;
  /** The rules of the pond, and of changing heroes. */
  Rule1: Id<'RuleData'>;
  Rule2: Id<'RuleData'>;
  /** Who may draw for star points. */
  MinVIP: Int;
  /** What changing heroes costs. */
  ItemNo: Id<'ItemData'>;
  /** What draws cost, by their kind. */
  Draw: ById<{ OneDraw: PondCost; TenDraw: PondCost }>;
}

export interface PondCost {
  itemNo: Id<'ItemData'>;
  amount: Int;
}

export type Table = WishingPondCnf;
