/*
 * Handles the exclusive item of a hero: activating it, raising its level with items and copies of
 * the hero, and resetting it for a refund. ExclusiveGrade on the hero is the one stored value,
 * where a missing or negative grade means asleep and 0 means active without levels. Costs are not
 * recorded but added up again from the forge table. Changes of the grade go through setGrade,
 * which tells the client too.
 */
import { OPEN_RARE } from '../../src/hero/equip/exclusive/openRare';
import { AttrUtil } from '../../src/records/AttrUtil';
import { addUp, handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { type Hero, heroById, lifting } from './heroes';
import { lifts } from './lifts';
import { eat, eatable } from './rare';
import { itemGrades } from './itemGrades';

/** An item lifts its hero from the moment when he activates it. */
export const exclusive = lifts((_, { HeroNo, ExclusiveGrade = -1 }) => {
  const { ItemNo } = tables.ExlusiveItems[HeroNo] ?? {};
  return ItemNo && ExclusiveGrade >= 0 ? { add: AttrUtil.getEquipAttrs(ItemNo, ExclusiveGrade) } : null;
});

/** What a hero has more of it where the relic tower makes it stronger. */
export function lentGain(hero: Hero) {
  const { SkyExclusiveInitGrade: own, CJetTrialExclusiveGrade: lent } = itemGrades(hero);
  if (lent <= own) return {};
  const { ItemNo = 0 } = tables.ExlusiveItems[hero.HeroNo] ?? {}, before = AttrUtil.getEquipAttrs(ItemNo, own);
  // Gives the difference between the two grades: 160 lent against 100 of his own adds 60. An
  // attribute that his own grade lacks counts in full.
  return Object.fromEntries(Object.entries(AttrUtil.getEquipAttrs(ItemNo, lent)).map(([key, value]) => [key, value - (before[key] ?? 0)]));
}

const itemOf = ({ HeroNo }: Hero) => tables.ExlusiveItems[HeroNo] ?? refuse(3508);
const levelsOf = (hero: Hero) => tables.ExlusiveForge[itemOf(hero).ForgeId]!;

/**
 * Grade 0 is a valid answer, so callers must not take it for a sleeping item, which refuses here.
 */
function gradeOf({ ExclusiveGrade = -1 }: Hero): number {
  return ExclusiveGrade < 0 ? refuse(3506) : ExclusiveGrade;
}

/** What his item has cost in all; nothing where it still sleeps. */
export function spentOnItem(hero: Hero): Reward[] {
  if ((hero.ExclusiveGrade ?? -1) < 0) return [];
  const { NeedItemNo: no, NeedItemCnt: count } = itemOf(hero);
  return [{ tagtype: 'item', no, count }, ...spentOnLevels(hero)];
}

export function setGrade(player: Player, hero: Hero, grade: number) {
  lifting(player, () => {
    // The grade is set before itemGrades reads the hero, so the values sent along belong to the
    // new grade.
    hero.ExclusiveGrade = grade;
    const all = Object.entries({ ExclusiveGrade: grade, ...itemGrades(hero) });
    player.push(1195, { iinfo: all.map(([key, value]) => ({ id: hero.Id, key, value })), sinfo: [] });
  });
  return { hero_id: hero.Id, grade };
}

/** All that its levels have cost, the heroes among it. */
function spentOnLevels(hero: Hero): Reward[] {
  // Row 0 costs nothing to reach and is left out. At grade 3 the rows 1, 2 and 3 are added up.
  const levels = Object.entries(levelsOf(hero)).filter(([level]) => Number(level) && Number(level) <= gradeOf(hero));
  return addUp(levels.flatMap(([, { ItemNo, ItemCnt, CostNum: count = 0, CostRare: rare = 0 }]) => [
    ...(count ? [{ tagtype: 'hero', no: hero.HeroNo, rare, count }] : []),
    { tagtype: 'item', no: ItemNo, count: ItemCnt },
  ]));
}

export default handlers({
  3505: ({ state }) => ({
    einfo: state.heroes.list.flatMap(({ Id: hero_id, ExclusiveGrade: grade = -1 }) => (grade < 0 ? [] : { hero_id, grade })),
  }),

  3506: (player, { hero_id }) => {
    const hero = heroById(player, hero_id);
    const { NeedItemNo: no, NeedItemCnt: count } = itemOf(hero);
    if ((hero.ExclusiveGrade ?? -1) >= 0) refuse(3507);
    if (hero.Rare < OPEN_RARE) refuse(3509);
    spend(player, [{ tagtype: 'item', no, count }]);
    return setGrade(player, hero, 0);
  },

  /** Copies of the hero go for it, exactly as many as the level asks for. */
  3507: (player, { hero_id, hero_ids = [] }) => {
    const hero = heroById(player, hero_id);
    const grade = gradeOf(hero) + 1;
    // Past the last level there is no row, which refuses.
    const { HeroRare, ItemNo: no, ItemCnt: count, CostRare, CostNum = 0 } = levelsOf(hero)[grade] ?? refuse(3503);
    if (hero.Rare < HeroRare) refuse(3509);
    const eaten = eatable(player, hero_ids, new Set([hero_id]));
    // A copy must have exactly the rarity asked for, not a higher one, and no BackupGrade.
    const isRight = ({ HeroNo, Rare, BackupGrade }: Hero) => HeroNo === hero.HeroNo && Rare === CostRare && !BackupGrade;
    // Where the level asks for no copies, CostNum is 0 and the list must be empty.
    if (eaten.length !== CostNum || !eaten.every(isRight)) refuse(229);
    spend(player, [{ tagtype: 'item', no, count }]);
    eat(player, eaten);
    return setGrade(player, hero, grade);
  },

  3508: (player, { hero_id }) => ({ hero_id, rinfo: spentOnLevels(heroById(player, hero_id)) }),

  3509: (player, { hero_id }) => {
    const hero = heroById(player, hero_id);
    // A sleeping item refuses inside gradeOf. Grade 0 refuses here, as there are no levels to give
    // back.
    const { Reset: count } = levelsOf(hero)[gradeOf(hero) || refuse(3516)]!;
    // Must be worked out before setGrade, because at grade 0 the sum would be empty.
    const back = spentOnLevels(hero);
    spend(player, [{ tagtype: 'realyuanbao', count }]);
    const rinfo = handOver(player, back);
    // The item falls back to 0 and not to sleep, so what its activation cost is not returned.
    setGrade(player, hero, 0);
    return { hero_id, rinfo };
  },
});
