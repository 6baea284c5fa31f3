import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';

interface Standing {
  /** Cards of several camps stand in none. */
  camp: number | null;
  rarity: number;
  grade: number;
  no: number;
}

function standingOf(entry: HeroItemInfo): Standing {
  if (HeroUpRareCostItem.isCostItem(entry, true)) {
    const { Camp: camps, Rarity: rarity = 0 } = entry;
    return { camp: camps.length === 1 ? camps[0]! : null, rarity, grade: 1, no: 0 };
  }
  const { Camp = 0, Rarity = 0 } = entry.config ?? {};
  return { camp: Camp, rarity: Rarity, grade: entry.Grade, no: entry.HeroNo };
}

/** The order of heroes and cards in the lists of star ranks: by camp, the noblest and strongest first. */
export function heroOrder(a: HeroItemInfo, b: HeroItemInfo): number {
  const [one, other] = [standingOf(a), standingOf(b)];
  if (one.camp === null || other.camp === null) return 0;
  return one.camp - other.camp || other.rarity - one.rarity || other.grade - one.grade || one.no - other.no;
}

/** The order of a picker: what costs the player least comes first. */
export function pickOrder(a: HeroItemInfo, b: HeroItemInfo): number {
  const rarityOf = (entry: HeroItemInfo) => entry.config?.Rarity ?? 0;
  return a.Rare - b.Rare || rarityOf(a) - rarityOf(b) || (a.Grade || 0) - (b.Grade || 0) || heroOrder(a, b);
}
