import { DAY } from '../../framework/util/seconds';

/** What the spirit tower counts. */
export const TowerYLConst = {
  FIGHT_TYPE: 21,
  /** The limited activity that it belongs to. */
  ACTIVITY: 23,
  /** On the last days of its week nobody is challenged any more. */
  LAST_DAYS: 2 * DAY,
  /** Won, fought for now, and above it; last the end of the tower. */
  TowerStatus: { PASS: 0, BATTLE: 1, UNLOCK: 2, TOP: 3 },
} as const;
