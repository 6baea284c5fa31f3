import type { Id, Int } from '../kinds';

/** The hall of inheritance. */
export interface JadeThroneCnf {
  /** So many heroes of that level or a higher one break it through. */
  BreakHeroCount: Int;
  BreakHeroGrade: Int;
  /** Diamonds that end the cool-down of a slot, which takes so many seconds. */
  ClearSlotCD: Int;
  SlotCD: Int;
  /** So many heroes of that star rank open the increase. */
  EnhanceHeroCount: Int;
  EnhanceHeroRare: Int;
  /** The furnace makes a crystal of so much hero experience in so many seconds, and holds so many at a time. */
  CrystalItem: Id<'ItemData'>;
  CrystalExp: Int;
  CrystalTime: Int;
  CrystalMax: Int;
}

export type Table = JadeThroneCnf;
