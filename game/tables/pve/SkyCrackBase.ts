import type { Id, Int } from '../kinds';

/** The sky crack, whose map is new each month. */
export interface SkyCrackBase {
  HelpId: Id<'RuleData'>;
  /** So many layers must be cleared before battles can be left out. */
  SkipBattle: Int;
  /** How long the curtain stays then, in seconds. */
  SkipBttleTime: Int;
  /** The treasures open after so many passes of the first layer, as players read it. */
  FrePassNo: Int;
  /** Each day brings so many challenges, up to the most that can wait. */
  AddBattleCnt: Int;
  MaxBattleCnt: Int;
  /** So often in a period other treasures can be asked for. */
  FreBoxCnt: Int;
  /** So many milliseconds the road needs for two screens. */
  BgMoveTime: Int;
}

export type Table = SkyCrackBase;
