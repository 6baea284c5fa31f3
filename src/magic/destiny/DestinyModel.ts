import type { destiny } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import type { BagItemInfo, WashedAttr } from '../../records/BagItemInfo';
import { RoleModel } from '../../role/RoleModel';
import { DestinyHelper } from './DestinyHelper';

/** Writes what has become of destiny into the bag, and announces it. */
export class DestinyModel extends BaseModel {
  /** The hero whose destiny is on the screen. */
  heroId = 0;
  /** The piece that its window shows. */
  itemInfo: BagItemInfo | null = null;

  override onInitAssociatedRP(): void {
    const heroes = HeroModel.ins(), bag = BagModel.ins();
    this.associated(
      () => heroes.postDestinyUpStar(), ...bag.on('BAG_ALL_INFO_BACK', 'BAG_EQUIP_INFO_CAHNGE'), ...RoleModel.ins().on('ATTRS_CHANGED'),
    );
  }

  /** The same as the bag has it now. */
  get current(): BagItemInfo | null {
    return BagModel.ins().getBagInfoById(this.itemInfo?.Id ?? 0) ?? this.itemInfo;
  }

  @post
  postWear(reply: destiny.S2c_destiny_Wear) {
    return reply;
  }

  @post
  postOff(reply: destiny.S2c_destiny_takeoff) {
    return reply;
  }

  @post
  postUpStar(reply: destiny.S2c_destiny_UpStar) {
    const { equip_id, DestinyStar, ainfo } = reply;
    if (!this.change(equip_id, { DestinyStar, shufAttr: ainfo ?? [] })) return false;
    Vopen('DestinyUpStarSucView', reply);
    return reply;
  }

  @post
  postWash(reply: destiny.S2c_destiny_shuffle) {
    return this.change(reply.equip_id, { shufAttr: reply.ainfo ?? [] }) && reply;
  }

  /** These places stay when the others are washed. */
  postLock({ equip_id, locks = [] }: destiny.S2c_destiny_locks): void {
    const { shufAttr = [] } = BagModel.ins().getBagInfoById(equip_id)?.DestinyInfo ?? {};
    this.change(equip_id, { shufAttr: shufAttr.map((attr) => ({ ...attr, lock: locks.includes(attr.no) ? 1 : 0 })) });
  }

  /** The heroes whose destiny can gain a star. */
  postUpstar(): Record<string, true> {
    const ripe: Record<string, true> = {};
    for (const { ItemNo, WearId, DestinyInfo } of DestinyHelper.getDestinyEquips()) {
      const list = WearId && DestinyHelper.getMaterial(ItemNo, DestinyInfo?.DestinyStar ?? 0)?.list;
      if (list && list.every(({ have, need }) => have >= need)) ripe[WearId] = true;
    }
    return ripe;
  }

  /** Is the piece still there? */
  private change(id: number, now: { DestinyStar?: number; shufAttr: readonly WashedAttr[] }): boolean {
    const piece = BagModel.ins().getBagInfoById(id);
    if (piece) piece.DestinyInfo = { DestinyStar: 0, ...piece.DestinyInfo, ...now };
    return !!piece;
  }
}
