import type { sent } from '../../build/types/messages';
import type { Player } from '../Player';

type Hero = sent.hero.HeroInfo;

/** What a hero has from a feature besides his own: numbers by attribute, and rates in 1/10000 of his own. */
export interface Lift {
  add?: Record<string, number>;
  rate?: Record<string, number>;
  /** What he can do in battle besides: rows of `PassiveSkillData`. */
  skills?: readonly number[];
}

export class Lifter {
  constructor(readonly of: (player: Player, hero: Hero) => Lift | null | undefined) {}
}

/** Declares what a feature adds to a hero. What changes it goes into `lifting`, so that the client hears of it. */
export const lifts = (of: Lifter['of']) => new Lifter(of);

/** All that sets of attributes add together; "AckRate" is a rate of his "Ack". */
export function liftOf(sets: readonly Readonly<Record<string, number>>[]) {
  const add: Record<string, number> = {}, rate: Record<string, number> = {};
  for (const [key, value] of sets.flatMap((set) => Object.entries(set))) {
    const part = key.endsWith('Rate') ? rate : add, name = key.replace(/Rate$/, '');
    part[name] = (part[name] ?? 0) + value;
  }
  return { add, rate } satisfies Lift;
}

/** The passive skills that features give to a hero. */
export const skillsGiven = (player: Player, hero: Hero): number[] =>
  player.world.rules.lifters.flatMap(({ of }) => of(player, hero)?.skills ?? []);

/** His own attributes with all that lifts them. */
export function lifted(player: Player, hero: Hero, own: Record<string, number>): Record<string, number> {
  const sum = { ...own };
  for (const { of } of player.world.rules.lifters) {
    const { add = {}, rate = {} } = of(player, hero) ?? {};
    for (const [key, value] of Object.entries(add)) sum[key] = (sum[key] ?? 0) + value;
    for (const [key, value] of Object.entries(rate)) sum[key] = (sum[key] ?? 0) + Math.round(((own[key] ?? 0) * value) / 10000);
  }
  return sum;
}
