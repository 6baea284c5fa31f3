/*
 * Opens the stars of a hero one after another and takes them back for part of their cost. How far
 * he has come is kept on the hero himself as a map and a star in it, and no payments are recorded:
 * costOf reads the price of a star from the tables, both when it is opened and when spentOnStars
 * adds up the past ones. Opening and clearing both end in setStars, which also tells the client.
 */
import { GodStarHelp, MaxGodStarItemCnt } from '../../src/hero/ascension/GodStarHelp';
import { SLOTS } from '../../src/hero/ascension/ranks';
import { BREAK_STONE } from '../../src/records/itemKinds';
import { addUp, handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { runesOf } from './ascension';
import { type Hero, heroById, tellGrowth } from './heroes';
import { liftOf, lifts } from './lifts';
import { cards, eat, eatable, fits, foodOf } from './rare';

/**
 * Only this reset_type carries the reset out; with another one the player just learns what would
 * come back.
 */
const NOW = 2;
/** So much of what the stars have cost comes back. */
const BACK = 0.8;

/** The stars of a hero make him stronger. */
export const starLift = lifts((_, hero) => (hero.GodMaxStarNo ? liftOf([GodStarHelp.getToatalMapAttrsObj(hero)]) : null));

/** Are so many of his rune pages full as the map wants? */
function isOpen(player: Player, hero: Hero, map: number): boolean {
  const { NeedGodGrain = 0 } = GodStarHelp.getMapInfoCnf(hero.HeroNo, map) ?? refuse(3660);
  // A page counts only with all its SLOTS filled. A map without NeedGodGrain needs none.
  return runesOf(player, hero).filter(({ slots }) => slots.length === SLOTS).length >= NeedGodGrain;
}

/** What a star costs: heroes, where the tables know what one of his rank needs, and items. */
function costOf({ HeroNo, Rare }: Hero, map: number, star: number) {
  const { HeroEatNo, NeedItems } = GodStarHelp.getAsteriskCnf(HeroNo, map, star) ?? refuse(3660);
  const { NeedHero, NeedBreakItemCnt = 0 } = tables.GodStarHeroNeed[HeroEatNo]?.[Rare]?.[tables.HeroData[HeroNo]!.Camp] ?? {};
  const items = [...NeedItems, { ItemNo: BREAK_STONE, ItemCnt: NeedBreakItemCnt }];
  const rewards: Reward[] = items.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count }));
  // `needs` is undefined where the tables have no entry for his rank and camp; opening is refused
  // then, while spentOnStars uses the items alone.
  return { needs: NeedHero, items: rewards.filter(({ count }) => count) };
}

/** Most of the items that his stars have cost. */
export function spentOnStars(hero: Hero): Reward[] {
  if (!hero.GodMaxStarNo) return [];
  ready();
  const { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(hero);
  // Numbers all opened stars from 0. If a map had 10 stars, map 2 with star 3 would give 13, and
  // the last index, 12, leads back to map 2, star 3.
  const unlocked = Array.from({ length: (maxMapNo - 1) * MaxGodStarItemCnt + maxAsteriskNo }, (_, i) => i);
  const spent = unlocked.flatMap((i) => costOf(hero, Math.floor(i / MaxGodStarItemCnt) + 1, (i % MaxGodStarItemCnt) + 1).items);
  // Rounded up after adding up: 3 and 3 of an item make 6, and 4.8 becomes 5. Rounded singly they
  // would give 6.
  return addUp(spent).map((item) => ({ ...item, count: Math.ceil(item.count * BACK) }));
}

function setStars(player: Player, hero: Hero, map: number, star: number) {
  const values = { GodMaxStarNo: map, GodMaxAsteriskNo: star };
  Object.assign(hero, values);
  player.push(1195, { iinfo: Object.entries(values).map(([key, value]) => ({ id: hero.Id, key, value })), sinfo: [] });
  tellGrowth(player, hero);
}

/** All his stars go out. */
export const clearStars = (player: Player, hero: Hero): void => void (hero.GodMaxStarNo && setStars(player, hero, 0, 0));

export default handlers({
  1676: (player, { hero_id, star_no, asterisk_no, hero_ids, item_info }) => {
    ready();
    const hero = heroById(player, hero_id), { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(hero);
    // Only the very next star can be opened, so none before it is ever left out.
    if (star_no !== maxMapNo || asterisk_no !== maxAsteriskNo + 1) refuse(3660);
    if (!isOpen(player, hero, star_no)) refuse(3661);
    const { needs, items } = costOf(hero, star_no, asterisk_no);
    const eaten = eatable(player, hero_ids, new Set([hero_id]));
    const stand = cards(player, item_info.map(({ item_no: itemNo, item_cnt: cost }) => ({ itemNo, cost })));
    if (!fits(hero, needs ?? refuse(3663), [...eaten.map(foodOf), ...stand])) refuse(3663);
    // Nothing is taken until all the checks above have passed.
    spend(player, items);
    eat(player, eaten);
    setStars(player, hero, star_no, asterisk_no);
    return { hero_id, star_no, asterisk_no };
  },

  1674: (player, { reset_type, hero_id }) => {
    ready();
    // Worked out before clearStars, because a hero without stars gets an empty list.
    const hero = heroById(player, hero_id), rinfo = spentOnStars(hero);
    if (!hero.GodMaxStarNo) refuse(3662);
    if (reset_type !== NOW) return { rinfo };
    spend(player, [{ tagtype: 'realyuanbao', count: tables.GodStarBase.ResetNeeYuan }]);
    clearStars(player, hero);
    return { rinfo: handOver(player, rinfo) };
  },
});
