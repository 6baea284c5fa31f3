/*
 * Moves a player round a ring of twenty cells, by dice or by a number he chooses at the cost of a
 * magic throw. A throw moves him, `land` settles what the new cell brings, and the coins add up
 * towards five targets whose rewards are claimed apart. Position, throws, levels and coins share
 * one `Own` per tab. Coins are never spent, so a target once reached stays reached.
 */
import { random } from '../../../src/engine/core/random';
import { drawReward, handOver, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';
import { doneSince, type TabRow } from '../theme';

interface Own extends PaidTasks {
  /**
   * Counts from 1 to 20; the place in `cells` is one less.
   */
  grid: number;
  /**
   * Counts thrown dice only; chosen numbers are paid from `magic`.
   */
  used: number;
  /** Throws that tasks have brought. */
  earned: number;
  magic: number;
  coins: number;
  /** By cell, from 1 on: how often he has come to rest there, up to the highest level. */
  levels: Record<number, number>;
  /**
   * Holds the coins a target needs, not its place.
   */
  taken: number[];
}

/** Each day brings so many throws by itself, and so many more by tasks. */
const A_DAY = 2;
const BY_TASKS = 2;
const SIDES = 6;
const Cell = { START: 1, COINS: 2, THING: 3, LUCK: 4 } as const;
const { START, COINS, THING, LUCK } = Cell;

const cells = [
  START, COINS, COINS, THING, COINS, LUCK, COINS, COINS, THING, COINS,
  COINS, THING, COINS, COINS, THING, LUCK, COINS, COINS, THING, COINS,
];
/**
 * One for each `THING` in `cells`, in the order of the ring; the two must match in number.
 */
const things = [13500, 13501, 13502, 13503, 13504];
/** What each visit to a cell with coins brings, by its level. */
const COINS_OF = [0, 8, 12, 16] as const;
const HIGHEST = COINS_OF.length - 1;
/** Who comes past the start gets these. */
const ROUND = 15;
const targets = [[60, 13505], [150, 13506], [260, 13507], [380, 13508], [500, 13509]] as const;

const begin = (own: Partial<Own> = {}): Own => ({
  grid: 1, used: 0, earned: 0, magic: 1, coins: 0, levels: {}, taken: [], day: 0, paid: 0, ...own,
});

/**
 * A login count of 3 with 2 earned and 5 used leaves 3 * 2 + 2 - 5 = 3.
 */
const diceOf = (player: Player, { used, earned }: Own, tab: TabRow) =>
  Math.max(0, doneSince(player, tab, 'login') * A_DAY + earned - used);
/**
 * The level that the next visit will have: 1 on the first, 3 from the third on, so 8, 12, then 16
 * coins.
 */
const levelOf = ({ levels }: Own, grid: number) => Math.min(HIGHEST, (levels[grid] ?? 0) + 1);
/**
 * Counts the things before this cell: cell 12 has those at 4 and 9 before it and so gets 13502.
 * Meant for cells of that kind only.
 */
const thingOf = (grid: number) => drawReward(things[cells.slice(0, grid - 1).filter((cell) => cell === THING).length]!)[0]!;

const gridsOf = (own: Own) =>
  cells.map((state, i) => {
    // Cells without coins get level 0, which `COINS_OF` turns into 0 coins.
    const grid = i + 1, lv = state === COINS ? levelOf(own, grid) : 0;
    return { grid, state, lv, coins: state === START ? ROUND : COINS_OF[lv]!, ...(state === THING && { thing: thingOf(grid) }) };
  });

const readyOf = ({ coins, taken }: Own) => targets.filter(([need]) => coins >= need && !taken.includes(need));

export const monopoly = new Activity({
  kind: 117, places: { firework: 15, lantern: 7 },
  name: '环岛历险', help: 4773, own: begin, accounts: { rich: () => begin({ coins: 56, levels: { 3: 1, 5: 2 } }) },
  reds: {
    21119: (_, own) => readyOf(own).length > 0,
    35050: (player, own, tab) => diceOf(player, own, tab) > 0,
  },
  tell: (player, own, tab) => ({
    grid: own.grid, dice: diceOf(player, own, tab), magic: own.magic, coins: own.coins, grids: gridsOf(own),
    targets: targets.map(([need, reward]) => ({ need, is_taken: own.taken.includes(need), rinfo: drawReward(reward) })),
  }),
  owed: (_, own) => readyOf(own).flatMap(([, reward]) => drawReward(reward)),
});

/** He has come to rest on a cell: what it brings is his. */
function land(player: Player, own: Own) {
  // The level is worked out before it is stored, so this visit is paid by the very level it leaves
  // behind.
  const { grid } = own, state = cells[grid - 1], lv = levelOf(own, grid);
  if (state === COINS) own.levels[grid] = lv;
  if (state === LUCK) own.magic++;
  return {
    coins: state === COINS ? COINS_OF[lv]! : 0, magic: state === LUCK ? 1 : 0,
    rinfo: state === THING ? handOver(player, [thingOf(grid)]) : [],
  };
}

export default handlers({
  1094: monopoly.answer,

  /** The client shows what it brings. */
  4751(player, { num, ...question }) {
    const { tab, own } = monopoly.asked(player, question);
    // 0 asks for a thrown die, 1 to 6 for that very number.
    if (num < 0 || num > SIDES) refuse(5361);
    if (num ? own.magic < 1 : diceOf(player, own, tab) < 1) refuse(5360);
    if (num) own.magic--;
    else own.used++;
    // From cell 18 a 4 makes 22, past 20, so the round is complete. Stopping exactly on 20 is not
    // enough, but coming to rest on the start is.
    const thrown = num || 1 + Math.floor(random.next() * SIDES), isRound = own.grid + thrown > cells.length;
    // Taking one off before the remainder and adding it after keeps cells at 1 to 20: 18 and 4
    // give 21 % 20 + 1 = 2.
    own.grid = ((own.grid + thrown - 1) % cells.length) + 1;
    // `land` reads the new cell, so the move must come first. It gives nothing for the start, so
    // the round is paid once.
    const won = land(player, own), coins = won.coins + (isRound ? ROUND : 0);
    own.coins += coins;
    // `coins` stands after the spread and replaces that of `won`, so the answer includes the
    // round.
    return { ...won, num: thrown, coins, board: monopoly.told(player, tab) };
  },

  4752(player, { need, ...question }) {
    const { tab, own } = monopoly.asked(player, question);
    const [, reward] = readyOf(own).find(([coins]) => coins === need) ?? refuse(5200);
    own.taken.push(need);
    showRewards(player, drawReward(reward));
    return monopoly.told(player, tab);
  },

  /** The first daily tasks of a day bring a throw each. */
  claimed(player, type) {
    if (type !== DAILY) return;
    for (const tab of monopoly.tabs(player)) {
      const own = monopoly.ownOf(player, tab);
      // `newTasks` gets this tab's own record, so each tab keeps its own tally of the day.
      own.earned += newTasks(player, own, BY_TASKS);
    }
    monopoly.push(player, 4750);
  },
});
