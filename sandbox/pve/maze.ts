/*
 * Runs the maze, whose chapters are made of rooms and whose rooms are rows of cells. Requests
 * first call current, which starts a new run when the period has changed, and then work on the one
 * Run in the player's state. A single number, pass, holds the progress: open and isCleared compare
 * cells with it, and beat moves it on after a win. A win also brings an offer of cards that blocks
 * the way until one is chosen. A cleared room lets its box be opened, and the open box allows the
 * next door.
 */
import type { maze as asked, sent } from '../../build/types/messages';
import type { MazePass } from '../../build/types/tables';
import { Random } from '../../src/engine/core/random';
import { DAY } from '../../src/framework/util/seconds';
import { Func } from '../../src/gate/Func';
import { doubled } from '../activity/doubleDays';
import { drawReward, handOver, payOut, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { drawMonsters } from '../battle/draw';
import { alike, type Foe } from '../battle/foes';
import { type Lineup, powerOfAll, startOf } from '../battle/Lineup';
import { fights } from '../battle/modes';
import { ready } from '../battle/ready';
import { heal, wound, woundsOf } from '../battle/wounds';
import { tables } from '../data';
import { heroById } from '../hero/heroes';
import { openFunctions } from '../main/functions';
import { guestOf } from '../people/guest';
import { personOf } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import type { World } from '../World';
import { gameDay, nextDay } from './days';

/** One way through a chapter. */
interface Run {
  chapter: number;
  /**
   * Counts from 1. Together with chapter it selects the cells in cellsOf.
   */
  room: number;
  /** The last cell that the party has reached. */
  pass: number;
  /** Behind a hard door the enemies are stronger, and pay more. */
  isHard: boolean;
  isBoxOpen: boolean;
  /**
   * Set when the box of the last room is opened; it is the condition for going on to the next
   * chapter.
   */
  isFinished: boolean;
  /** The cards to choose from, and where they lie. */
  offer: { passId: number; buff: number[] } | null;
  buffs: number[];
  /** The camps that were used, and the mercenaries who have sent somebody. */
  used: number[];
  /** By the cell of a shop: what was bought there. */
  bought: Record<number, number[]>;
  /** By the cell of mercenaries: who waits there. */
  offered: Record<number, number[]>;
  hired: number[];
  stars: number;
  /**
   * The thresholds of stars that were paid, not the number of stars spent: stars themselves are
   * not used up.
   */
  starsPaid: number[];
}

declare module '../slice' {
  interface State {
    maze: Run & {
      /** The days that the run belongs to; 0 for one that has not begun. */
      period: number;
      /** So often the third room was passed. */
      passed: number;
    };
  }
}

/**
 * Makes new arrays and objects on each call, so runs do not share lists. The fields period and
 * passed are missing here, and so they survive when begin copies the result over the state.
 */
const fresh = (chapter = 1): Run => ({
  chapter, room: 1, pass: 0, isHard: false, isBoxOpen: false, isFinished: false, offer: null, buffs: [], used: [], bought: {}, offered: {},
  hired: [], stars: 0, starsPaid: [],
});

export const maze = slice('maze', () => ({ ...fresh(), period: 0, passed: 0 }), {
  rich: () => ({ ...fresh(), period: 0, passed: 2, room: 8, pass: 84, buffs: [101, 203, 302], stars: 22 }),
  gods: () => ({ ...fresh(2), period: 0, passed: 4, room: 9, pass: 84, buffs: [101, 203, 302, 304], stars: 30 }),
});

const RUN = 'maze';
/** The ground of its battles. */
const VAULTS = '012';
/**
 * The order matters: from WEAKEST upwards every type is an enemy, and its distance from WEAKEST
 * sets levels and numbers.
 */
const Kind = { EMPTY: 0, CAMP: 1, SHOP: 2, MERCENARIES: 3, DARK: 4, WEAKEST: 5 } as const;
const HARD_DOOR = 2;
/** The room that the tasks count. */
const COUNTED_ROOM = 3;
const CARDS = 3;
/** What `ExtraSkillData` has for the maze. */
const isCard = (id: number) => id > 100 && id < 1000;
const GUESTS = 3;
/** Levels that enemies gain from room to room, from kind to kind, and behind a hard door. */
const GAIN = { room: 2, kind: 2, hard: 6 };
/** In 1/10000 of their life: whom a rest heals, and who wakes. */
const RESTED = 5000;
const WHOLE = 10_000;
/** Whose springs there are. */
const CAMPS = [1, 2, 3, 5, 6];

/** What the mystical shops sell, for coins of the maze. */
const GOODS: readonly (readonly [item: number, count: number, price: number])[] = [
  [10004, 5, 60], [10006, 2, 120], [10001, 1, 200], [21005, 3, 150], [21008, 3, 180], [21010, 3, 180], [10002, 5, 80], [10003, 1, 400],
];
const GOODS_A_SHOP = 4;

/**
 * Days are grouped into blocks of equal length. If Days were 2, days 10 and 11 would give 5 and
 * day 12 would give 6, which ends the run.
 */
const periodOf = (world: World) => Math.floor(gameDay(world) / tables.MazeConf.Days);

/** When the maze begins anew. */
export const mazeEnd = (world: World): number =>
  nextDay(world) + DAY * (tables.MazeConf.Days - 1 - (gameDay(world) % tables.MazeConf.Days));

const payFor = (stars: readonly number[]) => stars.flatMap((need) => drawReward(tables.MazeStarReward[need]!.RewardNo));

/** What the player has earned and not taken is not lost with the run. */
function begin(player: Player, chapter: number) {
  // The open star rewards have to be worked out before the assignment, which sets stars to 0 and
  // empties starsPaid.
  const { maze } = player.state, left = starsReady(maze);
  payOut(player, payFor(left));
  Object.assign(maze, fresh(chapter));
  heal(player, RUN);
  settleIn(maze);
}

/** The run of these days. */
function current(player: Player) {
  const { maze } = player.state, period = periodOf(player.world);
  // A period of 0 marks a run that has not begun, so it is just dated and not replaced. A run of
  // older days goes back to chapter 1, whatever chapter it had reached.
  if (maze.period && maze.period !== period) begin(player, 1);
  maze.period = period;
  // A first run comes straight from the slice with pass 0 and has not been through begin, so it is
  // settled here.
  if (!maze.pass) settleIn(maze);
  return maze;
}

function cellsOf({ chapter, room }: Run): MazePass[] {
  const all: MazePass[] = Object.values(tables.MazePass[chapter]!);
  // The cells keep the order of the table, and the other functions rely on that when they take the
  // first one or cut the list at an enemy.
  return all.filter(({ Room }) => Room === room);
}

const isEnemy = ({ Type }: MazePass) => Type >= Kind.WEAKEST;
const isGround = ({ Type }: MazePass) => Type === Kind.EMPTY || Type === Kind.DARK;

/** The party stands on the first cell where nothing is in its way. */
function settleIn(maze: Run) {
  const [first] = cellsOf(maze);
  // Only the first cell is looked at. The maximum keeps pass from going back if it is already
  // further.
  if (first && isGround(first)) maze.pass = Math.max(maze.pass, first.PassId);
}

/** Up to the next enemy: what lies before him can be passed by. */
function open(maze: Run): MazePass[] {
  // With pass 10 and the cells 11 camp, 12 enemy, 13 shop, the enemy has index 1 and the slice
  // gives 11 and 12. An enemy is therefore the last open cell, and there is at most one.
  const ahead = cellsOf(maze).filter(({ PassId }) => PassId > maze.pass), enemy = ahead.findIndex(isEnemy);
  return maze.offer ? [] : ahead.slice(0, enemy + 1);
}

/**
 * An offer that is still waiting counts as not cleared, so neither box nor door can be reached
 * before a card is chosen.
 */
const isCleared = (maze: Run) => !maze.offer && !cellsOf(maze).some(({ PassId }) => PassId > maze.pass);

/** The open cell of that number, if it is of the kind. */
function openCell(maze: Run, passId: number, kind: number): MazePass {
  return open(maze).find(({ PassId, Type }) => PassId === passId && Type === kind) ?? refuse(3201);
}

const starsReady = ({ stars, starsPaid }: Run) =>
  Object.keys(tables.MazeStarReward).map(Number).filter((need) => need <= stars && !starsPaid.includes(need));

// Enemies

function enemiesOf({ chapter, room, isHard }: Run, { PassId, Type }: MazePass): Lineup {
  ready();
  const kind = Type - Kind.WEAKEST, { Grade } = tables.MazeChapter[chapter]!;
  // In room 3, an enemy of type 6 behind a hard door has kind 1 and gains 6 + 2 + 6 = 14 levels
  // over the chapter's Grade; the line below asks for 3 + 1 = 4 of them.
  const grade = Grade + GAIN.room * room + GAIN.kind * kind + (isHard ? GAIN.hard : 0);
  // The seed depends on chapter and cell alone, so cellTold and mazeFoe draw the same enemies for
  // a cell as long as the run's difficulty is the same.
  return drawMonsters(new Random(1000 * chapter + PassId), { grade, count: Math.min(5, 3 + kind), boss: false });
}

/** Who stands on a cell; without a number on the next one. */
function mazeFoe(player: Player, { chapterId = 0, passId = 0 }: Partial<asked.C2s_maze_Battle> = {}): Foe {
  // These values are a snapshot. A new run overwrites the same maze object, so ended can only
  // notice the change by comparing with what was read here.
  const maze = current(player), { chapter, period, isHard, hired, buffs } = maze;
  const cell = open(maze).find((one) => isEnemy(one) && (!passId || one.PassId === passId));
  if (!cell || (chapterId && chapterId !== chapter)) return refuse(3201);
  // A cell without a LimitReward of its own pays its normal reward behind a hard door too.
  const { PassId, Reward = 0, LimitReward = Reward } = cell;
  return {
    lineup: enemiesOf(maze, cell), map: VAULTS, run: RUN, place: PassId, buffs: [...buffs],
    prize: drawReward(isHard ? LimitReward : Reward),
    ...(hired.length && { guests: hired.map((uid) => guestOf(personOf(uid))) }),
    ended(isWon) {
      // Asking for the current run may itself start a new one, if the period changed while the
      // battle was on.
      const now = current(player);
      // The maze has begun anew meanwhile: nobody is wounded in it.
      if (now.period !== period || now.chapter !== chapter) return heal(player, RUN);
      if (isWon) beat(player, cell);
    },
  };
}

function beat({ state: { maze } }: Player, { PassId, Star = 0 }: MazePass) {
  maze.pass = PassId;
  maze.stars += Star;
  // The seed mixes cell and stars: cell 12 with 5 stars gives 512. Stars must be added first, as
  // above, for the seed to include this win.
  const random = new Random(PassId + 100 * maze.stars), all = Object.keys(tables.ExtraSkillData).map(Number);
  const left = all.filter((id) => isCard(id) && !maze.buffs.includes(id));
  // Each drawn card is taken out of left, so the offer holds no card twice. Cards the player owns
  // were filtered out before; when fewer than three remain the offer is shorter, and with none
  // there is no offer and the way stays free.
  const buff = Array.from({ length: Math.min(CARDS, left.length) }, () => left.splice(random.whole(0, left.length - 1), 1)[0]!);
  if (buff.length) maze.offer = { passId: PassId, buff };
}

// What the client sees

function cellTold(player: Player, maze: Run, cell: MazePass): sent.maze.Cell {
  // Cells that are not enemies are done once they are in used, enemies once pass has reached them.
  // Enemies still ahead are drawn in full, with the wounds they kept from earlier fights at this
  // cell.
  const { PassId: passId, Type } = cell;
  if (Type === Kind.CAMP) return { passId, ...(maze.used.includes(passId) ? { isDone: 1 } : { campId: CAMPS[passId % CAMPS.length]! }) };
  if (!isEnemy(cell)) return { passId, isDone: maze.used.includes(passId) ? 1 : 0 };
  if (passId <= maze.pass) return { passId, isDone: 1 };
  const lineup = enemiesOf(maze, cell), enemies = startOf(lineup, lineup).ewarlist!;
  const left = Object.entries(woundsOf(player, { run: RUN, place: passId })).filter(([id]) => id.startsWith('e'));
  return {
    passId, score: powerOfAll(lineup), left: left.map(([enemyId, { hp, rage }]) => ({ enemyId, hp, rage })),
    hero: enemies.map(({ enemy_id, no, pos = 1, grade = 1, rare = 1, score = 0 }) => ({ enemy_id: `${enemy_id}`, no, pos, grade, rare, score })),
  };
}

function told(player: Player): sent.maze.S2c_maze_Chapter {
  const maze = current(player), { offer } = maze, wounded = Object.entries(player.state.wounds[RUN] ?? {});
  return {
    chapterId: maze.chapter, roomId: maze.room, passId: maze.pass, cells: cellsOf(maze).map((cell) => cellTold(player, maze, cell)),
    ...(offer && { buffPool: offer }), buffs: maze.buffs, starNum: maze.stars, starReward: maze.starsPaid,
    isBoxOpen: maze.isBoxOpen ? 1 : 0, isFinish: maze.isFinished ? 1 : 0, hired: maze.hired.map((uid) => guestOf(personOf(uid))),
    wounds: wounded.map(([heroId, { hp, rage }]) => ({ heroId: Number(heroId), hp, rage })), endTime: mazeEnd(player.world),
    isHard: maze.isHard ? 1 : 0,
  };
}

/**
 * The results are indexes into GOODS. Cell 12 gives 4, 7, 2 and 5. Steps of 3 through 8 goods do
 * not meet within four, so a shop shows no item twice; another length of the list could change
 * that. Purchases are stored by these indexes as well, so reordering GOODS changes what they refer
 * to.
 */
const shopOf = (passId: number) => Array.from({ length: GOODS_A_SHOP }, (_, i) => (passId + 3 * i) % GOODS.length);

const shopTold = (maze: Run, passId: number): sent.maze.S2c_maze_Shop => ({
  goods: shopOf(passId).map((id) => {
    const [no, count, price] = GOODS[id]!, isSold = maze.bought[passId]?.includes(id) ? 1 : 0;
    return { id, item: { tagtype: 'item', no, count }, price: { tagtype: 'mazecash', count: price }, isSold };
  }),
});

/** What lies there: also far cells can be looked at. */
const seen = (maze: Run, passId: number, kind: number) =>
  cellsOf(maze).find(({ PassId, Type }) => PassId === passId && Type === kind) ?? refuse(3201);

const box = ({ room, isHard }: Run): Reward[] => {
  // Rooms beyond the end of Boxes start again with the first entry.
  const { Boxes } = tables.MazeConf, no = Boxes[(room - 1) % Boxes.length]!;
  // Behind a hard door the same reward number is drawn a second time.
  return [...drawReward(no), ...(isHard ? drawReward(no) : [])];
};

export const battles = fights({ 5: { asked: 193, foe: mazeFoe } });

export default handlers({
  everyMinute(player) {
    const { maze } = player.state;
    // Building the message calls current, and that is what starts the new run; afterwards the
    // periods agree and the next minute pushes nothing.
    if (maze.period && maze.period !== periodOf(player.world)) player.push(3210, told(player));
  },

  3201(player, { chapterId = 0 }) {
    if (!openFunctions(player).includes(Func.MAZE)) refuse(9006);
    const maze = current(player);
    if (chapterId && chapterId !== maze.chapter) {
      // Chapters are taken one after another: the present one must be finished and the next one
      // must exist in the table.
      if (!maze.isFinished || chapterId !== maze.chapter + 1 || !tables.MazeChapter[chapterId]) refuse(3202);
      begin(player, chapterId);
    }
    return told(player);
  },

  3202(player, { next }) {
    const maze = current(player), { Rooms, Diff } = tables.MazeChapter[maze.chapter]!;
    if (!isCleared(maze) || !maze.isBoxOpen || maze.room >= Rooms) refuse(3203);
    // Door 1 is there in each room, the hard door only in the room that the chapter names as Diff.
    if (next !== 1 && !(next === HARD_DOOR && maze.room === Diff)) refuse(3203);
    if (maze.room === COUNTED_ROOM) maze.passed++;
    // Once hard, the run stays hard until a new one begins. pass is kept, so the cell numbers of
    // the next room have to be higher than those of this one.
    Object.assign(maze, { room: maze.room + 1, isBoxOpen: false, isHard: maze.isHard || next === HARD_DOOR });
    settleIn(maze);
    return told(player);
  },

  3203(player) {
    const maze = current(player);
    if (!isCleared(maze) || maze.isBoxOpen) refuse(3204);
    const rinfo = handOver(player, doubled(player, box(maze)));
    maze.isBoxOpen = true;
    // Must follow the opening of the box, not the last battle: the next chapter would otherwise be
    // reachable with the box unopened.
    maze.isFinished = maze.room === tables.MazeChapter[maze.chapter]!.Rooms;
    return { rinfo, chapter: told(player) };
  },

  3204(player, { passId, buff }) {
    const maze = current(player), { offer } = maze;
    // The card must belong to the offer of this very cell, so a repeated or late choice is
    // refused. Clearing the offer opens the cells ahead again.
    if (offer?.passId !== passId || !offer.buff.includes(buff)) refuse(3205);
    maze.buffs.push(buff);
    maze.offer = null;
    return told(player);
  },

  3205(player, { passId, heroId = 0 }) {
    const maze = current(player), left = player.state.wounds[RUN] ?? {};
    openCell(maze, passId, Kind.CAMP);
    if (maze.used.includes(passId)) refuse(3206);
    if (heroId) {
      // Reviving needs a recorded life of exactly 0; a hero without any wounds gives undefined
      // here and is refused.
      if (left[heroId]?.hp !== 0) refuse(3207);
      wound(player, RUN, heroId, { hp: RESTED, rage: 0 });
    } else {
      const camp = CAMPS[passId % CAMPS.length];
      for (const [id, { hp, rage }] of Object.entries(left)) {
        // The fallen are not healed by a common rest, and ids that are not among the player's own
        // heroes are passed over before heroById is asked for them.
        if (!hp || !player.state.heroes.list.some(({ Id }) => `${Id}` === id)) continue;
        // This camp comes from the same formula as in cellTold, cell 12 giving CAMPS[2], which is
        // 3; both must change together. Heroes of that camp are healed fully, others gain half:
        // 2000 becomes 7000, and 7000 stops at 10000.
        const isAtHome = tables.HeroData[heroById(player, Number(id)).HeroNo]!.Camp === camp;
        wound(player, RUN, Number(id), { hp: isAtHome ? WHOLE : Math.min(WHOLE, hp + RESTED), rage });
      }
    }
    maze.used.push(passId);
    return told(player);
  },

  3206(player, { passId }) {
    const maze = current(player);
    // Looking needs only a cell of this room, while buying in 3207 needs one that is open.
    seen(maze, passId, Kind.SHOP);
    return shopTold(maze, passId);
  },

  3207(player, { passId, id }) {
    const maze = current(player), bought = (maze.bought[passId] ??= []);
    openCell(maze, passId, Kind.SHOP);
    if (!shopOf(passId).includes(id) || bought.includes(id)) refuse(3208);
    const { item, price } = shopTold(maze, passId).goods!.find((one) => one.id === id)!;
    // The price is taken before the purchase is recorded, so a refusal while paying leaves the
    // goods unsold.
    spend(player, [price]);
    bought.push(id);
    showRewards(player, [item]);
    return shopTold(maze, passId);
  },

  3208(player, { passId, heroId = 0 }) {
    const maze = current(player);
    seen(maze, passId, Kind.MERCENARIES);
    // The candidates are stored at the first look, so coming back shows the same ones.
    const uids = (maze.offered[passId] ??= alike(player, passId).slice(0, GUESTS).map(({ uid }) => uid));
    if (heroId) {
      openCell(maze, passId, Kind.MERCENARIES);
      const uid = uids.find((one) => guestOf(personOf(one)).Id === heroId) ?? refuse(3209);
      // One hire for each cell, and nobody twice, even if the same person was offered at two
      // cells.
      if (maze.used.includes(passId) || maze.hired.includes(uid)) refuse(3209);
      maze.hired.push(uid);
      maze.used.push(passId);
    }
    const all = (list: readonly number[]) => list.map((uid) => guestOf(personOf(uid)));
    return { offer: all(uids), hired: all(maze.hired) };
  },

  3209(player, { chapterId }) {
    const maze = current(player), ready = starsReady(maze);
    if (chapterId !== maze.chapter || !ready.length) refuse(2106);
    // The list was worked out above, so marking it as paid first does not change what payFor hands
    // out.
    maze.starsPaid.push(...ready);
    return { starReward: maze.starsPaid, rinfo: handOver(player, payFor(ready)) };
  },
});
