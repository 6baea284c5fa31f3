import type { sent } from '../../../build/types/messages';
import { DEFENCE } from '../../../src/battle/sim/fightTypes';
import { HOUR } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { hasPassed } from '../../../src/pve/ore/oreRules';
import { drawReward, giveRewards, type Reward } from '../../bag/rewards';
import { saveLineup } from '../../battle/lineups';
import { deal } from '../../battle/modes';
import { tables } from '../../data';
import { guildOf, playersOf, uidOf } from '../../guild/guilds';
import { lifts } from '../../hero/lifts';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';
import { ofToday } from '../days';
import { progress } from '../foreign';
import { begin, bonusLevel, contests, editionOf, freeIn, gather, type Holder, holderOf, matesOf, settle } from './contest';
import { guildRanks, ranks } from './ranks';

/** A report as it is kept, with the number of him whom it is about. */
export type Kept = sent.ore_battle.Report & { by?: number };

interface Own {
  /** The contest that the rest belongs to, and the tier in which he comes in. */
  round: number;
  begins: number;
  /** The newest first. */
  reports: Kept[];
  last: number;
  /** So often he was plundered, and when he was attacked last. */
  suffered: number;
  attacked: number;
  /** By player: until when he must leave him alone. */
  spared: Record<number, number>;
  /** When he asked for aid last. */
  asked: number;
  met: sent.ore_battle.Encounter[];
  found: Reward[];
  /** What he has used of the day. */
  day: number;
  occupied: number;
  plundered: number;
  bought: number;
  aided: number;
}

declare module '../../slice' {
  interface State {
    ore: Own;
  }
}

const fresh = () => ({ reports: [], suffered: 0, attacked: 0, spared: {}, asked: 0, met: [], found: [] });
const unused = { occupied: 0, plundered: 0, bought: 0, aided: 0 };
const starts = (begins: number) => () => ({ round: -1, begins, last: 0, ...fresh(), day: 0, ...unused });

export const ore = slice('ore', starts(1), { ore: starts(3) });

export const Refused = {
  AID_ELSEWHERE: 1567, NO_DEFENCE: 1573, LOCKED: 1575, NO_INDEX: 1576, AIDS_USED: 1577, SPARED: 1579, NOT_HIGHER: 1582, SAFE: 1584,
  SUFFERED: 1585, OCCUPIED: 1586, PLUNDERED: 1587, TOO_HIGH: 1588, NO_SPOT: 1589, NO_TIER: 1590, HELPED: 1592, POOR: 1595, NO_AID: 1602,
  AIDED: 1603, NO_KIND: 1604, ASKED: 1605, MATE: 1606, NO_MATE: 1607, HOURS: 1611, NO_PURCHASE: 1613, CLOSED: 5020, TOO_HIGH_YET: 5021,
  HIGHEST: 5022, NOTHING: 5023, OVER: 5024,
} as const;

/** What must be open to a player, by edition. */
const FUNCTIONS: Readonly<Record<number, number>> = { 1: Func.ORE, 2: Func.ORE_SECOND };
const OCCUPATIONS = 8;
const PLUNDERS = 5;
const TEAMS = [55, 56];

export const Red = { REPORT: 23103, AID: 23106, MEET: 23102, TITLE: 23104 } as const;

/** What he has used today. */
export const today = (player: Player): Own => ofToday(player.state.ore, player.world, unused);

// The contest begins and ends

/** Pays what players have gathered, and their places. */
function end(world: World) {
  const { oreWar } = world.state, places = ranks(world), clubs = guildRanks(world);
  const noOf = (rows: Readonly<Record<number, { EndRank: number; RewardNo: number }>>, place: number) =>
    Object.values(rows).find(({ EndRank }) => !EndRank || place <= EndRank)!.RewardNo;
  for (const holder of oreWar.holders) {
    const player = world.role(holder.uid);
    if (!player) continue;
    pay(player);
    const { found } = player.state.ore;
    if (found.length) sendLetter(player, '圣境奇遇奖励', '本次圣境争夺已经结束，这是您尚未领取的奇遇奖励。', found.splice(0));
    const { rank } = places.find(({ uid }) => uid === holder.uid)!, reward = noOf(tables.OreRankReward[oreWar.edition]!, rank);
    sendLetter(player, '圣境争夺排名奖励', `本次圣境争夺中，您的个人排名为第${rank}名，这是您的奖励。`, drawReward(reward));
    const club = clubs.find(({ uids }) => uids.includes(holder.uid));
    if (!club) continue;
    const ofGuild = noOf(tables.OreClubReward[oreWar.edition]!, club.rank);
    sendLetter(player, '圣境争夺帮派奖励', `本次圣境争夺中，您的帮派排名为第${club.rank}名，这是您的奖励。`, drawReward(ofGuild));
  }
  Object.assign(oreWar, { isOver: true, holders: [] });
}

/** What has ended or begun since somebody looked last. */
export function turn(world: World): boolean {
  const { name, round, end: until } = contests.at(world), isOn = name === 'fight', { oreWar } = world.state;
  const isSame = isOn && oreWar.round === round;
  if (isSame) oreWar.end = until;
  if (!oreWar.isOver && !isSame) end(world);
  if (isOn && oreWar.round !== round) begin(world, round, until);
  return isOn;
}

/** Has he come far enough for the edition that runs, or comes next? */
export const takesPart = (player: Player): boolean => openFunctions(player).includes(FUNCTIONS[editionOf(player.world)]!);

/** Refuses where no contest runs. */
export function needContest(world: World): void {
  if (!turn(world)) refuse(Refused.CLOSED);
}

/** What belonged to the last contest is gone. */
export function keptOf(player: Player): Own {
  const { state: { ore }, world: { state: { oreWar } } } = player;
  return ore.round === oreWar.round ? ore : Object.assign(ore, fresh(), { round: oreWar.round });
}

/** Between two contests there is nothing to see. */
export function darken(player: Player): void {
  for (const red of [Red.REPORT, Red.AID, Red.MEET]) showRedTip(player, red, false);
}

// His place

export const isReady = ({ state: { lineups } }: Player): boolean =>
  TEAMS.every((type) => lineups[`${type}_${DEFENCE}`]?.owarlist.length);

/** Who was prepared for the contest has set his defence. */
export function prepare(player: Player): void {
  if (player.state.ore.begins === 1 || isReady(player)) return;
  deal(player, TEAMS.length).forEach((team, i) => saveLineup(player, { battle_type: TEAMS[i]!, ad_type: DEFENCE, ...team }));
}

/** Where the player stands. Who comes for the first time gets a spot from a guard. */
export function enter(player: Player): Holder {
  needContest(player.world);
  const own = holderOf(player.world, uidOf(player));
  if (own) return own;
  if (!takesPart(player)) refuse(Refused.CLOSED);
  if (!isReady(player)) refuse(Refused.NO_DEFENCE);
  const { world } = player, spot = freeIn(world, keptOf(player).begins), near = matesIn(player, spot.tier);
  const holder = settle(world, uidOf(player), spot);
  for (const mate of near) tellTier(mate);
  return holder;
}

/** Who plays among his mates in these tiers. What they have of each other changes with his place: what they have until now is counted. */
export function matesIn(player: Player, ...tiers: readonly number[]): Player[] {
  const { world } = player, guild = guildOf(player);
  return (guild ? playersOf(world, guild) : []).filter((mate) => {
    const holder = mate !== player && holderOf(world, uidOf(mate)), isNear = !!holder && tiers.includes(holder.tier);
    if (isNear) gather(world, holder);
    return isNear;
  });
}

/** The player sees how he stands now. */
export function tellTier(player: Player): void {
  const own = holderOf(player.world, uidOf(player));
  if (own) player.push(1246, tierTold(player, own));
}

/** Pays what he has gathered and not got yet. */
export function pay(player: Player): void {
  const holder = holderOf(player.world, uidOf(player));
  if (!holder) return;
  const count = gather(player.world, holder) - holder.paid;
  holder.paid += count;
  if (count > 0) giveRewards(player, [{ tagtype: 'orecoin', count }]);
}

/** Each full hour on a spot is paid. */
export function payHours(player: Player): void {
  const { world } = player, holder = holderOf(world, uidOf(player)), hours = Math.floor((world.now - (holder?.since ?? 0)) / HOUR);
  if (!holder || hours <= holder.hours) return;
  holder.hours = hours;
  pay(player);
}

export function tierTold(player: Player, holder: Holder): sent.ore_battle.S2c_TierInfo {
  const { occupied, plundered, bought, aided } = today(player), { world } = player;
  return {
    tier_cnt: holder.tier, area_no: holder.area, occ_cnt: OCCUPATIONS + bought - occupied, barry_cnt: PLUNDERS - plundered, buy_cnt: bought,
    aid_cnt: aided, club_index: bonusLevel(world, holder), ore_grade: numberOf(player, 'OreGrade'),
    tierrolecnt: [...matesOf(world, holder.uid)].map(([tier_cnt, role_cnt]) => ({ tier_cnt, role_cnt })),
  };
}

// His title

export const titleLift = lifts((player) => {
  const { AttrNo = 0 } = tables.OreBattleGrade[numberOf(player, 'OreGrade')] ?? {};
  return { add: tables.OreBattleAttr[AttrNo] ?? {} };
});

/** Has he won what the next grade asks for? */
export function mayRise(player: Player): boolean {
  const { chap, pass } = progress(player), next = tables.OreBattleGrade[numberOf(player, 'OreGrade') + 1];
  const [ChapterNo = 0, GateNo = 0] = next?.NeedExp.split('_').map(Number) ?? [];
  return !!next && hasPassed(chap, pass, { ChapterNo, GateNo });
}

export const showRise = (player: Player): void => showRedTip(player, Red.TITLE, mayRise(player));
