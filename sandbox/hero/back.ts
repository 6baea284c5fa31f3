import { BREAK_STONE } from '../../src/records/itemKinds';
import { addUp, drawReward, giveRewards, type Reward, showRewards } from '../bag/rewards';
import { takeOff } from '../bag/bag';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { setNumber } from '../role/role';
import { handlers } from '../rules';
import { spentOn } from './growth';
import { layDown, type Piece, wornBy } from './gear';
import { type Hero, heroById, lifting, tellGrowth } from './heroes';
import { lineupsOf } from './lineup';
import { clearBeside, letGo, spentBeside } from './spent';

const LOCKED = 1;
/** What a reset at one press is asked for. */
const NOW = 2;
const CHOICES = 3;

/** Nobody goes who is locked, needed or bound. The hall lets everybody go. */
export function freeHero(player: Player, id: number): Hero {
  const hero = heroById(player, id);
  if (hero.LockType === LOCKED) refuse(230);
  if (lineupsOf(player, id).length) refuse(231);
  if (hero.BingNormalSId || hero.BingTheVoidSId) refuse(232);
  return hero;
}

/** Nobody loses his levels who is locked, or has those of the hall. */
export function looseHero(player: Player, id: number): Hero {
  const hero = heroById(player, id);
  if (hero.LockType === LOCKED) refuse(230);
  if (hero.BackupGrade) refuse(232);
  return hero;
}

/** The break stones of all star ranks up to his own. */
function stonesOf({ HeroNo, Rare }: Hero): Reward[] {
  const { Camp } = tables.HeroData[HeroNo]!;
  const rows = Object.entries(tables.HeroUpRare).filter(([rare]) => Number(rare) <= Rare && rare !== '3' && rare !== '5');
  const count = rows.reduce((sum, [, row]) => sum + (row[Camp]?.NeedBreakItemCnt ?? 0), 0);
  return count ? [{ tagtype: 'item', no: BREAK_STONE, count }] : [];
}

/** What of him can be taken back at one press: his levels, and what he wears by its kind. */
function parts(player: Player, hero: Hero): { id: number; pieces: Piece[] }[] {
  const worn = wornBy(player, hero.Id), kindOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.Kind;
  return Object.entries(tables.ResetConfData).flatMap(([id, { Kinds }]) => {
    const pieces = worn.filter((piece) => Kinds?.includes(kindOf(piece)));
    return (Kinds ? pieces.length : hero.Grade > 1) ? [{ id: Number(id), pieces }] : [];
  });
}

/** What he pays who is set back. */
function priceOf({ Rare }: Hero): Reward[] {
  const { CostYuanBao = 0, CostItem = [] } = tables.HeroBack[Rare] ?? refuse(232);
  if (CostYuanBao) return [{ tagtype: 'realyuanbao', count: CostYuanBao }];
  return CostItem.slice(0, 1).map(({ ItemNo: no, Amount: count }) => ({ tagtype: 'item', no, count }));
}

/** What a hero brings who is set back to his first star rank. */
function backReward(player: Player, hero: Hero): Reward[] {
  const { GiveRewardNo } = tables.HeroBack[hero.Rare] ?? refuse(232);
  return addUp([...drawReward(GiveRewardNo), ...spentOn(hero), ...spentBeside(player, hero)]);
}

/** His levels are taken back; answers what they have cost. */
export function resetLevels(player: Player, hero: Hero): Reward[] {
  const back = spentOn(hero);
  hero.Grade = 1;
  tellGrowth(player, hero);
  return back;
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
    letGo(player, heroes);
    // The client knows what they bring, and shows it.
    giveRewards(player, addUp(rewards));
    return { hero_ids: heroes.map(({ Id }) => Id) };
  },

  1123: (player, { hero_id }) => {
    const hero = heroById(player, hero_id);
    const { Rare: rare } = tables.HeroData[hero.HeroNo]!;
    const extend = JSON.stringify(hero.FashionNo ? { fashionNo: hero.FashionNo } : {});
    return { hero_id, rinfo: [{ tagtype: 'hero', no: hero.HeroNo, count: 1, rare, extend }, ...backReward(player, hero)] };
  },

  118: (player, { hero_id }) => {
    looseHero(player, hero_id);
    const hero = freeHero(player, hero_id), { Rare } = tables.HeroData[hero.HeroNo]!;
    if (hero.Rare <= Rare) refuse(232);
    spend(player, priceOf(hero));
    const rewards = backReward(player, hero);
    // He is too low for all of that now.
    clearBeside(player, hero);
    lifting(player, () => {
      takeOff(player, hero_id);
      Object.assign(hero, { Rare, Grade: 1 });
    });
    // The client has asked what he brings, and shows it.
    giveRewards(player, rewards);
    return { hero_id };
  },

  1720: (player, { hero_id, ids = [], place_holder }) => {
    const hero = heroById(player, hero_id), all = parts(player, hero);
    const normal_ids = all.map(({ id }) => id);
    if (place_holder === CHOICES) return { ids: normal_ids, normal_ids, rinfo: [] };
    const chosen = all.filter(({ id }) => ids.includes(id)), pieces = chosen.flatMap((part) => part.pieces);
    const hasLevels = chosen.some((part) => !part.pieces.length), levels = hasLevels ? spentOn(hero) : [];
    if (place_holder === NOW) {
      looseHero(player, hero_id);
      freeHero(player, hero_id);
      if (!chosen.length) refuse(232);
      layDown(player, pieces.map(({ Id }) => Id));
      if (hasLevels) showRewards(player, resetLevels(player, hero));
    }
    const worn = pieces.map(({ ItemNo: no }) => ({ tagtype: 'item', no, count: 1 }));
    return { ids: chosen.map(({ id }) => id), normal_ids, rinfo: [...addUp(worn), ...levels] };
  },

  /** What happens to heroes of low rank by itself, and which cards a summon shows. */
  527: (player, { autodisband, isDrawCT, isHeroCT }) => {
    const settings = { AutoDisband: autodisband, ShowDrawCT: isDrawCT, ShowHeroCT: isHeroCT };
    for (const [key, value] of Object.entries(settings)) if (value) setNumber(player, key, value === 1 ? 1 : 2);
    return { autodisband };
  },
});
