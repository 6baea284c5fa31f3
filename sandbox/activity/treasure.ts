/*
 * Runs a recurring activity in which a player spends keys on lucky bags and earns a reward at 5,
 * 15 and 25 opened bags. Progress is one record per player, tied to a round of the calendar;
 * requests reach it through a check that refuses them outside the running phase. Entering and the
 * minute tick go round that check, so a finished round is still settled by mail and the red point
 * follows.
 */
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { gives, handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { hasFunction, tellNews } from '../welfare/offers';
import { Calendar } from './calendar';
import { type Board, LuckyBags } from './LuckyBags';

interface Treasure {
  /** The round that it belongs to. */
  round: number;
  board: Board;
  /** The bags that were opened in it, and how many of the rewards for that are taken. */
  opened: number;
  /**
   * Goals are taken in order, so this is also the index in `goals` of the next one.
   */
  taken: number;
}

declare module '../slice' {
  interface State {
    treasure: Treasure;
  }
}

const ACTIVITY = 105;
const TYPE = 105;
const FUNCTION = 1227;
const RED = 21805;
const NOT_BEGUN = -1;
/** What so many opened bags bring besides: who buys all keys on five days of seven opens enough for the last one. */
const goals = [{ need: 5, reward: 12225 }, { need: 15, reward: 12226 }, { need: 25, reward: 12227 }];

const bags = new LuckyBags('treasurekey');
const days = new Calendar('treasure', { runs: 7, rest: 14 });
/**
 * Nothing is carried over from an earlier board, so keys left there are gone.
 */
const begin = (round: number, board = bags.begin({ held: 1 })): Treasure => ({ round, board, opened: 0, taken: 0 });

export const treasure = slice('treasure', () => begin(NOT_BEGUN), {
  rich: () => ({ ...begin(NOT_BEGUN, bags.nearlyOpen(6)), opened: 22 }),
});

const runs = ({ world }: Player) => days.at(world).name === 'runs';

/** Each round begins anew. What was reached in one comes by mail as soon as it is over. */
function of(player: Player): Treasure {
  const { state, world } = player, { round } = days.at(world), last = state.treasure;
  // A new player's state is made without a round, so the first access adopts the current one.
  if (last.round === NOT_BEGUN) last.round = round;
  if (last.round === round && runs(player)) return last;
  const owed = goals.slice(last.taken).filter(({ need }) => last.opened >= need);
  // Counted as taken before the mail goes out, so that the next minute's call finds nothing owed.
  // With 16 opened and 1 taken, only the goal of 15 is mailed and `taken` becomes 2.
  last.taken += owed.length;
  const text = '活动已经结束，这是您达成却未领取的奖励，请查收。';
  if (owed.length) sendLetter(player, '秘宝福袋', text, owed.flatMap(({ reward }) => drawReward(reward)));
  return last.round === round ? last : (state.treasure = begin(round));
}

/** Only while it runs. */
const now = (player: Player): Treasure => (runs(player) ? of(player) : refuse(8150));

function told(player: Player) {
  const act_endtime = days.at(player.world).end;
  return { act_type: TYPE, act_endtime, ...bags.told(player, now(player).board) };
}

function goalOf({ opened, taken }: Treasure) {
  // After the last goal there is no next one: its numbers stay on show with state 2. Before that,
  // 1 means it can be taken and 0 that bags are lacking.
  const goal = goals[taken], { need, reward } = goal ?? goals.at(-1)!;
  return { opened, need, state: goal ? Number(opened >= need) : 2, rinfo: drawReward(reward) as Reward[] };
}

function look(player: Player) {
  const own = of(player), isOpen = runs(player);
  tellNews(player, 4630, { acts: [{ actNo: ACTIVITY, subActNo: 1, isOpen: Number(isOpen), nextTime: days.at(player.world).end }] });
  const waits = goalOf(own).state === 1 || bags.canOpen(own.board);
  showRedTip(player, RED, isOpen && hasFunction(player, FUNCTION) && (waits || bags.isSaleNew(player, own.board)));
}

/**
 * Goes through `of`, so keys that come during the rest are credited instead of refused.
 */
export const keys = gives({ treasurekey: (player, _, count) => void (of(player).board.held += count) });

export default handlers({
  enters: look,
  everyMinute: look,

  4631: told,
  4633: (player) => bags.candidates(now(player).board),
  4634: (player, prize) => bags.choose(now(player).board, prize),
  4635: (player, { cnt }) => bags.buy(player, now(player).board, cnt),
  4637: (player) => bags.pool(now(player).board),

  4632(player, { grid }) {
    const own = now(player), opened = bags.open(player, own.board, grid);
    own.opened++;
    look(player);
    return opened;
  },

  4636(player) {
    bags.next(now(player).board);
    return told(player);
  },

  4638: (player) => goalOf(now(player)),

  4639(player) {
    // Read before `taken` rises, or the reward would be that of the following goal.
    const own = now(player), { state, rinfo } = goalOf(own);
    if (state !== 1) refuse(5200);
    own.taken++;
    showRewards(player, rinfo);
    look(player);
    return goalOf(own);
  },
});
