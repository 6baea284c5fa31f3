/*
 * Plays a game of nine hidden cards: coins open grids, and once all nine are open the largest
 * group of equal heroes decides the prize. Coins come in through the coins table, which daily
 * tasks feed by giving a reward of that kind. A round runs from dealing to opening, to taking the
 * prize, to a new deal, and isTaken keeps these steps in order. Cards are dealt at the start of a
 * round, so opening reveals them and draws nothing.
 */
import { random } from '../../../src/engine/core/random';
import { drawReward, handOver, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';

interface Own extends PaidTasks {
  coins: number;
  /** What lies in each grid, by the group of its hero. */
  cards: number[];
  /** The open ones, from 1 on. */
  open: number[];
  isTaken: boolean;
}

const COIN = 'ninegridscoin';
const A_DAY = 3;
const GRIDS = 9;
const heroes = [1001, 1002, 1003, 1006];
/** What so many alike bring; of nine cards at least three are. */
const prizes = [[3, 13150], [4, 13151], [5, 13152], [6, 13153]] as const;

/**
 * Gives numbers from 1 to 4, places in heroes counted from 1. 0 stays free to mean a closed card
 * when the state is told.
 */
const deal = () => Array.from({ length: GRIDS }, () => 1 + Math.floor(random.next() * heroes.length));
const begin = (own: Partial<Own> = {}): Own => ({ coins: 0, cards: deal(), open: [], isTaken: false, day: 0, paid: 0, ...own });
const isReady = ({ open, isTaken }: Own) => open.length === GRIDS && !isTaken;

export const starCards = new Activity({
  kind: 108, places: { capsule: 5 },
  name: '九宫翻星', help: 4767, own: begin, accounts: { rich: () => begin({ coins: 60, open: [1, 5, 9] }) }, ways: [277],
  reds: { 35021: (_, own) => isReady(own) || (own.coins > 0 && own.open.length < GRIDS) },
  owed: (_, own) => (isReady(own) ? prizeOf(own) : []),
  // A closed card goes out as 0, so the client does not learn what lies there before it is paid
  // for.
  tell: (_, { coins, cards, open, isTaken }) => ({
    ninegrids_coin: coins, cardinfo: heroes.map((hero_no, i) => ({ card_no: i + 1, hero_no })), is_taken: isTaken,
    cinfo: cards.map((card, i) => ({ grid: i + 1, card_no: open.includes(i + 1) ? card : 0 })),
    prizes: prizes.map(([count, reward_no]) => ({ count, reward_no })),
  }),
});

function openCards(player: Player, own: Own, grids: readonly number[]) {
  // The range is written as a negation so that a missing grid or NaN, which fails each comparison,
  // is refused too. An empty list is refused as well, which is what happens when all are asked for
  // and none is closed.
  if (!grids.length || grids.some((grid) => !(grid >= 1 && grid <= GRIDS) || own.open.includes(grid))) refuse(5306);
  // One coin for each grid, all or nothing: with three open, opening the rest takes six coins, and
  // five open none.
  if (own.coins < grids.length) refuse(211);
  own.coins -= grids.length;
  own.open.push(...grids);
  player.push(906, { now_coin: own.coins });
}

/** For the largest group of them. */
function prizeOf({ cards }: Own) {
  // With groups of 4, 2, 2 and 1 the largest is 4 and brings 13151. Seven or more alike still
  // bring the prize for six, the last that is reached.
  const most = Math.max(...heroes.map((_, i) => cards.filter((card) => card === i + 1).length));
  return drawReward(prizes.findLast(([count]) => most >= count)![1]);
}

export const coins = gives({
  [COIN](player, _, count) {
    // Each open tab of this event keeps its own coins and receives the full count.
    for (const tab of starCards.tabs(player)) {
      const own = starCards.ownOf(player, tab);
      own.coins += count;
      player.push(906, { now_coin: own.coins });
    }
    starCards.light(player);
  },
});

export default handlers({
  900: starCards.answer,

  901(player, { grid, ...question }) {
    const { tab, own } = starCards.asked(player, question);
    openCards(player, own, [grid]);
    return starCards.told(player, tab);
  },

  902(player, question) {
    const { tab, own } = starCards.asked(player, question);
    openCards(player, own, own.cards.map((_, i) => i + 1).filter((grid) => !own.open.includes(grid)));
    return starCards.told(player, tab);
  },

  903(player, question) {
    const { tab, own } = starCards.asked(player, question);
    if (!own.isTaken) refuse(5200);
    // Only the round starts anew; coins left over stay.
    Object.assign(own, { cards: deal(), open: [], isTaken: false });
    return starCards.told(player, tab);
  },

  /** The client shows what it brings. */
  916(player, question) {
    const { own } = starCards.asked(player, question);
    if (!isReady(own)) refuse(5200);
    // Closes the round before the prize is handed over, so a repeated request finds nothing ready.
    own.isTaken = true;
    return { rinfo: handOver(player, prizeOf(own)) };
  },

  /** The first daily tasks of a day bring a coin each. */
  claimed(player, type) {
    const [tab] = starCards.tabs(player);
    if (type !== DAILY || !tab) return;
    const count = newTasks(player, starCards.ownOf(player, tab), A_DAY);
    if (count) showRewards(player, [{ tagtype: COIN, count }], 0);
  },
});
