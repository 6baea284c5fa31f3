/*
 * Passes the comments pushed by the server to the shared bullet channel and keeps that channel in
 * step with the player's shield. The attribute decides: showBullets opens or closes the channel
 * when it changes, and onBullets drops what arrives while it is shielded. The channel lives
 * outside this view, so leaving the stage has to empty it.
 */
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { BulletChatHelp } from '../../../social/bullet/BulletChatHelp';
import { BulletChatMgr } from '../../../social/bullet/BulletChatMgr';
import { ChatHelper } from '../../../social/chat/ChatHelper';
import type { bulletchat } from '../../../../build/types/messages';
import { StageUtils } from '../../../framework/view/StageUtils';
import { PeakPart } from '../PeakPart';

const CHANNEL = 7;
/** They fly between the names above and the cards below. */
const ABOVE = 134;
const BELOW = 484;

/** What those who watch write flies over the battle, unless the player has shielded himself from it. */
export class PeakBulletView extends PeakPart {
  private isShielded: boolean | undefined;

  protected override addEvents(): void {
    // Neither true nor false, so the first showBullets always gets past its comparison and sets
    // the channel up.
    this.isShielded = undefined;
    this.observe(this.model.pushNewBullet, (news: Partial<bulletchat.S2c_push_bulletchat>) => this.onBullets(news));
    this.refreshOn(this.showBullets, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.cleanBullets();
  }

  showBullets(): void {
    const isShielded = !!RoleModel.ins().getAttrValue(RoleAttr.PlatformBulletShield);
    // An update that leaves the shield as it was must not start the channel anew.
    if (isShielded === this.isShielded) return;
    this.isShielded = isShielded;
    BulletChatMgr.switch(CHANNEL, !isShielded);
    if (isShielded) return this.cleanBullets();
    // The lower edge follows the height of the stage: at 1280 the bullets fly between 134 and 796.
    const range = { topY: ABOVE, bottomY: StageUtils.ins().uiRootHeight - BELOW };
    BulletChatMgr.getBullet(CHANNEL).showMsgs([], () => {}, BulletChatHelp.getDefaultStyle(), range);
  }

  cleanBullets(): void {
    BulletChatMgr.getBullet(CHANNEL).closeAll();
  }

  /** The player's own go first. */
  private onBullets({ mlist = [] }: Partial<bulletchat.S2c_push_bulletchat>) {
    if (this.isShielded) return;
    for (const { msg, uid } of mlist) {
      // Messages that are emojis are left out of the flight.
      if (ChatHelper.checkIsEmoji(msg)) continue;
      const isOwn = RoleModel.checkSelfUid(uid);
      BulletChatMgr.getBullet(CHANNEL).insertOneMsg({ msg, is_self: isOwn ? 1 : 0 }, isOwn, false);
    }
  }
}
