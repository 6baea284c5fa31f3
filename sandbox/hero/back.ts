import { addUp, drawReward, giveRewards, type Reward, showRewards } from '../bag/rewards';
import { takeOff } from '../bag/bag';
import { lineupsOf } from '../battle/lineups';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { setNumber } from '../role/role';
import { handlers } from '../rules';
import { setGrade, spentOnItem } from './exclusive';
import { spentOn } from './growth';
import { type Hero, heroById, lifting, removeHero, tellGrowth } from './heroes';

const BREAK_STONE = 100005;
const LOCKED = 1;
/** What can be reset of a hero. */
const LEVELS = 1;
const EQUIPMENT = 2;
/** What a reset at one press is asked for. */
const NOW = 2;
const CHOICES = 3;

/** Nobody goes who is locked, needed or bound. */
export function freeHero(player: Player, id: number): Hero {
  const hero = heroById(player, id);
  if (hero.LockType === LOCKED) refuse(230);
  if (lineupsOf(player, id).length) refuse(231);
  if (hero.BingNormalSId || hero.BingTheVoidSId || hero.BackupGrade) refuse(232);
  return hero;
}

/** The break stones of all star ranks up to his own. */
function stonesOf({ HeroNo, Rare }: Hero): Reward[] {
  const { Camp } = tables.HeroData[HeroNo]!;
  const rows = Object.entries(tables.HeroUpRare).filter(([rare]) => Number(rare) <= Rare && rare !== '3' && rare !== '5');
  const count = rows.reduce((sum, [, row]) => sum + (row[Camp]?.NeedBreakItemCnt ?? 0), 0);
  return count ? [{ tagtype: 'item', no: BREAK_STONE, count }] : [];
}

const isWorn = ({ state }: Player, { Id }: Hero) => state.bag.items.some(({ WearId }) => WearId === `${Id}`);

/** What a hero brings who is set back to his first star rank. */
function backReward(hero: Hero): Reward[] {
  const { GiveRewardNo } = tables.HeroBack[hero.Rare] ?? refuse(232);
  return addUp([...drawReward(GiveRewardNo), ...spentOn(hero), ...spentOnItem(hero)]);
}

/** His levels are taken back, and paid. */
function resetLevels(player: Player, hero: Hero): void {
  const back = spentOn(hero);
  hero.Grade = 1;
  tellGrowth(player, hero);
  if (back.length) showRewards(player, back);
}

export default handlers({
  /** Heroes are given back. */
  119: (player, { hero_ids = [] }) => {
    const heroes = [...new Set(hero_ids)].map((id) => freeHero(player, id));
    const rewards = heroes.flatMap((hero) => {
      const { GiveRewardNo } = tables.HeroDisband[hero.Rare] ?? refuse(232);
      return [...drawReward(GiveRewardNo), ...spentOn(hero), ...stonesOf(hero)];
    });
    if (!heroes.length) refuse(221);
    for (const { Id } of heroes) removeHero(player, Id);
    // The client knows what they bring, and shows it.
    giveRewards(player, addUp(rewards));
    return { hero_ids: heroes.map(({ Id }) => Id) };
  },

  1123: (player, { hero_id }) => {
    const hero = heroById(player, hero_id);
    const { Rare: rare } = tables.HeroData[hero.HeroNo]!;
    const extend = JSON.stringify(hero.FashionNo ? { fashionNo: hero.FashionNo } : {});
    return { hero_id, rinfo: [{ tagtype: 'hero', no: hero.HeroNo, count: 1, rare, extend }, ...backReward(hero)] };
  },

  118: (player, { hero_id }) => {
    const hero = freeHero(player, hero_id);
    const rewards = backReward(hero);
    hero.Rare = tables.HeroData[hero.HeroNo]!.Rare;
    hero.Grade = 1;
    lifting(player, () => takeOff(player, hero_id));
    // His item sleeps again: he is too low for it.
    if (hero.ExclusiveGrade !== undefined) setGrade(player, hero, -1);
    tellGrowth(player, hero);
    showRewards(player, rewards);
    return { hero_id };
  },

  117: (player, { hero_id }) => {
    const hero = freeHero(player, hero_id);
    if (hero.Grade <= 1) refuse(232);
    lifting(player, () => takeOff(player, hero_id));
    resetLevels(player, hero);
    return { hero_id };
  },

  1720: (player, { hero_id, ids = [], place_holder }) => {
    const hero = heroById(player, hero_id);
    const normal_ids = [...(hero.Grade > 1 ? [LEVELS] : []), ...(isWorn(player, hero) ? [EQUIPMENT] : [])];
    const chosen = normal_ids.filter((id) => ids.includes(id));
    if (place_holder === NOW) {
      freeHero(player, hero_id);
      if (!chosen.length) refuse(232);
      if (chosen.includes(EQUIPMENT)) lifting(player, () => takeOff(player, hero_id));
      if (chosen.includes(LEVELS)) resetLevels(player, hero);
    }
    return { ids: place_holder === CHOICES ? normal_ids : chosen, normal_ids };
  },

  /** What happens to heroes of low rank by itself, and which cards a summon shows. */
  527: (player, { autodisband, isDrawCT, isHeroCT }) => {
    const settings = { AutoDisband: autodisband, ShowDrawCT: isDrawCT, ShowHeroCT: isHeroCT };
    for (const [key, value] of Object.entries(settings)) if (value) setNumber(player, key, value === 1 ? 1 : 2);
    return { autodisband };
  },
});
