/*
 * Draws one face of the emoji panel; ChatEmojiCom makes the rows and sends the code of the one
 * that is tapped.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

const skin = { self: { is: 'Self', width: 72, height: 72 }, imgFace: { is: 'Picture', ...full } } satisfies Parts;

/** A face that can be sent. */
export class ChatEmojiItem extends BaseItemRender<{ code: string; Photo: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The picture goes by Photo, not by code: a Photo of 12 asks for chat_emoji_12.
    this.ui.imgFace.source = PathUtil.getChatEmojiImg(`chat_emoji_${this.data.Photo}`);
  }
}
