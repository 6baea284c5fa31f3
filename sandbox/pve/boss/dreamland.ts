/*
 * Runs a weekly event in which the player fights bosses that grow harder each time he beats them.
 * Nearly everything reads its state through `running`, which starts a new event or day when the
 * old one is over, so no timer has to do it. `dreamFoe` builds a battle and its `ended` records
 * the attempt; `ranks` turns attempts into points and places them among made-up players. The
 * handlers show this state, and `3234` hands out the rewards for the number of battles fought.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { showRedTip } from '../../main/redTips';
import { fightIdOf } from '../../people/fights';
import { strongest } from '../../people/people';
import { ranked, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { gameDay, nextWeek } from '../days';
import { bossOf, hurtBy, lifeOf } from './boss';

/** The player's best attempt at a boss of a difficulty. */
interface Attempt {
  boss: number;
  difficulty: number;
  hurt: number;
  fid: string;
}

declare module '../../slice' {
  interface State {
    dreamland: {
      /** The event ends then, and all begins anew. */
      until: number;
      day: number;
      /**
       * The battles kept on `day`; it goes back to 0 when `running` meets another day.
       */
      today: number;
      /** The battles since the event began, and the rewards that were taken for them. */
      fought: number;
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
 * A function, so that each state gets arrays and objects of its own. `until: 0` is already past,
 * which makes the first call of `running` open an event.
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

/** What the player has done in the event that runs. The place that he had in the last one is paid when it begins. */
function running(player: Player) {
  const { state, world } = player, { until, attempts } = state.dreamland;
  // The old attempts are taken out above, since the next line replaces the state that holds them.
  // Replacing it before paying also means that the place is paid once.
  if (until <= world.now) {
    state.dreamland = { ...beginning(), until: nextWeek(world) };
    if (attempts.length) payPlace(player, attempts);
  }
  // Read again, because the state may just have been replaced. A new day clears only `today`;
  // `fought` and the attempts last for the whole event.
  const own = state.dreamland, day = gameDay(world);
  if (own.day !== day) Object.assign(own, { day, today: 0 });
  return own;
}

/**
 * With 0 beaten this gives 1, with 4 it gives 5, and with 5 it stays at 5.
 */
const difficultyOf = (player: Player, boss: number) => Math.min(HARDEST, 1 + (running(player).beaten[boss] ?? 0));

const fighterOf = (boss: number, difficulty: number) => {
  const { Monster, Grade } = tables.DreamLandBossCnf[boss]!;
  // At difficulty 3 the boss stands 100 levels above his row in the table.
  return bossOf(Monster, Grade + HARDER * (difficulty - 1));
};

/** The harder the boss, the more a wound counts. */
const jifenOf = ({ hurt, difficulty }: Pick<Attempt, 'hurt' | 'difficulty'>) => Math.ceil((hurt * (4 + difficulty)) / 500);

/**
 * Points are rounded up for each attempt before they are added: two wounds of 150 at difficulty 1
 * give 2 + 2, not 3.
 */
const sumOf = (attempts: readonly Attempt[]) =>
  ({ hurt: attempts.reduce((sum, { hurt }) => sum + hurt, 0), jifen: attempts.reduce((sum, one) => sum + jifenOf(one), 0) });

/** The made-up players have each beaten what they could. */
let known: { row: ReturnType<typeof toldOf>; attempts: Attempt[] }[] | undefined;
/**
 * Worked out at the first call and then shared by all players, so callers must not change the
 * rows.
 */
function others() {
  return (known ??= strongest(COUNT, SEED).map((person) => {
    const attempts: Attempt[] = [];
    for (const boss of bosses()) {
      // Goes on while the boss falls, and keeps the first failure too. With `hurtBy` at 1800, a
      // life of 1000 is used up at difficulty 1; at difficulty 2 only 900 is left, so against a
      // life of 1200 that attempt is kept and the loop ends.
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
  // Without a boss all attempts count; with one, only those of exactly that difficulty.
  const counts = (one: Attempt) => !boss || (one.boss === boss && one.difficulty === difficulty);
  const own = { row: toldOfOwn(player), attempts: tried };
  const rows = [...others(), own].flatMap(({ row, attempts }) => {
    const counting = attempts.filter(counts);
    // Whoever has no attempt that counts is left out. For a single boss there is one attempt at
    // most, so the first `fid` is the right one.
    return counting.length ? [{ ...row, ...sumOf(counting), ...(boss && { fid: counting[0]!.fid }) }] : [];
  });
  const rinfo: sent.dreamland.Rank[] = ranked(rows, ({ jifen }) => jifen), mine = rinfo.find(({ uid }) => uid === own.row.uid);
  // Measured against all 61 even when fewer have a row: rank 7 gives 700 / 61, rounded up to 12.
  const rank_percent = mine ? Math.ceil((100 * mine.rank) / (COUNT + 1)) : 0;
  // The zeros stand for a player without a row; `mine` comes after them to overwrite them.
  const sinfo: sent.dreamland.Rank = { ...own.row, hurt: 0, jifen: 0, rank: 0, ...mine, rank_percent };
  return { rinfo, sinfo };
}

function payPlace(player: Player, attempts: readonly Attempt[]) {
  // Takes the first row in table order that reaches his percentage. Rows without `Percent` count
  // as 0 and cannot match, since even the first place comes to 2.
  const { rank_percent = 0 } = ranks(player, attempts).sinfo, row = rewards().find(({ Percent = 0 }) => rank_percent <= Percent);
  if (!row) return;
  const text = `您在上期梦境首领的排行中名列|C=0x1e7e03&T=前${row.Percent}%|，这是您的奖励，请查收。`;
  sendLetter(player, '梦境首领排行奖励', text, drawReward(row.RewardNo));
}

function countRewards(player: Player): sent.dreamland.CountReward[] {
  const { fought, taken } = running(player);
  return rewards().flatMap(({ Count: cnt, RewardNo }) => {
    if (!cnt) return [];
    // `taken` is asked first, because `fought` stays high enough after the reward is taken.
    const state = taken.includes(cnt) ? Taken.DONE : fought >= cnt ? Taken.READY : 0;
    return [{ cnt, state, reward: drawReward(RewardNo) }];
  });
}

/** Tells the player whether he can still fight today. */
function tellRed(player: Player) {
  const isOn = running(player).today < FIGHTS;
  showRedTip(player, FIGHT_RED, isOn);
}

function entryOf(player: Player, boss: number): sent.dreamland.S2c_boss_enter {
  const own = running(player), row = tables.DreamLandBossCnf[boss]!, difficulty = difficultyOf(player, boss);
  // `here` holds at most the one attempt at the present difficulty, while `attempts` spans all
  // difficulties of this boss; the two point totals below differ by that.
  const attempts = own.attempts.filter((one) => one.boss === boss), here = attempts.filter((one) => one.difficulty === difficulty);
  const { rinfo, sinfo } = ranks(player, own.attempts);
  return {
    boss_no: boss, difficulty, boss_model: `${row.Monster}`, boss_desc: row.Desc, boss_skills: row.Skills,
    finfo: (own.beaten[boss] ?? 0) < HARDEST ? drawReward(row.FirstReward) : [], rinfo: countRewards(player),
    accu_battlecnt: own.fought, left_battlecnt: FIGHTS - own.today, boss_jifen: sumOf(here).jifen, totalboss_jifen: sumOf(attempts).jifen,
    max_jifen: Math.max(0, ...attempts.map(jifenOf)), ...(sinfo.rank && { rank_percent: sinfo.rank_percent! }),
    ui: {
      act_endtime: own.until, rinfo: rinfo.slice(0, 3), sinfo,
      bosses: bosses().map((boss_no) => {
        const { Name: name, Monster: monster } = tables.DreamLandBossCnf[boss_no]!;
        return { boss_no, name, monster };
      }),
    },
  };
}

/** A boss as hard as the player has made him. The attempt counts when it is kept; one that begins anew costs nothing. */
function dreamFoe(player: Player, { boss_no: boss = 1 }: Partial<{ boss_no: number }> = {}): Foe {
  const { Name: name, FirstReward } = tables.DreamLandBossCnf[boss] ?? refuse(9005), difficulty = difficultyOf(player, boss);
  // `until` is remembered from the start of the battle, so that `counts` can tell whether the
  // event has changed since.
  const fighter = fighterOf(boss, difficulty), life = lifeOf(fighter), { until } = running(player);
  const mayFight = () => running(player).today < FIGHTS;
  // False at the start only once the hardest is beaten: 5 is then compared with 4, and there is no
  // first prize again.
  const isFirst = () => (running(player).beaten[boss] ?? 0) === difficulty - 1;
  if (!mayFight()) refuse(2107);
  return {
    lineup: { fighters: [fighter] }, name, prize: isFirst() ? drawReward(FirstReward) : [], isKept: true,
    // Another battle may have been kept since this one began. It then no longer counts if the
    // day's limit is reached, the event is a new one or the boss has become harder.
    counts: () => mayFight() && running(player).until === until && difficultyOf(player, boss) === difficulty,
    ended(isWon, fid, battle) {
      const own = running(player), left = battle?.entityMgr.getOneSide(true)[0]?.info._com._curHp ?? 0;
      // Life below 0 is taken as 0, so the damage cannot pass the boss's whole life, rounded up.
      // From 1000.5 with 200.2 left it is 801.
      const attempt = { boss, difficulty, hurt: Math.ceil(life - Math.max(0, left)), fid };
      // Each boss and difficulty keeps one attempt, which only a higher damage replaces; an equal
      // one leaves the older `fid`.
      const before = own.attempts.find((one) => one.boss === boss && one.difficulty === difficulty);
      own.today++;
      own.fought++;
      if (!before) own.attempts.push(attempt);
      else if (attempt.hurt > before.hurt) Object.assign(before, attempt);
      // `isFirst` compares with the state as it is now, so the count rises by one step at a time.
      if (isWon && isFirst()) own.beaten[boss] = difficulty;
      tellRed(player);
    },
  };
}

/** Only the event that runs can be asked for. */
const EVENT = { themeact_no: 1, tab_no: 1 };
function check({ themeact_no, tab_no }: { themeact_no: number; tab_no: number }) {
  if (themeact_no !== EVENT.themeact_no || tab_no !== EVENT.tab_no) refuse(9006);
}

export const battles = fights({ 31: { asked: 866, foe: dreamFoe } });

export default handlers({
  enters: tellRed,
  everyMinute: tellRed,

  3231(player, asked) {
    const own = running(player);
    check(asked);
    // Without a number the last boss stays. An unknown one is refused before it is stored, as
    // `entryOf` expects a row for it.
    if (asked.boss_no) own.shown = bosses().includes(asked.boss_no) ? asked.boss_no : refuse(9005);
    tellRed(player);
    return entryOf(player, own.shown);
  },

  3232(player, { boss_no, difficulty, ...event }) {
    check(event);
    return { ...ranks(player, running(player).attempts, boss_no, difficulty), act_lefttime: running(player).until - player.world.now };
  },

  3233(_player, event) {
    check(event);
    // Rows without `Percent` are skipped, for they do not reward a place.
    const rows = rewards().flatMap(({ Percent, RewardNo }) => (Percent ? [{ rate: `前${Percent}%`, rinfo: drawReward(RewardNo) }] : []));
    return { pinfo: rows };
  },

  3234(player, { cnt, ...event }) {
    check(event);
    const found = countRewards(player).find((one) => one.cnt === cnt) ?? refuse(9005);
    if (found.state !== Taken.READY) refuse(found.state === Taken.DONE ? 3009 : 2106);
    // Noted before the answer is built, so that the list sent back shows this reward as taken.
    running(player).taken.push(cnt);
    showRewards(player, found.reward as Reward[]);
    return { rinfo: countRewards(player) };
  },
});
