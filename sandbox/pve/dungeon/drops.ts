/*
 * Decides what a fallen monster leaves on the board and what happens when it is picked up. dropsOf
 * picks the things by floor and place, without chance, and puts them on free tiles around the
 * monster. Later, take either pays out a drop's reward or moves the drop into the items of the
 * run, while things to be used on the spot stay where they are.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, giveRewards } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import type { State } from '../../slice';

type Dungeon = State['dungeon'];
type Drop = sent.dungeon.Drop;

/** What lies on the board, by what becomes of it. */
export const Type = { BUFF: 10, HEAL: 20, WAKE: 21, STRIKE: 22, SPRING: 30, TRADER: 40, GUESS: 50, LOTTERY: 60 } as const;
export const BOSS = 5;

const PURSES = [1101, 1102];
const BUFFS = [1001, 1002, 1003];
const SPRING = 1301;
const TRADER = 1401;
const GUESS = 1501;
const LOTTERY = 1601;
const KEPT = [2000, 2001, 2002];
/**
 * Tiles count from 1, row by row: row 2, column 4 is (2 - 1) * 5 + 4 = 9.
 */
const SIDE = 5;
/** The tiles of the monsters. */
const PLACES = [7, 9, 13, 17, 19];

const typeOf = (itemNo: number) => tables.DungeonItemCnf[itemNo]?.ItemType ?? refuse(9006);
/**
 * Relies on the order of the Type numbers: those below SPRING can be carried, the others stay on
 * the board until used.
 */
const isTaken = (itemNo: number) => typeOf(itemNo) < Type.SPRING;
const amountOf = ({ items }: Dungeon, no: number) => items.find(({ itemNo }) => itemNo === no)?.amount ?? 0;

// What falls

/** The tiles around a monster where nothing lies. */
function freeTiles({ drops }: Dungeon, seq: number): number[] {
  // A place without a row of its own uses the middle square, which leaves 8, 12, 14 and 18 beside
  // the monsters' tiles.
  const { rows, cols } = tables.DungeonCnf.MonsterAroundTiles.find((one) => one.seq === seq) ?? { rows: [2, 4], cols: [2, 4] };
  const tiles: number[] = [];
  for (let row = rows[0]; row <= rows[1]; row++) for (let col = cols[0]; col <= cols[1]; col++) tiles.push((row - 1) * SIDE + col);
  return tiles.filter((tile) => !PLACES.includes(tile) && !drops.some(({ pos }) => pos === tile));
}

/** What a monster has kept: a purse, and one thing more, so that all kinds take turns. */
export function dropsOf(dungeon: Dungeon, seq: number): Drop[] {
  // Place 3 on floor 2 gives turn 2 + 2 = 4, so potion is KEPT[1], 2001, and kinds[4] is that
  // potion too.
  const { floor } = dungeon, turn = seq - 1 + 2 * (floor - 1), tiles = freeTiles(dungeon, seq), potion = KEPT[turn % KEPT.length]!;
  // The first buff neither owned nor lying on the board; when there is none, a potion takes its
  // turn.
  const buff = BUFFS.find((no) => !amountOf(dungeon, no) && !dungeon.drops.some(({ itemNo }) => itemNo === no));
  const kinds = [SPRING, GUESS, LOTTERY, TRADER, potion, buff ?? potion];
  const things = [PURSES[floor % 2]!, seq === BOSS ? potion : kinds[turn % kinds.length]!];
  return things.flatMap((itemNo) => {
    // splice takes the tile out, so the second thing gets another: from [8, 12, 14, 18], place 1
    // uses 12 and then 14. When no tile is left, pos is undefined and the thing is left out.
    const [pos] = tiles.splice(seq % tiles.length, 1);
    return pos ? [{ pos, itemNo, amount: 1 }] : [];
  });
}

// What is taken

export function keep(dungeon: Dungeon, itemNo: number, amount: number): sent.dungeon.Item {
  const item = dungeon.items.find((one) => one.itemNo === itemNo);
  if (!item) dungeon.items.push({ itemNo, amount });
  else item.amount += amount;
  // Returns the stored entry, not a copy, so a caller can go on writing to it.
  return dungeon.items.find((one) => one.itemNo === itemNo)!;
}

/** The player gets what lies there by itself; games and traders stay. */
export function take(player: Player, positions: readonly number[]): Drop[] {
  const { dungeon } = player.state, taken = dungeon.drops.filter(({ pos, itemNo }) => positions.includes(pos) && isTaken(itemNo));
  for (const { itemNo, amount } of taken) {
    const { RewardNo } = tables.DungeonItemCnf[itemNo]!;
    // A drop with a reward is paid out at once; only one without is kept as an item.
    if (RewardNo) giveRewards(player, drawReward(RewardNo));
    else keep(dungeon, itemNo, amount);
  }
  dungeon.drops = dungeon.drops.filter((drop) => !taken.includes(drop));
  return taken;
}
