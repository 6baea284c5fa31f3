/*
 * Draws one face as a row of a list, from its picture number and its lock; what a tap does is left
 * to the list's owner.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { ChatConst } from './ChatConst';

export interface Face {
  /** What stands for it in a message. */
  code: string;
  Photo: number;
  isLocked?: boolean;
}

const skin = {
  self: { is: 'Self', width: 72, height: 72 },
  imgFace: { is: 'Picture', ...full },
  imgLock: { is: 'Picture', right: 2, bottom: 2, width: 22, height: 26, source: 'kit/lock' },
} satisfies Parts;

/** A face that can be sent. */
export class ChatEmojiItem extends BaseItemRender<Face, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // A missing isLocked counts as false, and both the grey and the lock are set each time, so a
    // row that showed a locked face does not keep them for the next.
    const { imgFace, imgLock } = this.ui, { Photo, isLocked = false } = this.data;
    imgFace.source = PathUtil.getChatEmojiImg(`${ChatConst.EMOJI_PHOTO}${Photo}`);
    imgFace.greyed = imgLock.visible = isLocked;
  }
}
