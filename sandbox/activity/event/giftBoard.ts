/*
 * Runs a board of ten slots that a player empties draw by draw, at a price in coins after the
 * first draw. He picks beforehand what a slot shall hold, a draw then takes a random open slot and
 * hands over the pick, and once slot 1 is drawn he may go on to a fresh round. These steps share
 * one `Own` per tab, where `drawn` lasts for a round while `won`, `coins` and `chosen` outlive it.
 */
import { random } from '../../../src/engine/core/random';
import { drawReward, handOver, showRewards } from '../../bag/rewards';
import { refuse } from '../../Refusal';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';

interface Own extends PaidTasks {
  coins: number;
  /**
   * Makes one draw free; a new round does not set it again.
   */
  isFirst: boolean;
  round: number;
  /** The slots that are drawn, from 1 on. */
  drawn: number[];
  /** What each slot holds, by its place among what it can be. */
  chosen: number[];
  /** So often each great prize was won, by its number. */
  won: Record<number, number>;
}

const COIN = 'godareacoin';
const PRICE = 10;
const A_DAY = 5;
const GREAT = 1;
/** By round: the prizes that can be chosen from then on, and how often. */
const greats = [[[13100, 9], [13101, 1]], [[13102, 1]], [[13103, 1]]] as const;
/**
 * The order here is the order of choices in slot 1, so `chosen[0]` is a place in this list: 2
 * means 13102, open from round 2 on.
 */
const ofRound = greats.flatMap((prizes, i) => prizes.map(([reward, most]) => ({ reward, most, round: i + 1 })));
/** What slots can hold; the first one the great prize. */
const slots: readonly (readonly number[])[] = [
  ofRound.map(({ reward }) => reward),
  [13110, 13111], [13112, 13113], [13114, 13115], [13116, 13117], [13118], [13119], [13120], [13121], [13122],
];
/** The great prize comes so much more seldom than another one. */
const RARE = 3;

/**
 * `own` is spread last, so given fields win over the defaults.
 */
const begin = (own: Partial<Own> = {}): Own =>
  ({ coins: 0, isFirst: true, round: 1, drawn: [], chosen: slots.map(() => 0), won: {}, day: 0, paid: 0, ...own });
const hasGreat = ({ drawn }: Own) => drawn.includes(GREAT);
const left = ({ drawn }: Own) => slots.map((_, i) => i + 1).filter((idx) => !drawn.includes(idx));
/**
 * Rewards that are no great prize pass at once. 13101 may be won once: with `won[13101]` at 1, 1 <
 * 1 fails and it can no longer be held.
 */
const canHold = ({ round, won }: Own, reward: number) => {
  const great = ofRound.find((one) => one.reward === reward);
  return !great || (great.round <= round && (won[reward] ?? 0) < great.most);
};

export const giftBoard = new Activity({
  kind: 158, places: { capsule: 4 }, name: '奇遇探宝', help: 4795, own: begin, ways: [276],
  accounts: { rich: () => begin({ coins: 200, drawn: [3, 7, 9], isFirst: false }) },
  reds: { 28901: (_, own) => left(own).length > 0 && (own.isFirst || own.coins >= PRICE) },
  // `chosen` counts from 0, but `idx` and `select_reward` go out counted from 1.
  tell: (_, own) => ({
    amount: own.coins, consume_cnt: PRICE, is_first: Number(own.isFirst), is_next_round: Number(hasGreat(own)), cur_round: own.round,
    iinfo: slots.map((reward_no, i) => ({
      idx: i + 1, status: Number(own.drawn.includes(i + 1)), reward_no: [...reward_no], select_reward: own.chosen[i]! + 1,
      can_change: Number(reward_no.length > 1 && (i + 1 === GREAT || !own.drawn.includes(i + 1))),
    })),
    rinfo: greats.map((prizes, i) => ({
      round: i + 1, rinfo: prizes.map(([reward_no, total_cnt]) => ({ reward_no, cnt: own.won[reward_no] ?? 0, total_cnt })),
    })),
  }),
});

function drawSlot(own: Own): number {
  // Open slots are repeated by weight: a full board gives 1 + 9 * 3 = 28 entries, so slot 1 has
  // one chance in 28. When it alone is left it is certain; an empty list yields undefined and is
  // refused.
  const open = left(own).flatMap((idx) => Array.from({ length: idx === GREAT ? 1 : RARE }, () => idx));
  return open[Math.floor(random.next() * open.length)] ?? refuse(5304);
}

export const coins = gives({
  [COIN](player, _, count) {
    for (const tab of giftBoard.tabs(player)) giftBoard.ownOf(player, tab).coins += count;
    giftBoard.light(player);
  },
});

export default handlers({
  1798: giftBoard.answer,

  1796(player, { idx, reward_no, ...question }) {
    // An unknown slot and a reward that the slot cannot hold both end as -1.
    const { tab, own } = giftBoard.asked(player, question), place = slots[idx - 1]?.indexOf(reward_no) ?? -1;
    if (place < 0 || own.drawn.includes(idx) || !canHold(own, reward_no)) refuse(5302);
    own.chosen[idx - 1] = place;
    return giftBoard.told(player, tab);
  },

  /** The client shows what it brings. */
  1797(player, question) {
    // Slot and reward are settled before anything is changed, so the refusals leave the board as
    // it was.
    const { own } = giftBoard.asked(player, question), idx = drawSlot(own), reward = slots[idx - 1]![own.chosen[idx - 1]!]!;
    if (!own.isFirst && own.coins < PRICE) refuse(211);
    if (!own.isFirst) own.coins -= PRICE;
    own.isFirst = false;
    own.drawn.push(idx);
    if (idx === GREAT) own.won[reward] = (own.won[reward] ?? 0) + 1;
    return { idx, rinfo: handOver(player, drawReward(reward)) };
  },

  1958(player, question) {
    const { tab, own } = giftBoard.asked(player, question);
    if (!hasGreat(own)) refuse(5305);
    // Only the draws are forgotten; the count of great prizes must stay, or their limits would
    // start over.
    Object.assign(own, { round: own.round + 1, drawn: [] });
    // A used-up pick gives way to the first prize still allowed: after 13101 is won, place 1 fails
    // and place 0, 13100, is taken while fewer than nine were won.
    if (!canHold(own, slots[0]![own.chosen[0]!]!)) own.chosen[0] = slots[0]!.findIndex((reward) => canHold(own, reward));
    return giftBoard.told(player, tab);
  },

  /** The first daily tasks of a day bring a coin each. */
  claimed(player, type) {
    const [tab] = giftBoard.tabs(player);
    if (type !== DAILY || !tab) return;
    const count = newTasks(player, giftBoard.ownOf(player, tab), A_DAY);
    // The reward carries the same key under which `coins` is registered.
    if (count) showRewards(player, [{ tagtype: COIN, count }], 0);
  },
});
