/*
 * Draws one person on the blacklist with a button to take him off. The tap only sends the request;
 * the list that the server returns then replaces that half of the blacklist in FriendModel.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { small } from '../../ui/kit/look';
import { FriendCtrl } from './FriendCtrl';
import type { Friend } from './FriendModel';
import { friendRow, showFriend } from './friendRow';

const skin = { ...friendRow, btnCancel: { is: 'BlueButton', ...small, right: 16, midY: 0, label: '移 除' } } satisfies Parts;

/** Somebody of whom the player wants to hear nothing. */
export class FriendBlackItem extends BaseItemRender<Friend, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnCancel, () => FriendCtrl.ins().friendCancelBlack(this.data.uid));
  }

  protected override dataChanged(): void {
    showFriend(this.ui, this.data);
  }
}
