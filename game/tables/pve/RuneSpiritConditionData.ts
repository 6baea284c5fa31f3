import type { ById, Int } from '../kinds';

/** So many heroes of a kind must fight. */
export interface LineupNeed {
  /** What `Which` is: 1 a camp, 2 a career, 3 a hero, 4 a star rank or more. */
  Kind: Int;
  Which: Int;
  AtLeast: Int;
}

/** The rules that the line-ups against the rune spirits must keep. */
export interface RuneSpiritConditionData {
  Desc: string;
  Needs: LineupNeed[];
}

export type Table = ById<RuneSpiritConditionData>;
