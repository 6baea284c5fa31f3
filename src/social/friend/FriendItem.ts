/*
 * Draws one friend with buttons for a friendly fight, a private chat and deletion. Fight and chat
 * start at once with the person the row holds at the tap, while deletion first asks in a dialog.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { chatWith } from './chatWith';
import { FriendCtrl } from './FriendCtrl';
import type { Friend } from './FriendModel';
import { friendRow, showFriend } from './friendRow';

/**
 * Measured from the right, the chat button spans 72 to 176 and the fight button 182 to 286, which
 * leaves 6 between them.
 */
const skin = {
  ...friendRow,
  btnFight: { is: 'BlueButton', width: 104, height: 64, right: 182, midY: 0, label: '切磋' },
  btnChat: { is: 'GreenButton', width: 104, height: 64, right: 72, midY: 0, label: '私聊' },
  btnDelete: { is: 'MinusButton', right: 14, midY: 0 },
} satisfies Parts;

/** A friend: to talk with, to fight for fun, and to let go. */
export class FriendItem extends BaseItemRender<Friend, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnFight, btnChat, btnDelete } = this.ui;
    this.addTouchEvent(btnFight, () => FightCtrl.ins().openFight(FightType.FRIEND, this.data.uid));
    this.addTouchEvent(btnChat, () => chatWith(this.data));
    this.addTouchEvent(btnDelete, () => this.askDelete());
  }

  protected override dataChanged(): void {
    showFriend(this.ui, this.data);
  }

  private askDelete() {
    // Taken before the dialog opens, so the person deleted is the one named in the question, even
    // if the row has got other data by then.
    const { uid, name } = this.data;
    ConfirmWin.showTips(StringUtils.format(Lang.FRIEND_DELETE_ASK, asText(name)), () => FriendCtrl.ins().friendDelete(uid));
  }
}
