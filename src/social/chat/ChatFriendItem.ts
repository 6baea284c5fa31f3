/*
 * Draws one partner of private chats, or the place for a new one where Uid is null. A tap on a
 * partner goes out as an event of ChatModel, so the row need not know who shows the conversation.
 * The count can be renewed alone through setChatNum, without drawing the rest again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { countBadge, showCount } from '../../ui/kit/countBadge';
import { full, onPaper } from '../../ui/kit/look';
import { ChatModel } from './ChatModel';
import type { ChatPlayerInfo } from './ChatPlayerInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 122 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-own', alpha: 0, in: { selected: { alpha: 1 } } },
  comHead: { is: 'BaseHeadView', midX: 0, top: 8, scale: 0.9 },
  imgAdd: { is: 'Picture', midX: 0, top: 22, width: 52, height: 52, source: 'kit/plus' },
  labName: { is: 'Label', ...onPaper.body, size: 18, midX: 0, bottom: 8 },
  groupChatNum: { ...countBadge, right: 4, top: 2 },
} satisfies Parts<'selected'>;

/** A partner of private conversations. The last one is a place for a new one. */
export class ChatFriendItem extends BaseItemRender<ChatPlayerInfo, typeof skin> {
  static override skin: object = skin;
  override tapSound = SoundId.TAP;

  setChatNum(count: number): void {
    showCount(this.ui, count);
  }

  protected override addEvents(): void {
    // Reads the data at the time of the tap, so it stays right when the row is given another
    // partner.
    this.addTouchEvent(this, () => {
      if (this.data.Uid === null) Vopen('FriendView');
      else ChatModel.ins().dispatch('ON_CLICK_FRIEND_ITEM', this.data);
    });
  }

  protected override dataChanged(): void {
    const { comHead, imgAdd, labName } = this.ui, { Uid, Name, Photo, Grade, Frame, ChatNum } = this.data;
    // A sign of the name may be two for the machine.
    const letters = [...Name];
    comHead.visible = Uid !== null;
    imgAdd.visible = Uid === null;
    if (Uid !== null) comHead.setPlayerInfo(Photo, Grade, Frame);
    // Five signs fit whole; from six on, the first four and an ellipsis stand for the name:
    // "abcdef" becomes "abcd…", while "abcde" stays.
    labName.text = Uid === null ? Lang.CHAT_ADD_FRIEND : letters.length > 5 ? `${letters.slice(0, 4).join('')}…` : Name;
    this.setChatNum(ChatNum);
  }
}
