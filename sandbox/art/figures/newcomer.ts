import type { HeroRow } from './HeroLook';

/**
 * Somebody who is in no table yet, as the gallery asks for him: "武神-213" is his name with camp, career and rarity. A
 * monster has only a camp: "石头人-4".
 */
export function newcomer(id: string): (HeroRow & { name: string; isMonster: boolean }) | null {
  const [, name, camp, career, rarity] = /^(\p{Script=Han}+)-(\d)(?:(\d)(\d))?$/u.exec(id) ?? [];
  return name ? { id, name, camp: Number(camp), isMonster: !career, ...(career && { career: Number(career), rarity: Number(rarity) }) } : null;
}
