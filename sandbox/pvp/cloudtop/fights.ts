/*
 * Fights for places on the ladder, in both directions. A challenge passes through foeAt, which
 * checks whether it is allowed and ties the battle to ended; a victory there may move the player
 * up. defend works the other way and decides the attacks that fell due while nobody looked. Both
 * ways end in move and remember, so the place, the change still to be told and the records stay in
 * step.
 */
import type { sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { ASSIST } from '../../../src/records/places';
import { display, find, sentLast, startAgain } from '../../battle/battles';
import { against, type Foe } from '../../battle/foes';
import type { Chosen } from '../../battle/own';
import { fought, outcome, watch } from '../../battle/watched';
import { tables } from '../../data';
import { OWN_SERVER } from '../../login/servers';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { showRedTip } from '../../main/redTips';
import { powerOf } from '../arena/fights';
import { meet } from '../knockout';
import { holderOf, LAST, takePlace } from '../platform/field';
import { runs } from '../platform/season';
import { matchFid } from '../replays';
import { climbOf, leftOf, mayClimb } from './ladder';

export const CLOUDS = 155;
const TOP = 3;
const MOST_RECORDS = 30;
/** What was sent to a client is there by then. */
const ARRIVAL_MS = 3000;
/** Somebody tries to take his place every so many hours; so many attempts at most are made up for after a time away. */
const PAUSE = 4;
const MOST_TRIES = 3;

const Red = { CHALLENGE: 41401, BEATEN: 41402 } as const;

export const Code = {
  CLOSED: 5160, TOO_LOW: 5161, GONE: 5162, NONE_LEFT: 5163, NOT_SOLD: 5164, TOP_THREE: 5165,
} as const;

/**
 * Side 1 is the line-up for challenges, side 2 the one that defends his place; without one of his
 * own for that side the general line-up serves.
 */
const chosenFor = ({ state: { lineups, lineup } }: Player, side: 1 | 2): Chosen => lineups[`${CLOUDS}_${side}`] ?? lineup;

/** Who holds a place that the player sees. What a challenge costs is taken as it begins. */
function foeAt(player: Player, rank: number): Foe {
  // Only a place on the ladder as he was last shown it can be challenged. After a move that list
  // is empty, and he has to ask for the ladder again.
  const own = climbOf(player), place = player.state.cloudLadder.rank, person = own.shown.includes(rank) && holderOf(player, rank);
  if (!runs(player.world)) refuse(Code.CLOSED);
  if (!mayClimb(player)) refuse(Code.TOO_LOW);
  if (!person) return refuse(Code.GONE);
  // The first three places are open only to those who already stand at MatchRank or better; a
  // place of 0 means none and does not count.
  if (rank <= TOP && (!place || place > tables.CloudTopArenaCnfData.MatchRank)) refuse(Code.TOP_THREE);
  return {
    ...against(person), byServer: true, prize: [],
    begins: () => void own.used++,
    ended: (isWon, fid) => ended(player, person, rank, isWon, fid),
  };
}

/** What the line-up screen shows of him. */
export function displayAt(player: Player, rank: number): sent.battle.S2c_display {
  const foe = foeAt(player, rank);
  if (leftOf(climbOf(player)) <= 0) refuse(Code.NONE_LEFT);
  return display(player, CLOUDS, foe, [], sentLast(player, CLOUDS) ?? chosenFor(player, 1));
}

/** The player watches the battle; its result comes first. Asked twice it is the same one. */
export function challenge(
  player: Player, { rank, owarlist = [], assist_id = 0 }: sent.cloudtop_arena.C2s_cloudtop_arena_battle_confirm,
): sent.battle.Empty {
  const own = climbOf(player), own_assist = assist_id ? { hero_id: assist_id, pos: ASSIST } : undefined;
  // Asking again for the same place sends the stored result and costs no further attempt. The
  // place is read before the battle and again after fought, so the result can tell both.
  if (own.last?.rank !== rank) {
    const shown = displayAt(player, rank), before = player.state.cloudLadder.rank;
    startAgain(player, { ...shown, owarlist, own_assist } as sent.battle.S2c_display);
    const one = find(player, shown.fid), { isWinA } = fought(player, one);
    outcome(player, one);
    const result = { fid: one.fid, result: isWinA ? WON : 0, rank_bone: 0, o_rank: before, n_rank: player.state.cloudLadder.rank };
    own.last = { rank, result };
  }
  show(player, own.last!.result);
  return {};
}

function show(player: Player, result: sent.cloudtop_arena.S2c_battle_finish) {
  const { world, visit } = player;
  player.push(2750, result);
  watch(player, find(player, result.fid));
  world.clock.after(ARRIVAL_MS, () => {
    // If he has left in the meantime the result is kept, and asking again for that place shows him
    // the same battle.
    if (player.visit === visit) world.change(() => (player.state.cloudTop.last = undefined));
  });
}

type Told = ReturnType<typeof toldOf>;

const sideOf = ({ uid, name, photo, grade, headframe }: Told, server_id = OWN_SERVER): sent.cloudtop_arena.Side =>
  ({ uid, name, photo, grade, headframe, server_id, servername: serverName(server_id) });

function remember(player: Player, person: Person, record: Omit<sent.cloudtop_arena.Record, 'left' | 'right'>) {
  const own = climbOf(player), left = sideOf(toldOfOwn(player)), right = sideOf(toldOf(person), person.serverId);
  own.records = [{ ...record, left, right }, ...own.records].slice(0, MOST_RECORDS);
}

/** The player has another place. Who has none comes from below all others. */
function move(player: Player, to: number) {
  const before = player.state.cloudLadder.rank || LAST + 1;
  const own = climbOf(player);
  takePlace(player, to);
  own.shown = [];
  // Rising from 12 to 8 adds 4, falling from 8 to 11 takes 3 away. The sum grows until ladderOf
  // has told it and sets it back to 0.
  own.change += before - to;
}

function ended(player: Player, person: Person, rank: number, isWon: boolean, fid: string) {
  const { rank: before } = player.state.cloudLadder;
  // A victory over somebody below leaves the place alone: who stands at 12 and beats 15 stays at
  // 12.
  if (isWon && (!before || rank < before)) move(player, rank);
  const { rank: after } = player.state.cloudLadder;
  remember(player, person, { time: player.world.now, fid, status: isWon ? WON : 0, l_rank: after, l_orank: before });
  look(player);
}

/** While the player was away others from below have tried to take his place. */
export function defend(player: Player): void {
  // Time is counted in steps of four hours. With 100 noted and 110 now, only the last three steps,
  // 108 to 110, are fought. With nothing noted yet there are no tries, and the count starts here.
  const own = climbOf(player), now = Math.floor(player.world.now / HOUR / PAUSE), tries = Math.min(MOST_TRIES, now - (own.tried || now));
  // Noted even while the ladder is closed, so that time is not made up for later.
  own.tried = now;
  if (!runs(player.world)) return;
  for (let at = now - tries + 1; at <= now; at++) attacked(player, at);
}

function attacked(player: Player, at: number) {
  // The place is read anew for each attack, as the one before may have cost it. From place 40 the
  // attacker stands between 41 and 44.
  const { rank } = player.state.cloudLadder, from = Math.min(LAST, rank + random.whole(1, 2 + Math.floor(rank / 20)));
  const person = rank ? holderOf(player, from) : undefined;
  if (!person) return;
  const me = { id: toldOfOwn(player).uid, power: powerOf(player, chosenFor(player, 2)) };
  // The player is the second of the two, so winner 1 means that he has held his place. Otherwise
  // he gets the place from which the attacker came.
  const match = meet(at, [{ id: person.uid, power: person.power }, me]), isHeld = match.winner === 1;
  if (!isHeld) move(player, from);
  remember(player, person, {
    time: at * PAUSE * HOUR, fid: matchFid(CLOUDS, match), status: isHeld ? WON : 0, isDef: true, l_rank: isHeld ? rank : from,
    l_orank: rank,
  });
  if (!isHeld) player.state.cloudTop.isBeaten = true;
}

/** Lights what can be done: challenges, and the records where he has lost his place. */
export function look(player: Player): void {
  const own = climbOf(player), mayFight = runs(player.world) && mayClimb(player) && leftOf(own) > 0;
  showRedTip(player, Red.CHALLENGE, mayFight);
  showRedTip(player, Red.BEATEN, own.isBeaten);
}
