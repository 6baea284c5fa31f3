/*
 * Draws one person from the search results with a button that asks for friendship. friendAdd takes
 * a list, so the single uid is wrapped in one; once the request succeeds, the controller removes
 * him from the results.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { small } from '../../ui/kit/look';
import { FriendCtrl } from './FriendCtrl';
import type { Friend } from './FriendModel';
import { friendRow, showFriend } from './friendRow';

const skin = { ...friendRow, btnAdd: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '加好友' } } satisfies Parts;

/** Somebody who is no friend yet. */
export class FriendFindItem extends BaseItemRender<Friend, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnAdd, () => FriendCtrl.ins().friendAdd([this.data.uid]));
  }

  protected override dataChanged(): void {
    showFriend(this.ui, this.data);
  }
}
