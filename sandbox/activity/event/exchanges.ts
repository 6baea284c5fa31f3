/*
 * Two activities in which players trade items for rewards, each trade a limited number of times.
 * Both describe their trades as `Deal` rows and share `deal`, which checks, takes, counts and
 * gives; `done` in the player's record holds how often each trade was made. The second activity
 * also listens for claimed daily tasks and pays out the words that its trades take.
 */
import { drawReward, giveRewards, payOut, type Reward } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks } from '../dailyTasks';
import type { Bought } from '../goods';

const thing = (no: number, count: number): Reward => ({ tagtype: 'item', no, count });
const coins = (count: number): Reward => ({ tagtype: 'capsulecash', count });

/** What is taken for what, and how often. */
interface Deal {
  title: string;
  takes: readonly Reward[];
  /**
   * Passed to `drawReward` anew each time, so what a listing shows and what a trade gives come
   * from separate draws.
   */
  reward: number;
  limit: number;
}

const rarities: readonly Deal[] = [
  { title: '同心玉佩', takes: [coins(100), thing(10053, 2)], reward: 12430, limit: 1 },
  { title: '自选碎片', takes: [coins(60), thing(10020, 4)], reward: 12431, limit: 2 },
  { title: '名家画扇', takes: [coins(20), thing(10053, 2)], reward: 12432, limit: 2 },
  { title: '旅人碎片', takes: [thing(21025, 5), thing(21026, 5)], reward: 12433, limit: 3 },
];

/** The words that daily tasks bring, one after the other. */
const WORDS = [10151, 10152, 10153, 10154];
/**
 * Number 1 takes the whole set of four, numbers 2 to 5 one word each: number 3 takes a single
 * 10152.
 */
const sayings: readonly Deal[] = [
  { title: '', takes: WORDS.map((no) => thing(no, 1)), reward: 12434, limit: 7 },
  ...WORDS.map((no) => ({ title: '', takes: [thing(no, 1)], reward: 12435, limit: 3 })),
];

/**
 * Deals are numbered from 1, so number 1 is row 0. The row must exist; `deal` makes sure of that
 * before it calls this. A deal never made has no entry in `done` and counts as 0.
 */
const leftOf = (deals: readonly Deal[], done: Bought, no: number) => deals[no - 1]!.limit - (done[no] ?? 0);

/** Takes and gives, or refuses. Answers what it brought. */
function deal(player: Player, deals: readonly Deal[], done: Bought, no: number): Reward[] {
  // Numbers outside the table, 0 among them, find no row and are refused here.
  const { takes, reward } = deals[no - 1] ?? refuse(5201);
  if (leftOf(deals, done, no) <= 0) refuse(5202);
  // Paying comes before counting and giving, so if `spend` throws, the limit is not used up and
  // nothing is given.
  spend(player, takes);
  done[no] = (done[no] ?? 0) + 1;
  const rinfo = drawReward(reward);
  giveRewards(player, rinfo);
  return rinfo;
}

export const rareExchange = new Activity({
  kind: 109, places: { feast: 9 }, name: '奇珍兑换', help: 4768, image: 'event_rarities', own: () => ({ done: {} as Bought }),
  tell: (player, { done }) => ({
    godmirror: numberOf(player, 'CapsuleCash'),
    elist: rarities.map(({ title, takes, reward, limit }, i) => (
      { no: i + 1, title, limit, left_exchangecnt: leftOf(rarities, done, i + 1), cinfo: [...takes], rinfo: drawReward(reward) })),
  }),
});

const saying = (done: Bought, no: number) => {
  const { takes, reward } = sayings[no - 1]!;
  return { exchange_no: no, left_exchangecnt: leftOf(sayings, done, no), winfo: [...takes], rinfo: drawReward(reward) };
};

export const words = new Activity({
  kind: 113, places: { feast: 10 }, name: '集字有礼', help: 4771, image: 'event_words', ways: [284],
  /** `day` is the one on which so many tasks have brought a word. */
  own: () => ({ done: {} as Bought, day: 0, paid: 0, given: 0 }),
  tell: (_, { done }) => ({ einfo: sayings.map((__, i) => saying(done, i + 1)) }),
});

export default handlers({
  911: rareExchange.answer,

  /** The client shows what it brings. */
  912(player, { no, ...question }) {
    // `deal` raises the count in this same `done` object, so the number left in the answer already
    // includes this trade.
    const { done } = rareExchange.asked(player, question).own, rinfo = deal(player, rarities, done, no);
    return { no, left_exchangecnt: leftOf(rarities, done, no), godmirror: numberOf(player, 'CapsuleCash'), rinfo };
  },

  970: words.answer,

  971(player, { exchange_no, ...question }) {
    const { done } = words.asked(player, question).own, rinfo = deal(player, sayings, done, exchange_no);
    return { einfo: saying(done, exchange_no), rinfo };
  },

  /** Each daily task brings one, also where several are taken at once. */
  claimed(player, type) {
    const [tab] = words.tabs(player);
    if (type !== DAILY || !tab) return;
    // `newTasks` gets the record itself, with its `day` and `paid`; `given` is kept here and only
    // picks the next word.
    const own = words.ownOf(player, tab), count = newTasks(player, own);
    if (!count) return;
    // Goes on in the circle where the last payment stopped: with `given` at 3 and two tasks, the
    // player gets 10154 and then 10151. `given` must therefore grow after this line, not before.
    payOut(player, Array.from({ length: count }, (_, i) => thing(WORDS[(own.given + i) % WORDS.length]!, 1)), 0);
    own.given += count;
  },
});
