/*
 * Runs a seasonal climb through difficulties, chapters and passes, with a drawn rule for each
 * chapter, daily rewards and chapter boxes. Nearly everything reads the state through now(), which
 * first settles a finished day or season and pays out what was earned but not taken. Progress in a
 * difficulty is a single count of passes won, and the status of passes, chapters, rewards and
 * boxes is derived from it. A battle is meant to go through current() or isCurrent(), ruleOf() and
 * isFirst(), and after a win goOn() moves the count.
 */
import type { rune_spirit_fight, sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { addUp, drawReward, payOut, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { powerOfAll } from '../battle/Lineup';
import { monsters } from '../battle/foes';
import { tables } from '../data';
import { setRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { gameDay, nextWeek } from './days';

/** A difficulty in this season: the passes won, and by chapter the rule with how often it was drawn anew. */
interface Run {
  /**
   * Doubles as the index in placesOf of the pass that comes next.
   */
  won: number;
  /**
   * Chapter numbers start at 1, so the rule of chapter 3 is at index 2.
   */
  rules: { no: number; drawn: number }[];
}

declare module '../slice' {
  interface State {
    runeSpirit: {
      /** The end of the season; 0 before the first one. */
      until: number;
      /** The difficulty that the player looks at. */
      diff: number;
      runs: Record<number, Run>;
      /** By difficulty: the passes that were ever won. */
      firsts: Record<number, number>;
      /** The boxes that were taken in this season. */
      gifts: string[];
      /** On that day: the difficulties whose rewards were opened, and the rewards that were taken. */
      day: number;
      unlocked: number[];
      taken: string[];
      isSkip: boolean;
    };
  }
}

export type Place = rune_spirit_fight.C2s_choose_pass;

const fresh = { until: 0, runs: {}, gifts: [], day: 0, unlocked: [], taken: [], isSkip: false };

export const runeSpirit = slice('runeSpirit', () => ({ ...fresh, diff: 1, firsts: {} }), {
  // At the first difficulty whose battles can be skipped, before a pass for two teams.
  gods: () => ({ ...fresh, diff: 2, firsts: { 1: 18, 2: 3 }, runs: { 2: { won: 3, rules: [3, 8, 12].map((no) => ({ no, drawn: 0 })) } } }),
});

const Chapter = { COMING: 1, RUNNING: 2, DONE: 3 } as const;
const Pass = { HIDDEN: 1, CURRENT: 2, COMING: 3 } as const;
const Reward = { TAKEN: 1, EARLY: 2, READY: 3 } as const;
const RedTip = { DAILY: 26501, GIFTS: 26502 } as const;
const isReady = ({ status }: { status: number }) => status === Reward.READY;

// How far the player is

const chapterRows = (diff: number) => (tables.RuneSpiritPassData[diff] ?? refuse(4020)).Chapters;
/**
 * An unknown difficulty is refused with 4020, an unknown chapter or pass within it with 4022.
 */
export const passRow = ({ diff_no, chap_no, pass_no }: Place) => chapterRows(diff_no)[chap_no]?.Passes[pass_no] ?? refuse(4022);

/** All passes of a difficulty, in order. */
const placesOf = (diff_no: number): Place[] =>
  Object.entries(chapterRows(diff_no)).flatMap(([chap, { Passes }]) =>
    Object.keys(Passes).map((pass) => ({ diff_no, chap_no: Number(chap), pass_no: Number(pass) })));

const keyOf = ({ diff_no, chap_no, pass_no }: Place) => `${diff_no}_${chap_no}_${pass_no}`;

/** What is kept, as it is in this season and on this day. */
function now(player: Player) {
  const { state: { runeSpirit: all }, world } = player, day = gameDay(world), isOver = world.now >= all.until;
  if (day === all.day && !isOver) return all;
  // What an account was prepared with is of its first season.
  const hasRun = isOver && all.until > 0;
  // Must come first: daily() and gifts() below call now() again, and without the new day and end
  // they would come back here without end.
  Object.assign(all, { day, until: nextWeek(world) });
  // Collected while unlocked, taken, runs and gifts still hold the old values. Rewards of opened
  // difficulties are due at each turn of the day, boxes only when a season ends.
  const owed = [...all.unlocked.flatMap((diff) => daily(player, diff).rinfo.filter(isReady).map((place) => passRow(place).RewardNo)),
    ...(hasRun ? gifts(player).filter(isReady).map(({ diff_no, chap_no }) => chapterRows(diff_no)[chap_no]!.GiftNo) : [])];
  // New arrays replace the old ones, so a reference taken before the turn no longer belongs to the
  // state. When hasRun is false, Object.assign simply skips it.
  Object.assign(all, { unlocked: [], taken: [] }, hasRun && { runs: {}, gifts: [] });
  payOut(player, owed.flatMap(drawReward));
  return all;
}

/** The highest difficulty that can be begun: the next one opens when all passes of the last were won. */
function highest(player: Player): number {
  const { firsts } = player.state.runeSpirit, all = Object.keys(tables.RuneSpiritPassData).map(Number);
  // Counts the wins of all seasons, so a new season locks nothing again. If difficulty 1 has 18
  // passes, firsts of { 1: 18 } opens 2; once everything is won, the last difficulty stays the
  // highest.
  return all.find((diff) => (firsts[diff] ?? 0) < placesOf(diff).length) ?? all.at(-1)!;
}

/** The pass that is to be fought for; nothing where none is left, or the difficulty is not begun. */
export function current(player: Player, diff = now(player).diff): Place | undefined {
  const run = now(player).runs[diff];
  // With 4 won, index 4 gives the fifth pass. After the last one the index lies past the end,
  // which yields undefined.
  return run && placesOf(diff)[run.won];
}

export const isCurrent = (player: Player, place: Place): boolean => {
  const here = current(player, place.diff_no);
  // Places are built anew on each call, so they are compared by key and not by identity.
  return !!here && keyOf(here) === keyOf(place);
};

export const ruleOf = (player: Player, { diff_no, chap_no }: Pick<Place, 'diff_no' | 'chap_no'>) =>
  now(player).runs[diff_no]?.rules[chap_no - 1] ?? refuse(4020);

/** The first win of all brings something. */
export const isFirst = (player: Player, { diff_no }: Place): boolean =>
  now(player).runs[diff_no]!.won >= (player.state.runeSpirit.firsts[diff_no] ?? 0);

/** The current pass is won. */
export function goOn(player: Player, { diff_no }: Place): void {
  // isFirst has to be asked before this step. Replaying the last of 18 passes, it compares 17 with
  // 18 and says no; after the increment it would compare 18 with 18 and say yes.
  const { runs, firsts } = now(player), won = ++runs[diff_no]!.won;
  // In a later season the count starts again below the record, and the maximum keeps the record: 3
  // won now against 18 before leaves 18.
  firsts[diff_no] = Math.max(won, firsts[diff_no] ?? 0);
  tellRed(player);
}

function drawRule(other = 0): number {
  // Leaving out the present rule makes a paid redraw bring a different one.
  const rules = Object.keys(tables.RuneSpiritConditionData).map(Number).filter((no) => no !== other);
  return rules[random.whole(0, rules.length - 1)]!;
}

// What the player sees

const won = (player: Player, { diff_no }: Pick<Place, 'diff_no'>) => now(player).runs[diff_no]?.won ?? 0;

/** The passes of a chapter, with how far it is. */
function chapterOf(player: Player, diff: number, chap: number) {
  const all = placesOf(diff), places = all.filter(({ chap_no }) => chap_no === chap), first = all.indexOf(places[0]!);
  // done counts the wins inside this chapter and can leave its range. For six passes starting at
  // index 6, 8 wins give 2 and a running chapter, 4 give -2 and a coming one, 12 give 6 and a
  // finished one. Without a begun run even the first chapter is only coming.
  const done = won(player, { diff_no: diff }) - first, isRunning = !!now(player).runs[diff] && done >= 0 && done < places.length;
  return { places, done, status: isRunning ? Chapter.RUNNING : done >= places.length ? Chapter.DONE : Chapter.COMING };
}

function show(player: Player, diff_no: number): sent.rune_spirit_fight.S2c_diff_ui {
  const all = now(player), { runs, unlocked, isSkip, until } = all, rules = runs[diff_no]?.rules ?? [];
  const cinfo = Object.keys(chapterRows(diff_no)).map(Number).map((no) => {
    // A difficulty that is not begun has no rules, so its chapters are told with zeros.
    const { no: condition_no = 0, drawn: refresh_times = 0 } = rules[no - 1] ?? {};
    return { no, condition_no, refresh_times, status: chapterOf(player, diff_no, no).status };
  });
  // Remembers the difficulty being looked at. chapterRows above has refused an unknown number by
  // now, so none is stored.
  all.diff = diff_no;
  player.push(2675, { end_time: until });
  tellRed(player, true);
  return {
    diff_no, cinfo, left_times: leftToday(player), max_diff_no: highest(player), skip: isSkip ? 1 : 0,
    ...(unlocked.length && { unlock_diff_no: unlocked.at(-1)! }),
  };
}

const told = (player: Player, { diff_no, chap_no }: Pick<Place, 'diff_no' | 'chap_no'>) => {
  const { no: condition_no, drawn: refresh_times } = ruleOf(player, { diff_no, chap_no });
  return { diff_no, chap_no, condition_no, refresh_times };
};

// Rewards

const leftToday = (player: Player) => tables.RuneSpiritCnf.UnlockTimes - now(player).unlocked.length;

function daily(player: Player, diff_no: number): rune_spirit_fight.S2c_reward_ui {
  const { unlocked, taken } = now(player), places = placesOf(diff_no), done = won(player, { diff_no });
  const rinfo = places.map((place, i) => {
    // done counts through the whole difficulty, in the same order as places. The status says what
    // was earned even while the difficulty is locked; isLock is told separately.
    const status = taken.includes(keyOf(place)) ? Reward.TAKEN : i < done ? Reward.READY : Reward.EARLY;
    // The last pass of a chapter is the one whose successor belongs to another chapter or does not
    // exist.
    return { ...place, status, isLast: places[i + 1]?.chap_no === place.chap_no ? 0 : 1 };
  });
  return { diff_no, isLock: unlocked.includes(diff_no) ? 2 : 1, rinfo, left_times: leftToday(player) };
}

const giftOf = (diff: number, chap: number) => `${diff}_${chap}`;

/** The boxes of all difficulties that were begun. */
const gifts = (player: Player): rune_spirit_fight.Gift[] =>
  Object.keys(now(player).runs).map(Number).flatMap((diff_no) => Object.keys(chapterRows(diff_no)).map(Number).map((chap_no) => {
    const isTaken = now(player).gifts.includes(giftOf(diff_no, chap_no));
    const isDone = chapterOf(player, diff_no, chap_no).status === Chapter.DONE;
    return { diff_no, chap_no, status: isTaken ? Reward.TAKEN : isDone ? Reward.READY : Reward.EARLY };
  }));

/** With `always` also what the client may know already. */
function tellRed(player: Player, always = false): void {
  const wanted = {
    [RedTip.DAILY]: now(player).unlocked.some((diff) => daily(player, diff).rinfo.some(isReady)),
    [RedTip.GIFTS]: gifts(player).some(isReady),
  };
  for (const [key, isOn] of Object.entries(wanted)) {
    // The list of red tips in the player's state is what the client was last told, so an unchanged
    // tip is pushed only with always.
    const redNo = Number(key), isNew = isOn !== player.state.redTips.includes(redNo);
    if (isNew) setRedTip(player, redNo, isOn);
    if (isNew || always) player.push(2686, { redNo, isShow: isOn ? 1 : 0 });
  }
}

export default handlers({
  everyMinute(player) {
    // Read past now() on purpose of the check: now() would settle the turn at once, and the change
    // could not be seen here. An until of 0 means that no season has begun, and then nothing is
    // started.
    const { until, day } = player.state.runeSpirit, { now: at } = player.world;
    if (!until || (at < until && day === gameDay(player.world))) return;
    player.push(2675, { end_time: now(player).until });
    tellRed(player);
  },

  2674: (player) => show(player, now(player).diff),
  2669: (player, { diff_no }) => show(player, diff_no),

  2671(player, { diff_no }) {
    const { runs } = now(player);
    if (diff_no > highest(player)) refuse(4020);
    // Beginning again keeps the wins and rules of a run that exists. A new run draws one rule per
    // chapter.
    runs[diff_no] ??= { won: 0, rules: Object.keys(chapterRows(diff_no)).map(() => ({ no: drawRule(), drawn: 0 })) };
    return show(player, diff_no);
  },

  2683: () => ({
    dinfo: Object.keys(tables.RuneSpiritPassData).map(Number).map((diff_no) => {
      // The last pass of a difficulty stands for the power of the whole.
      const { BattleNo } = passRow(placesOf(diff_no).at(-1)!);
      return { diff_no, power: powerOfAll(monsters(BattleNo).lineup) };
    }),
  }),

  2685(player, { diff_no, chap_no }) {
    const { places, done, status } = chapterOf(player, diff_no, chap_no), isRunning = status === Chapter.RUNNING;
    const pinfo = places.map(({ pass_no: no }, i) => {
      // With done at 2 in a running chapter the passes read HIDDEN, HIDDEN, CURRENT, then COMING.
      return { no, status: status === Chapter.DONE || i < done ? Pass.HIDDEN : isRunning && i === done ? Pass.CURRENT : Pass.COMING };
    });
    return { pinfo, rule: told(player, { diff_no, chap_no }) };
  },

  2684(player, { diff_no, chap_no }) {
    // The number of earlier redraws picks the price, so the first redraw costs entry 0. When the
    // list of prices is used up, no further redraw is possible.
    const rule = ruleOf(player, { diff_no, chap_no }), price = tables.RuneSpiritCnf.Refresh[rule.drawn] ?? refuse(4023);
    if (chapterOf(player, diff_no, chap_no).status !== Chapter.RUNNING) refuse(4023);
    spend(player, [{ tagtype: 'realyuanbao', count: price }]);
    // rule is the object kept in the run, so changing it in place is enough, and told() below
    // reads the new values.
    Object.assign(rule, { no: drawRule(rule.no), drawn: rule.drawn + 1 });
    return told(player, { diff_no, chap_no });
  },

  2681(player) {
    const all = now(player);
    all.isSkip = !all.isSkip;
    return { status: all.isSkip ? 1 : 0 };
  },

  2676: (player, { diff_no }) => daily(player, diff_no),

  2678(player, { diff_no }) {
    const { unlocked, runs } = now(player), { UnlockPrice: count } = tables.RuneSpiritCnf;
    if (!runs[diff_no]) refuse(4020);
    // A difficulty is opened at most once a day, within the daily number of openings; now()
    // empties the list when the day turns.
    if (unlocked.includes(diff_no) || leftToday(player) <= 0) refuse(4025);
    spend(player, [{ tagtype: 'realyuanbao', count }]);
    unlocked.push(diff_no);
    tellRed(player);
    return daily(player, diff_no);
  },

  2672(player, { plist = [] }) {
    // The first place sets the difficulty for the whole request, and an empty list falls back to
    // the one being looked at. A place of another difficulty is not found in rinfo and is refused.
    const { taken, diff } = now(player), [{ diff_no } = { diff_no: diff }] = plist, { isLock, rinfo } = daily(player, diff_no);
    if (isLock === 1) refuse(2106);
    for (const place of plist) {
      const one = rinfo.find((other) => keyOf(other) === keyOf(place));
      // The statuses were worked out before the loop, so only the look into taken catches the same
      // pass named twice in one request.
      if (one?.status !== Reward.READY || taken.includes(keyOf(place))) refuse(2106);
      taken.push(keyOf(place));
    }
    // Drawn only after every place in the list was accepted.
    if (plist.length) showRewards(player, plist.flatMap((place) => drawReward(passRow(place).RewardNo)));
    tellRed(player);
    return daily(player, diff_no);
  },

  2670: (player) => ({ ginfo: gifts(player) }),

  2673(player, { diff_no, chap_no }) {
    const gift = gifts(player).find((one) => one.diff_no === diff_no && one.chap_no === chap_no);
    if (gift?.status !== Reward.READY) refuse(2106);
    // Marked as taken before tellRed and the answer, which both work the boxes out again.
    now(player).gifts.push(giftOf(diff_no, chap_no));
    showRewards(player, drawReward(chapterRows(diff_no)[chap_no]!.GiftNo));
    tellRed(player);
    return { ginfo: gifts(player) };
  },

  2682(player, { diff_no }) {
    // firsts is also the index of the first pass never won, so the slice holds just the first-win
    // rewards still to come, added up over all those passes.
    const coming = placesOf(diff_no).slice(player.state.runeSpirit.firsts[diff_no] ?? 0);
    return { diff_no, rinfo: addUp(coming.flatMap((place) => drawReward(passRow(place).FirstNo))) };
  },
});
