/*
 * Answers message 724 by writing a line of styled text about a hero, a battle, a badge or a team
 * and handing it to `say`. `lineOf` refuses what the player can't show and `channelFor` a place
 * where he may not speak, both before anything is counted. Shared battles are counted by day, in
 * the player's state and in his number `BattleShareCnt`.
 */
import { asText } from '../../src/framework/util/TextFlowMaker';
import { lends } from '../activity/event/dawn';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { isMatchFid } from '../pvp/replays';
import { refuse } from '../Refusal';
import { setNumber } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { checkPlace, say } from './chat';

declare module '../slice' {
  interface State {
    /** How many battles the player has shared, on that day. */
    shared: { day: number; count: number };
  }
}

export const shared = slice('shared', () => ({ day: 0, count: 0 }));

const HERO = 1, BATTLE = 2, BADGE = 3, TEAM = 4;
const SERVER = 1;
/** The channels of the chat, by where something is shared. */
const CHANNELS: Record<number, number> = { 1: 3, 2: 1, 3: 5, 5: 25 };

/** The one that the player has chosen, if he may speak there. */
export function channelFor(player: Player, shareType: number): number {
  const channel = CHANNELS[shareType] ?? refuse(213);
  checkPlace(player, channel);
  return channel;
}

/** What everybody reads. The names of players are text, whatever they hold. */
function lineOf(player: Player, kind: number, id: string): string {
  const { heroes, fights, badges, role } = player.state, name = asText(role.texts.Name ?? '');
  if (kind === HERO) {
    const hero = heroes.list.find(({ Id }) => Id === Number(id)) ?? refuse(221);
    return `${name}展示了英雄|C=0xfe883a&T=[${tables.HeroData[hero.HeroNo]!.Name}]&H=heroId:${hero.Id}|`;
  }
  if (kind === BADGE) {
    // Badge 3 with grade 2 and star 1 gives the link "3_2_1_1", where the last part is `SERVER`.
    const { grade, star } = badges[Number(id)] ?? refuse(1401), link = [Number(id), grade, star, SERVER].join('_');
    return `${name}展示了妖灵|C=0xfe883a&T=[${tables.GoldBadgeInfo[Number(id)]!.Name}]&H=badgeNo:${link}|`;
  }
  if (kind === TEAM) {
    if (!lends(player, Number(id))) refuse(8150);
    return `${name}分享了曙光幻境的|C=0xfe883a&T=[英雄阵容]&H=shuguangfight:${Number(id)}|`;
  }
  // Unknown kinds end here too. The id must belong to a match or to a fight in the player's state,
  // because `say` publishes the ids it finds after `H=fids:`.
  if (kind !== BATTLE || !(isMatchFid(id) || fights.some(({ fid }) => fid === id))) refuse(9006);
  return `${name}分享了一场|C=0xfe883a&T=[精彩战斗]&H=fids:${id}|`;
}

/** Each day begins with none. */
function countOf(player: Player) {
  const { state: { shared }, world } = player, day = dayOf(world);
  if (shared.day !== day) {
    Object.assign(shared, { day, count: 0 });
    setNumber(player, 'BattleShareCnt', 0);
  }
  // This is the object in the state, not a copy, so the handler's `++` is kept.
  return shared;
}

export default handlers({
  enters: (player) => void countOf(player),
  everyMinute: (player) => void countOf(player),

  724: (player, { hero_id, chat_type, share_type }) => {
    const chat_msg = lineOf(player, chat_type, hero_id), channel = channelFor(player, share_type);
    // `countOf` runs before the increment, so the first battle shared on a new day counts as 1.
    if (chat_type === BATTLE) setNumber(player, 'BattleShareCnt', ++countOf(player).count);
    say(player, channel, chat_msg);
  },
});
