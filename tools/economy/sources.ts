/*
 * Splits the power of a team into shares by source. Each source is a group of lifters; a lifter
 * yields flat attributes and rates for a hero, and both are turned into a score and summed over
 * the team. The heroes' own attributes form a source themselves and are also the base for the
 * rates.
 */
import { heroOf, scoreOf } from '../../sandbox/battle/Lineup';
import { guildLift } from '../../sandbox/guild/skills';
import { badgeLift } from '../../sandbox/hero/badge';
import { circleLifts } from '../../sandbox/hero/circle';
import { gear } from '../../sandbox/hero/gear';
import { type Lifter, lifts } from '../../sandbox/hero/lifts';
import { ofWares } from '../../sandbox/magic/wares';
import { atlasLift } from '../../sandbox/summon/atlas';
import { blessingLift } from '../../sandbox/summon/blessing';
import { pulseLift } from '../../sandbox/summon/pulse';
import { treeLift } from '../../sandbox/summon/tree';
import type { Life } from './Life';

/** What lifts heroes beside their own levels and star ranks. */
const SOURCES: Readonly<Record<string, readonly Lifter[]>> = {
  gear: [gear], badges: [badgeLift], spirits: [treeLift, pulseLift, atlasLift, blessingLift], wares: [ofWares],
  bones: [circleLifts], guild: [guildLift],
};
/**
 * Lifters in the player's rules that are missing from this list are counted under others, so no
 * registered lifter drops out of the total.
 */
const NAMED = Object.values(SOURCES).flat();

/** How much of the power of those who fight comes from where, in percent. */
export function powerBySource(life: Life): [source: string, share: number][] {
  const { player, team } = life, others = player.world.rules.lifters.filter((one) => !NAMED.includes(one));
  const own = lifts((_, { HeroNo: no, Id: pos, Grade: grade, Rare: rare }) => ({ add: heroOf({ no, pos, grade, rare }).attr }));
  const sums = Object.entries({ own: [own], ...SOURCES, others }).map(([source, lifters]): [string, number] => {
    return [source, team.reduce((sum, hero) => sum + lifters.reduce((all, { of }) => {
      const { add = {}, rate = {} } = of(player, hero) ?? {}, attrs = own.of(player, hero)!.add as Record<string, number>;
      // Rates are in ten-thousandths of the hero's own attribute: 500 on an attribute of 2000 adds
      // 100. An attribute that the hero lacks counts as 0.
      const rated = Object.entries(rate).map(([key, value]) => [key, ((attrs[key] ?? 0) * value) / 10000]);
      return all + scoreOf(add) + scoreOf(Object.fromEntries(rated));
    }, 0), 0)];
  });
  const all = sums.reduce((sum, [, one]) => sum + one, 0);
  // Rounding in thousandths and dividing by 10 keeps one decimal: one third becomes 333, then
  // 33.3.
  return sums.map(([source, sum]) => [source, Math.round((1000 * sum) / all) / 10]);
}
