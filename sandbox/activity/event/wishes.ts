/*
 * Takes one short text a day from a player, adds it to a list shared by the whole world and gives
 * a gift for it. The player's own record goes from open to ready when the wish is made, and to
 * taken when the gift is collected; today sets it back on a new day. That reset does not touch the
 * shared list, which has its own limit of 60. Readers get it in pages, with made-up wishes after
 * the real ones.
 */
import { StringUtils } from '../../../src/framework/util/StringUtils';
import { TextFlow } from '../../../src/framework/util/TextFlowMaker';
import { ChatConst } from '../../../src/social/chat/ChatConst';
import { drawReward, showRewards } from '../../bag/rewards';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { gameDay, ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { shared } from '../../slice';
import { cover } from '../../words';
import { Activity } from '../Activity';

interface Wish {
  uid: number;
  name: string;
  wish_str: string;
}

declare module '../../slice' {
  interface Shared {
    /** What players have wished for, the newest first. */
    wishes: Wish[];
  }
}

export const wishList = shared('wishes', () => []);

interface Own {
  day: number;
  wish: string;
  isTaken: boolean;
}

const KEPT = 60;
const PAGE = 12;
const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;
/** One for each day, in turn. */
const gifts = [13356, 13357, 13358, 13359];

const HOPES = [
  '愿家人平安，岁岁年年', '新的一年，抽卡全是惊喜！', '希望帮派越来越热闹', '愿所有等待都有回音', '今年一定要登上云顶第一', '愿远方的你也能看见这盏灯', '少熬夜，多吃饭，早点升级',
  '祝大家万事顺遂，灯火可亲', '想要一只会飞的灵宠', '愿战斗不止，友谊长存', '考试顺利！', '愿山河无恙，人间皆安', '新年快乐，恭喜发财', '和老朋友再组一次队',
  '希望阿爹的腰快些好起来', '愿每一次出发都有归途', '来年此时，还在这里看灯', '把遗憾都留在旧年吧',
];

/**
 * The turn starts again after four days: day 5 gives 5 % 4 = 1, which is 13357.
 */
const giftOf = ({ world }: Player) => drawReward(gifts[gameDay(world) % gifts.length]!);
/**
 * isTaken has to be asked first, since the wish stays in the record after its gift is collected.
 */
const stateOf = ({ wish, isTaken }: Own) => (isTaken ? State.TAKEN : wish ? State.READY : State.OPEN);
const today = (player: Player, own: Own) => ofToday(own, player.world, { wish: '', isTaken: false });

/** A wish a day, on a lantern that all can see. */
export const wishes = new Activity({
  kind: 148, places: { firework: 5 }, name: '心愿天灯', help: 4789, own: (): Own => ({ day: 0, wish: '', isTaken: false }),
  reds: { 35148: (player, own) => stateOf(today(player, own)) !== State.TAKEN },
  tell(player, own) {
    const { wish } = today(player, own);
    return { ...(wish && { wish_str: wish }), get_type: stateOf(own), rinfo: giftOf(player) };
  },
  owed: (player, own) => (stateOf(own) === State.READY ? giftOf(player) : []),
});

/** What a chat would not let pass, is refused; markup in its middle does not hide a word. */
function check(text: string) {
  // The caller trims the text, so one of nothing but spaces arrives empty and is refused here.
  if (!text) refuse(7001);
  if (StringUtils.getStringLength(text) > ChatConst.MAX_MESSAGE_LENGTH) refuse(7002);
  const read = TextFlow(text).map((run) => run.text).join('');
  if (cover(text).hasDirty || cover(read).hasDirty) refuse(5335);
}

/**
 * Asks for as many people as there are hopes, so that each index finds a text.
 */
const madeUp = (): Wish[] => some(HOPES.length, 148).map(({ uid, name }, i) => ({ uid, name, wish_str: HOPES[i]! }));

export default handlers({
  1600: wishes.answer,

  1601(player, { wish_str, ...question }) {
    const { tab, own } = wishes.asked(player, question), text = wish_str.replace(/\s+/g, ' ').trim(), { state } = player.world;
    if (today(player, own).wish) refuse(5336);
    // Nothing is stored before the text has passed, so a refused wish does not use up the day.
    check(text);
    own.wish = text;
    const wish = { uid: numberOf(player, 'Uid'), name: player.state.role.texts.Name ?? '', wish_str: text };
    // The newest goes in front, so the cut at 60 drops the oldest.
    state.wishes = [wish, ...state.wishes].slice(0, KEPT);
    return wishes.told(player, tab);
  },

  1602(player, question) {
    const { tab, own } = wishes.asked(player, question);
    if (stateOf(today(player, own)) !== State.READY) refuse(5200);
    own.isTaken = true;
    showRewards(player, giftOf(player));
    return wishes.told(player, tab);
  },

  1603(player, { pageNo, ...question }) {
    wishes.asked(player, question);
    // Page 3 starts at 24 and ends before 36. Page 0 reads the same entries as page 1, and a page
    // past the end is empty.
    const all = [...player.world.state.wishes, ...madeUp()], from = Math.max(0, pageNo - 1) * PAGE;
    return { pageNo, wishes: all.slice(from, from + PAGE) };
  },
});
