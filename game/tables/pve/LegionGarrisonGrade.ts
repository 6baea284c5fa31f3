import type { Int } from '../kinds';

/** The grades of a station of the legion. */
export interface LegionGarrisonGrade {
  /** Stamps a minute. */
  StampOut: Int;
}
