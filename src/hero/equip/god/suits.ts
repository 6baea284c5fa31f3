import { Conf } from '../../../framework/config/Conf';
import type { Attrs } from '../../../records/HeroItemInfo';

/** What so many pieces of a suit and of a rarity bring. */
export interface SuitBonus {
  suit: number;
  rare: number;
  suitNum: number;
  Attrs?: Attrs;
  ExSkill?: number;
  isActive: boolean;
}

type Piece = { ItemNo: number };

const higher = (a: number, b: number) => b - a;

/** What a suit brings at a rarity, by the number of pieces. */
export function bonusesOf(suit: number, rare: number): SuitBonus[] {
  const rows = Object.entries(Conf.XinghunSuitPackAttr[suit]?.[rare] ?? {});
  return rows.map(([suitNum, row]) => ({ ...row, suit, rare, suitNum: Number(suitNum), isActive: false }));
}

/**
 * What these pieces bring together. Of each number of pieces only the best rarity counts that so many have reached; what
 * none has reached is told for the rarity of the best piece.
 */
export function suitBonuses(pieces: readonly Piece[]): SuitBonus[] {
  const suits = new Map<number, number[]>();
  for (const { ItemNo } of pieces) {
    const { Star = 0, Rare = 0 } = Conf.ItemData[ItemNo] ?? {};
    if (Conf.XinghunSuitPackAttr[Star]) suits.set(Star, [...(suits.get(Star) ?? []), Rare].sort(higher));
  }
  return [...suits].flatMap(([suit, rares]) => (
    bonusesOf(suit, rares[0]!).map((bonus) => {
      const reached = rares[bonus.suitNum - 1];
      const best = reached && bonusesOf(suit, reached).find(({ suitNum }) => suitNum === bonus.suitNum);
      return best ? { ...best, isActive: true } : bonus;
    })
  ));
}
