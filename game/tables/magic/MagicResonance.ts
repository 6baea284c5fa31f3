import type { Id, Int } from '../kinds';

/** Two magic wares that strengthen each other. */
export interface MagicResonance {
  MagicNo1: Id<'MagicData'>;
  MagicNo2: Id<'MagicData'>;
  /** The star that both must have. */
  NeedStarlv: Int;
  /** What the box gets, and what every hero gets. */
  MagicBoxAttrNo: Id<'MagicBaseAttr'>;
  HeroAttrNo: Id<'MagicBaseAttr'>;
}
