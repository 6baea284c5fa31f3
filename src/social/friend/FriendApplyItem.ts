/*
 * Draws one friend request with a button for each answer. Neither button changes the row:
 * FriendCtrl sends the answer, and the list the server returns replaces the model's requests.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { FriendCtrl } from './FriendCtrl';
import type { Friend } from './FriendModel';
import { friendRow, showFriend } from './friendRow';

/**
 * Measured from the right, agree spans 16 to 128 and refuse 138 to 250.
 */
const skin = {
  ...friendRow,
  btnRefuse: { is: 'RedButton', width: 112, height: 64, right: 138, midY: 0, label: '拒绝' },
  btnAgree: { is: 'GreenButton', width: 112, height: 64, right: 16, midY: 0, label: '同意' },
} satisfies Parts;

/** Somebody who would like to be a friend. */
export class FriendApplyItem extends BaseItemRender<Friend, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The uid matters: without it answerApply answers all requests.
    this.addTouchEvent(this.ui.btnRefuse, () => FriendCtrl.ins().answerApply(false, this.data.uid));
    this.addTouchEvent(this.ui.btnAgree, () => FriendCtrl.ins().answerApply(true, this.data.uid));
  }

  protected override dataChanged(): void {
    showFriend(this.ui, this.data);
  }
}
