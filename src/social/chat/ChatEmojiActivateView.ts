/*
 * Opens a window over the others with the faces whose picture numbers it is given, each drawn by
 * ChatEmojiItem.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { onInk } from '../../ui/kit/look';
import type { Face } from './ChatEmojiItem';

const skin = {
  backRect: { is: 'Veil' },
  grpNew: {
    is: 'Ink', midX: 0, midY: -40, width: 560, height: 270, touchable: false, parts: {
      labNew: { is: 'Label', ...onInk.title, midX: 0, top: 30 },
      list: { is: 'List', midX: 0, top: 100, rowClass: 'ChatEmojiItem', row: { gap: 24 } },
      imgTipsClose: { is: 'Label', ...onInk.note, midX: 0, bottom: 24, text: '点击空白处关闭' },
    },
  },
} satisfies Parts;

/** The faces that the player has just been given. */
export class ChatEmojiActivateView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(faces: readonly number[]): void {
    const { labNew, list } = this.ui;
    super.open();
    this.hideImgTipsClose(true);
    labNew.text = Lang.CHAT_NEW_EMOJI;
    // The rows carry no code, since a face is only looked at here and not sent. They leave
    // isLocked out too, which ChatEmojiItem takes as unlocked, so they show in colour and without
    // the lock.
    list.rows.replaceAll(faces.map((Photo): Face => ({ code: '', Photo })));
  }
}
