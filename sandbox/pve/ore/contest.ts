import type { OreBattleTier } from '../../../build/types/tables';
import { Random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { hourly } from '../../../src/pve/ore/oreRules';
import { Calendar, minutes } from '../../activity/calendar';
import { drawHeroes } from '../../battle/draw';
import type { Lineup } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { allGuilds, type Guild, guildAt, guildOfRole, madeUpOf, memberOf, playersOf } from '../../guild/guilds';
import { serverDay } from '../../login/calendar';
import { isMadeUp, personOf, some } from '../../people/people';
import { numberOf } from '../../role/role';
import { shared } from '../../slice';
import type { World } from '../../World';

export interface Spot {
  tier: number;
  area: number;
  index: number;
}

/** Who holds a spot; all others are kept by guards. */
export interface Holder extends Spot {
  uid: number;
  /** Since when, and until when it is reckoned what he has gathered. */
  since: number;
  at: number;
  /** What was gathered there and not plundered, and how much of it he has got already. */
  got: number;
  paid: number;
  /** So many full hours are paid. */
  hours: number;
}

interface Contest {
  /** Which of all contests it is, and whether it is over. */
  round: number;
  isOver: boolean;
  end: number;
  edition: number;
  holders: Holder[];
}

declare module '../../slice' {
  interface Shared {
    oreWar: Contest;
  }
}

export const oreWar = shared('oreWar', () => ({ round: -1, isOver: true, end: 0, edition: 1, holders: [] }));

export const contests = new Calendar('ore', { fight: minutes(20), rest: minutes(5) });

const SEED = 1239;
/** Of so many made-up players those take part who have come far enough. */
const CROWD = 300;
/** So many spots of players stay free for others, one of so many. */
const FREE = 7;
/** Where guild mates of players stand. */
const MATES = [3, 3, 2, 4, 3, 2, 5, 1];
/** The levels of guards, by tier. */
const GUARDS = [16, 22, 28, 34, 40, 46, 54, 62, 74, 88, 104, 120];
const TEAMS = 2;

// When it runs

/** The contest that runs, or the next one. */
export function timeOf(world: World): { start: number; end: number; isOpen: boolean } {
  const now = contests.at(world), isOpen = now.name === 'fight', { start, end } = isOpen ? now : contests.at(world, 1);
  return { start, end, isOpen };
}

/** The edition that runs, or comes next: from its second week on a server meets others. */
export function editionOf(world: World): number {
  const { isOver, edition } = world.state.oreWar;
  if (!isOver) return edition;
  return serverDay(world) >= tables.ActivateData[Func.ORE_SECOND]!.Valum!.ServerStartTime! ? 2 : 1;
}

/** A new contest finds those in their places whom nobody plays. */
export function begin(world: World, round: number, end: number): void {
  world.state.oreWar = { round, isOver: false, end, edition: editionOf(world), holders: [] };
  seat(world);
}

/** The mates of players stand together in the lower tiers, the others the higher the stronger they are. */
function seat(world: World) {
  const { RoleGrade = 0 } = tables.ActivateData[Func.ORE_SECOND]!.Valum!, mayFight = ({ grade }: { grade: number }) => grade >= RoleGrade;
  const mates = allGuilds(world).filter((guild) => playersOf(world, guild).length)
    .flatMap((guild) => madeUpOf(guild).filter(mayFight).slice(0, MATES.length).map(({ uid }, i) => ({ uid, tier: MATES[i]! })));
  for (const { uid, tier } of mates) {
    settle(world, uid, freeIn(world, tier));
  }
  const others = some(CROWD, SEED).filter(mayFight).filter(({ uid }) => !mates.some((mate) => mate.uid === uid));
  const random = new Random(SEED), spots = tiers(world).reverse().flatMap((tier) => {
    return spotsOf(world, tier).filter((spot) => !isGuards(spot) && !holderAt(world, spot) && random.whole(1, FREE) > 1);
  });
  const best = others.slice(0, spots.length).sort((a, b) => b.power - a.power);
  spots.forEach((spot, i) => best[i] && settle(world, best[i].uid, spot));
}

// Places

export const rowOf = (world: World, tier: number): OreBattleTier | undefined => tables.OreBattleTier[world.state.oreWar.edition]?.[tier];

export const tiers = (world: World): number[] => Object.keys(tables.OreBattleTier[world.state.oreWar.edition]!).map(Number);

export const holderOf = (world: World, uid: number): Holder | undefined => world.state.oreWar.holders.find((one) => one.uid === uid);

const isThere = (spot: Spot) => (other: Spot) => other.tier === spot.tier && other.area === spot.area && other.index === spot.index;

export const holderAt = (world: World, spot: Spot): Holder | undefined => world.state.oreWar.holders.find(isThere(spot));

/** One spot of each area is kept by a guard until a player takes it. */
const isGuards = ({ tier, area, index }: Spot) => index === 1 + ((tier + area) % 2);

/** When all spots of a tier are held, another area opens. */
export function areasOf(world: World, tier: number): number {
  const { MinAreaCnt, MaxOreCnt } = rowOf(world, tier)!, held = world.state.oreWar.holders.filter((one) => one.tier === tier);
  const last = Math.max(MinAreaCnt, ...held.map(({ area }) => area));
  return held.length < last * MaxOreCnt ? last : last + 1;
}

/** All spots of a tier, area by area. */
export function spotsOf(world: World, tier: number, areas = areasOf(world, tier)): Spot[] {
  const { MaxOreCnt } = rowOf(world, tier)!;
  return Array.from({ length: areas * MaxOreCnt }, (_, i) => ({ tier, area: 1 + Math.floor(i / MaxOreCnt), index: 1 + (i % MaxOreCnt) }));
}

/** A spot for somebody who comes; the guard of an area is the last to go. */
export function freeIn(world: World, tier: number): Spot {
  const free = spotsOf(world, tier).filter((spot) => !holderAt(world, spot));
  return free.find((spot) => !isGuards(spot)) ?? free[0]!;
}

export function settle(world: World, uid: number, { tier, area, index }: Spot): Holder {
  const holder = { tier, area, index, uid, since: world.now, at: world.now, got: 0, paid: 0, hours: 0 };
  // Who was there before has something to lose.
  if (isMadeUp(uid)) holder.got = 4 * rowOf(world, tier)!.AddBarry + (uid % 20);
  world.state.oreWar.holders.push(holder);
  return holder;
}

/** Who guards a spot, a team for each battle. */
export function guardsOf({ tier, area, index }: Spot): Lineup[] {
  ready();
  const grade = GUARDS[tier - 1]!, rare = 1 + Math.floor(grade / 10);
  return Array.from({ length: TEAMS }, (_, team) => {
    const { fighters } = drawHeroes(new Random(1000 * tier + 100 * area + 10 * index + team), { grade, rare });
    return { fighters };
  });
}

// Guilds

export const clubOf = (world: World, uid: number): Guild | undefined =>
  guildOfRole(world, uid) ?? (isMadeUp(uid) ? guildAt(world, personOf(uid).guild?.id ?? 0) : undefined);

export const areMates = (world: World, one: number, other: number): boolean => {
  const guild = guildOfRole(world, one);
  return !!guild && one !== other && !!memberOf(guild, other);
};

/** By tier: so many of his guild hold a spot there, himself among them. */
export function matesOf(world: World, uid: number): Map<number, number> {
  const guild = guildOfRole(world, uid), counts = new Map<number, number>();
  const held = world.state.oreWar.holders.filter((one) => guild && memberOf(guild, one.uid));
  for (const { tier } of held) counts.set(tier, (counts.get(tier) ?? 0) + 1);
  return counts;
}

/** The level of what his guild brings him. */
export function bonusLevel(world: World, { uid, tier }: Holder): number {
  const mates = matesOf(world, uid).get(tier) ?? 0, levels = Object.entries(tables.OreBattleBonuses[rowOf(world, tier)!.BonusesNo]!);
  return Number(levels.findLast(([, { StartCnt }]) => StartCnt <= mates)?.[0] ?? 0);
}

// What a spot yields

/** What each spot of a tier yields in an hour. */
export const baseOf = (world: World, tier: number): number => hourly(tables.OreBattleBase, rowOf(world, tier)!.OreRate);

/** The same with all that its holder adds. */
export function yieldOf(world: World, holder: Holder): number {
  const { OreRate, BonusesNo } = rowOf(world, holder.tier)!, base = tables.OreBattleBase, player = world.role(holder.uid);
  const whole = baseOf(world, holder.tier);
  if (!player) return whole;
  const title = tables.OreBattleGrade[numberOf(player, 'OreGrade')]?.AddRate ?? 0;
  const bonus = tables.OreBattleBonuses[BonusesNo]![bonusLevel(world, holder)]?.AddRate ?? 0;
  return whole + hourly(base, OreRate, title) + hourly(base, OreRate, bonus);
}

/** What was gathered there until now. What changes its yield comes after this. */
export function gather(world: World, holder: Holder): number {
  const until = Math.min(world.now, world.state.oreWar.end), passed = Math.max(0, until - holder.at);
  holder.got += (yieldOf(world, holder) * passed) / HOUR;
  holder.at = until;
  return Math.floor(holder.got);
}
