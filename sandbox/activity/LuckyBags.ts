import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { drawReward, giveRewards, type Reward } from '../bag/rewards';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { pay } from '../role/role';

/** A board as it stands for a player. */
export interface Board {
  bag: number;
  /** What lies in each cell, by its place among the prizes; -1 is the grand prize. */
  cells: number[];
  /** The open ones, from 1 on. */
  open: number[];
  held: number;
  /** The grand prize by its place among those that can be chosen; -1 before. */
  heart: number;
  /** So often each of them was won. */
  won: number[];
  day: number;
  bought: number;
}

type Currency = 'luckybagcard' | 'treasurekey';
type HeartWish = { heartcount: number; heart_bagno: number; heart_itemno?: number; heart_vitemno?: string };

const HEART = -1;
const BAGS = 3;
const CELLS = 25;
/** So many of each reward lie in a bag, besides the grand prize. */
const prizes = [[12200, 7], [12201, 6], [12202, 6], [12203, 2], [12204, 1], [12205, 1], [12206, 1]] as const;
/** What can be chosen: from which bag on, and how often. */
const hearts = [
  { reward: 12210, from: 1, most: 2 }, { reward: 12211, from: 1, most: 2 }, { reward: 12212, from: 1, most: 1 },
  { reward: 12213, from: 1, most: 2 }, { reward: 12214, from: 2, most: 1 }, { reward: 12215, from: 3, most: 1 },
] as const;
/** What each further card of a day costs. */
const PRICES = [40, 50, 60, 70, 80];

const firstOf = (reward: number): Reward => drawReward(reward)[0]!;
/** An item is told by its number, anything else by its name. */
function heartOf(place: number): { heartcount: number; heart_itemno?: number; heart_vitemno?: string; from: number } {
  const { reward, from } = hearts[place]!, { tagtype, no, count: heartcount } = firstOf(reward);
  return { ...(no ? { heart_itemno: no } : { heart_vitemno: tagtype }), heartcount, from };
}

function shuffled(): number[] {
  const cells = [HEART, ...prizes.flatMap(([, count], place) => Array.from({ length: count }, () => place))];
  for (let i = cells.length - 1; i > 0; i--) {
    const other = Math.floor(random.next() * (i + 1));
    [cells[i], cells[other]] = [cells[other]!, cells[i]!];
  }
  return cells;
}

/** The rules of lucky bags, whatever opens them. */
export class LuckyBags {
  constructor(private readonly currency: Currency) {}

  begin(own: Partial<Board> = {}): Board {
    return { bag: 1, cells: shuffled(), open: [], held: 0, heart: HEART, won: hearts.map(() => 0), day: 0, bought: 0, ...own };
  }

  /** The grand prize has come, and few bags are left. */
  nearlyOpen(held: number): Board {
    const board = this.begin({ held, heart: 0 }), closed = board.cells.flatMap((prize, i) => (prize === HEART ? [] : [i + 1])).slice(-3);
    board.open = board.cells.map((_, i) => i + 1).filter((grid) => !closed.includes(grid));
    board.won[0] = 1;
    return board;
  }

  told(player: Player, board: Board) {
    const { bag: bag_no, heart, open } = board, { from: heart_bagno, ...prize } = heart >= 0 ? heartOf(heart) : { from: 0 };
    return {
      bag_no, m_bagno: BAGS, consume_cnt: 1, is_heartget: Number(this.isWon(board)), ...this.sale(player, board),
      ginfo: open.map((grid) => ({ grid, rinfo: this.inside(board, grid) })), ...(heart_bagno && { ...prize, heart_bagno }),
    };
  }

  candidates({ bag, won }: Board): sent.themeactivity.S2c_luckybag_heartinfo {
    return {
      nbag_no: bag,
      hinfo: hearts.map(({ most }, i) => {
        const { from, ...prize } = heartOf(i);
        return { ...prize, usecount: won[i]!, max_usecount: most, bag_no: from };
      }),
    };
  }

  choose(board: Board, { heartcount, heart_bagno, heart_itemno, heart_vitemno }: HeartWish) {
    const place = hearts.findIndex((_, i) => {
      const prize = heartOf(i), isSame = heart_itemno ? prize.heart_itemno === heart_itemno : prize.heart_vitemno === heart_vitemno;
      return isSame && prize.heartcount === heartcount && prize.from === heart_bagno;
    });
    const chosen = hearts[place];
    if (!chosen || chosen.from > board.bag || board.won[place]! >= chosen.most || this.isWon(board)) refuse(5225);
    board.heart = place;
    return { ...(heart_itemno ? { heart_itemno } : { heart_vitemno }), heartcount, heart_bagno };
  }

  /** The client shows what it brings. */
  open(player: Player, board: Board, grid: number) {
    if (!(grid >= 1 && grid <= CELLS) || board.open.includes(grid)) refuse(5220);
    if (board.heart < 0) refuse(5221);
    if (board.held < 1) refuse(5222);
    board.held--;
    board.open.push(grid);
    const rinfo = this.inside(board, grid);
    if (board.cells[grid - 1] === HEART) board.won[board.heart]!++;
    giveRewards(player, [rinfo]);
    return { grid, rinfo, is_heartget: Number(this.isWon(board)), [this.currency]: board.held };
  }

  buy(player: Player, board: Board, count: number) {
    const left = PRICES.length - this.boughtToday(player, board);
    if (!Number.isInteger(count) || count < 1 || count > left) refuse(5223);
    for (let i = 0; i < count; i++) pay(player, 'RealYuanBao', PRICES[board.bought++]!);
    board.held += count;
    return this.sale(player, board);
  }

  next(board: Board): void {
    if (!this.isWon(board) || board.bag >= BAGS) refuse(5224);
    Object.assign(board, { bag: board.bag + 1, cells: shuffled(), open: [], heart: HEART });
  }

  pool(board: Board): sent.themeactivity.S2c_luckybag_iteminfo {
    const isOut = (place: number) => board.open.filter((grid) => board.cells[grid - 1] === place).length;
    const heart = hearts[board.heart], grand = heart ? [{ rinfo: firstOf(heart.reward), maxcnt: 1, getcnt: isOut(HEART) }] : [];
    const others = prizes.map(([reward, maxcnt], place) => ({ rinfo: firstOf(reward), maxcnt, getcnt: isOut(place) }));
    return { ilist: [...grand, ...others.reverse()] };
  }

  /** Can a bag be opened, once the grand prize is chosen? */
  canOpen = ({ held, open }: Board): boolean => held > 0 && open.length < CELLS;

  /** Nothing was bought yet today. */
  isSaleNew = (player: Player, board: Board): boolean => !board.held && !this.boughtToday(player, board);

  private isWon({ cells, open }: Board): boolean {
    return open.some((grid) => cells[grid - 1] === HEART);
  }

  private inside({ cells, heart }: Board, grid: number): Reward {
    const place = cells[grid - 1]!;
    return firstOf(place === HEART ? hearts[heart]!.reward : prizes[place]![0]);
  }

  private boughtToday({ world }: Player, board: Board): number {
    const day = dayOf(world);
    if (board.day !== day) Object.assign(board, { day, bought: 0 });
    return board.bought;
  }

  private sale(player: Player, board: Board) {
    const bought = this.boughtToday(player, board);
    return {
      [this.currency]: board.held, left_buycnt: PRICES.length - bought, max_buycnt: PRICES.length, buygivecnt: 1,
      nextbuy_yb: PRICES[bought] ?? PRICES.at(-1)!, binfo: PRICES.map((price, i) => ({ no: i + 1, price })),
    };
  }
}
