import { host } from '../engine';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { PathUtil } from '../framework/util/PathUtil';
import { Toast } from '../ui/toast/Toast';

const EMOJI = /\/:(.{3})/;

interface MiniGame {
  checkWord(request: { content: string; scene: number; success: () => void; fail: (reason: string) => void }): void;
}

/** What holds for every chat. */
export class ChatHelper {
  /** The channel of the server for each chat of the client. */
  static readonly ChatTypeToChannel: Readonly<Record<number, number>> = {
    0: 5, 1: 1, 2: 3, 3: 2, 5: 6, 6: 7, 7: 8, 8: 9, 9: 10, 11: 11, 12: 12, 13: 13, 14: 14, 15: 15, 16: 16, 22: 22, 25: 26, 26: 27,
    27: 25, 28: 28,
  };

  /** The other way round; the guild shows what its legion says. */
  static readonly ChatChannelToType: Readonly<Record<number, number>> = {
    ...Object.fromEntries(Object.entries(ChatHelper.ChatTypeToChannel).map(([type, channel]) => [channel, +type])),
    15: 2,
  };

  static getChatEvent(type: number): string {
    return `UPDATE_CHAT_${type}`;
  }

  /** The picture of the face that a text stands for; null for other texts. */
  static checkIsEmoji(text: string): string | null {
    const [, code = ''] = EMOJI.exec(text) ?? [];
    const row = Object.values(Conf.ChatEmojiData).find((group) => Object.hasOwn(group, code))?.[code];
    return row ? PathUtil.getChatEmojiImg(`chat_emoji_${row.Photo}`) : null;
  }

  /** Asks the host of a mini game whether a text may be said. */
  static checkWordMsg(content: string, pass: () => void, scene = 1): void {
    (host.page['platform'] as MiniGame).checkWord({ content, scene, success: pass, fail: (reason) => Toast.popTip(reason) });
  }

  /** Asks the page around the game, where it wants to be asked. */
  static checkH5WordMsg(text: string, pass: () => void): void {
    const check = host.pageFunction('checkWord');
    if (check) check(text, (isBad: boolean) => (isBad ? Toast.popTip(Lang.CHECK_WORD_TIPS) : pass()));
    else pass();
  }
}
