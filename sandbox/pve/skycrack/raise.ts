/*
 * Sells the boosts of the sky crack for `skycash`: levels of a hero's exclusive item, and levels
 * of the tree. Both raises ask `running` first, so an ended period drops its boosts before a new
 * level is reckoned, and both pay through `step`. What an item has cost is summed by hero in
 * `spent`, and a reset pays back that sum.
 */
import { handOver, type Reward } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { type Hero, heroById } from '../../hero/heroes';
import { itemGrades } from '../../hero/itemGrades';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { setSkyGrade, skyDisplay } from './boosts';
import { tellMap } from './map';
import { running, starsOf } from './period';

const RESET = 1;
const LEAST_RARE = 12;

const money = (count: number): Reward => ({ tagtype: 'skycash', count });

/** Pays for a step that so many stars must have opened; answers what it has cost. */
function step(player: Player, stars: number, { SkyStar = 0, SkyCost = 0 }: { SkyStar?: number; SkyCost?: number }): number {
  if (stars < SkyStar) refuse(3922);
  spend(player, [money(SkyCost)]);
  return SkyCost;
}

const itemOf = ({ HeroNo }: Hero) => tables.ExlusiveItems[HeroNo] ?? refuse(3923);

/** By hero: what his item has cost here. The item that he has anywhere may have changed since. */
const spentBy = ({ state: { skyBoosts } }: Player): Record<number, number> => (skyBoosts.spent ??= {});

export default handlers({
  1549: (player, { hero_id }) => {
    const stars = starsOf(running(player)), hero = heroById(player, hero_id), { ForgeId, SkyCost } = itemOf(hero);
    const grade = itemGrades(hero).SkyExclusiveGrade + 1;
    if (hero.Rare < LEAST_RARE) refuse(3923);
    const row = tables.ExlusiveForge[ForgeId]![grade] ?? refuse(3924);
    // From grade -1 the next is 0, which costs the item's own `SkyCost` and asks for no stars;
    // later grades take both from their row. `step` runs before anything is stored, so a refusal
    // leaves sum and grade alone.
    spentBy(player)[hero_id] = (spentBy(player)[hero_id] ?? 0) + step(player, stars, grade ? row : { SkyCost });
    setSkyGrade(player, hero, grade);
    return { hero_id, sky_display: skyDisplay(player) };
  },

  /** Any other type only asks what would come back. */
  1587: (player, { reset_type, hero_id }) => {
    const hero = heroById(player, hero_id), back = spentBy(player)[hero_id] ?? refuse(3925);
    if (reset_type !== RESET) return { hero_id, rinfo: [money(back)] };
    // With the entry gone, a second reset is refused with 3925.
    delete spentBy(player)[hero_id];
    setSkyGrade(player, hero);
    return { hero_id, rinfo: handOver(player, [money(back)]) };
  },

  1550: (player) => {
    const stars = starsOf(running(player)), { skyBoosts } = player.state, row = tables.TreesUpGrade[skyBoosts.tree + 1];
    // The tree ends where the next row is absent or has no cost; that is refused before `step` can
    // take payment.
    step(player, stars, row?.SkyCost ? row : refuse(3924));
    skyBoosts.tree++;
    tellMap(player);
    return { grade: skyBoosts.tree };
  },
});
