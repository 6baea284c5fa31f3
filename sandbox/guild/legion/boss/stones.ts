/*
 * Manages the stones and heroes that strengthen a player in the legion event. A stone is worn when
 * its ArmyStarsPos is not 0, and a hero is lifted when his ArmyHeroUpPos is not 0; bonuses and
 * power are derived from these marks on demand. Changes of stones are first worked out as a map
 * from place to stone, then checked, and finally carried out by wear, which also tells the client.
 * Plans are saved lists of item numbers and places, which touch the worn stones only when they are
 * applied.
 */
import type { sent } from '../../../../build/types/messages';
import { lineupScore } from '../../../../src/records/lineupScore';
import { ItemKind } from '../../../../src/records/itemKinds';
import { scoreOf } from '../../../battle/Lineup';
import { tables } from '../../../data';
import { type Hero, heroById, strengthOf, told } from '../../../hero/heroes';
import { lends } from '../../../hero/lends';
import type { Player } from '../../../Player';
import { refuse } from '../../../Refusal';
import { handlers } from '../../../rules';
import { legionOf, needLegion } from '../legion';
import { needEvent, ownOf } from './event';
import { followed } from './lives';

type Stone = sent.item.ItemInfo;
type PlanItem = sent.carmy_boss.PlanItem;
type Rates = Record<string, number>;

const CORE_KIND = 1402;
const CORE_PLACE = 7;
const MOST_PLANS = 3;
const FIGHTS = [103, 104, 105, 106, 107, 108];
const WHOLE = 10_000;
const Change = { COPY: 1, DELETE: 2, APPLY: 3 } as const;

const stonesOf = ({ state }: Player): Stone[] => state.bag.items.filter(({ ItemNo }) => tables.ItemData[ItemNo]?.Kind === ItemKind.LEGION);
const wornBy = (player: Player): Stone[] => stonesOf(player).filter(({ ArmyStarsPos }) => ArmyStarsPos);
/**
 * A stone without a prefix belongs to no suit, even if it has a suffix.
 */
const pairOf = (no: number) => {
  const { PrdfixNo = 0, SuffixNo = 0 } = tables.ArmyGroupItem[no]!;
  return PrdfixNo ? [PrdfixNo, SuffixNo] : [];
};
/**
 * Core stones go into place 7 alone and the others into 1 to 6. An unknown item number has no Kind
 * and fits nowhere.
 */
const fits = (no: number, pos: number) => {
  const { Kind, SubKind } = tables.ItemData[no] ?? {};
  return Kind === ItemKind.LEGION && (SubKind === CORE_KIND ? pos === CORE_PLACE : pos >= 1 && pos < CORE_PLACE);
};
/** Nothing stands twice in a place, and no name twice in all. */
function areApart(items: readonly PlanItem[]): boolean {
  // Two stones clash when both prefix and suffix agree: 3 with 8 gives "3,8", which may stand
  // once. Stones without a pair are exempt.
  const names = items.flatMap(({ item_no }) => (pairOf(item_no).length ? [pairOf(item_no).join()] : []));
  return new Set(items.map(({ pos }) => pos)).size === items.length && new Set(names).size === names.length;
}

/** What the worn stones and their suits add to all who fight for the legion, in 1/10000. */
export function starLift(player: Player): Rates {
  const nos = wornBy(player).map(({ ItemNo }) => ItemNo), { AddSuitItems } = tables.ArmyGroupBossCnf;
  const more = AddSuitItems.filter((no) => nos.includes(no)).length;
  // Each worn stone from AddSuitItems raises the count of every suit by one, so three stones of a
  // suit and one such extra count as 4.
  const countOf = (suit: number) => nos.filter((no) => pairOf(no).includes(suit)).length + more;
  const steps = Object.keys(tables.ArmyGroupItemSuit).map(Number), all = Object.keys(tables.ArmyItemName).map(Number);
  // Steps add up rather than replace each other: with steps at 2 and 4, a count of 4 earns both
  // bonuses. The suit table needs an entry for each suit at each step that can be reached.
  const reached = (suit: number) => steps.filter((count) => countOf(suit) >= count);
  const suits = all.flatMap((suit) => reached(suit).map((count) => tables.ArmyGroupItemSuit[count]![suit]!.Attr));
  const sum: Rates = {};
  for (const [key, value] of [...nos.map((no) => tables.ArmyGroupItem[no]!.Attr), ...suits].flatMap((attr) => Object.entries(attr))) {
    sum[key] = (sum[key] ?? 0) + value;
  }
  return sum;
}

/** A hero whom the legion lifts is as good as the event is hard. */
function liftedHero(player: Player, hero: Hero): Hero {
  const legion = hero.ArmyHeroUpPos ? legionOf(player) : undefined;
  // A hero who is not lifted, or a player without a legion, gets zeros here, and the maxima below
  // then leave the hero's values as they are.
  const { GetRare = 0, GetGrade = 0 } = (legion && tables.ArmyGroupSpeedUp[followed(player.world, legion).hard]) || {};
  // The event's rarity is capped by what the hero can reach, but his own is never lowered: own 3,
  // event 6 and cap 5 give 5.
  const Rare = Math.max(hero.Rare, Math.min(GetRare, tables.HeroData[hero.HeroNo]!.MaxRare));
  // The result is a copy, so the stored hero keeps his real rarity and grade.
  return { ...hero, Rare, Grade: Math.max(hero.Grade, GetGrade) };
}

export const promoted = lends((player, type) => {
  if (!type || !FIGHTS.includes(type)) return [];
  return player.state.heroes.list.filter(({ ArmyHeroUpPos }) => ArmyHeroUpPos).map((hero) => told(player, liftedHero(player, hero)));
});

/** How strong these heroes are in the battles of the legion. */
export function powerOf(player: Player, ids: readonly number[]): number {
  const lift = starLift(player);
  return lineupScore(ids.map((id) => {
    const { attr } = strengthOf(player, liftedHero(player, heroById(player, id)));
    // An attribute is raised by the lift whose key is its name plus "Rate": 2000 with a rate of
    // 500 becomes 2000 * 1.05 = 2100.
    return { Score: scoreOf(Object.fromEntries(Object.entries(attr).map(([key, value]) => [key, value * (1 + (lift[`${key}Rate`] ?? 0) / WHOLE)]))) };
  }));
}

/** Changes what lifts them, and tells how strong the main line-up has become. */
function changing<T>(player: Player, change: () => T): T {
  // The old score has to be taken before change runs, since both scores are computed from the same
  // live state.
  const ids = player.state.lineup.owarlist.map(({ hero_id }) => hero_id), old_score = powerOf(player, ids), result = change();
  player.push(1979, { old_score, new_score: powerOf(player, ids) });
  return result;
}

const toldLift = (player: Player) => ({ attr_info: Object.entries(starLift(player)).map(([name, value]) => ({ name, value })) });

function place(player: Player, stone: Stone, pos: number) {
  stone.ArmyStarsPos = pos;
  player.push(44, { id: stone.Id, key: 'ArmyStarsPos', value: pos });
}

/** These stones, and no others, are worn. */
function wear(player: Player, stones: ReadonlyMap<number, Stone>) {
  changing(player, () => {
    // Stones are taken off before others are put on, so no two share a place in between. A stone
    // moving from place 2 to 5 is first set to 0; one that stays where it is causes no message.
    for (const stone of wornBy(player)) if (stones.get(stone.ArmyStarsPos!) !== stone) place(player, stone, 0);
    for (const [pos, stone] of stones) if (stone.ArmyStarsPos !== pos) place(player, stone, pos);
  });
  player.push(1890, toldLift(player));
}

/**
 * The map is built anew on each call, so handlers can edit it and still refuse without having
 * changed a stone.
 */
const wornNow = (player: Player) => new Map(wornBy(player).map((stone) => [stone.ArmyStarsPos!, stone]));
const asItems = (stones: ReadonlyMap<number, Stone>): PlanItem[] => [...stones].map(([pos, { ItemNo }]) => ({ item_no: ItemNo, pos }));

function setPlan(player: Player, no: number, item_info: PlanItem[]) {
  ownOf(player).plans[no] = item_info;
  player.push(2001, { no, item_info });
}

const tellPlans = (player: Player) =>
  player.push(2000, { mgr_info: Object.entries(ownOf(player).plans).map(([no, item_info]) => ({ no: Number(no), item_info })) });

/** The best that the player has of each stone of a plan. */
function fromPlan(player: Player, items: readonly PlanItem[]): Map<number, Stone> {
  const stones = stonesOf(player), found = items.flatMap(({ item_no, pos }) => {
    const stone = stones.find(({ ItemNo }) => ItemNo === item_no);
    // Stones the player no longer has are skipped, so a plan may be applied in part.
    return stone ? [[pos, stone] as const] : [];
  });
  return new Map(found);
}

export default handlers({
  enters: tellPlans,

  1888(player) {
    needLegion(player);
    return toldLift(player);
  },

  1900(player, { itme_id, pos }) {
    needEvent(player);
    const stone = stonesOf(player).find(({ Id }) => Id === itme_id) ?? refuse(5068), worn = wornNow(player);
    if (!fits(stone.ItemNo, pos)) refuse(5068);
    // A moved stone must leave its old place first, or it would clash with itself in areApart.
    // Whatever held the new place is overwritten in the map and taken off by wear.
    if (stone.ArmyStarsPos) worn.delete(stone.ArmyStarsPos);
    worn.set(pos, stone);
    if (!areApart(asItems(worn))) refuse(5069);
    wear(player, worn);
    return { pos };
  },

  1911(player, { pos }) {
    needEvent(player);
    const worn = wornNow(player);
    if (!worn.delete(pos)) refuse(5068);
    wear(player, worn);
    return { pos };
  },

  1999(player) {
    // Numbers run on from 1 without gaps, because deleting a plan empties it but keeps its number.
    const { own: { plans } } = needEvent(player), no = Object.keys(plans).length + 1;
    if (no > MOST_PLANS) refuse(5070);
    setPlan(player, no, []);
    return { no };
  },

  2003(player, { no, item_info = [], is_replace }) {
    const { own: { plans } } = needEvent(player), before = plans[no] ?? refuse(5070);
    if (item_info.some(({ item_no, pos }) => !fits(item_no, pos))) refuse(5068);
    if (!areApart(item_info)) refuse(5069);
    // What comes anew into a plan by hand lies in the bag.
    const isNew = ({ item_no }: PlanItem) => !before.some((one) => one.item_no === item_no);
    // With is_replace the check of the bag is skipped. Without it, items already in the plan may
    // stay even when the bag no longer holds them.
    if (!is_replace && item_info.some((one) => isNew(one) && !stonesOf(player).some(({ ItemNo }) => ItemNo === one.item_no))) refuse(5068);
    setPlan(player, no, item_info.map(({ item_no, pos }) => ({ item_no, pos })));
    return { no };
  },

  2004(player, { no, set_type }) {
    const { own: { plans } } = needEvent(player), plan = plans[no] ?? refuse(5070);
    if (set_type === Change.COPY) setPlan(player, no, asItems(wornNow(player)));
    else if (set_type === Change.DELETE) setPlan(player, no, []);
    else if (set_type === Change.APPLY) {
      const stones = fromPlan(player, plan);
      // Without this refusal, an empty plan would make wear take off every stone.
      if (!stones.size) refuse(5073);
      wear(player, stones);
    } else refuse(5070);
    return { no, set_type };
  },

  1899(player, { hero_id, pos }) {
    needEvent(player);
    const hero = heroById(player, hero_id);
    // A hero who is already lifted has to be released before he can take another place.
    if (!(pos >= 1 && pos <= tables.ArmyGroupBossCnf.HeroUpCnt) || hero.ArmyHeroUpPos) refuse(5071);
    changing(player, () => {
      // Whoever holds the place is released first, so one place never keeps two heroes; both steps
      // share one report of the power.
      const before = player.state.heroes.list.find(({ ArmyHeroUpPos }) => ArmyHeroUpPos === pos);
      if (before) lift(player, before, 0);
      lift(player, hero, pos);
    });
    return { hero_id, pos };
  },

  1910(player, { pos }) {
    needEvent(player);
    // The first test keeps a request for place 0 from matching a hero who is not lifted.
    const hero = player.state.heroes.list.find(({ ArmyHeroUpPos }) => ArmyHeroUpPos && ArmyHeroUpPos === pos) ?? refuse(5071);
    lift(player, hero, 0);
    return { pos };
  },

  1977: (player, { hero_id = [] }) => ({ all_score: powerOf(player, hero_id) }),
});

function lift(player: Player, hero: Hero, pos: number) {
  hero.ArmyHeroUpPos = pos;
  player.push(1195, { iinfo: [{ id: hero.Id, key: 'ArmyHeroUpPos', value: pos }], sinfo: [] });
}
