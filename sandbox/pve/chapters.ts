/*
 * Runs the star chapters on the player's own state: which sections were won and with which stars,
 * which chests were opened, and how many quick battles the day has seen. A battle is set up by
 * sectionFoe, whose outcome rates the win, stores it and then tells the player, so later answers
 * are read back from the stored sections. The stars of a chapter are summed anew from them each
 * time; they earn chests and help to open the chapter after it. The daily count must be read
 * through today, which resets it when the game day has changed.
 */
import { secondsIn, RatedHeroes } from '../../src/pve/chapters/RatedHeroes';
import { JingJieTBRuleHelper } from '../../src/pve/chapters/JingJieTBRuleHelper';
import { drawReward, handOver } from '../bag/rewards';
import { type Foe, monsters } from '../battle/foes';
import { fights, nextFight } from '../battle/modes';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { ofToday } from './days';

/**
 * One won section. It lies at index section - 1 of its chapter's list, which has no gaps because a
 * section can be fought only once those before it are won.
 */
interface Section {
  /** The victory, then each rule: 1 for what has earned a star. */
  stars: number[];
  /** The latest wins, the last one first. */
  fights: { fid: string; time: number; seconds: number; stars: number[] }[];
}

declare module '../slice' {
  interface State {
    /** The star chapters. */
    chapters: {
      /** By chapter: the sections that were won. */
      won: Record<number, Section[]>;
      /** By chapter: the chests that were taken, by their stars. */
      taken: Record<number, number[]>;
      /** The quick battles of that day. */
      day: number;
      /**
       * Counts for `day` alone and is stale once the day has turned.
       */
      swept: number;
    };
  }
}

/**
 * Array.from builds a new object for each section; one object filled into all places would share
 * its stars and fights.
 */
const full = (sections: number): Section[] => Array.from({ length: sections }, () => ({ stars: [1, 1, 1], fights: [] }));
/**
 * Six sections of three stars make 18. The chapters share this list, which holds because 1053
 * replaces a taken list instead of pushing to it.
 */
const all = [6, 12, 18];

export const chapters = slice('chapters', () => ({ won: {}, taken: {}, day: 0, swept: 0 }), {
  rich: () => ({ won: { 1: full(6), 2: full(2) }, taken: { 1: all }, day: 0, swept: 0 }),
  gods: () => ({ won: { 1: full(6), 2: full(6), 3: full(6) }, taken: { 1: all, 2: all, 3: all }, day: 0, swept: 0 }),
});

const MOST_FIGHTS = 5;
const CHEST_RED = 22101;
const SWEEP_RED = 22102;
/** The first section is as hard as this many wins elsewhere. */
const FIRST = 4;
/**
 * The steps of difficulty from one chapter to the next: chapter 2, section 3 gives 4 + 6 * 1 + 3 -
 * 1 = 12.
 */
const A_CHAPTER = 6;

/**
 * The empty list for an untouched chapter is not stored, so a write to it would be lost; outcome
 * creates the real one with ??=.
 */
const wonIn = ({ state }: Player, chapter: number) => state.chapters.won[chapter] ?? [];
const takenIn = ({ state }: Player, chapter: number) => state.chapters.taken[chapter] ?? [];
const sizeOf = (chapter: number) => Object.keys(tables.JingjieFightSectionCnf[chapter] ?? {}).length;
const starsIn = (player: Player, chapter: number) =>
  wonIn(player, chapter).reduce((sum, { stars }) => sum + stars.filter(Boolean).length, 0);

/**
 * Looks only at the chapter directly before: its sections must all be won, and its stars and the
 * player's grade must suffice. An unknown chapter is refused, one without a predecessor is open.
 */
function isOpen(player: Player, chapter: number): boolean {
  const { PreChapter, Stars = 0, Grade = 0 } = tables.JingjieFightChapterCnf[chapter] ?? refuse(2132);
  if (!PreChapter) return true;
  const isPassed = wonIn(player, PreChapter).length >= sizeOf(PreChapter);
  return isPassed && starsIn(player, PreChapter) >= Stars && numberOf(player, 'Grade') >= Grade;
}

/**
 * Integer keys come in ascending order, so the last entry is the highest open chapter; next and
 * 1051 rely on that.
 */
const openOnes = (player: Player) => Object.keys(tables.JingjieFightChapterCnf).map(Number).filter((chapter) => isOpen(player, chapter));

/**
 * With chests at 6, 12 and 18, 13 stars and [6] taken, this gives [12].
 */
const readyIn = (player: Player, chapter: number) =>
  Object.keys(tables.JingjieFightStarRewardCnf[chapter] ?? {}).map(Number)
    .filter((stars) => stars <= starsIn(player, chapter) && !takenIn(player, chapter).includes(stars));

// The battle

/** How hard a section is. */
export const guardsOf = (chapter: number, section: number): Foe => monsters(FIRST + A_CHAPTER * (chapter - 1) + section - 1);

/** Who guards a section: the next one, or one that was won before. Its reward comes once. */
function sectionFoe(player: Player, asked?: { chapter: number; section: number }): Foe {
  const { chapter, section } = asked ?? next(player), { won } = player.state.chapters;
  const row = tables.JingjieFightSectionCnf[chapter]?.[section];
  if (!row || !isOpen(player, chapter)) refuse(2132);
  // After two wins section 3 passes and section 4 is refused, which keeps the list of wins without
  // holes.
  if (section > wonIn(player, chapter).length + 1) refuse(2131);
  let fid = '';
  return {
    ...guardsOf(chapter, section),
    isKept: true,
    prize: [],
    // The outcome below puts this id into the stored fight, so it has to be set before the outcome
    // runs.
    ended: (_, id) => (fid = id),
    outcome(isWon, seconds, battle) {
      if (!isWon || !battle) return { jingjieResult: { chapter, section, stars: [] } };
      const heroes = new RatedHeroes().of(battle), rater = new JingJieTBRuleHelper(tables.JingjieFightRuleCnf);
      const stars = [...rater.CalBattleStars(row.Stars, heroes, secondsIn(battle)).stars], now = [1, ...stars];
      const sections = (won[chapter] ??= []), { stars: before = [], fights = [] } = sections[section - 1] ?? {};
      // isFirst must be read before the next line stores the section, or the first reward would
      // not be paid.
      const fight = { fid, time: player.world.now, seconds, stars: now }, isFirst = !sections[section - 1];
      // A star once earned stays: [1, 0, 1] before and [1, 1, 0] now become [1, 1, 1]. The fight
      // itself keeps only what it earned.
      sections[section - 1] = { stars: now.map((star, i) => star || before[i] || 0), fights: [fight, ...fights].slice(0, MOST_FIGHTS) };
      tell(player);
      return { jingjieResult: { chapter, section, stars }, rinfo: isFirst ? handOver(player, drawReward(row.PassRewardNo)) : [] };
    },
  };
}

/** The section that the player has come to. */
function next(player: Player) {
  const chapter = openOnes(player).at(-1)!;
  // When all six of six sections are won, min(6, 7) stays at the last one, which can be fought
  // again.
  return { chapter, section: Math.min(sizeOf(chapter), wonIn(player, chapter).length + 1) };
}

// Quick battles

const today = ({ state: { chapters }, world }: Player) => ofToday(chapters, world, { swept: 0 });

const sweeps = (player: Player) => tables.JingjieFightCnf.FreeSweep - today(player).swept;

// What the player is told

function tellRed(player: Player) {
  showRedTip(player, CHEST_RED, openOnes(player).some((chapter) => readyIn(player, chapter).length > 0));
  showRedTip(player, SWEEP_RED, starsIn(player, 1) > 0 && sweeps(player) > 0);
}

function tell(player: Player) {
  // Without the 0, an empty record would give -Infinity, which counts as true in the check below.
  const chapter = Math.max(0, ...Object.keys(player.state.chapters.won).map(Number));
  if (chapter) player.push(2290, { jingjie: { chapter, section: wonIn(player, chapter).length } });
  tellRed(player);
}

const FIGHT = 37;
export const battles = fights({ [FIGHT]: { asked: 1050, foe: sectionFoe } });

export default handlers({
  enters: tell,

  everyMinute: tellRed,

  1290: (player, section) => nextFight(player, FIGHT, section),

  1051(player, asked) {
    const chapter = asked.chapter || openOnes(player).at(-1)!, won = wonIn(player, chapter);
    if (!isOpen(player, chapter)) refuse(2132);
    // While sections remain, an empty one is added for the section that can be fought next.
    return { chapter, sections: won.length < sizeOf(chapter) ? [...won, { stars: [], fights: [] }] : won, taken: takenIn(player, chapter) };
  },

  1054: (player) => ({
    chapters: openOnes(player).map((chapter) => {
      return { chapter, stars: starsIn(player, chapter), ready: readyIn(player, chapter).length ? 1 : 0 };
    }),
    sweep: sweeps(player),
  }),

  1053(player, { chapter, stars }) {
    // Without `stars`, all chests that are ready are opened at once.
    const ready = readyIn(player, chapter).filter((one) => !stars || one === stars);
    if (!ready.length) refuse(stars && takenIn(player, chapter).includes(stars) ? 3009 : 2106);
    const rewards = ready.flatMap((one) => drawReward(tables.JingjieFightStarRewardCnf[chapter]![one]!.RewardNo));
    const taken = (player.state.chapters.taken[chapter] = [...takenIn(player, chapter), ...ready]);
    tellRed(player);
    return { chapter, taken, rinfo: handOver(player, rewards) };
  },

  /** The highest chapter in which something was won pays. */
  1052(player) {
    const chapter = Math.max(0, ...Object.keys(player.state.chapters.won).map(Number));
    if (!chapter) refuse(2131);
    if (sweeps(player) <= 0) refuse(2133);
    // today returns the state object itself, so the increment is kept; on a new day it has just
    // been set back to 0.
    today(player).swept++;
    tellRed(player);
    return { sweep: sweeps(player), rinfo: handOver(player, drawReward(tables.JingjieFightChapterCnf[chapter]!.SweepRewardNo)) };
  },
});
