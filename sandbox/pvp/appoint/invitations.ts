import type { sent } from '../../../build/types/messages';
import { DAY, dayAt, dayStart, HOUR, MINUTE, nextAt } from '../../../src/framework/util/seconds';
import { followsClock } from '../../activity/calendar';
import { give, owed } from '../../bag/bag';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { showRedTip } from '../../main/redTips';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { gameDay, ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf, setNumber } from '../../role/role';
import { slice } from '../../slice';
import type { World } from '../../World';
import { powerOf } from '../arena/fights';
import { meet } from '../knockout';
import { sayingOf } from '../peak/set';
import { holderOf, LAST } from '../platform/field';
import { runs } from '../platform/season';
import { chosenFor } from '../replays';

declare module '../../slice' {
  interface State {
    appoint: {
      /** How many invitations the player has sent that day. */
      day: number;
      sent: number;
      /** The number of the last one, and all of the last days, the latest first. */
      last: number;
      invitations: Invitation[];
      /** How many rivals have answered him. */
      answers: number;
      /** The last day on which others have invited him. */
      invited: number;
      /** Lots that he has not drawn, and whether something has changed since he looked at the invitations. */
      lots: number;
      isNews: boolean;
      /** Whom he has liked, by the match, and the matches that he keeps, the latest first. */
      liked: Record<string, number>;
      kept: number[];
    };
  }
}

export const State = { WAITS: 1, AGREED: 2, REFUSED: 3, FOUGHT: 4 } as const;

export interface Invitation {
  readonly id: number;
  readonly uid: number;
  /** Has the player sent it? */
  readonly isOwn: boolean;
  readonly type: number;
  readonly time: number;
  state: number;
  /** When the match is fought, and then who has won each of its games: 0 is who has invited. */
  at?: number;
  games?: readonly (0 | 1)[];
}

export const appoint = slice('appoint', () => ({
  day: 0, sent: 0, last: 0, invitations: [], answers: 0, invited: 0, lots: 0, isNews: false, liked: {}, kept: [],
}));

export const APPOINTED = 159;
export const Code = {
  NO_PLACE: 5170, TOO_MANY: 5171, FULL: 5172, RIVAL_FULL: 5173, INVITED: 5174, GONE: 5175, NO_MATCH: 5176, LIKED: 5177, NO_LOT: 5178,
} as const;
const Red = { WAITS: 41601, NEWS: 41605, LOT: 41603 } as const;

const FIGHT = 19 * HOUR + 55 * MINUTE;
const SHOWN = 20 * HOUR;
const MOST_DAYS = 7;
/** A rival thinks so many seconds, and each so manieth refuses. */
const THINKS = 10;
const REFUSES = 4;
const GUESTS = 2;
/** Those around the player's place can be invited. */
const AROUND = 15;

/** When the matches of a day are fought. */
export const fightOn = (day: number): number => dayStart(day) + FIGHT;
/** The day whose matches were published last. */
export const publishedDay = ({ now }: Pick<World, 'now'>): number => dayAt(now - SHOWN);

// For the developers: "phase appoint fight" turns the clock on to the next fights, "phase appoint hall" to when they are shown.
followsClock('appoint', { fight: ({ now }) => nextAt(now, FIGHT), hall: ({ now }) => nextAt(now, SHOWN) });

export const placeOf = ({ state: { cloudLadder } }: Player): number => cloudLadder.rank;

/** Those that wait for an answer, or for their fight. */
const coming = ({ state: { appoint: own } }: Player) =>
  own.invitations.filter(({ state }) => state === State.WAITS || state === State.AGREED);

/** How many fights he has before him. Who has only been asked has none yet. */
const busy = (player: Player) => coming(player).filter(({ isOwn, state }) => isOwn || state === State.AGREED).length;

/** How many matches a rival has besides. */
const busyness = ({ world }: Player, uid: number) => (uid + dayAt(world.now)) % (tables.LaunchBattleBase.RoleBattleCnt + 1);

const toldPerson = ({ uid, name, photo, grade, headFrame: headfram, serverId: server_id, power: all_score }: Person) =>
  ({ uid, name, photo: `${photo}`, grade, headfram, server_id, server_name: serverName(server_id), all_score });

export const toldInvitation = (player: Player, { id, uid, isOwn, type, time, state }: Invitation): sent.launch_battle.Invitation => ({
  index_id: id, is_launch: isOwn, set_state: state, launch_type: type, launch_time: time,
  role_info: { ...toldPerson(personOf(uid)), platform_msg: sayingOf(player, uid).actmsg },
});

function toldRival(player: Player, rank: number): sent.launch_battle.LaunchRole[] {
  const person = holderOf(player, rank);
  if (!person) return [];
  const isInvited = coming(player).some(({ uid }) => uid === person.uid);
  return [{ ...toldPerson(person), rank, battle_state: isInvited ? 1 : 0, battle_cnt: busyness(player, person.uid) + Number(isInvited) }];
}

/** Whom the player can invite: those around him, or the last ones where he has no place. */
export function rivalsOf(player: Player): sent.launch_battle.LaunchRole[] {
  const first = Math.max(1, Math.min(placeOf(player) || LAST, LAST - AROUND) - AROUND);
  return Array.from({ length: 2 * AROUND + 1 }, (_, i) => first + i).flatMap((rank) => toldRival(player, rank));
}

/** The player's place in the line of his matches, and what waits for him. */
export function look(player: Player): void {
  const { world, state: { appoint: own } } = player, count = busy(player), isOpen = runs(world);
  if (numberOf(player, 'LaunchBattleCnt') !== count) setNumber(player, 'LaunchBattleCnt', count);
  showRedTip(player, Red.WAITS, isOpen && coming(player).some(({ isOwn, state }) => !isOwn && state === State.WAITS));
  showRedTip(player, Red.NEWS, isOpen && own.isNews);
  showRedTip(player, Red.LOT, isOpen && own.lots > 0);
}

function note(player: Player, uid: number, type: number, isOwn: boolean, time: number): Invitation {
  const { appoint: own } = player.state, one: Invitation = { id: ++own.last, uid, isOwn, type, time, state: State.WAITS };
  own.invitations.unshift(one);
  return one;
}

export function invite(player: Player, uid: number, type: number): void {
  const own = turn(player), { MaxBattleCnt, RoleBattleCnt, NeedItemNo, NeedItemCnt } = tables.LaunchBattleBase;
  const rival = rivalsOf(player).find((one) => one.uid === uid);
  if (!runs(player.world) || !placeOf(player)) refuse(Code.NO_PLACE);
  if (!rival || !tables.LaunchBattleType[type]) refuse(Code.GONE);
  if (rival.battle_state) refuse(Code.INVITED);
  if (own.sent >= MaxBattleCnt) refuse(Code.TOO_MANY);
  if (busy(player) >= RoleBattleCnt) refuse(Code.FULL);
  if (rival.battle_cnt >= RoleBattleCnt) refuse(Code.RIVAL_FULL);
  spend(player, [{ tagtype: 'item', no: NeedItemNo, count: NeedItemCnt }]);
  own.sent++;
  note(player, uid, type, true, player.world.now);
  player.push(2807, { role_info: toldRival(player, rival.rank)[0]! });
  look(player);
}

/** The player answers an invitation. */
export function answer(player: Player, id: number, agrees: boolean): Invitation {
  const isMeant = (one: Invitation) => one.id === id && !one.isOwn && one.state === State.WAITS;
  const one = turn(player).invitations.find(isMeant) ?? refuse(Code.GONE);
  if (agrees && busy(player) >= tables.LaunchBattleBase.RoleBattleCnt) refuse(Code.FULL);
  one.state = agrees ? State.AGREED : State.REFUSED;
  if (agrees) one.at = nextAt(player.world.now, FIGHT);
  look(player);
  return one;
}

/** A rival has made up his mind. Of one who refuses the invitation comes back. */
function decide(player: Player, one: Invitation) {
  const { NeedItemNo, NeedItemCnt } = tables.LaunchBattleBase, { appoint: own } = player.state;
  one.state = ++own.answers % REFUSES ? State.AGREED : State.REFUSED;
  own.isNews = true;
  if (one.state === State.AGREED) one.at = nextAt(one.time + THINKS, FIGHT);
  else owed(player, () => give(player, NeedItemNo, NeedItemCnt));
  player.push(2791, { record_info: toldInvitation(player, one) });
  const rival = rivalsOf(player).find(({ uid }) => uid === one.uid);
  if (rival) player.push(2807, { role_info: rival });
}

function fight(player: Player, one: Invitation) {
  const { isOwn, uid, type, id } = one, chosen = chosenFor(player, APPOINTED, isOwn ? 1 : 2);
  const me = { id: numberOf(player, 'Uid'), power: powerOf(player, chosen) };
  const rival = { id: uid, power: personOf(uid).power }, { Games } = tables.LaunchBattleType[type]!;
  one.games = meet(id, isOwn ? [me, rival] : [rival, me], Games).battles;
  one.state = State.FOUGHT;
  player.state.appoint.lots++;
  player.push(2765, { record_info: toldInvitation(player, one) });
}

/** Two rivals a day invite who stands on the ladder. */
function welcome(player: Player) {
  const { world, state: { appoint: own } } = player, today = gameDay(world), place = placeOf(player);
  if (own.invited === today || !place || !runs(world)) return;
  own.invited = today;
  const known = coming(player).map(({ uid }) => uid), rivals = rivalsOf(player).filter(({ uid }) => !known.includes(uid));
  const kinds = Object.keys(tables.LaunchBattleType).map(Number);
  for (let i = 0; i < GUESTS; i++) {
    const { uid } = rivals[(today * 7 + i * 11) % rivals.length]!;
    const one = note(player, uid, kinds[(today + i) % kinds.length]!, false, world.now - i * 60);
    player.push(2765, { record_info: toldInvitation(player, one) });
  }
}

/** What has happened by now: answers, fights, and what is forgotten. */
export function turn(player: Player) {
  const { world } = player, own = ofToday(player.state.appoint, world, { sent: 0 });
  const isOver = ({ isOwn, state, time }: Invitation) => !isOwn && state === State.WAITS && gameDay({ now: time }) < gameDay(world);
  own.invitations = own.invitations.filter((one) => !isOver(one) && (one.state === State.AGREED || one.time > world.now - MOST_DAYS * DAY));
  for (const one of own.invitations) {
    if (one.isOwn && one.state === State.WAITS && one.time + THINKS <= world.now) decide(player, one);
    if (one.state === State.AGREED && one.at! <= world.now) fight(player, one);
  }
  welcome(player);
  return own;
}

/** Those that are still to be answered or fought, or all of the last days. */
export const invitationsOf = (player: Player, isToday: boolean): Invitation[] =>
  isToday ? coming(player) : player.state.appoint.invitations;

/** So long a rival thinks. */
export const THINKS_MS = 1000 * THINKS;
