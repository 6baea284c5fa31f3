import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { dayAt, dayStart } from '../../../src/framework/util/seconds';
import { isPlunderTime } from '../../../src/pve/ore/oreRules';
import { asText } from '../../../src/framework/util/TextFlowMaker';
import { Channel } from '../../../src/social/chat/ChatConst';
import { drawReward, giveRewards, type Reward, showRewards } from '../../bag/rewards';
import { alike } from '../../battle/foes';
import { tables } from '../../data';
import { type Guild, guildOf, madeUpOf, memberOf, nameOf, needGuild, ofGuild, playersOf, uidOf } from '../../guild/guilds';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { meet } from '../../pvp/knockout';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { say } from '../../social/chat';
import type { World } from '../../World';
import { areMates, clubOf, gather, type Holder, holderOf, rowOf } from './contest';
import { darken, type Kept, keptOf, Red, Refused } from './own';
import { personTold } from './ranks';

/** How a report can be answered: aid and revenge, helped, avenged, or not at all. */
export const State = { OPEN: 1, HELPED: 2, AVENGED: 3, WORDS: 5 } as const;
const TAKEN = 4;
const Type = { REPORT: 1, AID: 2, MEET: 3 } as const;
const FIGHT = 3;

const MOST = 30;
/** So often somebody is plundered in a contest, with such a rest after each attack. */
export const SUFFERS = 5;
const REST = 180;
const ASK_REST = 60;
const AID_REWARD = 11050;
const FINDS = [
  [11051, '在圣柱下的石缝中发现了一处灵泉'], [11052, '救下一只受伤的灵鹤，它衔来谢礼'], [11053, '拾得一位前辈遗落的行囊'],
] as const;

export const midnight = ({ now }: World): number => dayStart(dayAt(now));

/** A request for aid in a guild. */
interface Request {
  index: number;
  at: number;
  /** Who asks, for which of his reports, and against whom. */
  by: number;
  report: number;
  foe: number;
  isDone: boolean;
}

declare module '../../guild/guilds' {
  interface Parts {
    oreAid: { round: number; last: number; list: Request[] };
  }
}
const aidOf = ofGuild('oreAid', () => ({ round: -1, last: 0, list: [] }));

/** The requests of the contest that runs. */
function requestsOf(world: World, guild: Guild) {
  const aid = aidOf(guild), { round } = world.state.oreWar;
  return aid.round === round ? aid : Object.assign(aid, { round, list: [] });
}

// Reports

const reportsTold = (player: Player): sent.ore_battle.S2c_Report =>
  ({ report_type: Type.REPORT, report_info: keptOf(player).reports });

/** Writes it into his record, and shows it to him. `more` says whom it is about. */
export function report(player: Player, log_msg: string, log_state: number = State.WORDS, more: Partial<Kept> = {}): Kept {
  const own = keptOf(player), made = { log_index: ++own.last, log_time: player.world.now, log_msg, log_state, ...more };
  own.reports = [made, ...own.reports].slice(0, MOST);
  player.push(1265, reportsTold(player));
  showRedTip(player, Red.REPORT, true);
  return made;
}

const named = (world: World, uid: number) => `|C=0xbb6c22&T=${asText(nameOf(world, uid))}|`;

/** Somebody has plundered what the player has gathered, and was not paid yet. */
export function lose(player: Player, holder: Holder, by: number): void {
  const { world } = player, own = keptOf(player), { AddBarry } = rowOf(world, holder.tier)!;
  const sub_barry = Math.min(AddBarry, gather(world, holder) - holder.paid);
  holder.got -= sub_barry;
  own.suffered++;
  const words = `${named(world, by)}掠夺了您的圣柱，您损失了${sub_barry}圣柱币。`;
  report(player, words, State.OPEN, { by, r_name: nameOf(world, by), sub_barry });
}

/** Every few minutes somebody whom nobody plays tries the player's defence. In the lowest tier everybody is safe. */
export function attack(player: Player): void {
  const { world } = player, own = keptOf(player), holder = holderOf(world, uidOf(player)), { now } = world;
  if (!holder || holder.tier === 1 || own.suffered >= SUFFERS || !isPlunderTime(tables.OreBattleBase, now, midnight(world))) return;
  own.attacked ||= holder.since;
  if (now - own.attacked < REST || gather(world, holder) <= holder.paid) return;
  own.attacked = now;
  const by = alike(player, now).find(({ uid }) => !areMates(world, holder.uid, uid))!, seed = random.whole(1, 2 ** 30);
  const sides = [{ id: by.uid, power: by.power }, { id: holder.uid, power: numberOf(player, 'CamAttackScore') }] as const;
  if (meet(seed, sides).winner === 0) lose(player, holder, by.uid);
  else report(player, `${named(world, by.uid)}前来掠夺您的圣柱，被您的防守阵容击退。`);
}

// Aid

function toldAid(world: World, { index, at, by, foe }: Request): sent.ore_battle.Aid {
  const club = clubOf(world, foe);
  return {
    aid_index: index, aid_time: at, b_uid: by, b_name: nameOf(world, by), reward: drawReward(AID_REWARD),
    ...personTold(world, foe),
    ...(club && { club_name: club.name }),
  };
}

function aidsTold(player: Player): sent.ore_battle.S2c_Report {
  const { world } = player, guild = guildOf(player), { list } = guild ? requestsOf(world, guild) : { list: [] };
  // Who has left the guild is not helped any more.
  const open = list.filter(({ isDone, by }) => !isDone && memberOf(guild!, by));
  return { report_type: Type.AID, aid_info: open.map((one) => toldAid(world, one)) };
}

/** Does a mate ask? */
const showAids = (player: Player, { aid_info = [] } = aidsTold(player)) =>
  showRedTip(player, Red.AID, aid_info.some(({ b_uid }) => b_uid !== uidOf(player)));

/** All members see the requests of their guild. */
function tellAids(world: World, guild: Guild): void {
  for (const member of playersOf(world, guild)) {
    const told = aidsTold(member);
    member.push(1265, told);
    showAids(member, told);
  }
}

/** Who was away when a contest ended still sees its red points. */
export function forget(player: Player): void {
  if (player.state.ore.round === player.world.state.oreWar.round) return;
  keptOf(player);
  darken(player);
  showAids(player);
}

/** Who asks again for the same report renews his request: it is answered once. */
function request(world: World, guild: Guild, by: number, foe: number, no: number): Request {
  const aid = requestsOf(world, guild), before = aid.list.find((one) => one.by === by && one.report === no && !one.isDone);
  const made = before ?? { index: ++aid.last, at: world.now, by, foe, report: no, isDone: false };
  made.at = world.now;
  aid.list = [made, ...aid.list.filter((one) => one !== made)].slice(0, MOST);
  tellAids(world, guild);
  return made;
}

export function askForAid(player: Player, no: number): void {
  const { world } = player, own = keptOf(player), guild = needGuild(player), uid = uidOf(player);
  const { by, log_state, r_name = '' } = own.reports.find(({ log_index }) => log_index === no) ?? refuse(Refused.NO_AID);
  if (log_state !== State.OPEN || !by) refuse(Refused.AIDED);
  if (world.now - own.asked < ASK_REST) refuse(Refused.ASKED);
  own.asked = world.now;
  const { index } = request(world, guild, uid, by, no);
  const words = `|C=0x000000&T=我的圣柱遭到${asText(r_name)}掠夺，请求支援！|`;
  say(player, Channel.GUILD, `${words}|C=0xfe883a&T=[前往援助]&H=aid:${FIGHT}_${index}_${uid}|`);
}

/** A mate whom nobody plays asks too, where nobody else does. */
export function matesAsk(player: Player): void {
  const { world } = player, guild = guildOf(player), [mate] = guild ? madeUpOf(guild).filter(({ uid }) => holderOf(world, uid)) : [];
  if (!guild || !mate || requestsOf(world, guild).list.length) return;
  request(world, guild, mate.uid, alike(player, mate.uid).find(({ uid }) => !areMates(world, mate.uid, uid))!.uid, 0);
}

/** The request that a player would answer, or refuses him. */
export function requestFor(player: Player, index: number, by: number): Request {
  const { world } = player, { list } = requestsOf(world, needGuild(player));
  const found = list.find((one) => one.index === index && one.by === by);
  if (!areMates(world, uidOf(player), by)) refuse(Refused.NO_MATE);
  const { isDone } = found ?? refuse(Refused.NO_AID);
  if (isDone) refuse(Refused.HELPED);
  return found!;
}

/** What was lost comes back, and nobody can answer the report again. */
export function answer(player: Player, no: number, state: number): Reward[] {
  const made = keptOf(player).reports.find(({ log_index }) => log_index === no);
  if (made?.log_state !== State.OPEN) return [];
  const back = [{ tagtype: 'orecoin', count: made.sub_barry ?? 0 }];
  made.log_state = state;
  giveRewards(player, back);
  player.push(1265, reportsTold(player));
  return back;
}

/** Somebody has helped: he gets his reward, and the other one hears of it. */
export function helped(player: Player, one: Request): Reward[] {
  const { world } = player, asker = world.role(one.by);
  one.isDone = true;
  if (asker) {
    answer(asker, one.report, State.HELPED);
    report(asker, `帮派成员${named(world, uidOf(player))}为您夺回了被掠夺的圣柱币。`);
  }
  tellAids(world, needGuild(player));
  return drawReward(AID_REWARD);
}

/** Revenge, or aid that was given, ends the request of that report too. */
export function endRequest(player: Player, no: number): void {
  const { world } = player, guild = guildOf(player), { list } = guild ? requestsOf(world, guild) : { list: [] };
  const own = list.find(({ by, report: of }) => by === uidOf(player) && of === no);
  if (!guild || !own || own.isDone) return;
  own.isDone = true;
  tellAids(world, guild);
}

// Encounters

const meetsTold = (player: Player): sent.ore_battle.S2c_Report =>
  ({ report_type: Type.MEET, event_info: keptOf(player).met, reward: keptOf(player).found });

/** Who climbs finds something now and then. */
export function encounter(player: Player): void {
  const own = keptOf(player), [no, log_msg] = random.pick(FINDS)!;
  if (own.met.length && random.next() < 0.5) return;
  own.met = [{ log_time: player.world.now, log_msg: `${log_msg}。`, log_state: 0 }, ...own.met].slice(0, MOST);
  own.found = [...own.found, ...drawReward(no)];
  player.push(1265, meetsTold(player));
  showRedTip(player, Red.MEET, true);
}

export function takeFound(player: Player): void {
  const own = keptOf(player);
  if (!own.found.length) refuse(Refused.NOTHING);
  showRewards(player, own.found);
  own.found = [];
  own.met = own.met.map((one) => ({ ...one, log_state: TAKEN }));
  showRedTip(player, Red.MEET, false);
}

/** The records of a type. Who has read reports and requests knows them. */
export function recordsTold(player: Player, type: number): sent.ore_battle.S2c_Report {
  if (type === Type.MEET) return meetsTold(player);
  showRedTip(player, type === Type.AID ? Red.AID : Red.REPORT, false);
  return type === Type.AID ? aidsTold(player) : reportsTold(player);
}
