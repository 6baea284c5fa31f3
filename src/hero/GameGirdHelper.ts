/** Knows the grids of heroes. */
export class GameGirdHelper {
  /** Is it spent on them? */
  static checkIsGameGirdNeedItem(_itemNo: number): boolean {
    return false;
  }
}
