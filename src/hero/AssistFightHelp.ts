/** The place of the assist in a line-up, behind the five who fight. */
const ASSIST = 6;

/** Knows the assists of line-ups. */
export class AssistFightHelp {
  /** 1 for the assist, 0 for those who fight. */
  static getTypeByPos(pos: number): number {
    return pos === ASSIST ? 1 : 0;
  }
}
