import type { ClubSkillCnf, ClubSkillNodeData } from '../../../build/types/tables';
import type { Attrs } from '../../records/HeroItemInfo';

/** What lighting a node of that level costs; nothing beyond the last level. */
export function priceAt({ MaxLevel, Coin, CoinStep, ClubCash, ClubCashStep }: ClubSkillCnf, level: number) {
  if (level < 1 || level > MaxLevel) return null;
  return { Coin: Coin + CoinStep * (level - 1), ClubCash: ClubCash + ClubCashStep * (level - 1) };
}

/** What a wheel gives to each hero of its career: a node counts once for each level on which it was lit. */
export function attrsAt(nodes: readonly ClubSkillNodeData[], level: number, next: number): Attrs {
  const attrs: Attrs = {};
  nodes.forEach(({ Attr, Value }, i) => {
    attrs[Attr] = (attrs[Attr] ?? 0) + Value * (level - 1 + Number(i + 1 < next));
  });
  return attrs;
}

/** Of what was spent on a wheel, so much comes back. */
export const backOf = ({ BackRate }: ClubSkillCnf, spent = 0): number => Math.floor((spent * BackRate) / 100);
