/*
 * Runs the battles of the ore contest: taking a higher spot, plundering its holder, and avenging
 * an own loss or that of a guild mate. open checks the request, sets up a battle for each team and
 * keeps them as the player's match; begin must get the same request again, checks it once more and
 * lets the teams fight. The first outcome is stored in the match, and only then does fought change
 * places, counters and rewards. A repeat shows the stored outcome and pays nothing.
 */
import type { ore_battle, sent } from '../../../build/types/messages';
import { BattleState, ORE_TEAMS, OreConst } from '../../../src/pve/ore/OreConst';
import { hasPassed, isPlunderTime } from '../../../src/pve/ore/oreRules';
import { ASSIST } from '../../../src/records/places';
import { drawReward, giveRewards, type Reward } from '../../bag/rewards';
import { display, find, startAgain } from '../../battle/battles';
import { LONG_BATTLE } from '../../battle/draw';
import type { Lineup } from '../../battle/Lineup';
import { fights, lastTeams } from '../../battle/modes';
import { areApart, type Chosen } from '../../battle/own';
import { watchUntilLost } from '../../battle/watched';
import { tables } from '../../data';
import { nameOf, uidOf } from '../../guild/guilds';
import type { Player } from '../../Player';
import { progress } from '../foreign';
import { refuse } from '../../Refusal';
import { checkSpot, defenceOf, tellAreas } from './areas';
import { areMates, bonusLevel, gather, guardsOf, type Holder, holderAt, holderOf, rowOf, settle, type Spot } from './contest';
import { enter, keptOf, matesIn, needContest, pay, Refused, tellTier, tierTold, today } from './own';
import { answer, encounter, endRequest, helped, lose, midnight, report, requestFor, State, SUFFERS } from './records';

type Asked = ore_battle.C2s_Display;

/** So long a player is spared by the one who has plundered him. */
const SPARED = 600;
const GUARD = '守柱灵';

/** A battle that is open: what it is for, against whom, and what it has brought. */
interface Match {
  /**
   * Kept so that begin can tell whether it is asked about the same target.
   */
  readonly asked: Asked;
  /** 0 for guards. */
  readonly foe: number;
  /**
   * In the order of ORE_TEAMS; begin pairs them with the chosen teams by position.
   */
  readonly fids: readonly string[];
  /**
   * Unset until the battle has been counted. Once set, it keeps a repeated begin from counting it
   * again.
   */
  finish?: sent.ore_battle.S2c_Finish;
}

/**
 * One match for each player: opening another replaces the one before, which can then no longer be
 * begun.
 */
const matches = new WeakMap<Player, Match>();

const spotOf = ({ tier_cnt: tier, area_no: area, ore_index: index }: Asked): Spot => ({ tier, area, index });

/** Refuses what nobody may do there; answers who stands against the player. */
function check(player: Player, asked: Asked): number {
  needContest(player.world);
  // Aid branches off before the spot is checked, because it may come with tier, area and index 0,
  // which checkSpot would refuse.
  if (asked.battle_state === BattleState.AID) return checkAid(player, asked);
  const { world } = player, own = enter(player), spot = spotOf(asked), holder = holderAt(world, spot), counts = tierTold(player, own);
  // Has to precede the reading of the tier's row, which is taken as present further down.
  checkSpot(world, spot);
  const { chap, pass } = progress(player);
  if (!hasPassed(chap, pass, rowOf(world, spot.tier)!)) refuse(Refused.LOCKED);
  const isPlunder = asked.battle_state === BattleState.PLUNDER;
  if (spot.tier > own.tier + OreConst.TIER_SHOW_TOP_NUM) refuse(isPlunder ? Refused.TOO_HIGH : Refused.TOO_HIGH_YET);
  if (isPlunder) {
    checkPlunder(player, holder);
    if (counts.barry_cnt <= 0) refuse(Refused.PLUNDERED);
  } else if (asked.battle_state !== BattleState.OCCUPY) refuse(Refused.NO_KIND);
  else if (spot.tier <= own.tier) refuse(Refused.NOT_HIGHER);
  else if (counts.occ_cnt <= 0) refuse(Refused.OCCUPIED);
  // 0 stands for guards. begin compares this answer with the foe of the match to notice that the
  // holder has changed.
  return holder?.uid ?? 0;
}

function checkPlunder(player: Player, holder: Holder | undefined) {
  const { world } = player, own = uidOf(player);
  // Guards have nothing to take, and holders in tier 1 cannot be plundered.
  if (!holder || holder.uid === own || holder.tier === 1) return refuse(Refused.SAFE);
  const { uid } = holder, victim = world.role(uid);
  if (!isPlunderTime(tables.OreBattleBase, world.now, midnight(world))) refuse(Refused.HOURS);
  if (areMates(world, own, uid)) refuse(Refused.MATE);
  // Counted by pair: others may still plunder him meanwhile.
  if ((keptOf(player).spared[uid] ?? 0) > world.now) refuse(Refused.SPARED);
  if (victim && keptOf(victim).suffered >= SUFFERS) refuse(Refused.SUFFERED);
  // gather first books the yield up to now. What is not yet paid must cover a whole plunder: with
  // AddBarry 20, 50 gathered and 35 paid leave 15, which is refused.
  return gather(world, holder) - holder.paid >= rowOf(world, holder.tier)!.AddBarry || refuse(Refused.POOR);
}

/** Revenge for an own report, or aid for a mate. */
function checkAid(player: Player, { aid_index = 0, b_uid = 0 }: Asked): number {
  if (!holderOf(player.world, uidOf(player))) refuse(Refused.AID_ELSEWHERE);
  if (b_uid !== uidOf(player)) {
    // The daily limit holds for helping mates; revenge for an own report is not counted.
    if (today(player).aided >= tables.OreBattleBase.DefAidCnt) refuse(Refused.AIDS_USED);
    return requestFor(player, aid_index, b_uid).foe;
  }
  // For revenge, aid_index carries the number of the own report, not that of a request.
  const { by, log_state } = keptOf(player).reports.find(({ log_index }) => log_index === aid_index) ?? refuse(Refused.NO_AID);
  return (log_state === State.OPEN && by) || refuse(Refused.AIDED);
}

export const battles = fights({ [ORE_TEAMS[0]]: { teams: ORE_TEAMS } });

/** Opens the line-up, a battle for each team: all of them must be won. */
export function open(player: Player, asked: Asked): sent.battle.S2c_display[] {
  // check has to run first: it refuses aid from somebody without a place and enters the others, so
  // that a holder can be relied on here.
  const { world } = player, foe = check(player, asked), own = holderOf(world, uidOf(player))!;
  const teams: readonly Lineup[] = foe ? defenceOf(world, foe) : guardsOf(spotOf(asked)), proposed = lastTeams(player, ORE_TEAMS);
  // The bonus of the player's own guild in his own tier, not in the one he attacks. Without a row
  // for his level there is no lift.
  const bonus = tables.OreBattleBonuses[rowOf(world, own.tier)!.BonusesNo]![bonusLevel(world, own)];
  const common = {
    name: foe ? nameOf(world, foe) : GUARD, buffs: [LONG_BATTLE], byServer: true, needsAll: true, prize: [],
    ...(bonus && { lift: tables.OreBattleAttr[bonus.AttrNo]! }),
  };
  // Guards and holders both bring two teams, one for each type; a missing one would break here.
  const dinfo = ORE_TEAMS.map((type, i) => display(player, type, { ...common, lineup: teams[i]! }, [], proposed[i]));
  matches.set(player, { asked, foe, fids: dinfo.map(({ fid }) => fid) });
  return dinfo;
}

/**
 * Requests arrive as new objects, so their fields are compared. A field left out the first time
 * must be left out again.
 */
const isSame = (one: Asked, other: Asked) =>
  one.battle_state === other.battle_state && one.tier_cnt === other.tier_cnt && one.area_no === other.area_no &&
  one.ore_index === other.ore_index && one.aid_index === other.aid_index && one.b_uid === other.b_uid;

/** The teams fight until one has lost. Said twice, the player sees the same battle again, and it changes nothing. */
export function begin(player: Player, asked: Asked, chosen: readonly Chosen[]): void {
  const match = matches.get(player) ?? refuse(Refused.OVER), all = match.fids.map((fid) => find(player, fid));
  if (!isSame(match.asked, asked)) refuse(Refused.OVER);
  // Somebody else may have come first.
  if (!match.finish && check(player, asked) !== match.foe) refuse(Refused.OVER);
  // A refusal here comes before anything is fought or counted, so the match stays open for another
  // choice.
  if (!areApart(player, chosen)) refuse(9005);
  // chosen must hold an entry for each battle. An assist_id of 0 means no helper, and the field is
  // then left out.
  all.forEach(({ fid }, i) => {
    const { owarlist, assist_id = 0 } = chosen[i]!, assist = assist_id ? { own_assist: { hero_id: assist_id, pos: ASSIST } } : {};
    startAgain(player, { fid, owarlist: [...owarlist], ...assist } as sent.battle.S2c_display);
  });
  watchUntilLost(player, all);
  // isFirst has to be read before the next line sets finish. A battle that was not reached has no
  // result and is not listed: if the first team loses, finish_info holds one fid.
  const isFirst = !match.finish, finish_info = all.filter(({ isWon }) => isWon !== undefined).map(({ fid }) => ({ fid }));
  // On a repeat the right side is not evaluated, so fought does not run again. A battle without a
  // result counts as not won.
  const finish = (match.finish ??= { ...fought(player, match, all.every(({ isWon }) => isWon)), finish_info });
  player.push(asked.battle_state === BattleState.AID ? 1588 : 1247, finish);
  tellTier(player);
  // Two areas may have changed: the one attacked, and the one the player came from, where the
  // former holder now stands.
  if (isFirst) tellAreas(player.world, spotOf(asked), { tier: finish.s_tier_cnt!, area: finish.s_area_no! });
}

/** What a battle has changed. */
function fought(player: Player, { asked, foe }: Match, isWon: boolean): sent.ore_battle.S2c_Finish {
  // The place before the battle, taken before occupy replaces the holders. Unless a spot is won,
  // start and end are the same.
  const { battle_state } = asked, before = { ...holderOf(player.world, uidOf(player))! }, used = today(player);
  // These tries are used up even by a lost battle, whereas help for a mate counts only when won.
  if (battle_state === BattleState.OCCUPY) used.occupied++;
  if (battle_state === BattleState.PLUNDER) used.plundered++;
  let after = before, rinfo: Reward[] = [];
  if (isWon && battle_state === BattleState.OCCUPY) after = occupy(player, spotOf(asked));
  if (isWon && battle_state === BattleState.PLUNDER) rinfo = plunder(player, foe);
  if (isWon && battle_state === BattleState.AID) rinfo = aid(player, asked);
  const places = { s_tier_cnt: before.tier, s_area_no: before.area, e_tier_cnt: after.tier, e_area_no: after.area };
  return { result: isWon ? 1 : 0, battle_state, ...places, rinfo };
}

/** The player moves up, and who was there takes the place that he leaves. */
function occupy(player: Player, spot: Spot): Holder {
  const { world } = player, { oreWar } = world.state, uid = uidOf(player), old = holderOf(world, uid)!;
  // Gathered before the move, while the player still counts in his old tier.
  const other = holderAt(world, spot), victim = other && world.role(other.uid), near = matesIn(player, old.tier, spot.tier);
  // settle starts a new holder with got, paid and hours at 0, so both players are paid for their
  // old places first.
  pay(player);
  if (victim) pay(victim);
  // Both leave the list before they are settled again, as settle only appends; otherwise a search
  // would still find the old place first.
  oreWar.holders = oreWar.holders.filter((one) => one !== old && one !== other);
  const now = settle(world, uid, spot);
  // If guards were beaten, nobody moves down and the place left behind falls to guards again.
  if (other) settle(world, other.uid, old);
  if (victim) {
    report(victim, `${nameOf(world, uid)}占领了您的圣柱，您退到了更低的境界。`);
    tellTier(victim);
  }
  // The victim may be a mate by the time he is told, but he has had his message above.
  for (const mate of near) if (mate !== victim) tellTier(mate);
  encounter(player);
  return now;
}

function plunder(player: Player, foe: number): Reward[] {
  const { world } = player, holder = holderOf(world, foe)!, victim = world.role(foe);
  const { AddBarry, BarryReward } = rowOf(world, holder.tier)!;
  // A made-up holder has no role and no reports; his store simply shrinks. He starts with four
  // plunders and a little more.
  if (victim) lose(victim, holder, uidOf(player));
  else holder.got -= AddBarry;
  // A plunder at 1000 spares him until 1600; from that second on he may be plundered again by the
  // same player.
  keptOf(player).spared[foe] = world.now + SPARED;
  const rewards = [...drawReward(BarryReward), { tagtype: 'orecoin', count: AddBarry }];
  giveRewards(player, rewards);
  return rewards;
}

function aid(player: Player, { aid_index = 0, b_uid = 0 }: Asked): Reward[] {
  if (b_uid === uidOf(player)) {
    // The request to the guild ends first, so that no mate answers a report which is already
    // avenged.
    endRequest(player, aid_index);
    return answer(player, aid_index, State.AVENGED);
  }
  today(player).aided++;
  const rewards = helped(player, requestFor(player, aid_index, b_uid));
  giveRewards(player, rewards);
  return rewards;
}
