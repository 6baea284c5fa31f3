import type { BattleRule } from '../../../build/types/tables';
import { countsFor, type LineupNeed } from './countsFor';
import type { RatedHero } from './RatedHeroes';

type Heroes = ReadonlyMap<string, RatedHero>;

/** All that it says must hold. */
type Rule = BattleRule & { readonly Needs?: readonly LineupNeed[] };

/** Tells which rules of a table hold, in a battle or for a line-up. */
export class JingJieTBRuleHelper {
  private readonly result: { readonly stars: number[] } = { stars: [] };
  // What the heroes are together.
  private living = 0;
  private fallen = 0;
  private leastHp = 100;
  /** A bit for each. */
  private careers = 0;
  private camps = 0;

  constructor(private readonly rules: Readonly<Record<number, Rule>>) {}

  /** `stars` has 1 for each of these rules that holds. It runs in every step of a battle: the next answer takes its place. */
  CalBattleStars(rids: readonly number[], heroes: Heroes, seconds: number): { readonly stars: readonly number[] } {
    const { stars } = this.result;
    this.living = this.fallen = this.careers = this.camps = 0;
    this.leastHp = 100;
    heroes.forEach(this.count);
    if (stars.length > rids.length) stars.length = rids.length;
    for (let i = 0; i < rids.length; i++) stars[i] = this.holds(this.rules[rids[i]!], heroes, seconds) ? 1 : 0;
    return this.result;
  }

  /** The heroes that these rules want. */
  needsOf(rids: readonly number[]): readonly LineupNeed[] {
    return rids.flatMap((rid) => this.rules[rid]?.Needs ?? []);
  }

  private readonly count = ({ Career, Camp, CurHp, MaxHp }: RatedHero) => {
    if (CurHp > 0) this.living++;
    else this.fallen++;
    this.leastHp = Math.min(this.leastHp, MaxHp ? (100 * CurHp) / MaxHp : 0);
    this.careers |= 1 << Career;
    this.camps |= 1 << Camp;
  };

  private holds(rule: Rule | undefined, heroes: Heroes, seconds: number): boolean {
    if (!rule) return false;
    const { Living = 0, Fallen = Infinity, LeastHp = 0, Seconds = Infinity, Careers, Camps, Needs } = rule;
    return (
      this.living >= Living && this.fallen <= Fallen && this.leastHp >= LeastHp && seconds <= Seconds &&
      isAmong(this.careers, Careers) && isAmong(this.camps, Camps) && (!Needs || hasAll(heroes, Needs))
    );
  }
}

function isAmong(bits: number, allowed?: readonly number[]): boolean {
  if (!allowed) return true;
  for (let i = 0; i < allowed.length; i++) bits &= ~(1 << allowed[i]!);
  return !bits;
}

/** Are there enough heroes of each kind? */
function hasAll(heroes: Heroes, needs: readonly LineupNeed[]): boolean {
  return needs.every((need) => {
    let count = 0;
    for (const hero of heroes.values()) if (countsFor(need, hero)) count++;
    return count >= need.AtLeast;
  });
}
