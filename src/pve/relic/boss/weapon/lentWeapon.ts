import { Vopen } from '../../../../framework/view/ViewMgr';
import { ExclusiveEquipHelper } from '../../../../hero/equip/exclusive/ExclusiveEquipHelper';
import type { BagItemInfo } from '../../../../records/BagItemInfo';
import type { HeroItemInfo } from '../../../../records/HeroItemInfo';

/** A weapon at the level that it has in the relic tower. */
export type LentWeapon = BagItemInfo & { SkyExclusiveGrade?: number };

const AT_GRADE = 4;

/** The exclusive weapon of a hero as the relic tower makes it; nothing where he has none. */
export function lentWeapon({ HeroNo, Id }: HeroItemInfo, level: number): LentWeapon | undefined {
  const weapon = ExclusiveEquipHelper.getExclusive(HeroNo, Id);
  return weapon && Object.assign(weapon, { SkyExclusiveGrade: level });
}

/** Its tip. */
export function showWeapon(hero: HeroItemInfo, level: number): void {
  const weapon = lentWeapon(hero, level);
  if (weapon) Vopen('TipExclusiveEqu', weapon, AT_GRADE);
}
