import { feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

const ALL_SERVERS = 1002;

/** Leads to the auctions: to that of all servers while it is open, or else to that of the guild. */
export class AuctionIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    return super.isShowRP || !!feature('AuctionModel')?.isInvited;
  }

  override viewOpen(): void {
    const isOfAll = feature('AuctionModel')?.iconStateMap[ALL_SERVERS] || !RoleModel.ins().getAttrValue(RoleAttr.ClubId);
    if (isOfAll) Vopen('AuctionView', 1);
    else Vopen('AuctionView');
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, 'AuctionModel.postInvited');
  }
}
