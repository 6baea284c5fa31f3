/*
 * Gives each career five rolled attribute rows, which can be rolled again while chosen places are
 * kept. A career is opened once its tasks are reached; after that each wash is paid for and
 * replaces the unlocked rows. Only names, values and lock flags are stored: a row's colour is
 * derived from the pool's bands, and the suits from the colours. `blessingLift` then gives the
 * rows and suits to heroes of that career.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { isReached } from '../welfare/tasks';

type Row = sent.elf_bless_suit.Blessing;

declare module '../slice' {
  interface State {
    /** By career: its rows, and the senior item that each wash uses too. */
    blessings: Record<number, { rows: Row[]; senior: number }>;
  }
}

export const blessings = slice('blessings', () => ({}));

const ROWS = 5;
/** How often a colour comes, from green to red. */
const CHANCES = [40, 30, 18, 9, 3];
/** Nothing below blue comes with a senior item. */
const SENIOR_LEAST = 2;
/** The red tip of the first career. */
const RED_TIP = 24804;

const rowOf = (career: number) => tables.SpiritBaptize[career] ?? refuse(213);
const poolOf = (career: number) => tables.SpiritBaptizePool[rowOf(career).Pool]!;
/**
 * The colour is that of the first band of this attribute that holds the value, both ends included.
 * A value outside all bands counts as colour 1.
 */
const colourOf = (career: number, { name, value }: Row) =>
  poolOf(career).find(({ Attr, Min, Max }) => Attr === name && Min <= value && value <= Max)?.Color ?? 1;

/** How many suits of a career are reached. */
function suitsOf(career: number, rows: readonly Row[]): number {
  // Within this function the name hides the imported `isReached`: here it asks whether enough rows
  // have this colour or a better one.
  const isReached = (count: number, colour: number) => rows.filter((row) => colourOf(career, row) >= colour).length >= count;
  // The highest suit that is met decides, even if an earlier one is not met by itself. Index 2
  // gives 3, and -1 for none gives 0.
  return rowOf(career).Suit.findLastIndex(({ SuitUnlock: { Count, Rare } }) => isReached(Count, Rare)) + 1;
}

function infoOf({ state }: Player, career: number): sent.elf_bless_suit.S2c_elf_bless_ui {
  const { rows = [], senior = 0 } = state.blessings[career] ?? {};
  return { binfo: rows, max_suit: suitsOf(career, rows), item_no: senior };
}

const openOf = ({ state }: Player, career: number) => state.blessings[career] ?? refuse(1307);

/**
 * False once the career is open, so a second opening cannot overwrite its rows. A career that is
 * not in the table is refused in `rowOf`.
 */
const mayOpen = (player: Player, career: number) =>
  !player.state.blessings[career] && rowOf(career).Unlock.every((task) => isReached(player, task));

function tellOpening(player: Player): void {
  for (const career of Object.keys(tables.SpiritBaptize).map(Number)) {
    // Each career has its own tip: career 1 uses 24804, career 3 uses 24806.
    showRedTip(player, RED_TIP + career - 1, mayOpen(player, career));
  }
}

/** Another blessing than those that are there. */
function roll(career: number, others: readonly Row[], least: number): Row {
  // Attributes of the other rows are left out, so that no name comes twice in a career.
  const free = poolOf(career).filter(({ Attr }) => others.every(({ name }) => name !== Attr));
  // The set makes each attribute equally likely, however many bands it has in the pool.
  const names = [...new Set(free.map(({ Attr }) => Attr))], name = names[random.whole(0, names.length - 1)]!;
  // The name is already chosen here, so each attribute needs a band of colour `least` or better.
  const bands = free.filter(({ Attr, Color }) => Attr === name && Color >= least);
  // The chances are weights among the bands that are left. With one band per colour, colour 2 has
  // 30 of 100, but 30 of 60 once colour 1 is barred.
  const { Min, Max } = random.pickByRate(bands, ({ Color }) => CHANCES[Color - 1]!)!;
  return { name, value: random.whole(Min, Max), lock: false };
}

/** The rows at these places stay, all others are rolled anew. */
function rollRows(career: number, rows: readonly Row[], locks: readonly number[], least: number): Row[] {
  // Places count from 1. Locked rows join `all` before the first roll, so a new row at place 1
  // cannot repeat the attribute that is locked at place 4.
  const kept = rows.filter((_, i) => locks.includes(i + 1)), all = [...kept];
  return Array.from({ length: ROWS }, (_, i) => {
    if (locks.includes(i + 1)) return { ...rows[i]!, lock: true };
    const row = roll(career, all, least);
    all.push(row);
    return row;
  });
}

/** His career's rows and suits lift a hero. */
export const blessingLift = lifts(({ state }, hero) => {
  const career = tables.HeroData[hero.HeroNo]!.Career, rows = state.blessings[career]?.rows;
  if (!rows) return null;
  // All suits up to the highest reached one count, so their attributes and skills add up.
  const suits = rowOf(career).Suit.slice(0, suitsOf(career, rows));
  const lift = liftOf([...rows.map(({ name, value }) => ({ [name]: value })), ...suits.map(({ SuitAttr = {} }) => SuitAttr)]);
  return { ...lift, skills: suits.flatMap(({ ExSkill = [] }) => ExSkill) };
});

export default handlers({
  enters: tellOpening,
  everyMinute: tellOpening,

  1516: (player, { career }) => infoOf(player, career),

  1517: (player, { career }) => {
    if (!mayOpen(player, career)) refuse(1307);
    lifting(player, () => (player.state.blessings[career] = { rows: rollRows(career, [], [], 1), senior: 0 }));
    tellOpening(player);
    return infoOf(player, career);
  },

  1515: (player, { career, locks = [] }) => {
    const set = openOf(player, career), { CostNo, CostNum, CostMoney, LockCost } = rowOf(career), count = locks.length;
    const isPlace = (place: number) => place >= 1 && place <= set.rows.length;
    // The number of locks sets the price, so a place given twice is refused, as is one outside the
    // rows or more locks than there are prices for.
    if (count > LockCost.length || new Set(locks).size < count || !locks.every(isPlace)) refuse(1308);
    // Entry 0 is the price for one lock. Without locks the index is -1, which finds nothing and
    // adds no cost.
    const [money, items] = LockCost[count - 1] ?? [0, 0];
    // Stays 0 if no senior item is set or it has no entry for this number of locks; then it costs
    // nothing and does not raise the least colour.
    const senior = tables.SpiritSeniorBaptize[set.senior]?.ItemNum.findLast(({ Lock }) => Lock === count)?.Count ?? 0;
    spend(player, [
      { tagtype: 'cash', count: CostMoney + money }, { tagtype: 'item', no: CostNo, count: CostNum + items },
      ...(senior ? [{ tagtype: 'item', no: set.senior, count: senior }] : []),
    ]);
    lifting(player, () => (set.rows = rollRows(career, set.rows, locks, senior ? SENIOR_LEAST : 1)));
    return infoOf(player, career);
  },

  1607: (player, { career, item_no }) => {
    // A 0 passes and clears the choice.
    if (item_no && !tables.SpiritSeniorBaptize[item_no]) refuse(213);
    openOf(player, career).senior = item_no;
    return infoOf(player, career);
  },

  1844: ({ state }, { career, slot, lock }) => {
    // Just the flag is kept here; a wash goes by the places sent with its own request. A career
    // that is not open or a place without a row is passed over.
    const row = state.blessings[career]?.rows[slot - 1];
    if (row) row.lock = lock === 1;
  },
});
