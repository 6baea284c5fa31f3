import type { SourceWarePos } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';

export const NONE = -Infinity;

/** Free chips, gathered once to answer for many places. */
export class FreeChips {
  /** How many there are, by rarity. */
  readonly counts: Record<number, number> = {};
  /** The best score, by sub-kind and rarity. */
  private readonly best = new Map<number, Map<number, number>>();

  constructor(chips: readonly BagItemInfo[]) {
    for (const { ItemNo, Amount, Appreisal = 0 } of chips) {
      const { SubKind, Rare } = Conf.ItemData[ItemNo]!;
      const scores = this.best.get(SubKind) ?? new Map<number, number>();
      this.best.set(SubKind, scores.set(Rare, Math.max(Appreisal, scores.get(Rare) ?? NONE)));
      this.counts[Rare] = (this.counts[Rare] ?? 0) + Amount;
    }
  }

  /** The best score among those that may go to a place, or `NONE`. */
  bestFor({ SubKind, Rare = 0 }: SourceWarePos): number {
    let best = NONE;
    for (const [rare, score] of this.best.get(SubKind) ?? []) if (rare >= Rare) best = Math.max(best, score);
    return best;
  }
}
