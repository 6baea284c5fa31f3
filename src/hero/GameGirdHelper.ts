/** The grid of another player's hero: its rarity, and what its skills make stronger of all that he has learnt. */
interface OtherGrid {
  Rare: number;
  runes: readonly number[];
}

/** Knows the grids of heroes. */
export class GameGirdHelper {
  /** The effect around what a grid makes stronger, by the rarity of the grid. */
  static readonly GameGirdSmallEff: Readonly<Record<number, string>> = {};

  /** Is it spent on them? */
  static checkIsGameGirdNeedItem(_itemNo: number): boolean {
    return false;
  }

  /** Does the grid of a hero make that potential stronger? */
  static checkRuneSkillIsAct(_heroId: number, _itemNo: number): boolean {
    return false;
  }

  static disOtherGird(_gird: unknown): OtherGrid | null {
    return null;
  }
}
