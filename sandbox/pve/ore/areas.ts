/*
 * Turns the state of the ore contest into the messages that a client shows: areas, single spots,
 * counts by tier and pages of holders. A request goes through checkSpot or straight to a builder,
 * which asks the contest who holds a spot and falls back on its guards where nobody does. The area
 * each player last looked at is remembered, so that tellAreas can push it to him again after a
 * change. Made-up players have no role in the world, so what is told of them comes from their
 * person record.
 */
import type { sent } from '../../../build/types/messages';
import { DEFENCE } from '../../../src/battle/sim/fightTypes';
import { powerOfAll, startOf, type Lineup } from '../../battle/Lineup';
import { lineupOf } from '../../battle/foes';
import { uidOf } from '../../guild/guilds';
import { isMadeUp, personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { spiritsOf } from '../../summon/standing';
import type { World } from '../../World';
import {
  areasOf, areMates, baseOf, clubOf, gather, guardsOf, type Holder, holderAt, holderOf, rowOf, type Spot, spotsOf, yieldOf,
} from './contest';
import { keptOf, Refused } from './own';
import { personTold } from './ranks';

/**
 * Line-up types, in the order of the teams. A player's defence is stored under type and mode, such
 * as "55_2", and teamTold uses the same order for battle_type.
 */
const TEAMS = [55, 56];
const PAGE = 10;
const BOXES = [1, 2, 3];

/** Refuses a spot that is not there. */
export function checkSpot(world: World, { tier, area, index }: Spot): void {
  // The tier comes first, because areasOf below reads its row without asking whether there is one.
  const { MaxOreCnt } = rowOf(world, tier) ?? refuse(Refused.NO_TIER);
  // Asked as "not within", so that a missing or NaN number is refused too.
  if (!(index >= 1 && index <= MaxOreCnt)) refuse(Refused.NO_SPOT);
  if (!(area >= 1 && area <= areasOf(world, tier))) refuse(Refused.NO_INDEX);
}

// Who defends a spot

/** His two teams, with how strong all of it is. */
export function defenceOf(world: World, uid: number): Lineup[] {
  // This has to come before the role is read, as a made-up uid has none.
  if (isMadeUp(uid)) return personOf(uid).teams(TEAMS.length);
  const player = world.role(uid)!;
  return TEAMS.map((type) => lineupOf(player, player.state.lineups[`${type}_${DEFENCE}`]).lineup);
}

function figureOf(world: World, uid: number) {
  if (isMadeUp(uid)) return { adventureHeroNo: personOf(uid).photo };
  // An image "12_s3" gives hero 12 and skin 3; a plain "12" leaves the skin out, and a hero that
  // is no number becomes 0.
  const [hero = '', skin] = (world.role(uid)!.state.role.texts.AdventureImage ?? '').split('_s');
  return { adventureHeroNo: Number(hero) || 0, ...(skin && { adventureFishonNo: Number(skin) }) };
}

const powerOf = (teams: readonly Lineup[]) => teams.reduce((sum, team) => sum + powerOfAll(team), 0);

// An area

function spotTold(player: Player, spot: Spot): sent.ore_battle.Spot {
  const { world } = player, { index } = spot, holder = holderAt(world, spot);
  if (!holder) return { index, role_type: 0, score: powerOf(guardsOf(spot)) };
  const { uid } = holder, who = personTold(world, uid), club = clubOf(world, uid);
  // A player's own spot gets 1 and not 2, since areMates says no when both are the same.
  const role_type = areMates(world, uidOf(player), uid) ? 2 : 1;
  return { index, role_type, ...who, ...figureOf(world, uid), ...(club && { club_name: club.name }) };
}

function areaTold(player: Player, tier: number, area: number): sent.ore_battle.S2c_AreaInfo {
  // Yield and time are those of the player who looks, wherever his own spot is, and 0 if he holds
  // none.
  const { world } = player, own = holderOf(world, uidOf(player)), spots = spotsOf(world, tier).filter((spot) => spot.area === area);
  return {
    max_area: areasOf(world, tier), sum_rate: own ? yieldOf(world, own) : 0, ore_time: own ? world.now - own.since : 0,
    role_info: spots.map((spot) => spotTold(player, spot)),
  };
}

/** The area at which a player looks. */
const looksAt = new WeakMap<Player, { tier: number; area: number }>();

export function look(player: Player, tier: number, area: number): sent.ore_battle.S2c_AreaInfo {
  looksAt.set(player, { tier, area });
  return areaTold(player, tier, area);
}

/** Those who look at it see what has changed there. */
export function tellAreas(world: World, ...changed: readonly Pick<Spot, 'tier' | 'area'>[]): void {
  for (const player of world.online()) {
    const { tier, area } = looksAt.get(player) ?? {};
    // Built anew for each player, because role_type and sum_rate depend on who looks. An aid
    // battle reports tier 0 and area 0 as changed, which matches nobody.
    if (tier && area && changed.some((one) => one.tier === tier && one.area === area)) player.push(1257, areaTold(player, tier, area));
  }
}

// A spot

const heroTold = ({ no: hero_no, grade: hero_grade, rare: hero_rare }: Lineup['fighters'][0]) => ({ hero_no, hero_grade, hero_rare });

function teamTold(lineup: Lineup, team: number): sent.ore_battle.Team {
  // The line-up is put in as the enemy of an empty side, so its elves and wares come out in the
  // e-lists.
  const { eelflist = [], emagiclist = [] } = startOf({ fighters: [] }, lineup), { fighters, assist } = lineup;
  const wares = emagiclist.map(({ pos, magicNo, starLv: star, smallStarLv }) => ({ pos, magicNo, star, smallStarLv }));
  return {
    battle_type: TEAMS[team]!, score: powerOfAll(lineup), hero: fighters.map(heroTold), ...(assist && { assist: heroTold(assist) }),
    magicFormationInfo: wares, elf: [...eelflist] as sent.battle.Elf[],
  };
}

export function spotInfo(player: Player, spot: Spot): sent.ore_battle.S2c_OreInfo {
  const { world } = player, holder = holderAt(world, spot), own = keptOf(player);
  if (!holder) {
    const formation_info = guardsOf(spot).map(teamTold);
    return { is_robot: true, sum_rate: baseOf(world, spot.tier), ore_time: 0, get_cnt: 0, formation_info };
  }
  const { uid, since } = holder, who = personTold(world, uid), real = world.role(uid);
  // Without a role the grade of the trees is reckoned from the player's: 37 gives 7, and 3 gives 1
  // rather than 0.
  const treesGrade = real ? spiritsOf(real).otrees_grade : Math.max(1, Math.floor(who.grade / 5));
  // gather writes to the holder: it books the yield up to now, so a second look at the same moment
  // adds nothing.
  return {
    is_robot: false, ...who, sum_rate: yieldOf(world, holder), ore_time: world.now - since, get_cnt: gather(world, holder),
    left_time: Math.max(0, (own.spared[uid] ?? 0) - world.now), formation_info: defenceOf(world, uid).map(teamTold),
    magicBoxUnlockInfo: real ? real.state.magic.open : BOXES, treesGrade,
  };
}

// Lists

const countOf = (world: World, spots: readonly Spot[]) =>
  ({ occ_cnt: spots.filter((spot) => holderAt(world, spot)).length, all_cnt: spots.length });

/**
 * Spots with guards count in all_cnt but not in occ_cnt.
 */
export const tierCount = (world: World, tier_cnt: number): sent.ore_battle.TierCount =>
  ({ tier_cnt, ...countOf(world, spotsOf(world, tier_cnt)) });

export function areaCounts(player: Player, tier_cnt: number): sent.ore_battle.S2c_AreaUI {
  // Opens at the player's own area if he stands in this tier, else at the first.
  const { world } = player, own = holderOf(world, uidOf(player)), area_no = own?.tier === tier_cnt ? own.area : 1;
  const spots = spotsOf(world, tier_cnt), of = (area: number) => countOf(world, spots.filter((spot) => spot.area === area));
  const area_info = Array.from({ length: areasOf(world, tier_cnt) }, (_, i) => ({ area_no: i + 1, ...of(i + 1) }));
  return { tier_cnt, area_no, ...of(area_no), area_info };
}

/** The players of a tier from that spot on, a page of them. */
export function page(world: World, tier: number, area: number, index: number): sent.ore_battle.S2c_LookOre {
  // The starting spot itself belongs to the page: from area 2, index 3 on, index 2 is skipped and
  // index 3 is listed.
  const isBefore = (one: Holder) => one.area < area || (one.area === area && one.index < index);
  const held = world.state.oreWar.holders.filter((one) => one.tier === tier && !isBefore(one));
  // The sort also orders held for the slice below, while the contest's own list stays as it was,
  // since filter has made a copy. The eleventh holder is where the next page starts.
  const next = held.sort((a, b) => a.area - b.area || a.index - b.index)[PAGE];
  const look_info = held.slice(0, PAGE).map(({ uid, area: area_no }) => {
    const club = clubOf(world, uid);
    return { ...personTold(world, uid), area_no, ...(club && { club_id: club.id, club_name: club.name }) };
  });
  // Zeros mean that no page follows: 23 holders make pages of 10, 10 and 3, and the third answers
  // 0 and 0.
  return { i_area: next?.area ?? 0, i_index: next?.index ?? 0, look_info };
}
