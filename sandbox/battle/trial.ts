/*
 * Plays seeded battles one after the other and gathers what went wrong, what has acted and how
 * each hero did. `tryBattles` draws a battle from each seed, plays it to its end, checks the
 * numbers left behind and counts it into one `Trials`. While it runs it holds the global
 * `trouble.report`, which it gives back at the end. `addUp` merges the `Trials` of separate runs,
 * so a range of seeds can be split among them.
 */
import type { Battle } from '../../src/battle/sim/Battle';
import { type BattlePort, silent } from '../../src/battle/sim/BattlePort';
import type { BaseEntity } from '../../src/battle/sim/entity/BaseEntity';
import { eActType } from '../../src/battle/sim/record/eActType';
import { Conf } from '../../src/framework/config/Conf';
import { trouble } from '../../src/engine/core/Clock';
import { drawSetup } from './draw';
import { begin } from './fight';
import { ready } from './ready';

/** How one hero did in many battles. */
export interface Merit {
  battles: number;
  wins: number;
  /**
   * A sum of shares, not of points: each battle adds the hero's part of his side's damage, so
   * dividing by `battles` gives the average part.
   */
  damage: number;
  /**
   * Measured against the damage that his own side took, not against all healing.
   */
  healing: number;
  taken: number;
}

/** What many battles have shown. */
export interface Trials {
  battles: number;
  wins: number;
  steps: number;
  /** How many between heroes took so many seconds, in tens. */
  lengths: number[];
  /**
   * At most one entry for each seed of a run, with the first fault found; the seed is what
   * `drawSetup` needs to draw that battle again.
   */
  failures: { seed: number; fault: string }[];
  /** What has acted: "skill 100101", "buff 3". */
  acted: string[];
  heroes: Record<number, Merit>;
}

/** Steps in which nobody is hurt or healed: then something stands still. */
const STILL = 1200;

/** All that a battle can show to act. */
export function allOfTables(): string[] {
  // The tables below are read through `Conf`, which has to be filled first.
  ready();
  const { HeroSkillData, BuffData, PassiveSkillData, ElfTreesInfo, MagicStar } = Conf;
  const named = (kind: string, rows: object) => Object.keys(rows).map((id) => `${kind} ${id}`);
  return [
    ...named('skill', HeroSkillData), ...named('buff', BuffData), ...named('passive', PassiveSkillData),
    ...named('spirit', ElfTreesInfo), ...named('ware', MagicStar),
  ];
}

/** Fights one battle after the other, and looks for faults in each. */
export function tryBattles(from: number, count: number): Trials {
  const trials: Trials = { battles: 0, wins: 0, steps: 0, lengths: [], failures: [], acted: [], heroes: {} };
  const acted = new Set<string>(), report = trouble.report;
  ready();
  // The end is exclusive: from 100 with a count of 50 plays the seeds 100 to 149, so the next run
  // can begin at 150.
  for (let seed = from; seed < from + count; seed++) {
    const faults: string[] = [];
    // Errors that are reported instead of thrown land in the list of the current seed and do not
    // stop the battle.
    trouble.report = (error) => faults.push(firstLines(error));
    try {
      // A battle that throws while it is played is not counted in `battles`, only listed as a
      // failure. One that ends with faults appears in both.
      countIn(trials, tryOne(seed, acted, faults));
    } catch (error) {
      faults.push(firstLines(error));
    }
    if (faults.length) trials.failures.push({ seed, fault: faults[0]! });
  }
  trouble.report = report;
  trials.acted = [...acted];
  return trials;
}

const firstLines = (error: unknown) => String((error as Error)?.stack ?? error).split('\n').slice(0, 3).join('\n');

function tryOne(seed: number, acted: Set<string>, faults: string[]): Battle {
  const battle = begin(drawSetup(seed, { port: noting(acted) })), { entityMgr, elfMgr, magicMgr } = battle;
  const all = entityMgr.getAllEntitysIncludeAssist();
  for (const isB of [false, true]) all.push(...elfMgr.getElfList(isB), ...magicMgr.getMagicList(isB));
  playToEnd(battle, faults);
  for (const one of all) if (!isSound(one)) faults.push(`the numbers of ${one.info._logName} are none`);
  noteActs(battle, all, acted);
  return battle;
}

function playToEnd(battle: Battle, faults: string[]) {
  for (let last = -1; !battle.isEnd;) {
    battle.play(battle.steps + STILL);
    const rows = Object.values(battle.stat.lists()).flat();
    const now = rows.reduce((sum, { OutPut, Heal, BeHit }) => sum + OutPut + Heal + BeHit, 0);
    if (!Number.isFinite(now)) faults.push('the statistics are no numbers');
    // The total of damage, healing and hits taken has not moved for a whole stretch. With totals
    // of 5000, 9000 and 9000 the third round reports it and gives up, as the battle might
    // otherwise never end. Starting `last` at -1 keeps a first total of 0 from looking like a
    // standstill.
    if (now === last && !battle.isEnd) {
      faults.push(`nobody acts from step ${battle.steps - STILL} on`);
      return;
    }
    last = now;
  }
}

/** Some say that they act only while they do. */
const noting = (acted: Set<string>): BattlePort => ({
  ...silent,
  onTriggerPassive: (_entity, id) => acted.add(`passive ${id}`),
  onRunElfSkill: ({ info }, _, id) => acted.add(`spirit ${info._heroId}`).add(`skill ${id}`),
  onRunMagicSkill: ({ info }, _, id) => acted.add(`ware ${info._heroId}`).add(`skill ${id}`),
});

/** The record tells of the others. Passives without effects only give their buffs at the start. */
function noteActs(battle: Battle, all: readonly BaseEntity[], acted: Set<string>) {
  // Each act is a row read by position: a skill has its id in the third field, a buff in the
  // fourth. A buff counts only where the fifth says that it was added, not where it goes.
  for (const { a: acts } of battle.record.createReport(battle.result === 1)!.cmd) {
    for (const [code, , second, third, isAdded] of acts) {
      if (code === eActType.SKILL || code === eActType.EFF_SKILL) acted.add(`skill ${second}`);
      else if (code === eActType.BUFF && isAdded) acted.add(`buff ${third}`);
    }
  }
  for (const { info } of all) {
    // A passive with `Fx` is left out here, because it counts only once `onTriggerPassive` has
    // named it.
    for (const id of info._passiveSkill) if (!Conf.PassiveSkillData[id]?.Fx) acted.add(`passive ${id}`);
  }
}

function isSound({ info, _x, _y, _ry }: BaseEntity): boolean {
  const { _curHp, _curRage, _lShieldHp } = info._com;
  const numbers = [_x, _y, _ry, _curHp, _curRage, _lShieldHp, info._buffAllDrr, info.getActionSpeed()];
  for (let i = 0; i < 36; i++) numbers.push(info.getAttribute_f(i), info.getAttribute_use(i));
  // `Number.isFinite` converts nothing, so undefined fails here just as NaN and the infinities do.
  return numbers.every(Number.isFinite);
}

function countIn(trials: Trials, battle: Battle) {
  // `_duringTime` is in milliseconds: 47,300 gives 4, the slot for 40 to 50 seconds.
  const { result, stat, _duringTime, steps } = battle, length = Math.floor(_duringTime / 10000);
  trials.battles++;
  trials.wins += result;
  trials.steps += steps;
  // Rows with a `TwinSign` of 2 count neither as heroes nor in the totals of their side.
  const rows = (['teamA', 'teamB'] as const).map((name) => stat.getList(name).filter(({ TwinSign }) => TwinSign !== 2));
  // Only equal fights say how good somebody is.
  if (rows[1]!.some(({ HeroNo }) => !Conf.HeroData[HeroNo])) return;
  trials.lengths[length] = (trials.lengths[length] ?? 0) + 1;
  rows.forEach((side, i) => {
    for (const { HeroNo, OutPut, Heal, BeHit } of side) {
      const merit = (trials.heroes[HeroNo] ??= { battles: 0, wins: 0, damage: 0, healing: 0, taken: 0 });
      // A side that did no damage has a total of 0; dividing by 1 instead makes its shares 0
      // rather than NaN.
      const whole = (list: typeof side, key: 'OutPut' | 'BeHit') => list.reduce((all, row) => all + row[key], 0) || 1;
      merit.battles++;
      // `result` is 1 or 0 as seen from team A, the first of the rows, so team B gets the
      // opposite.
      merit.wins += i === 0 ? result : 1 - result;
      // With 300 of the side's 1200 damage, a hero adds 0.25.
      merit.damage += OutPut / whole(side, 'OutPut');
      merit.healing += Heal / whole(side, 'BeHit');
      merit.taken += BeHit / whole(side, 'BeHit');
    }
  });
}

/** Puts the results of several runs together. */
export function addUp(all: readonly Trials[]): Trials {
  const sum: Trials = { battles: 0, wins: 0, steps: 0, lengths: [], failures: [], acted: [], heroes: {} };
  for (const one of all) {
    sum.battles += one.battles;
    sum.wins += one.wins;
    sum.steps += one.steps;
    // `lengths` has holes where no battle took that long. `forEach` skips them, and `?? 0` covers
    // the null that a hole becomes when it has gone through JSON.
    one.lengths.forEach((count, i) => (sum.lengths[i] = (sum.lengths[i] ?? 0) + (count ?? 0)));
    sum.failures.push(...one.failures);
    sum.acted = [...new Set([...sum.acted, ...one.acted])];
    for (const [no, merit] of Object.entries(one.heroes)) {
      // Starts from a fresh object, so the merits of the runs passed in stay unchanged.
      const into = (sum.heroes[Number(no)] ??= { battles: 0, wins: 0, damage: 0, healing: 0, taken: 0 });
      for (const key of Object.keys(into) as (keyof Merit)[]) into[key] += merit[key];
    }
  }
  return sum;
}
