import type { sent } from '../../build/types/messages';
import { campsOf } from '../../src/records/campsOf';
import { BREAK_STONE } from '../../src/records/itemKinds';
import { take } from '../bag/bag';
import { tables } from '../data';
import { hasGrown } from '../main/functions';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { spentOn } from './growth';
import { type Hero, heroById, lifting } from './heroes';
import { lineupsOf } from './lineup';
import { tellPotential } from './potential';
import { letGo } from './spent';

declare module '../slice' {
  interface State {
    /** Hero numbers that may go when another one is lifted at one press. */
    sacrifices: number[];
  }
}
export const sacrifices = slice('sacrifices', () => []);

const HERO_CARD = 101;
/** It stands for heroes of several camps. */
const UNIVERSAL_CARD = 123;
const LOCKED = 1;
const LINKED = 9;
/** Nobody stops there. */
const SKIPPED = [3, 5];
/** Who is lifted at one press begins here; cards stand for heroes of the other rank. */
const FIRST = 4;
const CARDS = 6;

/** What a place takes: 1 the same hero, 2 one of his camp, 3 any. */
type Need = readonly [kind: number, rare: number, count: number];

/** Something to eat: a hero, or a card that stands for one. */
interface Food {
  rare: number;
  no: number;
  camps: readonly number[];
}

const campOf = ({ HeroNo }: Hero) => tables.HeroData[HeroNo]!.Camp;
export const foodOf = (hero: Hero): Food => ({ rare: hero.Rare, no: hero.HeroNo, camps: [campOf(hero)] });
const nextRare = (rare: number) => (SKIPPED.includes(rare + 1) ? rare + 2 : rare + 1);

/** Takes the heroes out of the roster's reach: each is there once, and free to go. */
export function eatable(player: Player, ids: readonly number[], eaten: Set<number>): Hero[] {
  return ids.map((id) => {
    const hero = heroById(player, id);
    if (eaten.has(id) || hero.BingNormalSId || hero.BingTheVoidSId) refuse(229);
    if (hero.LockType === LOCKED) refuse(230);
    if (lineupsOf(player, id).length) refuse(231);
    eaten.add(id);
    return hero;
  });
}

/** Takes the cards out of the bag. */
export function cards(player: Player, list: readonly sent.hero.RareCard[]): Food[] {
  return list.flatMap(({ itemNo, cost }) => {
    const { SubKind, RelaKey: { Rare = 0, Camp = [], AllItemHero } = {} } = tables.ItemData[itemNo] ?? refuse(213);
    if ((SubKind !== HERO_CARD && SubKind !== UNIVERSAL_CARD) || !(cost > 0)) refuse(229);
    const camps = AllItemHero ? campsOf(AllItemHero.UseCamp) : Camp;
    take(player, itemNo, cost);
    return Array.from({ length: cost }, () => ({ rare: Rare, no: 0, camps }));
  });
}

/** Is every place filled, and nothing left over? Narrow places come first, so any choice for them is right. */
export function fits(hero: Hero, needs: readonly Need[], food: readonly Food[]): boolean {
  const isOfKind = (kind: number, { no, camps }: Food) =>
    kind === 1 ? no === hero.HeroNo : kind === 2 ? camps.includes(campOf(hero)) : !no || !camps.includes(LINKED);
  const suits = ([kind, rare]: Need, one: Food) => one.rare === rare && isOfKind(kind, one);
  let rest = [...food];
  for (const need of needs.toSorted(([a], [b]) => a - b)) {
    const chosen = rest.filter((one) => suits(need, one)).slice(0, need[2]);
    if (chosen.length < need[2]) return false;
    rest = rest.filter((one) => !chosen.includes(one));
  }
  return !rest.length;
}

/** Some ranks want other heroes who have come as far, or the time for it. */
function checkLimit(player: Player, { Rare }: Hero): void {
  const { Hero: wanted, Role, World } = tables.HeroUpRareConf[Rare] ?? {};
  const { rare = 0, grade = 0, amount = 0 } = wanted ?? {};
  const heroes = player.state.heroes.list.filter((one) => one.Rare >= rare && one.Grade >= grade).length;
  const isCard = ({ ItemNo }: sent.item.ItemInfo) => tables.ItemData[ItemNo]?.SubKind === HERO_CARD;
  const rankOf = ({ ItemNo }: sent.item.ItemInfo) => tables.ItemData[ItemNo]?.RelaKey?.Rare ?? 0;
  const stacks = grade ? [] : player.state.bag.items.filter((item) => isCard(item) && rankOf(item) >= rare);
  if (heroes + stacks.reduce((sum, { Amount }) => sum + Amount, 0) < amount) refuse(228);
  // The world is as old as the player.
  const level = numberOf(player, 'Grade');
  if ((Role || World) && !(Role && level >= Role) && !(World && level >= World)) refuse(228);
}

/** They go, and what was spent on them comes back. */
export const eat = (player: Player, eaten: readonly Hero[]): void => letGo(player, eaten, eaten.flatMap(spentOn));

/** On his way to a star rank. */
interface Raise {
  hero: Hero;
  rare: number;
  eaten: readonly Hero[];
}

/** Some ranks teach a hero something. */
function rise(player: Player, raises: readonly Raise[]): sent.hero.RisenHero[] {
  for (const { eaten } of raises) eat(player, eaten);
  lifting(player, () => {
    for (const { hero, rare } of raises) hero.Rare = rare;
  });
  hasGrown(player);
  return raises.map(({ hero, rare }) => {
    tellPotential(player, hero);
    return { id: hero.Id, rare };
  });
}

const answer = (heroList: sent.hero.RisenHero[]) => ({ heroList, equipList: [], itemList: [] });

export default handlers({
  52: (player, { list = [] }) => {
    if (!list.length) refuse(229);
    const gone = new Set(list.map(({ id }) => id));
    if (gone.size < list.length) refuse(229);
    const raises = list.map(({ id, hlist, ilist }) => {
      const hero = heroById(player, id);
      if (hero.Rare >= tables.HeroData[hero.HeroNo]!.MaxRare) refuse(227);
      const { NeedHero = refuse(229), NeedItem = [], NeedBreakItemCnt = 0 } = tables.HeroUpRare[hero.Rare]![campOf(hero)]!;
      checkLimit(player, hero);
      const eaten = eatable(player, hlist, gone);
      if (!fits(hero, NeedHero, [...eaten.map(foodOf), ...cards(player, ilist)])) refuse(229);
      for (const [no, count] of [...NeedItem, [BREAK_STONE, NeedBreakItemCnt] as const]) take(player, no, count);
      return { hero, eaten, rare: nextRare(hero.Rare) };
    });
    return answer(rise(player, raises));
  },

  1293: (player, { hero_id = [] }) => ({
    del_formation: hero_id.flatMap((id) => lineupsOf(player, id)).map((battle_type) => ({ battle_type })),
  }),

  /** From rank 4 to a far one at once. */
  2112: (player, { heroId, rare, selfHeros, sameHeros, otherHeros, otherItems }) => {
    const hero = heroById(player, heroId);
    const { SelfCount, SameGroup, Others, BreakCount } = tables.HeroFastUpRare[rare] ?? refuse(229);
    if (hero.Rare !== FIRST) refuse(229);
    if (rare > tables.HeroData[hero.HeroNo]!.MaxRare) refuse(227);
    const gone = new Set([heroId]);
    const copies = eatable(player, selfHeros, gone);
    const groups = sameHeros.map(({ list }) => eatable(player, list, gone));
    const others = eatable(player, otherHeros, gone);
    const stand = cards(player, otherItems);
    const isMate = (one: Hero) => one.Rare === FIRST && campOf(one) === campOf(hero);
    const areRight =
      copies.length === SelfCount - 1 && copies.every((one) => one.HeroNo === hero.HeroNo && isMate(one)) &&
      groups.map(({ length }) => length).join() === SameGroup.join() &&
      groups.every((group) => group.every((one) => one.HeroNo === group[0]!.HeroNo && isMate(one))) &&
      others.length + stand.length === Others && others.every(isMate) &&
      stand.every((one) => one.rare === CARDS && one.camps.includes(campOf(hero)));
    if (!areRight) refuse(229);
    take(player, BREAK_STONE, BreakCount);
    return answer(rise(player, [{ hero, rare, eaten: [...copies, ...groups.flat(), ...others] }]));
  },

  2113: ({ state }) => ({ heroList: state.sacrifices }),

  2114: ({ state }, { heroList = [] }) => {
    state.sacrifices = tables.HeroCfgData.OneKeySacrificeNos.filter((no) => heroList.includes(no));
  },
});
