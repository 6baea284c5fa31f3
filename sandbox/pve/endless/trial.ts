/*
 * Runs an endless climb of single steps, with a buff chosen before each battle and a limited
 * number of paid wins a day. A run is opened, confirmed and claimed step by step; each win raises
 * the day's last step and the best ever, gathers the prize and draws new buffs. The day's start,
 * the wins and the run share one state, which today() brings up to date by settling the old day
 * and paying the old week's rank. Once the last step has been won, quick battles over the final
 * steps take the place of climbing.
 */
import type { sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { addUp, drawReward, payOut, showRewards } from '../../bag/rewards';
import { ended, startAgain } from '../../battle/battles';
import { type Foe, monsters } from '../../battle/foes';
import { openOne } from '../../battle/modes';
import { heal } from '../../battle/wounds';
import { tables } from '../../data';
import { heroById } from '../../hero/heroes';
import { strongest } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { gameDay, gameWeek } from '../days';
import { type Ally, allyOf, guestFor, heroesOnOffer, takeAlly, viewHeroes } from './lent';
import { place, rankedPerson, rankedPlayer, rewardOf } from './ranked';
import { checkOrder, choose, drawBuffs, lightOpen, pageOf, type Run, whoGoesOn } from './steps';

declare module '../../slice' {
  interface State {
    trial: {
      /**
       * 0 for day and week means that today() has not run yet, so there is nothing to settle or
       * pay.
       */
      day: number;
      week: number;
      /** The first step of the day, the last one won, and the furthest ever. */
      start: number;
      /**
       * Stands at start - 1 before the day's first win, so won - start + 1 is the number of wins
       * today.
       */
      won: number;
      best: number;
      /** The steps whose reward for the first win was taken. */
      taken: number[];
      /** Quick battles of the day. */
      swept: number;
      isAuto: boolean;
      order: number[];
      /** The own hero who is lent, and the one who helps. */
      lent?: number;
      ally?: Ally;
      run?: Run | undefined;
    };
  }
}

/**
 * Start 1 with won 0 keeps the rule that won is one less than start before the first win.
 */
const fresh = { day: 0, week: 0, start: 1, won: 0, best: 0, taken: [], swept: 0, isAuto: false, order: [] };

export const trial = slice('trial', () => fresh, {
  // Two wins today, 23 - 22 + 1, on steps 22 and 23.
  rich: () => ({ ...fresh, start: 22, won: 23, best: 23, taken: [5, 10] }),
});

const TYPE = 23;
const RUN = 'trial';
const NOT_REACHED = 2106;
const ALL_WON = 2145;
const NO_SWEEPS = 2103;
const Red = { FIGHT: 20801, REWARD: 20802, ALLY: 20803, LEND: 20804 } as const;

const { EndlessFightCnf: conf, EndlessFightStepCnf: steps } = tables;
/**
 * The highest step in the table; steps has no row behind it, so a battle there must not be built.
 */
const LAST = Math.max(...Object.keys(steps).map(Number));

/** Who has won all goes over the last steps again with quick battles. */
const mayFight = (step: number) => step <= LAST;

/**
 * Turns the day and the week, each on its own. Everything that depends on the day's numbers calls
 * this first.
 */
function today(player: Player) {
  const { state: { trial }, world } = player, day = gameDay(world), week = gameWeek(world);
  if (trial.day && trial.day !== day) {
    // Must come before the new start is set, as the message counts its steps from the old start
    // and won.
    settle(player);
    // The day starts behind the last win, but early enough to leave RewardCount steps: with 100
    // steps, 10 paid wins and won at 100, it starts at 91 and won goes back to 90. The best stays,
    // so the ranking loses nothing.
    const start = Math.min(trial.won + 1, LAST - conf.RewardCount + 1);
    Object.assign(trial, { start, won: start - 1, swept: 0 });
  }
  trial.day = day;
  if (trial.week && trial.week !== week) payRank(player);
  trial.week = week;
  return trial;
}

/**
 * With start 22, won 24 and 10 paid wins, 3 are used and the next one still pays.
 */
const paysToday = ({ state: { trial } }: Player) => trial.won - trial.start + 1 < conf.RewardCount;
/**
 * There are no quick battles while a step is left that was never won; afterwards the day's number
 * less those already used.
 */
const sweepsOf = ({ state: { trial } }: Player) => (mayFight(trial.best + 1) ? 0 : conf.Sweeps - trial.swept);

/** The next step whose first win brings something; 0 when all is taken. */
const rewardStep = ({ state: { trial } }: Player) =>
  Number(Object.entries(steps).find(([step, { RewardBig }]) => RewardBig && !trial.taken.includes(Number(step)))?.[0] ?? 0);

// The ranking

function ranks(player: Player): sent.endlessfight.Rank[] {
  const { best } = player.state.trial;
  // The strongest stands four steps below the last and each next one a step lower, never under 1:
  // with 100 steps these are 96, 95, 94 and so on.
  const others = strongest(60, TYPE).map((person, i) => ({ ...rankedPerson(person), step: Math.max(1, LAST - 4 - i) }));
  return place([...others, ...(best ? [{ ...rankedPlayer(player), step: best }] : [])], ({ step }) => step);
}

function ownRank(player: Player) {
  const { uid: own } = rankedPlayer(player);
  // Without any win the player is not in the ranking, and the missing place counts as 0, for which
  // rewardOf() gives nothing.
  return player.state.trial.best ? ranks(player).find(({ uid }) => uid === own) : undefined;
}

function payRank(player: Player) {
  const reward = rewardOf(tables.EndlessFightRankCnf, ownRank(player)?.rank ?? 0);
  if (reward) payOut(player, drawReward(reward));
}

// What the client knows

function info(player: Player): sent.endlessfight.S2c_get_info {
  // today() stands first in this line because the helper, the rank and the fields below are to be
  // read from the turned state.
  const { start, won, best, taken, isAuto, order, lent, ally } = today(player), helper = allyOf(ally), myRank = ownRank(player);
  return {
    curStep: won + 1, startStep: start, lastStep: won, maxStep: best, rewardStep: rewardStep(player), takedReward: taken,
    sweeps: sweepsOf(player), autoSatus: isAuto ? 1 : 0, autoBuffOrder: order, allFriHero: heroesOnOffer(player),
    ...(myRank && { myRank }), ...(lent && { aideHero: lent }), ...(helper && { allyHero: helper }),
  };
}

function tellReds(player: Player) {
  const { best, ally, lent } = today(player), next = rewardStep(player);
  // While there are steps to climb, the point for fighting goes out when the day's paid wins are
  // used up; after that it hangs on the quick battles left. The point for rewards needs the next
  // open reward to lie within the best step.
  lightOpen(player, {
    [Red.FIGHT]: mayFight(best + 1) ? paysToday(player) : sweepsOf(player) > 0, [Red.REWARD]: next > 0 && best >= next,
    [Red.ALLY]: !ally, [Red.LEND]: !lent,
  });
}

// The battles

/** Who waits at the next step. A win is paid so many times a day. */
function foeOf(player: Player, buffs: readonly number[] = []): Foe {
  const { trial } = player.state, step = trial.won + 1, guest = trial.ally && guestFor(trial.ally);
  // Drawn once when the battle is built, so the prize the foe carries is the same one that a win
  // adds to the run. Past the day's paid wins the battle can still be fought, but for nothing.
  const prize = paysToday(player) ? drawReward(steps[step]!.RewardNo) : [];
  return {
    ...monsters(step - 1), run: RUN, buffs, step: { step }, prize,
    ...(guest && { guests: [guest] }),
    ended(isWon) {
      if (!isWon) return;
      // The step is the one held when the battle was built, not won + 1 reckoned anew.
      trial.won = step;
      trial.best = Math.max(trial.best, step);
      if (trial.run) {
        trial.run.prize = addUp([...trial.run.prize, ...prize]);
        // After the last step no buffs are drawn; the empty offer makes choose() refuse, so
        // foeOf() is not asked for a step without a row.
        if (mayFight(step + 1)) trial.run.offer = drawBuffs(tables.EndlessFightBuffCnf);
      }
      player.push(2296, { maxStep: trial.best });
      // Comes last, because it may turn the day and settle the run, which should then already hold
      // this win and its prize.
      tellReds(player);
    },
  };
}

/** The run is over: the player sees what it has brought. */
function settle(player: Player) {
  const { trial } = player.state, { run, won, start, best } = trial;
  trial.run = undefined;
  // The steps are counted from the day's start, the prize from the beginning of this run.
  if (run?.hasBegun) player.push(839, { steps: won - start + 1, maxStep: best, rinfo: run.prize });
}

export default handlers({
  enters(player) {
    player.push(2296, { maxStep: today(player).best });
    tellReds(player);
  },

  everyMinute: tellReds,

  822: info,

  816(player) {
    const trial = today(player);
    if (!mayFight(trial.best + 1) || !mayFight(trial.won + 1)) refuse(ALL_WON);
    // An older run is closed with its own message before the wounds are healed and the new run
    // takes its place.
    settle(player);
    heal(player, RUN);
    trial.run = { offer: drawBuffs(tables.EndlessFightBuffCnf), prize: [] };
    return { ...openOne(player, TYPE, foeOf(player)), buffs: trial.run.offer };
  },

  829(player, { buff = 0, ...chosen }) {
    // A run that today() has settled in the meantime is gone, and choose() refuses here instead of
    // fighting on with the old day's steps.
    const run = choose(player.state.trial.run, buff), team = whoGoesOn(player, RUN, run.joined, chosen);
    return startAgain(player, openOne(player, TYPE, foeOf(player, [buff]), team));
  },

  830(player, { assistReplace, ...claim }) {
    // State is read after ended(), so that step and offer already follow a win; after a defeat the
    // list of buffs is empty.
    const { result, rinfo = [] } = ended(player, claim), { run, won } = player.state.trial;
    if (run) run.joined = assistReplace;
    return { result, step: won + 1, buffs: result === WON && run ? run.offer : [], rinfo };
  },

  823(player) {
    // Settled before today(), which then finds no run and does not send the message a second time.
    settle(player);
    const { won, best } = today(player);
    return { curStep: won + 1, lastStep: won, maxStep: best };
  },

  1417(player) {
    const trial = today(player);
    if (sweepsOf(player) <= 0) refuse(NO_SWEEPS);
    trial.swept++;
    // A quick battle pays the last RewardCount steps at once: with 100 steps and 10 paid wins,
    // those from 100 down to 91.
    showRewards(player, Array.from({ length: conf.RewardCount }, (_, i) => drawReward(steps[LAST - i]!.RewardNo)).flat());
    tellReds(player);
    return { sweeps: sweepsOf(player) };
  },

  821(player, { step }) {
    const { trial } = player.state, reward = steps[step]?.RewardBig;
    // The rewards for first wins are taken strictly from the lowest step up: a later one is
    // refused while an earlier one waits, even if its step was won.
    if (!reward || step !== rewardStep(player) || trial.best < step) return refuse(NOT_REACHED);
    trial.taken.push(step);
    showRewards(player, drawReward(reward));
    tellReds(player);
    // Asked again after the step was added, so the answer names the next reward, or 0 when none is
    // left.
    return { rewardStep: rewardStep(player), takedReward: trial.taken };
  },

  818(player, { cursor, count }) {
    const myRank = ownRank(player);
    return { ranks: pageOf(ranks(player), cursor, count), ...(myRank && { myRank }) };
  },

  // Heroes of friends

  817: (player, { cursor, count }) => ({ heros: pageOf(heroesOnOffer(player), cursor, count) }),

  820(player, { heroId }) {
    player.state.trial.lent = heroById(player, heroId).Id;
    tellReds(player);
    return { heroId };
  },

  824(player, { owner, heroId }) {
    const ally = (player.state.trial.ally = takeAlly(player, owner, heroId));
    tellReds(player);
    return { allyHero: allyOf(ally)! };
  },

  833: (_, { owner, heroId }) => ({ ...viewHeroes(owner), heroId }),

  // Buffs that are chosen by themselves

  2430({ state: { trial } }, { autoSatus }) {
    // Only switching on needs a certain best step; switching off is allowed at any time.
    if (autoSatus && trial.best < conf.OpenSetAutoGainStep) refuse(NOT_REACHED);
    trial.isAuto = autoSatus === 1;
    return { autoSatus: trial.isAuto ? 1 : 0 };
  },

  2431({ state: { trial } }, { autoBuffOrder = [] }) {
    // Checked before storing: a list with a buff missing or unknown is refused and the old order
    // stays.
    checkOrder(tables.EndlessFightBuffCnf, autoBuffOrder);
    trial.order = [...autoBuffOrder];
    return { autoBuffOrder };
  },
});
