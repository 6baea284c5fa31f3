import type { SandboxOptions } from '../../sandbox/sandbox';

/** Where a way through the game begins: who plays, what he has, and what the developers' console has been told. */
export interface Start {
  readonly account: string;
  readonly state?: SandboxOptions['state'];
  readonly orders?: readonly string[];
  /** Do animations move? Windows that are nothing else would end before they are seen. */
  readonly skeletons?: boolean;
}

const phases = (...all: string[]) => all.map((phase) => `phase ${phase}`);

const HEROES = [1, 2, 3, 4, 5];
const some = (nos: readonly number[], Amount = 1) => nos.map((ItemNo) => ({ ItemNo, Amount }));
/** What can be used, bones that one eats, and gear that breaks through. */
const THINGS = [
  ...some([10010, 10031, 10036, 10037, 10038, 10054, 10075, 10091, 10095, 10098, 10111, 21012, 60001, 193050], 999),
  ...some([80112, 80122, 80132, 80142, 30021]), { ItemNo: 90101, Amount: 1, Streng: 20 },
  { ItemNo: 30001, Amount: 1, AwakeLv: 2, WearId: '1' },
];
const hero = (HeroNo: number, Rare: number, Grade = 1) =>
  ({ HeroNo, Rare, Grade, LockType: 2, ShowItemRed: 1, ...(Rare > 18 && { GodFashion: 1, ExclusiveGrade: 0 }) });
/** Three who can have runes, one before the star rank of his canon, two more, and whom he eats for it. */
const RAISED = [
  hero(1001, 20, 200), hero(1002, 20, 200), hero(1003, 20, 200), hero(1012, 9, 100), hero(1015, 4, 60), hero(1014, 4, 20),
  hero(1012, 4), hero(1006, 6),
];
/** Somebody of a team with one hero, as the report of a match keeps him. */
const fighter = (uid: number, name: string, heroNo: number) => ({
  uid, name, srvname: '云海', photo: '1001', grade: 60, score: 500_000, frame: 1, boxes: [1], magics: [], elfs: [], trees_grade: 1,
  formation: { heros: [{ pos: 1, heroNo, grade: 60, rare: 6 }] },
});
const rune = (no: number) => ({ no, level: 9 });
const section = { stars: [1, 1, 1], fights: [] };
/** When each test begins, in seconds. */
export const NOW = 1_714_536_000;
const TODAY = Math.floor(NOW / 86_400);

export const starts = {
  new: { account: 'tester' },
  /** After his first days: a few functions are open. */
  young: { account: 'tester', state: { role: { numbers: { Grade: 20 } }, campaign: { won: 20, last: 0, taken: [1] } } },
  /** His first lessons begin. */
  pupil: { account: 'tester', state: { guide: { isNew: false, left: [1001, 1051, 1101, 1201] } } },
  rich: { account: 'rich' },
  star: { account: 'star' },
  moving: { account: 'star', skeletons: true },
  gods: { account: 'gods' },
  /** On a day on which the teams of one server meet. */
  teams: { account: 'gods', orders: ['day +1'] },
  guild: { account: 'guild' },
  ore: { account: 'ore', orders: phases('ore fight') },
  merged: { account: 'merged' },
  /** With a thing of each kind in the bag. */
  things: { account: 'gods', state: { bag: { items: THINGS.map((one, i) => ({ Id: i + 1, ...one })), lastId: THINGS.length } } },
  /** Three have runes, one level before the last; another one is on trial, and none can be reset for nothing today. */
  raised: {
    account: 'gods', state: {
      heroes: { list: RAISED.map((one, i) => ({ Id: i + 1, ...one })), lastId: RAISED.length },
      lifeRunes: { 1: rune(10011), 2: rune(10021), 3: rune(10031) }, heroTrial: { runs: true, taken: { heroNo: 1023, at: NOW } },
      resets: { day: TODAY, used: 3, bought: 0, boughtAt: 0 }, dungeon: { best: 7 },
    },
  },
  /** In the midst of his runs, on a day of matches between servers; he wins them all. */
  runs: {
    account: 'gods', orders: ['day +7', 'odds weak'], state: {
      maze: { chapter: 1, room: 4, pass: 42, offer: { passId: 42, buff: [204, 301, 202] }, period: 0 },
      dungeon: {
        party: HEROES, until: 0, floor: 1, standing: HEROES, best: 7, battles: 0, canClimb: true, items: [{ itemNo: 2000, amount: 1 }],
        drops: [{ pos: 1, itemNo: 1601, amount: 1 }, { pos: 2, itemNo: 1501, amount: 1 }, { pos: 3, itemNo: 1401, amount: 1 }],
      },
      worldTeam: { name: '飞舟队', points: 100 },
      fateduel: { event: 1, duels: { 137: { won: 5, points: 1500, best: 0, day: 0, fought: 0, reports: [] } } },
      teamArena: {
        reports: [{
          date: NOW, win: 1, point: 20, left: [fighter(1, '测试者', 1001)], right: [fighter(2, '云海', 1003)],
          bouts: [{ fid: 'made_10000005', win: 1, left: 0, right: 0 }],
        }],
      },
      league: { cups: 850, best: 850, seen: 440, shown: 9, fought: 4 },
      cloudLadder: { rank: 70, moved: {} },
      stellar: { floor: 20 },
      chapters: { won: { 2: Array.from({ length: 5 }, () => section), 3: [] }, taken: { 2: [6, 12], 3: [] } },
    },
  },
  /** While they fight in the peak championship. */
  peak: { account: 'gods', orders: phases('peak fight4') },
  /** The second of the theme events. */
  next: { account: 'gods', orders: ['event next'] },
  /** The same for a member of a guild. */
  feast: { account: 'guild', orders: ['event next'] },
  /** What comes and goes runs here, each calendar in one of its phases, and in the next one below. */
  first: {
    account: 'guild', state: {
      launch: { offRebateData: { total: 0, openTime: NOW, serverDay: 0, closeTime: NOW + 9 * 86_400 }, casualGameList: [1041, 1042] },
    },
    orders: [...phases(
      'hook runs', 'bounty runs', 'ranks summon', 'feast guild', 'double runs', 'treasure runs', 'merge merged', 'legion fight', 'legionwar ready',
      'lightwar fight', 'adventure walk', 'relic 1', 'bigPay open', 'teams matches', 'platforms runs',
    ), 'island 4'],
  },
  second: {
    account: 'guild', orders: phases(
      'ranks wish', 'feast servers', 'legion rest', 'legionwar fight', 'lightwar rest', 'adventure rest', 'relic 3', 'teams forming', 'platforms settles',
    ),
  },
} satisfies Record<string, Start>;

export type StartName = keyof typeof starts;
