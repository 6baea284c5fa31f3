import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import { tables } from '../data';
import type { Player } from '../Player';
import { numberOf } from '../role/role';

/** Something that a shop can sell. */
export interface Good {
  /** The item, or the key of a money. */
  readonly no?: number;
  readonly tag?: string;
  readonly count: number;
  readonly price: number;
  /** As shops count it, where the shop takes several; an item where `costNo` names one. */
  readonly type?: number;
  readonly costNo?: number;
  /** So often until the shop fills its shelves again; for ever where it never does. */
  readonly left: number;
  /** In tenths of what it is worth. */
  readonly discount?: number;
  readonly vip?: number;
  /** So far the player must have come. */
  readonly needs?: number;
  /** It is always there, and stands first. */
  readonly isFixed?: true;
}

interface Shop {
  /** What it is paid with. */
  readonly type: number;
  /** So many goods stand there at once; all of them where nothing is said. */
  readonly places?: number;
  /** How far the player has come, for goods that wait for that, and what he reads until then. */
  readonly reached?: (player: Player) => number;
  readonly words?: string;
  readonly goods: readonly Good[];
}

const [GOLD, DIAMONDS, GUILD, HERO, CHAMPION, ITEM, RENOWN, RELIC, ORE] = [1, 2, 3, 5, 10, 11, 17, 20, 22];
const [KING, LEGION, LEAGUE] = [44, 46, 63];
const PILLS = 10112;
const DUST = 10111;

const starsOf = ({ state }: Player) =>
  Object.values(state.chapters.won).flat().reduce((sum, { stars }) => sum + stars.filter((star) => star === 1).length, 0);

/** So many of an item, for that price, so often. */
const sell = (no: number, count: number, price: number, left: number, more: Partial<Good> = {}): Good =>
  ({ no, count, price, left, ...more });
const forItem = (costNo: number) => (no: number, price: number, more: Partial<Good> = {}) =>
  sell(no, 1, price, 1, { type: ITEM, costNo, ...more });
const [art, dress] = [forItem(PILLS), forItem(DUST)];

/** For gold, once the player has come far enough: what would else take him weeks. */
const steps = (first: number, second: number, third: number, fourth: number, fifth: number): Good[] => [
  sell(100005, 100, 120_000, 2, { needs: first }),
  sell(10019, 10, 400_000, 2, { needs: second }),
  sell(10010, 5, 600_000, 2, { needs: third }),
  sell(10020, 3, 800_000, 1, { needs: fourth }),
  sell(10037, 1, 2_000_000, 1, { needs: fifth }),
];

/** By shop; a good is known by its place here, from 1 on. */
export const SHOPS: Readonly<Record<number, Shop>> = {
  1001: {
    type: GOLD, places: 9, goods: [
      { tag: 'heroexp', count: 20_000, price: 72_000, left: 3, isFixed: true },
      sell(100005, 50, 80_000, 2, { isFixed: true }),
      sell(110021, 20, 36_000, 2),
      sell(120011, 20, 36_000, 2),
      sell(10019, 2, 120_000, 1),
      sell(10041, 1, 28, 3, { type: DIAMONDS }),
      sell(10009, 5, 40, 2, { type: DIAMONDS, discount: 8 }),
      sell(10010, 1, 42, 2, { type: DIAMONDS }),
      sell(10001, 1, 80, 2, { type: DIAMONDS, discount: 8 }),
      sell(10020, 1, 60, 2, { type: DIAMONDS, vip: 1 }),
      sell(10015, 1, 80, 1, { type: DIAMONDS, vip: 5 }),
      sell(10003, 1, 280, 1, { type: DIAMONDS }),
      sell(10037, 1, 360, 1, { type: DIAMONDS }),
    ],
  },
  1009: {
    type: DIAMONDS, goods: [
      sell(10041, 1, 0, 1, { isFixed: true }),
      sell(10019, 5, 60, 1, { discount: 8 }),
      sell(10045, 1, 48, 2, { discount: 8 }),
      sell(10009, 10, 70, 1, { discount: 7 }),
      sell(10042, 1, 95, 1),
      sell(10003, 1, 240, 1, { discount: 9, vip: 3 }),
      sell(10037, 1, 320, 1, { discount: 9, vip: 12 }),
      sell(110023, 1, 40, 2),
    ],
  },
  1002: {
    type: GUILD, goods: [
      sell(200301, 1, 50, 1), sell(201011, 1, 600, 1), sell(140001, 1, 150, 1),
      sell(10019, 2, 20, 2), sell(10009, 5, 30, 2), sell(150001, 1, 1400, 1),
    ],
  },
  1004: {
    type: RENOWN, goods: [
      sell(200300, 10, 15, 4), sell(21004, 5, 30, 1), sell(21013, 5, 30, 1),
      sell(21024, 5, 30, 1), sell(10045, 1, 30, 2), sell(10037, 1, 300, 1),
    ],
  },
  1007: {
    type: CHAMPION, goods: [
      sell(200300, 10, 15, 2), sell(21005, 5, 30, 1), sell(21008, 5, 30, 1),
      sell(10020, 1, 40, 2), sell(10015, 1, 60, 1), sell(10003, 1, 200, 1),
    ],
  },
  1026: {
    type: KING, goods: [
      sell(200300, 10, 15, 4), sell(21006, 5, 60, 1), sell(21010, 5, 60, 1), sell(10020, 1, 40, 2),
      sell(10015, 1, 60, 1), sell(200301, 1, 50, 0), sell(10037, 1, 260, 1, { vip: 12, discount: 9 }),
    ],
  },
  1030: {
    type: LEAGUE, goods: [
      sell(200300, 10, 15, 4), sell(21007, 5, 60, 1), sell(21012, 5, 60, 1), sell(21023, 5, 60, 1), sell(10020, 1, 40, 2),
      sell(10015, 1, 60, 1), sell(200301, 1, 50, 1), sell(10037, 1, 260, 1), sell(10003, 1, 200, 1, { vip: 3 }),
    ],
  },
  1005: {
    type: HERO, places: 6, goods: [
      sell(21004, 5, 120, 1), sell(21005, 5, 120, 1), sell(21008, 5, 120, 1),
      sell(21013, 5, 120, 1), sell(21024, 5, 96, 1, { discount: 8 }),
      sell(21002, 5, 300, 1), sell(21006, 5, 300, 1), sell(21010, 5, 300, 1, { vip: 3 }),
      sell(10001, 1, 150, 2, { isFixed: true }), sell(10071, 1, 1400, 1, { isFixed: true }),
    ],
  },
  1010: {
    type: DIAMONDS, places: 9, goods: [
      art(60001, 30), art(60002, 30), art(60003, 30), art(60004, 30), art(60011, 90), art(60012, 90),
      art(60013, 72, { discount: 8 }), art(60014, 90),
      art(60021, 270), art(60022, 270, { vip: 3 }), art(60023, 270), art(60024, 270),
    ],
  },
  1031: {
    type: DIAMONDS, places: 9, goods: [
      ...[90001, 90002, 90003, 90004, 90101, 90102, 90103, 90104].map((no) => dress(no, 120)),
      ...[90011, 90012, 90111, 90112].map((no) => dress(no, 640)),
    ],
  },
  1016: { type: GOLD, reached: (player) => numberOf(player, 'Grade'), words: '玩家达到{0}级', goods: steps(10, 30, 50, 70, 100) },
  1017: { type: GOLD, reached: ({ state }) => state.tower.lv[MAIN_TOWER] ?? 0, words: '命运之殿达到{0}层', goods: steps(5, 20, 50, 100, 200) },
  1018: { type: GOLD, reached: ({ state }) => state.arena.wins, words: '竞技场胜{0}场', goods: steps(5, 20, 50, 100, 200) },
  1019: { type: GOLD, reached: starsOf, words: '剑域达到{0}星', goods: steps(5, 15, 25, 40, 54) },
  1020: { type: GOLD, reached: ({ state }) => state.trial.best, words: '无尽试炼通关{0}关', goods: steps(5, 15, 30, 45, 60) },
  1021: {
    type: RELIC, goods: [
      sell(201400, 5, 400, 5), sell(10020, 1, 600, 2), sell(200701, 10, 300, 3),
      sell(180013, 10, 800, 2, { vip: 3 }), sell(10015, 1, 640, 2, { discount: 8 }),
      sell(10037, 1, 2000, 1), sell(180011, 10, 500, 2), sell(180012, 10, 500, 2), sell(200702, 5, 300, 2),
    ],
  },
  1022: {
    type: ORE, goods: [
      sell(120013, 2, 40, 5), sell(120014, 1, 80, 3), sell(10010, 2, 60, 5),
      sell(10020, 1, 48, 3, { discount: 8 }), sell(10003, 1, 250, 1), sell(202200, 1, 100, 2),
    ],
  },
  1032: {
    type: LEGION, goods: [
      sell(200301, 1, 50, 2), sell(140001, 1, 150, 2), sell(140002, 1, 300, 1), sell(201012, 1, 600, 1),
      sell(150002, 1, 1400, 1), sell(10009, 5, 30, 5), sell(10020, 1, 48, 3),
    ],
  },
};

/** The shops of those who belong to something, by the number that says so. */
const ofMembers: Readonly<Record<number, string>> = { 1002: 'ClubId', 1032: 'ArmyClubId' };

/** The shops that are open for a player. */
export const openShops = (player: Player): number[] =>
  Object.keys(tables.ShopData).map(Number).filter((shop) => !ofMembers[shop] || numberOf(player, ofMembers[shop]) > 0);
