import type { sent } from '../../build/types/messages';
import type { RTInfo } from '../../build/types/tables';
import { random } from '../../src/engine/core/random';
import { Func } from '../../src/gate/Func';
import { conditionsOf, pointsFor, speedPrice } from '../../src/welfare/bounty/bountyRules';
import { runs } from '../activity/limited';
import { amountOf, take } from '../bag/bag';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, pay, setNumber } from '../role/role';
import { gives, handlers } from '../rules';
import { privilegeEnd } from '../shop/privileges';
import { slice } from '../slice';
import { did } from './tasks';

/** A task on the board; one that was accepted has an end, and heroes who are away. */
interface Bounty {
  id: number;
  reward: Reward;
  hasExtra?: boolean;
  /** Of a prepared account: less than nothing is so many seconds after it has first come in. */
  end?: number;
  heroes?: number[];
}

declare module '../slice' {
  interface State {
    bounty: {
      board: Bounty[];
      day: number;
      /** How often the offers were renewed on that day. */
      refresh: number;
      /** The paid renewals that count towards a sure quality. */
      paid: number;
      /** The tasks that privileges have brought since the last renewal. */
      extra?: number;
      /** Are heroes chosen by themselves, and which qualities start so? */
      isAuto: boolean;
      quick: number[];
      knowsQuick?: boolean;
      grade: number;
      /** By goal: how far the player is. */
      goals: Record<number, number>;
    };
  }
}

const Status = { DONE: 0, OFFERED: 1, UNDER_WAY: 2 } as const;
/** The activity in which bounties cost fewer points. */
const CHEAP_DAYS = 6;
const RED = { DONE: 11501, QUICK: 11502 } as const;
/** What everybody finds at first: the guide takes up the one with the lamp boy. */
const FIRST = [40004, 40001, 40002, 40003, 40005];
const FIRST_POINTS = 100;
const EXTRA_CHANCE = 0.12;

const fresh = () => ({ board: [], day: 0, refresh: 0, paid: 0, isAuto: false, quick: [], grade: 1, goals: {} });
const gold = (count: number): Reward => ({ tagtype: 'realyuanbao', count });

export const bounty = slice('bounty', fresh, {
  rich: () => ({
    ...fresh(), grade: 3, goals: { 5: 42, 6: 5 }, board: [
      { id: 40007, reward: gold(10), end: 1, heroes: [1, 2] },
      { id: 40004, reward: gold(5), end: -20, heroes: [3] },
      { id: 40013, reward: { tagtype: 'item', no: 10001, count: 1 }, hasExtra: true, end: -12_600, heroes: [4, 5, 6] },
    ],
  }),
});

const rowOf = (id: number): RTInfo => tables.RTInfo[id]!;
const holds = (player: Player, id: number) => privilegeEnd(player, id) > player.world.now;
/** The client's clock may be a little ahead. */
const isDone = ({ world }: Player, { end = Infinity }: Bounty) => end <= world.now + 1;

// Points

const most = (player: Player) => tables.RTConf.Points + tables.RTConf.VipPoints * numberOf(player, 'Vip');

function tellMost(player: Player) {
  if (numberOf(player, 'TaskIntegralMax') !== most(player)) setNumber(player, 'TaskIntegralMax', most(player));
}

/** What the hook finds of them, once there is a board. */
export const findsPoints = (player: Player): boolean => openFunctions(player).includes(Func.REWARD_TASKS);

/** Would some of these points be lost? */
export function losesPoints(player: Player, rewards: readonly Reward[]): boolean {
  const points = rewards.reduce((sum, { tagtype, count }) => (tagtype === 'taskintegral' ? sum + count : sum), 0);
  return points > 0 && numberOf(player, 'TaskIntegral') + points > most(player);
}

export const points = gives({
  taskintegral(player, _, count) {
    const now = numberOf(player, 'TaskIntegral');
    setNumber(player, 'TaskIntegral', Math.max(now, Math.min(now + count, most(player))));
  },
});

// The board

/** A task that is not on the board, by the chances of its quality; of a quality or better where that is sure. */
function draw({ state: { bounty: { board, grade } } }: Player, sure = 0): number | undefined {
  const { Best } = tables.RTSelfGrade[grade]!, { Chances } = tables.RTConf;
  const free = Object.keys(tables.RTInfo).map(Number).filter((id) => !board.some((one) => one.id === id));
  const list = free.filter((id) => (sure ? rowOf(id).Rare >= sure : rowOf(id).Rare <= Best));
  return random.pickByRate(list, (id) => Chances[rowOf(id).Rare - 1]!);
}

const offer = (id: number): Bounty => ({ id, reward: drawReward(rowOf(id).RewardNo)[0]!, hasExtra: random.next() < EXTRA_CHANCE });

/** That many more offers; the first one of that quality or better. */
function add(player: Player, count: number, sure = 0) {
  const { board } = player.state.bounty;
  for (let left = count, quality = sure; left > 0; left--, quality = 0) {
    const id = (quality && draw(player, quality)) || draw(player);
    if (id) board.push(offer(id));
  }
}

/** New offers; what was accepted stays. */
function renew(player: Player, sure = 0) {
  const own = player.state.bounty;
  own.board = own.board.filter(({ end }) => end);
  own.extra = 0;
  add(player, tables.RTConf.Offers + tables.RTSelfGrade[own.grade]!.Offers, sure);
}

/** Each privilege brings one more offer, as soon as it is bought. */
function addExtra(player: Player) {
  const own = player.state.bounty, { ComPrivilegeId, AdvancedPrivilegeId } = tables.RTConf, { extra = 0 } = own;
  const held = [ComPrivilegeId, AdvancedPrivilegeId].filter((id) => holds(player, id)).length;
  add(player, held - extra);
  own.extra = Math.max(held, extra);
}

/** Each day brings new offers, and free renewals. */
function today(player: Player) {
  const own = player.state.bounty, { day } = own;
  ofToday(own, player.world, { refresh: 0 });
  if (!day && !own.board.length) own.board = FIRST.map((id) => ({ ...offer(id), hasExtra: false }));
  else if (day !== own.day) renew(player);
  addExtra(player);
  return own;
}

function told(player: Player, one: Bounty): sent.rewardtask.Task {
  const { id, reward, hasExtra, end = 0 } = one;
  const status = !end ? Status.OFFERED : isDone(player, one) ? Status.DONE : Status.UNDER_WAY;
  return { id, status, integral: rowOf(id).Integral, end_time: end, reward, is_extra: hasExtra ? 1 : 0 };
}

function gradeOf({ state: { bounty: { grade, goals } } }: Player): sent.rewardtask.SelfGrade {
  return { grade, goals: tables.RTSelfGrade[grade]!.Targets.map((id) => ({ id, y: Math.min(goals[id] ?? 0, tables.RTGoals[id]!.Y) })) };
}

function main(player: Player): sent.rewardtask.S2c_rewardtask_MainUI {
  const { refresh, paid, isAuto, quick, board } = today(player), { ComPrivilegeId, AdvancedPrivilegeId } = tables.RTConf;
  const has = (id: number) => (holds(player, id) ? 1 : 0);
  return {
    flag: isAuto ? 1 : 0, refresh, item: paid, common: has(ComPrivilegeId), advanced: has(AdvancedPrivilegeId),
    grade: gradeOf(player), tasks: board.map((one) => told(player, one)), quick,
  };
}

function light(player: Player) {
  const { board, knowsQuick } = player.state.bounty, open = openFunctions(player);
  showRedTip(player, RED.DONE, open.includes(Func.REWARD_TASKS) && board.some((one) => isDone(player, one)));
  showRedTip(player, RED.QUICK, open.includes(Func.AUTO_ACCEPT) && !knowsQuick);
}

// Going out and coming back

const find = (player: Player, id: number) => player.state.bounty.board.find((one) => one.id === id) ?? refuse(4530);
const away = ({ state: { bounty: { board } } }: Player) => board.flatMap(({ heroes = [] }) => heroes);

function accept(player: Player, { id, heroes = [] }: { id: number; heroes?: readonly number[] }): sent.rewardtask.Task {
  today(player);
  const one = find(player, id), row = rowOf(id), out = away(player);
  if (one.end) refuse(4530);
  if (heroes.some((hero) => out.includes(hero))) refuse(4531);
  const going = player.state.heroes.list.filter(({ Id }) => heroes.includes(Id));
  const { qualityCDT, campCDT } = conditionsOf(row, going.map(({ HeroNo, Rare }) => ({ camp: tables.HeroData[HeroNo]!.Camp, rare: Rare })));
  if (heroes.length !== going.length || ![...qualityCDT, ...campCDT].every(({ isMet }) => isMet)) refuse(4532);
  const cost = pointsFor(row.Integral, tables.RTConf, runs(player.world, CHEAP_DAYS));
  if (numberOf(player, 'TaskIntegral') < cost) refuse(4533);
  pay(player, 'TaskIntegral', cost);
  Object.assign(one, { end: player.world.now + row.Time, heroes: [...heroes] });
  return told(player, one);
}

/** One more of that quality: when all goals are reached, the next grade begins. */
function countFor({ state: { bounty: own } }: Player, rare: number) {
  const { Targets } = tables.RTSelfGrade[own.grade]!, { goals } = own;
  for (const goal of Targets) if (rare >= (tables.RTGoals[goal]!.Rare ?? 0)) goals[goal] = (goals[goal] ?? 0) + 1;
  const isRisen = Targets.length > 0 && Targets.every((goal) => (goals[goal] ?? 0) >= tables.RTGoals[goal]!.Y);
  if (isRisen) Object.assign(own, { grade: own.grade + 1, goals: {} });
}

/** These have come back: what they bring, and what it adds to the grade. */
function collect(player: Player, done: readonly Bounty[]) {
  const own = player.state.bounty;
  own.board = own.board.filter((one) => !done.includes(one));
  showRewards(player, done.flatMap(({ reward, hasExtra }) => [reward, ...(hasExtra ? drawReward(tables.RTConf.ExtraRewardNo) : [])]));
  for (const { id } of done) countFor(player, rowOf(id).Rare);
  did(player, 'bounty', done.length);
  player.push(1203, gradeOf(player));
  light(player);
}

export default handlers({
  enters(player) {
    const own = player.state.bounty, { now } = player.world;
    for (const one of own.board) if (one.end && one.end < 0) one.end = now - one.end;
    if (!numberOf(player, 'TaskIntegralMax')) setNumber(player, 'TaskIntegral', FIRST_POINTS);
    tellMost(player);
    light(player);
  },

  everyMinute: light,

  paid: tellMost,

  167: main,

  152(player) {
    const own = today(player), { Refresh, ItemNo, Cost, AdvancedPrivilegeId } = tables.RTConf;
    const isFree = own.refresh++ < Refresh, sure = tables.PrivilegeShopData[AdvancedPrivilegeId]!.Xuanshang ?? [];
    if (isFree) renew(player);
    else {
      if (amountOf(player, ItemNo)) take(player, ItemNo, 1);
      else pay(player, 'RealYuanBao', Cost);
      if (holds(player, AdvancedPrivilegeId)) own.paid++;
      renew(player, holds(player, AdvancedPrivilegeId) ? sure.find(([no]) => no === own.paid)?.[1] : 0);
      if (own.paid >= (sure.at(-1)?.[0] ?? 0)) own.paid = 0;
    }
    return main(player);
  },

  526(player) {
    const done = player.state.bounty.board.filter((one) => isDone(player, one));
    if (!done.length) refuse(4534);
    collect(player, done);
    return main(player);
  },

  153(player, { id }) {
    const one = find(player, id);
    if (!isDone(player, one)) refuse(4534);
    collect(player, [one]);
    return { id };
  },

  150: (player, wish) => ({ task: accept(player, wish) }),

  2106: (player, { tasks = [] }) => ({ tasks: tasks.map((wish) => accept(player, wish)) }),

  525(player, { id }) {
    const one = find(player, id), { now } = player.world;
    if (!one.end || isDone(player, one)) refuse(4530);
    pay(player, 'RealYuanBao', speedPrice(Math.floor(one.end - now), tables.RTConf));
    one.end = now;
    light(player);
    return { task: told(player, one) };
  },

  528: (player) => ({ heroes: away(player) }),

  1421({ state: { bounty } }, { flag }) {
    bounty.isAuto = !!flag;
    return { flag };
  },

  2105(player, { types = [] }) {
    Object.assign(player.state.bounty, { quick: types, knowsQuick: true });
    light(player);
    return { types };
  },
});
