import type { RankReward } from '../../ui/rank/RankReward';

interface Band {
  /** Its last place. */
  readonly Rank: number;
  readonly RewardNo: number;
}

/** The places of each row: from behind the row before it to its own rank. The first row is for its rank alone. */
export function bandsOf(rows: Readonly<Record<number, Band | undefined>>): RankReward[] {
  let last = 0;
  return Object.values(rows).flatMap((row) => {
    if (!row) return [];
    const { Rank, RewardNo: rewId } = row, isOne = !last || Rank <= last + 1, start = isOne ? Rank : last + 1;
    last = Rank;
    return { start, ...(!isOne && { end: Rank }), rewId };
  });
}
