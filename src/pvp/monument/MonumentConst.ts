/** The rankings that have a meaning of their own; all others are those of camps. */
export const MonumentRank = {
  CAMPAIGN: 101, TOWER: 201, POWER: 301, ARENA: 401, GUILD: 501, STARS: 601, CROSS_POWER: 701, CROSS_GUILD: 801, LEGION: 901,
} as const;

const redNos: Readonly<Record<number, number>> = {
  1: 10401, 2: 10402, 3: 10403, 5: 10408, 6: 10409, 101: 10405, 201: 10406, 301: 10407, 601: 10410,
};

/** The page of the hall for each of its tabs. */
export const eMonRankTab = [1, 2, 3] as const;

export class MonumentConst {
  /** The red point of a ranking's rewards; some have none. */
  static getRedNo(rankId: number): number | undefined {
    return redNos[rankId];
  }
}
