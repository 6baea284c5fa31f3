import type { sent } from '../../build/types/messages';
import { HOUR } from '../../src/framework/util/seconds';
import { runs } from '../activity/limited';
import { addUp, drawReward, giveRewards, type Reward } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { privilegeEnd } from '../shop/privileges';
import { slice } from '../slice';
import { findsPoints, losesPoints } from '../welfare/bounty';
import { countUse, Daily } from '../welfare/find';
import { did } from '../welfare/tasks';
import { tellCampaign } from './campaign';
import { levelOf } from './levels';
import { ofToday } from './days';

declare module '../slice' {
  interface State {
    hook: {
      /** When it began to earn, and from when on it earns as it does now; 0 before the player has come in. */
      since: number;
      from: number;
      /** What it has earned before that. */
      banked: Reward[];
      /** So many fast hooks were taken on that day. */
      fast: number;
      day: number;
      /** Seconds for which the player has been given what it finds, in all. */
      searched?: number;
    };
  }
}

const start = (since = 0) => ({ since, from: since, banked: [], fast: 0, day: 0 });

export const hook = slice('hook', () => start());

/** Minutes that a fast hook brings, those that are free, and those that can be bought; the privilege gives more. */
const FAST = 120;
const FREE = 1;
/** The activity that adds another one. */
const GIFT_DAYS = 30;
const BUYS = 3;
const MORE_BUYS = 6;
const LOOK = 1;
/** An item that stands for what the hook finds in so many hours. */
const [DUST, DUST_HOURS] = [10045, 8];
/** Seconds in which it finds a bounty point. */
const POINT = 600;
const RICH_HOURS = 2;

const vipRow = (player: Player) => tables.VipCampaignData[numberOf(player, 'Vip')] ?? tables.VipCampaignData[0]!;
/** The second until which it has earned: it holds only so much. */
const until = (player: Player) => Math.min(player.world.now, player.state.hook.since + vipRow(player).MaxTime * HOUR);

export const hookTime = (player: Player) => Math.max(0, until(player) - player.state.hook.since);

/** What heroes earn in so many seconds where the player stands now. */
function yieldOf(player: Player, seconds: number): Reward[] {
  const { SureTime, SureReward } = levelOf(player), times = Math.floor(seconds / SureTime);
  const more = 1 + vipRow(player).Addition / 100;
  return times > 0 ? SureReward.map(({ Type, Cnt }) => ({ tagtype: Type, count: Math.floor(Cnt * times * more) })) : [];
}

/** The things that it finds in the next so many seconds. Who looks often loses nothing: a half comes with the next one. */
function findsOf(player: Player, seconds: number): Reward[] {
  const { searched = 0 } = player.state.hook, dust = drawReward(levelOf(player).HookDustItemsRewardNo[DUST]!);
  const after = (time: number, { count }: Reward) => Math.floor((count * time) / (DUST_HOURS * HOUR));
  if (findsPoints(player)) dust.push({ tagtype: 'taskintegral', count: (DUST_HOURS * HOUR) / POINT });
  return dust.map((one) => ({ ...one, count: after(searched + seconds, one) - after(searched, one) })).filter(({ count }) => count);
}

const markSearched = ({ state: { hook } }: Player, seconds: number) => void (hook.searched = (hook.searched ?? 0) + seconds);

/** The player moves on: what was earned until now is reckoned as it was earned. */
export function bank(player: Player): void {
  const { hook } = player.state, passed = until(player) - hook.from, { SureTime } = levelOf(player);
  hook.banked = addUp([...hook.banked, ...yieldOf(player, passed)]);
  hook.from += passed - (passed % SureTime);
}

function held(player: Player): Reward[] {
  const { from, banked } = player.state.hook, seconds = hookTime(player);
  if (seconds <= tables.CampaignCommonData.MinTime) return [];
  return addUp([...banked, ...yieldOf(player, until(player) - from), ...findsOf(player, seconds)]);
}

/** The day of fast hooks turns at five in the morning in China. */
const today = ({ state: { hook }, world }: Player) => ofToday(hook, world, { fast: 0 });

/** Seconds until the hook has earned what the player's next level wants. */
function upGradeTime(player: Player): number {
  const { Exp: most } = tables.RoleUpGradeData[numberOf(player, 'Grade')] ?? { Exp: 0 }, { SureTime, SureReward } = levelOf(player);
  const sum = (list: readonly Reward[]) => list.reduce((all, { tagtype, count }) => all + (tagtype === 'exp' ? count : 0), 0);
  const each = (SureReward.find(({ Type }) => Type === 'exp')?.Cnt ?? 0) * (1 + vipRow(player).Addition / 100);
  const missing = most - numberOf(player, 'Exp') - sum(held(player));
  return each ? Math.max(0, Math.ceil(missing / each) * SureTime) : 0;
}

function fastHook(player: Player): sent.campaign.FastHook {
  const { fast } = today(player), end = privilegeEnd(player, tables.CampaignCommonData.PrivilegeId), isPrivileged = end > player.world.now;
  const buys = BUYS + (isPrivileged ? MORE_BUYS : 0), gift = runs(player.world, GIFT_DAYS) ? 1 : 0;
  const used = Math.min(gift, Math.max(0, fast - FREE)), own = fast - used, list = held(player);
  return {
    OpenPrivilege: isPrivileged ? 1 : 0, PrililegeLeftTime: end, EarnTimeLength: FAST, FreeNum: Math.max(0, FREE - fast),
    ActFreeNum: gift - used,
    PayNum: Math.max(0, buys - Math.max(0, own - FREE)), ActPayNum: 0, GetNum: own, RewardList: list,
    UpGradeTime: upGradeTime(player), RewardState: losesPoints(player, findsOf(player, FAST * 60)) ? 1 : 0,
    IsGet: losesPoints(player, list) ? 1 : 0, hook_time: hookTime(player),
  };
}

export default handlers({
  enters(player) {
    const { hook } = player.state, { now } = player.world;
    if (hook.since) return;
    const since = /^rich\d*$/.test(player.account) ? now - RICH_HOURS * HOUR : now;
    Object.assign(hook, { since, from: since });
  },

  3003: (player, { type }) => {
    const hook_time = hookTime(player), rinfo = held(player), reward_state = losesPoints(player, rinfo) ? 1 : 0;
    if (type !== LOOK) {
      if (!rinfo.length) refuse(3003);
      markSearched(player, hook_time);
      Object.assign(player.state.hook, { since: player.world.now, from: player.world.now, banked: [] });
      did(player, 'gather');
      giveRewards(player, rinfo);
      tellCampaign(player);
    }
    return { type, hook_time, reward_state, rinfo };
  },

  3004: fastHook,

  3005: (player) => {
    const { FreeNum, ActFreeNum, PayNum, GetNum } = fastHook(player), hook = today(player), seconds = FAST * 60;
    if (!FreeNum && !ActFreeNum) {
      const { NeedNum } = tables.FastHookData[GetNum + 1] ?? refuse(3005);
      if (!PayNum) refuse(3005);
      pay(player, 'RealYuanBao', NeedNum);
    }
    hook.fast++;
    did(player, 'hook');
    countUse(player, Daily.HOOK);
    const rinfo = [...yieldOf(player, seconds), ...findsOf(player, seconds)];
    markSearched(player, seconds);
    giveRewards(player, rinfo);
    return { earn_time: seconds, rinfo, info: fastHook(player) };
  },
});
