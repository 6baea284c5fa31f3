import type { ById, Int } from '../kinds';

/** Who can have a soul disk. */
export interface GodSoulConf {
  /** Heroes whose highest star rank reaches this one. */
  HeroRare: Int;
  /** From which star rank on the disk is open. */
  OpenCondition: { Rare: Int };
  /** What it costs to set a piece back, by its rarity. */
  ResetCost: ById<Int>;
}

export type Table = GodSoulConf;
