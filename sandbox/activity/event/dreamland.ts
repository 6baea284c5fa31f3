/*
 * Runs a weekly trial against bosses that grow harder each time they are beaten, with rankings
 * against made-up players. Handlers reach the state through running, which first closes an ended
 * week, sends its rewards by letter and resets the daily count. dreamFoe sets up a battle, and its
 * ended writes the result back as attempts, counts and beaten difficulties. From these,
 * difficultyOf, ranks and countRewards derive what is told, so no points or ranks are stored for
 * the player.
 */
import type { sent, themeactivity } from '../../../build/types/messages';
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { fightIdOf } from '../../people/fights';
import { strongest } from '../../people/people';
import { ranked, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { bossOf, hurtBy, lifeOf } from '../../pve/boss/boss';
import { gameDay, nextWeek } from '../../pve/days';
import { Activity } from '../Activity';
import { eventOf } from '../theme';

/** The player's best attempt at a boss of a difficulty. */
interface Attempt {
  boss: number;
  difficulty: number;
  /**
   * The highest damage so far, with fid naming the battle in which it was done; the two change
   * together. There is at most one attempt for a boss and difficulty.
   */
  hurt: number;
  fid: string;
}

declare module '../../slice' {
  interface State {
    dreamland: {
      /** The week ends then, and all begins anew. */
      until: number;
      day: number;
      today: number;
      /** The battles since the week began, and the rewards that were taken for them. */
      fought: number;
      /**
       * Holds the numbers of battles that the rewards need, not positions in the table.
       */
      taken: number[];
      /** The boss who was looked at last. */
      shown: number;
      /** By boss: how often he was beaten. */
      beaten: Record<number, number>;
      attempts: Attempt[];
    };
  }
}

/**
 * With until at 0 the first call of running starts a week at once, and as there are no attempts
 * and no battles yet, the player gets no ranking letter.
 */
const beginning = () => ({ until: 0, day: 0, today: 0, fought: 0, taken: [], shown: 1, beaten: {}, attempts: [] });
export const dreamland = slice('dreamland', beginning);

const FIGHTS = 5;
const HARDEST = 5;
/** Levels that a boss gains with each difficulty. */
const HARDER = 50;
const COUNT = 60;
const SEED = 31;
const FIGHT_RED = 21101;
const Taken = { READY: 1, DONE: 2 } as const;

const bosses = () => Object.keys(tables.DreamLandBossCnf).map(Number);
const rewards = () => Object.values(tables.DreamLandRewardCnf);

/** What the player has done in this week. What he had earned in the last one is paid when it begins. */
function running(player: Player) {
  // The old values are taken out before the state is replaced, because the letters below are
  // reckoned from them.
  const { state, world } = player, { until, attempts, fought, taken } = state.dreamland;
  if (until <= world.now) {
    // Replaced before the letters are sent, so a further call of running finds the new week and
    // doesn't pay the old one again.
    state.dreamland = { ...beginning(), until: nextWeek(world) };
    if (attempts.length) payPlace(player, attempts);
    // Rows without a Count belong to the ranking; the default of Infinity keeps them out, as no
    // number of battles reaches it.
    const left = rewards().filter(({ Count = Infinity }) => fought >= Count && !taken.includes(Count));
    const text = '上期幻境试炼已经结束，这是您达成却未领取的奖励，请查收。';
    if (left.length) sendLetter(player, '幻境试炼挑战奖励', text, left.flatMap(({ RewardNo }) => drawReward(RewardNo)));
  }
  // The stored object itself is returned and callers change it directly. It is replaced when a
  // week begins, so it should be fetched anew after a wait instead of being held.
  const own = state.dreamland, day = gameDay(world);
  if (own.day !== day) Object.assign(own, { day, today: 0 });
  return own;
}

/**
 * The next difficulty after the highest one beaten: 1 at the start, 3 after beating 2, and 5 again
 * once 5 has been beaten.
 */
const difficultyOf = (player: Player, boss: number) => Math.min(HARDEST, 1 + (running(player).beaten[boss] ?? 0));

const fighterOf = (boss: number, difficulty: number) => {
  const { Monster, Grade } = tables.DreamLandBossCnf[boss]!;
  // The first difficulty uses the grade of the table, and the third adds 100 to it.
  return bossOf(Monster, Grade + HARDER * (difficulty - 1));
};

/** The harder the boss, the more a wound counts. */
const jifenOf = ({ hurt, difficulty }: Pick<Attempt, 'hurt' | 'difficulty'>) => Math.ceil((hurt * (4 + difficulty)) / 500);

/**
 * Points are rounded up per attempt and then added. A damage of 10000 gives 10000 × 5 / 500 = 100
 * points at difficulty 1 and 180 at difficulty 5.
 */
const sumOf = (attempts: readonly Attempt[]) =>
  ({ hurt: attempts.reduce((sum, { hurt }) => sum + hurt, 0), jifen: attempts.reduce((sum, one) => sum + jifenOf(one), 0) });

/** The made-up players have each beaten what they could. */
let known: { row: ReturnType<typeof toldOf>; attempts: Attempt[] }[] | undefined;
function others() {
  // Reckoned once and then shared by the rankings of all players; ranks copies the rows before
  // adding to them, so the stored ones stay unchanged.
  return (known ??= strongest(COUNT, SEED).map((person) => {
    const attempts: Attempt[] = [];
    for (const boss of bosses()) {
      // Climbs until a boss withstands the person, and that last failed attempt is kept as well.
      // Damage is capped at the boss's life, so reaching exactly that life means he was beaten.
      for (let difficulty = 1, isBeaten = true; isBeaten && difficulty <= HARDEST; difficulty++) {
        const life = lifeOf(fighterOf(boss, difficulty)), hurt = Math.min(life, Math.round(hurtBy(person, boss) / difficulty));
        attempts.push({ boss, difficulty, hurt, fid: fightIdOf(person) });
        isBeaten = hurt === life;
      }
    }
    return { row: toldOf(person), attempts };
  }));
}

/** The ranking of a boss and difficulty, or that of all. */
function ranks(player: Player, tried: readonly Attempt[], boss?: number, difficulty?: number) {
  // Without a boss every attempt counts and the sums run over all of them. With one, a single
  // attempt per person is left, whose battle can then be shown by its fid.
  const counts = (one: Attempt) => !boss || (one.boss === boss && one.difficulty === difficulty);
  const own = { row: toldOfOwn(player), attempts: tried };
  const rows = [...others(), own].flatMap(({ row, attempts }) => {
    const counting = attempts.filter(counts);
    return counting.length ? [{ ...row, ...sumOf(counting), ...(boss && { fid: counting[0]!.fid }) }] : [];
  });
  const rinfo: sent.dreamland.Rank[] = ranked(rows, ({ jifen }) => jifen), mine = rinfo.find(({ uid }) => uid === own.row.uid);
  // The share is taken of the made-up players and the player together, rounded up: rank 3 of 61
  // gives 5. Without a counting attempt he isn't in the list, and both rank and percent stay 0.
  const rank_percent = mine ? Math.ceil((100 * mine.rank) / (COUNT + 1)) : 0;
  const sinfo: sent.dreamland.Rank = { ...own.row, hurt: 0, jifen: 0, rank: 0, ...mine, rank_percent };
  return { rinfo, sinfo };
}

function payPlace(player: Player, attempts: readonly Attempt[]) {
  // The first row that is wide enough wins, so the percentages must rise in table order. With 5
  // percent, a row for 5 is taken before one for 10.
  const { rank_percent = 0 } = ranks(player, attempts).sinfo, row = rewards().find(({ Percent = 0 }) => rank_percent <= Percent);
  if (!row) return;
  const text = `您在上期幻境试炼的排行中名列|C=0x1e7e03&T=前${row.Percent}%|，这是您的奖励，请查收。`;
  sendLetter(player, '幻境试炼排行奖励', text, drawReward(row.RewardNo));
}

function countRewards(player: Player): sent.dreamland.CountReward[] {
  const { fought, taken } = running(player);
  return rewards().flatMap(({ Count: cnt, RewardNo }) => {
    // The table mixes rewards for battles with those for places; the latter have no Count and are
    // passed over here.
    if (!cnt) return [];
    const state = taken.includes(cnt) ? Taken.DONE : fought >= cnt ? Taken.READY : 0;
    return [{ cnt, state, reward: drawReward(RewardNo) }];
  });
}

/** What the tab of the event tells, also beside a boss. */
function standing(player: Player): sent.dreamland.S2c_boss_ui {
  const { until, attempts } = running(player), { rinfo, sinfo } = ranks(player, attempts);
  // The end shown is whichever comes first, that of the week or that of the event.
  return {
    act_endtime: Math.min(until, eventOf(player.world).end), rinfo: rinfo.slice(0, 3), sinfo,
    bosses: bosses().map((boss_no) => {
      const { Name: name, Monster: monster } = tables.DreamLandBossCnf[boss_no]!;
      return { boss_no, name, monster };
    }),
  };
}

const mayFight = (player: Player) => running(player).today < FIGHTS;

export const dreams = new Activity({
  kind: 107, places: { stars: 11, capsule: 17 }, name: '幻境试炼', help: 75, image: 'event_dreams', reds: { [FIGHT_RED]: mayFight }, tell: standing,
});

function entryOf(player: Player, boss: number): sent.dreamland.S2c_boss_enter {
  const own = running(player), row = tables.DreamLandBossCnf[boss]!, difficulty = difficultyOf(player, boss);
  // Both selections are needed: the points at the present difficulty come from here, while the
  // total and the best single result take in the easier ones too.
  const attempts = own.attempts.filter((one) => one.boss === boss), here = attempts.filter((one) => one.difficulty === difficulty);
  const ui = standing(player), { rank, rank_percent = 0 } = ui.sinfo!;
  return {
    boss_no: boss, difficulty, boss_model: `${row.Monster}`, boss_desc: row.Desc, boss_skills: row.Skills,
    finfo: (own.beaten[boss] ?? 0) < HARDEST ? drawReward(row.FirstReward) : [], rinfo: countRewards(player),
    accu_battlecnt: own.fought, left_battlecnt: FIGHTS - own.today, boss_jifen: sumOf(here).jifen, totalboss_jifen: sumOf(attempts).jifen,
    max_jifen: Math.max(0, ...attempts.map(jifenOf)), ...(rank && { rank_percent }), ui,
  };
}

/** A boss as hard as the player has made him. The attempt counts when it is kept; one that begins anew costs nothing. */
function dreamFoe(player: Player, { boss_no: boss = 1, ...event }: Partial<themeactivity.C2s_boss_battle> = {}): Foe {
  const { Name: name, FirstReward } = tables.DreamLandBossCnf[boss] ?? refuse(9005), difficulty = difficultyOf(player, boss);
  const fighter = fighterOf(boss, difficulty), life = lifeOf(fighter), { until } = running(player);
  // True while this difficulty is the next one to beat. Once 5 is beaten the difficulty stays 5
  // and this becomes 5 === 4, so the first reward isn't given again.
  const isFirst = () => (running(player).beaten[boss] ?? 0) === difficulty - 1;
  check(player, event);
  if (!mayFight(player)) refuse(2107);
  return {
    lineup: { fighters: [fighter] }, name, prize: isFirst() ? drawReward(FirstReward) : [], isKept: true,
    // The battle is judged again when it is to be kept: a new week, a spent daily count or a
    // changed difficulty since its start means that it doesn't count.
    counts: () => mayFight(player) && running(player).until === until && difficultyOf(player, boss) === difficulty,
    ended(isWon, fid, battle) {
      const own = running(player), left = battle?.entityMgr.getOneSide(true)[0]?.info._com._curHp ?? 0;
      // Life left below zero is taken as zero, so the damage can't exceed the boss's full life.
      const attempt = { boss, difficulty, hurt: Math.ceil(life - Math.max(0, left)), fid };
      const before = own.attempts.find((one) => one.boss === boss && one.difficulty === difficulty);
      own.today++;
      own.fought++;
      // A weaker attempt still uses up one of the day's battles but leaves the best one standing,
      // together with its fid.
      if (!before) own.attempts.push(attempt);
      else if (attempt.hurt > before.hurt) Object.assign(before, attempt);
      // Raising this makes the next battle against the boss harder, so it comes after the attempt
      // was stored under the difficulty that was fought.
      if (isWon && isFirst()) own.beaten[boss] = difficulty;
      dreams.light(player);
    },
  };
}

/** The tab that the windows name which developers open: they need no event. */
const NO_EVENT = 1;

/** Only the event that runs can be asked for. */
function check(player: Player, { themeact_no = 0, tab_no = NO_EVENT }: { themeact_no?: number; tab_no?: number }) {
  if (tab_no !== NO_EVENT) dreams.asked(player, { themeact_no, tab_no });
}

export const battles = fights({ 31: { asked: 866, foe: dreamFoe } });

export default handlers({
  enters: running,
  everyMinute: running,

  862: dreams.answer,

  3231(player, asked) {
    const own = running(player);
    check(player, asked);
    // Without a number the boss looked at last is shown again, and an unknown number is refused
    // before it can be remembered.
    if (asked.boss_no) own.shown = bosses().includes(asked.boss_no) ? asked.boss_no : refuse(9005);
    dreams.light(player);
    return entryOf(player, own.shown);
  },

  3232(player, { boss_no, difficulty, ...event }) {
    check(player, event);
    return { ...ranks(player, running(player).attempts, boss_no, difficulty), act_lefttime: running(player).until - player.world.now };
  },

  3233(player, event) {
    check(player, event);
    // The counterpart of countRewards: here the rows for places are kept and those without a
    // Percent dropped.
    const rows = rewards().flatMap(({ Percent, RewardNo }) => (Percent ? [{ rate: `前${Percent}%`, rinfo: drawReward(RewardNo) }] : []));
    return { pinfo: rows };
  },

  3234(player, { cnt, ...event }) {
    check(player, event);
    const found = countRewards(player).find((one) => one.cnt === cnt) ?? refuse(9005);
    // A reward already taken and one not yet earned are refused with different numbers.
    if (found.state !== Taken.READY) refuse(found.state === Taken.DONE ? 3009 : 2106);
    // Noted before the answer is built, so that the list drawn up again below tells this reward as
    // done.
    running(player).taken.push(cnt);
    showRewards(player, found.reward as Reward[]);
    return { rinfo: countRewards(player) };
  },
});
