import type { FastSendChatData } from '../../../build/types/tables';
import { FightType } from '../../battle/sim/fightTypes';
import { host, random, type Run } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { matchName } from '../../battle/flow/matchName';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { NameUtil } from '../../framework/util/NameUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow, TextFlowMaker } from '../../framework/util/TextFlowMaker';
import { WordFilter } from '../../framework/util/WordFilter';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { ChatConst, ChatType } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import type { ChatItemInfo } from './ChatItemInfo';
import { ChatModel } from './ChatModel';

const { CHAT_TYPE, EMOJI_HEAD, EMOJI_CUTOUT, EMOJI_PHOTO, MAX_MESSAGE_LENGTH, SIGN_PLAYER_COLOR } = ChatConst;

/** The chats of what is shared. */
const SHARED_TO: Readonly<Record<number, number>> = { 1: ChatType.GUILD, 3: ChatType.CROSS, 5: ChatType.MATCH };
/** Opens the developers' log. */
const LOG = '@ShowDbgPane!';
/** What the host is asked about. */
const CHAT_SCENE = 2;
/** From here on only the server says it. */
const OF_SERVER = 3;
const LINK = '&H=';
const SAFE_LINK =
  /^(?:heroId|fId|aid|badgeNo|cardfood|godadventure|shuguangfight|themeId|fids|kingftQueen):[\w,.-]*$/;

interface MiniGame {
  checkWord(request: { content: string; scene: number; success: () => void; fail: (reason: string) => void }): void;
}

/** What a typed text is sent as, and what of it is no tag. */
export interface Checked {
  /** Empty when there is nothing to send. */
  sendText: string;
  signText?: string;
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

  /** The tabs of the chat window. */
  static readonly eChatShowType: readonly number[] = [
    ChatType.CROSS, ChatType.LEGION, ChatType.PROVINCE, ChatType.WORLD, ChatType.GUILD, ChatType.PRIVATE, ChatType.SYSTEM,
  ];

  /** Between the parameters of a link. */
  static readonly LinkSplit = '$';

  static getChatEvent(type: number): string {
    return `UPDATE_CHAT_${type}`;
  }

  // Ready phrases

  static getFastSendDatas(): Readonly<Record<number, FastSendChatData>> {
    return Conf.FastSendChatData;
  }

  /** The ready phrase that a text is. */
  static isFastSend(text: string): number | undefined {
    return phrases().get(text);
  }

  /** Any ready phrase that is not in use, as far as there is one. */
  static randomFastId(used: readonly number[]): number {
    const free = [...phrases().values()].filter((id) => !used.includes(id));
    return random.pick(free.length ? free : used) ?? 0;
  }

  // Battles that are shared

  /** The battles that can be shared, by their fight type. */
  static getShareFtRecordParams(): Readonly<Record<number, string>> {
    return {
      32: Lang.FIGHT_NAME_TEAM, 66: Lang.FIGHT_NAME_CHOOSE, 83: Lang.FIGHT_NAME_KINGFIGHT, 86: Lang.FIGHT_NAME_STAR_ARENA,
    };
  }

  static getShareFtTypeByMsg(text: string): number | undefined {
    const found = Object.entries(ChatHelper.getShareFtRecordParams()).find(([, name]) => text.includes(name));
    return found && Number(found[0]);
  }

  /** Says in a chat that some battles can be watched. `target` is 1 for the guild, 3 for all servers, 5 for the match; else the world. */
  static forMatFightArrShare(fids: readonly string[], target: number, fightType = 0, left = '', right = ''): void {
    const duel = `|C=0xfe883a&T=[${asText(left)}||C=0x3292ff&T=VS||C=0xfe883a&T=${asText(right)}]|`;
    const teams = (feature('KingFightModel')?.mainUI?.teams ?? 0) > 1 ? 1 : 0;
    const link = `fids:${fids.join()}${fightType === FightType.KING_FIGHT ? `$kingftQueen:${teams}` : ''}`;
    ChatCtrl.ins().sendMsg(`|C=0x000000&T=${matchName(fightType)}${duel}&H=${link}|`, SHARED_TO[target] ?? ChatType.WORLD, 1);
  }

  // Reading messages

  /** What a message shows. A player's may only have colours, lines below words, and links that lead somewhere harmless. */
  static flowOf({ Message, ChatType: kind, MsgType = 0 }: Pick<ChatItemInfo, 'Message' | 'ChatType' | 'MsgType'>): Run[] {
    const runs = TextFlow(Message);
    const isPlayers = kind !== CHAT_TYPE.TIME && kind !== CHAT_TYPE.SYSTEM && MsgType < OF_SERVER;
    return isPlayers ? runs.map(harmless) : runs;
  }

  /** A parameter of the link in a message; empty where there is none. */
  static getLinkParam(text: string, key: string): string {
    const segment = text.split('|').findLast((one) => one.includes(LINK)) ?? '';
    const link = segment.slice(segment.indexOf(LINK) + LINK.length).split('&')[0]!;
    const part = segment && link.split(ChatHelper.LinkSplit).find((one) => one.startsWith(`${key}:`));
    return part && SAFE_LINK.test(part) ? part.slice(key.length + 1) : '';
  }

  /** The picture of the face that a text stands for; null for other texts. */
  static checkIsEmoji(text: string): string | null {
    const at = text.indexOf(EMOJI_HEAD);
    if (at < 0) return null;
    const code = text.slice(at + EMOJI_HEAD.length).slice(0, EMOJI_CUTOUT);
    const row = Object.values(Conf.ChatEmojiData).find((group) => Object.hasOwn(group, code))?.[code];
    return row ? PathUtil.getChatEmojiImg(`${EMOJI_PHOTO}${row.Photo}`) : null;
  }

  /** Does a text bring colours, lines or links of its own, and what is it without them? */
  static delFlowStyleText(text: string): { isUseStyle: boolean; text: string } {
    const parts = TextFlowMaker.getSegments(text).map((segment) => {
      const { text: words, colour, underline, link } = TextFlowMaker.getSingleTextFlow(segment);
      const isStyled = colour !== undefined || underline !== undefined || link !== undefined;
      return { isStyled, text: isStyled ? words : segment };
    });
    return { isUseStyle: parts.some(({ isStyled }) => isStyled), text: parts.map((part) => part.text).join('') };
  }

  // Saying something

  /** Makes of a typed text what is sent; null where it holds a forbidden word. `signs` are the players tagged in it. */
  static checkChatText(typed: string, signs: readonly string[] = []): Checked | null {
    if (!typed.trim()) {
      Toast.popTip(Lang.MSG_NOT_NULL);
      return { sendText: '' };
    }
    if (typed === LOG) {
      Vopen('LogView');
      return { sendText: '' };
    }
    let text = StringUtils.cutOutString(typed, MAX_MESSAGE_LENGTH);
    const { isUseStyle, text: plain } = ChatHelper.delFlowStyleText(text);
    // Markup in its middle does not hide a word.
    const read = TextFlow(text).map((run) => run.text).join('');
    if ([text, plain, read].some((one) => WordFilter.ins().filterWord(one).hasDirty)) return null;
    if (isUseStyle) text = plain;
    const tags = [...new Set(signs)].map(NameUtil.replaceName).filter((tag) => text.includes(tag));
    // The longest first: a name can begin like another.
    tags.sort((a, b) => b.length - a.length);
    return { sendText: tagged(text, tags), signText: tags.length ? tags.reduce((rest, tag) => rest.replaceAll(tag, ''), text) : '' };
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

  /** Has the host decide whether `say` is called with the text. False where there is nobody to ask: the caller goes on himself. */
  static checkPlatformWordMsg(text: string, say: (text: string) => void, owner: object): boolean {
    const pass = () => say.call(owner, text);
    if (AppVars.isMiniGame) ChatHelper.checkWordMsg(text, pass, CHAT_SCENE);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(text, pass);
    else return false;
    return true;
  }

  // The window

  /** Opens the chat where something was not read. */
  static openChatView(): void {
    const types = [ChatType.PRIVATE, ChatType.WORLD, ChatType.CROSS, ChatType.PROVINCE, ChatType.GUILD];
    const type = types.find((one) => ChatModel.ins().getChatNum(one) > 0);
    if (type === undefined) Vopen('ChatView');
    else Vopen('ChatView', type);
  }

  static getChatTypeIsOpen(type: number): boolean {
    return !ChatModel.ins().chatChannelState[ChatHelper.ChatTypeToChannel[type] ?? -1];
  }
}

/** The ready phrases by their words. */
let byWords: { of: object; ids: Map<string, number> } | null = null;

function phrases(): Map<string, number> {
  const table = Conf.FastSendChatData;
  if (byWords?.of !== table) byWords = { of: table, ids: new Map(Object.entries(table).map(([id, { Msg }]) => [Msg, Number(id)])) };
  return byWords.ids;
}

function harmless({ text, colour, underline, link }: Run): Run {
  const target = link?.replace('event:', '');
  const leads = target?.split(ChatHelper.LinkSplit).every((part) => SAFE_LINK.test(part));
  return { text, ...(colour !== undefined && { colour }), ...(underline && { underline }), ...(leads && { link: target! }) };
}

function tagged(text: string, [tag, ...others]: readonly string[]): string {
  if (!tag) return asText(text);
  return text.split(tag).map((part) => tagged(part, others)).join(`|C=${SIGN_PLAYER_COLOR}&T=${asText(tag)}|`);
}
