import type { role } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GiftType, VipConfigHelp } from './VipConfigHelp';

export type VipRecord = role.S2c_Vip_UI;

/** What the player has of his VIP levels. */
export class VipModel extends BaseModel {
  /** The last full record. */
  allData: VipRecord | null = null;
  /** The level that the page shows. */
  curVipId = 0;
  /** The noble gifts that he has, by their numbers. */
  gifts: readonly number[] = [];

  setAll(record: VipRecord): void {
    this.allData = record;
    this.gifts = record.noble_gifts;
    this.dispatch('VIPUIBACK', record);
  }

  setGifts(gifts: readonly number[]): void {
    this.gifts = gifts;
    this.dispatch('VIPLIBAOBACK');
  }

  /** Has he reached the level, and not taken a noble gift that is free there? */
  checkCurVipCanGet(level: number): boolean {
    return RoleModel.ins().getAttrValue(RoleAttr.Vip) >= level &&
      VipConfigHelp.getGifts(level).some(({ No, giftType }) => giftType === GiftType.FREE && !this.gifts.includes(No));
  }
}
