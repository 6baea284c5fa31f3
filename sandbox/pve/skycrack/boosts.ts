import type { battle } from '../../../build/types/messages';
import { AttrUtil } from '../../../src/records/AttrUtil';
import { tables } from '../../data';
import type { Hero } from '../../hero/heroes';
import { itemGrades } from '../../hero/itemGrades';
import type { Player } from '../../Player';
import { slice } from '../../slice';
import { freshTower } from '../stellar/state';

declare module '../../slice' {
  interface State {
    /**
     * What makes heroes stronger in the sky crack alone. Their exclusive items are kept with them, as `SkyExclusiveGrade`;
     * `spent` is what those have cost, by hero.
     */
    skyBoosts: { tree: number; spent?: Record<number, number> };
  }
}

export const skyBoosts = slice('skyBoosts', () => ({ tree: 0 }), { gods: () => ({ tree: 6 }) });

/** Sets the level of a hero's exclusive item there; nothing for the one that he has anywhere. */
export function setSkyGrade(player: Player, hero: Hero, grade?: number): void {
  if (grade === undefined) delete hero.SkyExclusiveGrade;
  else hero.SkyExclusiveGrade = grade;
  player.push(1195, { iinfo: [{ id: hero.Id, key: 'SkyExclusiveGrade', value: itemGrades(hero).SkyExclusiveGrade }], sinfo: [] });
}

/** They last as long as the period, and so does the stellar tower. */
export function loseBoosts(player: Player): void {
  const { state } = player;
  Object.assign(state.skyBoosts, { tree: 0, spent: {} });
  Object.assign(state.stellar, freshTower());
  for (const hero of state.heroes.list) if (hero.SkyExclusiveGrade !== undefined) setSkyGrade(player, hero);
}

/** What the treasures in force give to the heroes: rows of `ExtraSkillData`. */
export const treasureSkills = ({ state }: Player): number[] =>
  [...new Set(state.skycrack.on.flatMap(({ box_no }) => tables.SkyCrackDropBox[box_no]!.Skills))];

/** What the power of each hero is reckoned with in these battles. */
export function skyDisplay({ state }: Player): battle.SkyDisplay {
  const rate = state.skycrack.on.reduce((sum, { box_no }) => sum + tables.SkyCrackDropBox[box_no]!.ScoreRate, 0);
  return { tree_score: tables.TreesUpGrade[state.skyBoosts.tree]?.SkyScore ?? 0, box_score_rate: rate };
}

/** What a hero has more of in these battles than elsewhere. */
export function skyLift({ state }: Player, hero: Hero): Record<string, number> {
  const { SkyExclusiveInitGrade: own, SkyExclusiveGrade: raised } = itemGrades(hero);
  const { SkyAttrNo = 0 } = tables.TreesUpGrade[state.skyBoosts.tree] ?? {};
  const attrsAt = (grade: number) => (grade < 0 ? {} : AttrUtil.getEquipAttrs(tables.ExlusiveItems[hero.HeroNo]?.ItemNo ?? 0, grade));
  const before = attrsAt(own), gained = Object.entries(attrsAt(raised)).map(([key, value]) => [key, value - (before[key] ?? 0)]);
  return AttrUtil.combineAttrObjs(Object.fromEntries(gained), tables.ElfTreesAttrs[SkyAttrNo] ?? {});
}
