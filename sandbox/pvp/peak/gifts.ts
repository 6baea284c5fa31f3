/*
 * Lets players buy gifts, give them to one of the two who meet in the match being guessed on, and
 * take rewards as the season's heat climbs. Heat and popularity are shared by the world;
 * purchases, the amount given and rewards taken are the player's own. Both records carry the start
 * of their season and roll over on first use in a new one, so they are reached through `heatOf`
 * and `mine`. Gifts from players and from made-up givers alike end in `give`, which adds the heat
 * and tells those who look.
 */
import type { sent } from '../../../build/types/messages';
import { random, Random } from '../../../src/engine/core/random';
import { MINUTE } from '../../../src/framework/util/seconds';
import { Stage } from '../../../src/pvp/peak/stageOf';
import { RoleHelper } from '../../../src/role/RoleHelper';
import { MoneyType } from '../../../src/role/MoneyType';
import { drawReward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { some } from '../../people/people';
import { ranked } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, pay } from '../../role/role';
import { handlers, sells } from '../../rules';
import { shared, slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { isIn } from './course';
import { guessedMatch, idOf, isLooking } from './guess';
import { current, told, uidOf } from './own';
import { sayingOf } from './set';
import { lengthOf, stageNow } from './times';

declare module '../../slice' {
  interface State {
    /** Of the season that has this start: what the player has bought and given, and the heat rewards that he has taken. */
    peakGifts: { season: number; bought: Record<number, number>; given: number; taken: number[] };
  }
  interface Shared {
    /** What gifts have added in a season: to the heat of all, and to the popularity of players. The heat of those before stays known. */
    peakHeat: Heat & { last?: Heat; ended?: Record<number, number> };
  }
}

interface Heat {
  season: number;
  heat: number;
  /** By their uids. */
  players: Record<number, number>;
}

/**
 * A season of 0 means that there is nothing to settle; `mine` writes the real start.
 */
export const peakGifts = slice('peakGifts', () => ({ season: 0, bought: {}, given: 0, taken: [] }));
export const peakHeat = shared('peakHeat', () => ({ season: 0, heat: 0, players: {} }));

const Code = { NOBODY: 5106, SOLD_OUT: 5107, CLOSED: 5108, TOO_COLD: 5109 } as const;
const Task = { COLD: 2, READY: 3, TAKEN: 4 } as const;
const ALL = 2;
const BY_LEVEL = 3;
const GIVERS = 20;
/** The chance that somebody made up gives something within a minute. */
const OFTEN = 0.6;

type Gift = sent.platform_war.S2c_PushGift;

/**
 * Answers the live record of the running season, which `give` changes in place. When the start has
 * changed, the old numbers move into `last`, which holds a single season with its players, while
 * `ended` keeps the gift heat of each season by its start.
 */
const heatOf = (player: Player) => {
  const { peakHeat: own } = player.world.state, { season, heat, players } = own, { start } = current(player).course;
  if (season === start) return own;
  const ended = { ...own.ended, [season]: heat };
  return Object.assign(own, { season: start, heat: 0, players: {}, last: { season, heat, players }, ended });
};

/** Each minute of a season warms it by one. */
const minutesOf = (at: number) => Math.floor(Math.min(at, lengthOf()) / MINUTE);
/**
 * Gifts and time together: three hours into a season with 500 from gifts it is 680.
 */
const totalHeat = (player: Player) => heatOf(player).heat + minutesOf(current(player).at);

/** Who was at the matches of a season that is over gets by mail what its heat has brought and he has not taken. */
function payHeat(player: Player) {
  const { peakGifts: own } = player.state, { season, taken } = own;
  if (!season || season === current(player).course.start) return;
  // `Infinity` is cut to the full length of a season. `heatOf` must run before `ended` is read,
  // since that call may be the one that files the old season there.
  const heat = minutesOf(Infinity) + (heatOf(player).ended?.[season] ?? 0);
  const ready = Object.entries(tables.PlatformWarHeatTask).filter(([no, { HeatVal }]) => HeatVal <= heat && !taken.includes(Number(no)));
  const rewards = ready.flatMap(([, { RewardNo }]) => drawReward(RewardNo));
  // Emptied before the letter is sent: the next call finds season 0 and does not pay again.
  Object.assign(own, { season: 0, bought: {}, given: 0, taken: [] });
  if (rewards.length) sendLetter(player, '巅峰赛热度奖励', '本届巅峰赛的热度已经达标，这是您尚未领取的奖励，请收下。', rewards);
}

/**
 * The player's live record, marked with the running season. `payHeat` has to come first: once the
 * new start is written, nothing shows that rewards of the old season are still due.
 */
const mine = (player: Player) => {
  payHeat(player);
  return Object.assign(player.state.peakGifts, { season: current(player).course.start });
};

/** How popular somebody is, or was at the end of a season: some are known from before. */
export function popularityOf(player: Player, uid: number, season?: number): number {
  // Players are kept for the running season and the one before it; another `season`, or none,
  // reads the running one.
  const now = heatOf(player), { players } = [now.last, now].find((one) => one?.season === season) ?? now;
  return (players[uid] ?? 0) + new Random(uid).whole(20, 400);
}

const infoOf = (player: Player, uid: number) => ({ uid, rinfo: [{ tagtype: 'platformpopval', count: popularityOf(player, uid) }] });
const allInfo = (player: Player) => [{ tagtype: 'platformheatval', count: totalHeat(player) }];

/**
 * TAKEN is asked first, because the heat stays above `HeatVal` after a reward is taken. The list
 * keeps the order of the table, so `give` can compare two of them by index.
 */
function tasksOf(player: Player): sent.platform_war.HeatTask[] {
  const { taken } = mine(player), heat = totalHeat(player);
  return Object.entries(tables.PlatformWarHeatTask).map(([no, { HeatVal }]) => {
    const task_no = Number(no);
    return { task_no, task_state: taken.includes(task_no) ? Task.TAKEN : heat >= HeatVal ? Task.READY : Task.COLD };
  });
}

// Gifts that are bought

const buyInfo = (player: Player) =>
  ({ buy_info: Object.entries(mine(player).bought).map(([id, buy_cnt]) => ({ id: Number(id), buy_cnt })) });

function limitOf(player: Player, { LimitBuyType, Limit = 0, LevelLimit = {} }: (typeof tables.LeagueChampionGiftBuy)[number]): number {
  if (!LimitBuyType) return Infinity;
  if (LimitBuyType !== BY_LEVEL) return Limit;
  // The highest level strictly below the player's grade counts: with limits at 10 and 50, grade 50
  // still has that of 10. With no level below, `Math.max()` is -Infinity, no limit is found, and
  // he may buy none.
  const levels = Object.keys(LevelLimit).map(Number).filter((level) => level < numberOf(player, 'Grade'));
  return LevelLimit[Math.max(...levels)] ?? 0;
}

/**
 * Serves both ways of buying. An unknown id or a gift without `RewardNo` is refused as sold out
 * too, which is why `sell` can do without those checks.
 */
function checkSale(player: Player, id: number) {
  const gift = tables.LeagueChampionGiftBuy[id];
  if (stageNow(player.world).state1 === Stage.CLOSED) refuse(Code.CLOSED);
  if (!gift?.RewardNo || (mine(player).bought[id] ?? 0) >= limitOf(player, gift)) refuse(Code.SOLD_OUT);
}

function sell(player: Player, id: number) {
  const own = mine(player);
  own.bought[id] = (own.bought[id] ?? 0) + 1;
  showRewards(player, drawReward(tables.LeagueChampionGiftBuy[id]!.RewardNo!));
}

/**
 * Gifts with a `ChongZhiId` are sold under that key, and the others through 2801, which turns
 * these away.
 */
export const goods = sells(Object.fromEntries(Object.entries(tables.LeagueChampionGiftBuy).flatMap(([no, { ChongZhiId }]) => {
  const id = Number(no);
  const deliver = (player: Player) => {
    sell(player, id);
    player.push(2805, buyInfo(player));
  };
  return ChongZhiId ? [[ChongZhiId, { check: (player: Player) => checkSale(player, id), deliver }]] : [];
})));

// Gifts that are given

/** Everybody who looks sees it, and it warms the season. */
function give(player: Player, gift: Gift) {
  // Tasks are read before the heat rises, to see afterwards whether a state has changed. Three of
  // a gift whose `Heat` is 10 add 30.
  const value = (tables.PlatformWarGift[gift.item_no]?.Heat ?? 0) * gift.item_cnt, heat = heatOf(player), before = tasksOf(player);
  heat.heat += value;
  heat.players[gift.t_uid] = (heat.players[gift.t_uid] ?? 0) + value;
  for (const one of player.world.online().filter(isLooking)) {
    one.push(2798, gift);
    one.push(2785, { role_list: infoOf(one, gift.t_uid), all_rinfo: allInfo(one) });
  }
  if (tasksOf(player).some(({ task_state }, i) => task_state !== before[i]!.task_state)) player.push(2778, { heat_task: tasksOf(player) });
}

/** Somebody made up gives something to one of the two who meet. */
function giveSome(player: Player) {
  // Nothing is spent and nobody's `given` grows. It runs once a minute for each player who looks,
  // so more of them bring more gifts.
  const { match } = guessedMatch(player), [giver] = some(1, random.whole(1, 1e6));
  if (!match || random.next() > OFTEN) return;
  const { id } = random.pick(match.sides)!, items = Object.keys(tables.PlatformWarGift).map(Number);
  const { name, srvname } = told(player, giver!.uid);
  give(player, {
    r_uid: giver!.uid, r_name: RoleHelper.serAndName(srvname, name), t_uid: id, t_name: told(player, id).name, item_no: random.pick(items)!,
    item_cnt: random.whole(1, 5), t_voice_no: sayingOf(player, id).voice,
  });
}

function giversOf(player: Player): sent.platform_war.S2c_GetRank {
  const row = (uid: number, set_val: number) => {
    const { name, srvname: server_name, serverId: server_id, photo, grade, frame, score } = told(player, uid);
    return { uid, rank: 0, name, server_name, set_val, server_id, photo, grade, frame, score };
  };
  // Seeded with the season's start and each uid, so the made-up givers and their amounts stay the
  // same throughout a season and only the player's own row moves.
  const others = some(GIVERS, current(player).course.start).map(({ uid }) => row(uid, new Random(uid).whole(5, 300) * 10));
  const own = row(uidOf(player), mine(player).given);
  const rank_role = ranked([...others, ...(own.set_val ? [own] : [])], ({ set_val }) => set_val);
  return { rank_role, self_rank: rank_role.find(({ uid }) => uid === own.uid) ?? own };
}

export default handlers({
  enters: payHeat,
  everyMinute(player) {
    payHeat(player);
    if (isLooking(player)) giveSome(player);
  },

  2802: buyInfo,
  2801(player, { id }) {
    const { PriceType = 0, Price = 0, ChongZhiId } = tables.LeagueChampionGiftBuy[id] ?? refuse(Code.SOLD_OUT);
    if (ChongZhiId) refuse(213);
    // Checked before paying, so a refused purchase costs nothing.
    checkSale(player, id);
    pay(player, Object.entries(MoneyType).find(([, no]) => no === PriceType)![0], Price);
    sell(player, id);
    return { id };
  },

  2781(player, { t_uid, item_no, item_cnt, guess_id }) {
    const { course, match } = guessedMatch(player);
    if (!match || !(item_no in tables.PlatformWarGift) || !Number.isInteger(item_cnt) || item_cnt <= 0) return refuse(Code.CLOSED);
    // The guessed match changes from round to round, so a gift meant for an earlier one is refused
    // before any item is spent.
    if (idOf(course, match) !== guess_id || !isIn(match, t_uid)) refuse(Code.NOBODY);
    spend(player, [{ tagtype: 'item', no: item_no, count: item_cnt }]);
    // The leader is noted before `given` grows; the comparison below would otherwise never see a
    // change.
    const { name, srvname } = told(player, uidOf(player)), before = giversOf(player).rank_role![0]!.uid;
    mine(player).given += tables.PlatformWarGift[item_no]!.Heat * item_cnt;
    give(player, {
      r_uid: uidOf(player), r_name: RoleHelper.serAndName(srvname, name), t_uid, t_name: told(player, t_uid).name, item_no, item_cnt,
      r_voice_no: sayingOf(player, uidOf(player)).voice, t_voice_no: sayingOf(player, t_uid).voice,
    });
    const [first] = giversOf(player).rank_role!;
    const isFirst = first!.uid !== before, lookers = player.world.online().filter(isLooking);
    if (isFirst) for (const one of lookers) one.push(2768, { f_server_name: srvname, f_rank_name: name });
    return {};
  },

  2824: giversOf,
  2777: (player) => ({ heat_task: tasksOf(player) }),
  2825(player, { set_type, task_no }) {
    // Only READY tasks pass, so a reward cannot be taken twice, even when all are asked for at
    // once.
    const ready = tasksOf(player).filter((task) => task.task_state === Task.READY && (set_type === ALL || task.task_no === task_no));
    if (!ready.length) refuse(Code.TOO_COLD);
    mine(player).taken.push(...ready.map((task) => task.task_no));
    showRewards(player, ready.flatMap((task) => drawReward(tables.PlatformWarHeatTask[task.task_no]!.RewardNo)));
    return {};
  },
  2816: (player, { uid_list = [] }) => ({ role_list: uid_list.map((uid) => infoOf(player, uid)), all_rinfo: allInfo(player) }),
});
