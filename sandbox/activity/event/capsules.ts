/*
 * Sells draws from a capsule machine for coins and keeps the whole progress of a player in Own.
 * Handler 1423 spends coins and lets drawOne raise the luck, reset it on a big prize and note that
 * prize for the record; afterwards it adds to drawn. From drawn and taken, goalsOf derives which
 * goals are ready, and the red dot, the claim in 1425 and the final settling in owed rely on that
 * one result. The ranking compares drawn with made-up players whose points grow with the day,
 * while claimed feeds coins back in for daily tasks.
 */
import { random } from '../../../src/engine/core/random';
import { drawReward, handOver, payOut, type Reward } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { some } from '../../people/people';
import { ranking, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { amountOf } from '../../bag/bag';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';
import { type Chance, hitBy, ratesOf, throwDice } from '../pool';
import { eventOfTab } from '../theme';

interface Own extends PaidTasks {
  drawn: number;
  /**
   * Draws since the last big prize. It stays below FULL_LUCK between draws, because drawOne sets
   * it back to 0 on reaching it.
   */
  luck: number;
  /**
   * Numbers of goals, counted from 1 as goalsOf gives them, and not the capsules they need.
   */
  taken: number[];
  /** What he has won lately, as items and how many. */
  won: [item: number, count: number][];
}

const COIN = 193055;
const A_DAY = 2;
const FULL_LUCK = 20;
const KEPT = 30;

/**
 * The second numbers add up to 10000. drawOne relies on hitBy finding a row for whatever throwDice
 * gives, so the sum must keep matching the dice.
 */
const pool: readonly Chance[] = [[13040, 3500], [13041, 2500], [13042, 2000], [13043, 1000], [13044, 700], [13045, 300]];
const big = [13046, 13047, 13048, 13049, 13050, 13051];
/** So many capsules bring something more. */
const goals = [[5, 13055], [15, 13056], [30, 13057], [60, 13058], [100, 13059]] as const;
const State = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
/** What places are worth at the end. */
const places = [[1, 1, 13060], [2, 3, 13061], [4, 10, 13062], [11, 50, 13063]] as const;

/**
 * Being taken is tested before being reached, since a taken goal stays reached. With drawn at 19
 * and taken as [1], goal 1 is TAKEN, goal 2 (15 capsules) is READY and goal 3 (30) is OPEN.
 */
const goalsOf = ({ drawn, taken }: Own) =>
  goals.map(([need, reward_no], i) => {
    const no = i + 1, reward_state = taken.includes(no) ? State.TAKEN : drawn >= need ? State.READY : State.OPEN;
    return { no, need, reward_no, reward_state, reward_dis: drawReward(reward_no) };
  });
const readyOf = (own: Own) => goalsOf(own).filter(({ reward_state }) => reward_state === State.READY);

const nameOf = (no: number) => tables.ItemData[no]?.ItemName ?? '';
const line = (name: string, no: number, count: number) => `|C=0xfdc44a&T=${name}|扭出了|C=0xff7a6a&T=${nameOf(no)}×${count}|`;

/** Others have been at it longer each day. */
function ranksOf(player: Player, own: Own, day: number) {
  // On day 14 the first person has 14 × 14 = 196 points and the last, with i = 39, has 14 × (14 -
  // 13) = 14. The lower bound of 1 keeps everybody in the ranking with at least one capsule.
  const others = some(40, 130).map((person, i) => ({ ...toldOf(person), point: Math.max(1, Math.round(day * (14 - i / 3))) }));
  return ranking(others, { ...toldOfOwn(player), point: own.drawn }, ({ point }) => point);
}

const LAST_DAY = 14;
const begin = (own: Partial<Own> = {}): Own => ({ drawn: 0, luck: 0, taken: [], won: [], day: 0, paid: 0, ...own });

/**
 * The rich account stands one draw before a big prize, with goals 1 and 2 already ready to be
 * taken.
 */
export const capsules = new Activity({
  kind: 130, places: { capsule: 2 },
  name: '幸运扭蛋', own: begin, accounts: { rich: () => begin({ drawn: 19, luck: FULL_LUCK - 1 }) }, ways: [274],
  reds: {
    35030: (player) => amountOf(player, COIN) > 0,
    35031: (_, own) => readyOf(own).length > 0,
  },
  tell(player, own, tab) {
    const left_time = Math.max(0, eventOfTab(player, tab).end - player.world.now);
    return {
      left_time, draw_cnt: own.drawn, all_lucky: FULL_LUCK, lucky_cnt: own.luck, reward_big: big.flatMap(drawReward),
      reward_info: goalsOf(own), reward_rate: ratesOf(pool),
    };
  },
  owed(player, own) {
    // The settling ranks against the points of the last day, whatever the day is when it is
    // called. A rank outside the listed ranges adds no place reward, but ready goals are still
    // paid.
    const { rank } = ranksOf(player, own, LAST_DAY).own, place = places.find(([from, to]) => rank >= from && rank <= to);
    return [...readyOf(own).flatMap(({ reward_dis }) => reward_dis), ...(place ? drawReward(place[2]) : [])];
  },
});

function drawOne(own: Own): Reward[] {
  // The luck rises before it is compared, so the 20th draw without a big prize brings one. Ten
  // draws from a luck of 15 give the big prize on the fifth and end with a luck of 5.
  const isBig = ++own.luck >= FULL_LUCK;
  if (!isBig) return drawReward(hitBy(pool, throwDice())!);
  own.luck = 0;
  const prize = drawReward(big[Math.floor(random.next() * big.length)]!);
  // New prizes go to the end and the cut is made from the front, so the oldest leave first once
  // there are more than KEPT.
  own.won = [...own.won, ...prize.map(({ no = 0, count }): [number, number] => [no, count])].slice(-KEPT);
  return prize;
}

export default handlers({
  1422: capsules.answer,

  /** The client shows what it brings. */
  1423(player, { is_ten = false, ...question }) {
    const { own } = capsules.asked(player, question), count = is_ten ? 10 : 1;
    // Paid in one sum before the first draw, so that a refused payment leaves luck and record as
    // they were.
    spend(player, [{ tagtype: 'item', no: COIN, count }]);
    const reward_draw = Array.from({ length: count }, () => ({ reward: handOver(player, drawOne(own)) }));
    own.drawn += count;
    return { reward_draw, is_ten };
  },

  /** The same. */
  1425(player, { no, ...question }) {
    const { own } = capsules.asked(player, question), goal = readyOf(own).find((one) => one.no === no) ?? refuse(5200);
    // Noted before the reward goes out, so the goal is no longer ready when the push after it
    // tells the state. The reward is the one drawn while looking for the goal.
    own.taken.push(no);
    handOver(player, goal.reward_dis);
    capsules.push(player, 1424);
    return { no };
  },

  1450(player, question) {
    const { won } = capsules.asked(player, question).own, uid = numberOf(player, 'Uid'), name = player.state.role.texts.Name ?? '';
    const others = some(12, 131).map((person, i) => {
      const { no = 0, count } = drawReward(big[i % big.length]!)[0]!;
      return { uid: person.uid, reward_msg: line(person.name, no, count) };
    });
    return { record_info: [...others, ...won.map(([no, count]) => ({ uid, reward_msg: line(name, no, count) }))] };
  },

  2665(player, question) {
    const { tab, own } = capsules.asked(player, question), { rows: ranks, own: myRank } = ranksOf(player, own, eventOfTab(player, tab).day);
    return { ranks, myRank };
  },

  2666: () => ({ list: places.map(([start, end, reward]) => ({ start, end, rinfo: drawReward(reward) })) }),

  /** The first daily tasks of a day bring a coin each. */
  claimed(player, type) {
    const [tab] = capsules.tabs(player);
    if (type !== DAILY || !tab) return;
    const count = newTasks(player, capsules.ownOf(player, tab), A_DAY);
    if (count) payOut(player, [{ tagtype: 'item', no: COIN, count }], 0);
  },
});
