/*
 * Decides which calls for attention the holy weapon of a hero shows. The two checks that cost
 * material share `seen` and `counts`: a call is silent once the player has looked, until the
 * amount in the bag differs from the one last noted.
 */
import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import type { BagItemInfo } from '../records/BagItemInfo';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { ItemKind, ItemSubKind } from '../records/itemKinds';
import { HoTemCnf } from './holy/HoTemCnf';
import { nextRare } from './holy/steps';

const { HOLY } = ItemSubKind;

/** What can be done with the holy weapons of heroes. What the player has seen waits until there is more material. */
export class HolyRed {
  seen: Record<number, Record<number, boolean>> = {};
  readonly counts: Record<number, Record<number, number>> = {};

  of(heroId: number) {
    const [worn] = BagModel.ins().getEquipArrByHeroIdAnSubKind(heroId, HOLY);
    return {
      1: !!worn && this.getHolyStreng(worn, heroId),
      2: !!worn && this.getHolyCha(worn, heroId),
      3: !worn && BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.EQUIP], [HOLY], true).length > 0,
      4: !!worn && HoTemCnf.refineRed(worn.ItemNo),
    };
  }

  getHolyStreng({ ItemNo, Streng = 0 }: BagItemInfo, heroId: number): boolean {
    // The row for the step after the present one; a weapon at its last step has none and never
    // calls.
    const next = Conf.PyxStrengData[ItemNo]?.[Streng + 1];
    if (!next) return false;
    const material = HoTemCnf.acCnf(ItemNo).ItemNo;
    const isOldEnough = RoleModel.ins().getAttrValue(RoleAttr.Grade) >= next.RoleGrade;
    // isNew must run before note, because note overwrites the count that isNew compares with.
    // While the player's grade is too low, the amount isn't noted.
    return this.isNew(heroId, material) && isOldEnough && this.note(heroId, material) >= next.NeedCnt;
  }

  getHolyCha(arm: BagItemInfo, heroId: number): boolean {
    const need = HoTemCnf.remoulCnf(arm.ItemNo)[nextRare(arm) ?? 0]?.NeedItem;
    return !!need && this.isNew(heroId, need.ItemNo) && this.note(heroId, need.ItemNo) >= need.Cnt;
  }

  /** Has the player not looked since there was another amount of it? */
  private isNew(heroId: number, material: number): boolean {
    const isChanged = BagModel.ins().getItemNum(material) !== this.counts[heroId]?.[material];
    // Kept in `seen`, not just answered, because the first check notes the new amount: a second
    // check on the same material finds no change but still finds the look undone.
    if (isChanged && this.seen[heroId]) this.seen[heroId][HOLY] = false;
    return !this.seen[heroId]?.[HOLY];
  }

  private note(heroId: number, material: number): number {
    return ((this.counts[heroId] ??= {})[material] = BagModel.ins().getItemNum(material));
  }
}
