import { host } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { PathUtil } from '../../framework/util/PathUtil';
import { asText } from '../../framework/util/TextFlowMaker';
import { Toast } from '../../ui/toast/Toast';
import { ChatCtrl } from './ChatCtrl';
import { ChatModel } from './ChatModel';

/** Battles in which a player may have several teams. */
const KINGS = 83;
const WORLD = 1;
/** The chats of what is shared. */
const SHARED_TO: Readonly<Record<number, number>> = { 1: 2, 3: 0, 5: 27 };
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

  static getChatTypeIsOpen(type: number): boolean {
    return !ChatModel.ins().chatChannelState[ChatHelper.ChatTypeToChannel[type] ?? -1];
  }

  /** Says in a chat that some battles can be watched. `target` is 1 for the guild, 3 for all servers, 5 for the match; else the world. */
  static forMatFightArrShare(fids: readonly string[], target: number, fightType = 0, left = '', right = ''): void {
    const duel = `|C=0xfe883a&T=[${asText(left)}||C=0x3292ff&T=VS||C=0xfe883a&T=${asText(right)}]|`;
    const teams = (feature('KingFightModel')?.mainUI?.teams ?? 0) > 1 ? 1 : 0;
    const link = `fids:${fids.join()}${fightType === KINGS ? `$kingftQueen:${teams}` : ''}`;
    const name = Conf.HeroArrayName[fightType]?.Name ?? '';
    ChatCtrl.ins().sendMsg(`|C=0x000000&T=${name}${duel}&H=${link}|`, SHARED_TO[target] ?? WORLD, 1);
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
