import type { Art, Int } from '../kinds';

/** The fate temples. */
export interface FateTempleListCnf {
  ButtonBg: Art<'{}', string>;
  /** What it brings, as styled text. */
  RewardDes: string;
  /** When it is closed, as players read it, and the weekdays of that: 1 for Monday to 7. */
  OpenDesc: string;
  Closed: Int[];
}
