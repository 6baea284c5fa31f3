/*
 * Hands each pushed gift to the side whose player receives it. Gifts are dropped, not kept for
 * later, while a replay is open or when the player wants only his own and this is from someone
 * else. The opening of a replay also stops both sides and empties their queues, so after it closes
 * only new gifts are seen.
 */
import type { Parts } from '../../../engine';
import type { ViewClass } from '../../../framework/view/View';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { PeakPart } from '../PeakPart';
import type { PeakGiftMessage } from './PeakGiftEffComponent';

/** By its name: its code may not be there. */
const REPLAY = 'PeakFightView';

const skin = {
  self: { is: 'Self', width: 580, height: 580, touchable: false, childrenTouchable: false },
  leftGift: { is: 'PeakGiftEffComponent', left: 0, top: 145 },
  rightGift: { is: 'PeakGiftEffComponent', right: 0, top: 145 },
} satisfies Parts;

/** Gifts that are given to the two who meet. None plays over a replay. */
export class PeakGiftEffView extends PeakPart<typeof skin> {
  static override skin: object = skin;
  /**
   * True while the replay view is open; kept up to date by the view manager's events.
   */
  private visitFight = false;

  setRoleInfo(left = 0, right = 0): void {
    const { leftGift, rightGift } = this.ui;
    leftGift.uid = left;
    rightGift.uid = right;
  }

  insertOneMsg(gift: PeakGiftMessage): void {
    // A gift whose receiver is on neither side is dropped as well.
    if (this.visitFight || (this.isOwnOnly && !RoleModel.checkSelfUid(gift.r_uid))) return;
    this.sides.find(({ uid }) => uid === gift.t_uid)?.insertOneMsg(gift);
  }

  protected override addEvents(): void {
    // Asked once at the start, since a replay may have opened before this part began to listen.
    this.visitFight = !!Vmgr.getView(REPLAY);
    this.observe(this.model.pushGiftMsg, (gift) => this.insertOneMsg(gift));
    this.refreshOn(this.shieldOthers, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
    this.addEUIEvent(Vmgr, 'open', ({ data }: { data?: ViewClass }) => {
      if (data?.name !== REPLAY) return;
      this.visitFight = true;
      for (const side of this.sides) side.shield();
    });
    this.addEUIEvent(Vmgr, 'close', ({ data }: { data?: ViewClass }) => {
      if (data?.name === REPLAY) this.visitFight = false;
    });
  }

  private get sides() {
    return [this.ui.leftGift, this.ui.rightGift];
  }

  /** Does the player want to see his own gifts alone? */
  private get isOwnOnly(): boolean {
    return !!RoleModel.ins().getAttrValue(RoleAttr.PlatformGiftShield);
  }

  private shieldOthers() {
    // Turning the setting on thins out the queues at once. Turning it off does not bring back what
    // was removed.
    if (this.isOwnOnly) for (const side of this.sides) side.shieldOther();
  }
}
