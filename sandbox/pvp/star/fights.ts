/*
 * Fights out challenges between the player's three teams and those of a rival, and makes up the
 * attempts of others on his defence. A challenge is checked, then decided in one go; points,
 * reward and record are settled before the client watches a battle, and the result waits in unseen
 * until it has been told. Attempts on the defence are worked out from the time that has passed and
 * use up no challenges. Both paths call turn first, so an ended season is paid before new points
 * count.
 */
import type { sent } from '../../../build/types/messages';
import { ATTACK, DEFENCE } from '../../../src/battle/sim/fightTypes';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { isFightDay } from '../../../src/pvp/match/fightDays';
import { owed } from '../../bag/bag';
import { drawReward, giveRewards } from '../../bag/rewards';
import { display, find, type Open, startAgain } from '../../battle/battles';
import { against, alike, equal, type Foe } from '../../battle/foes';
import { powerOfAll } from '../../battle/Lineup';
import { areApart, type Chosen } from '../../battle/own';
import { trioTeam } from '../../battle/trios';
import { fought, outcome, watch } from '../../battle/watched';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { personOf } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { powerOf } from '../arena/fights';
import { START } from '../arena/ladder';
import { type Match, meet } from '../knockout';
import { matchFid } from '../replays';
import { leftOf, type StarArena, turn } from './season';

/** The fight types of the three teams. */
export const TEAMS = [86, 87, 88] as const;
const NEEDED = 2;
const RIVALS = 5;
const WON = 10550;
const LOST = 10551;
const MOST_RECORDS = 20;
/** Somebody tries the defence so often, in hours; after a time away so many attempts are made up for. */
const PAUSE = 4;
const MOST_TRIES = 3;
/** So many attempts fit into a week. */
const WEEK = (7 * 24) / PAUSE;
/** What was sent to a client is there by then. */
const ARRIVAL_MS = 3000;

const Code = { NO_DAY: 4935, GONE: 4936, NONE_LEFT: 4937, TOO_FEW: 4938 } as const;

export const lineupsOf = (player: Player, side: number): Chosen[] => TEAMS.map((type) => trioTeam(player, type, side)!);

/** All three teams together. */
export const powerIn = (player: Player, side: number): number =>
  lineupsOf(player, side).reduce((sum, team) => sum + powerOf(player, team), 0);
export const powerWith = (person: Person): number => person.teams(TEAMS.length).reduce((sum, team) => sum + powerOfAll(team), 0);

/** Which of his teams somebody made up hides. */
export const hiddenOf = ({ uid }: Person): number[] => [1 + (uid % TEAMS.length)];

const roleOf = ({ uid, name, photo, grade, headframe }: ReturnType<typeof toldOf>, server_id: number): sent.star_arena.Role =>
  ({ uid: `${uid}`, name, photo, grade, headfram: headframe, server_id, server_name: serverName(server_id) });

export const toldRole = (person: Person) => roleOf(toldOf(person), person.serverId);
const toldOwnRole = (player: Player) => roleOf(toldOfOwn(player), 1);

/** Others about as strong as the player, who stand around his place. */
export function findRivals(player: Player, own: StarArena): void {
  // The points of the rivals are made up around the player's and don't fall below START: with
  // own.point at START + 10, a draw of -40 gives START.
  own.rivals = alike(player, random.whole(1, 1e9)).slice(0, RIVALS).map(({ uid }) => {
    return { uid, point: Math.max(START, own.point + random.whole(-40, 60)) };
  });
}

/** Somebody of the list. Who was challenged leaves it, so nobody is fought twice. */
export function rivalOf(player: Player, uid: string): StarArena['rivals'][0] {
  // turn comes first: when it ends a season it empties the list, so a rival from the week before
  // is refused as gone.
  return turn(player).rivals.find((one) => `${one.uid}` === uid) ?? refuse(Code.GONE);
}

/** Against one team of a rival. */
export const foeOf = (person: Person, team: number): Foe =>
  ({ ...against({ name: person.name, lineup: person.teams(TEAMS.length)[team]! }), byServer: true, prize: [] });

/**
 * Equal points are worth 20, and each 8 points of difference one more or less, within 10 and 35.
 * From 1400 against 1480 it is 20 + 10 = 30; a rival 200 points ahead would give 45, which is cut
 * to 35.
 */
const stake = (own: number, other: number) => Math.max(10, Math.min(35, 20 + Math.round((other - own) / 8)));

function remember(own: StarArena, record: sent.star_arena.Record) {
  own.records = [record, ...own.records].slice(0, MOST_RECORDS);
}

/** The teams fight one after the other, until one side has won twice. An empty team has lost. */
function fightOut(player: Player, person: Person, teams: readonly Chosen[]): { shown: Open[]; isWon: boolean } {
  const shown: Open[] = [];
  // An empty team counts as lost before the first battle, wherever it stands in the order. With
  // one empty team, a first battle that is lost makes 2 losses, and the remaining team doesn't
  // fight.
  let wins = 0, losses = teams.filter(({ owarlist }) => !owarlist.length).length;
  for (const [team, chosen] of teams.entries()) {
    if (!chosen.owarlist.length || Math.max(wins, losses) >= NEEDED) continue;
    const { fid } = startAgain(player, display(player, TEAMS[team]!, foeOf(person, team), [], chosen)), one = find(player, fid);
    if (fought(player, one).isWinA) wins++;
    else losses++;
    outcome(player, one);
    shown.push(one);
  }
  return { shown, isWon: wins >= NEEDED };
}

export function challenge(player: Player, uid: string): void {
  const own = turn(player), { world } = player, teams = lineupsOf(player, ATTACK);
  if (!isFightDay(world.now, tables.StarArenaCfg.WeekDay)) refuse(Code.NO_DAY);
  const rival = rivalOf(player, uid), person = personOf(rival.uid);
  if (!leftOf(own)) refuse(Code.NONE_LEFT);
  // Two empty teams would be two losses and decide the challenge before any battle. Past this
  // check at least one battle is fought, so ended can rely on fids[0].
  if (teams.filter(({ owarlist }) => !owarlist.length).length > 1) refuse(Code.TOO_FEW);
  if (!areApart(player, teams)) refuse(9005);
  // Counted only after the checks above, so a refused challenge costs none.
  own.used++;
  own.fought++;
  const { shown, isWon } = fightOut(player, person, teams), fids = shown.map(({ fid }) => fid);
  // Must run before findRivals, which spreads the new rivals around the points as they are after
  // this challenge.
  own.unseen = ended(player, own, person, rival.point, isWon, fids);
  findRivals(player, own);
  // The battles are decided by now and are only watched from here on. The callback tells the
  // result for the last of them alone.
  world.clock.after(0, () => {
    for (const one of shown) watch(player, one, undefined, () => one === shown.at(-1) && tellResult(player));
  });
}

function ended(player: Player, own: StarArena, person: Person, point: number, isWon: boolean, fids: string[]) {
  // With 1400 points against 1480, high is 30 and low is 15: a win makes it 1430 to 1465, a loss
  // 1385 to 1510, unless START stops a fall. The rival's new points go only into the record and
  // the result.
  const before = own.point, high = stake(before, point), low = Math.floor(high / 2);
  const theirs = Math.max(START, point + (isWon ? -low : high));
  own.point = isWon ? before + high : Math.max(START, before - low);
  // Drawn once, so that the reward given and the reward told in the result are the same.
  const reward = drawReward(isWon ? WON : LOST), me = toldOwnRole(player), other = toldRole(person);
  owed(player, () => giveRewards(player, reward));
  remember(own, {
    role_left: me, role_right: other, win_state: isWon ? 1 : 0, battle_time: player.world.now, fid_list: fids, integral_before_l: before,
    integral_after_l: own.point, integral_before_r: point, integral_after_r: theirs,
  });
  const side = ({ uid, name, photo }: typeof me, score: number, last_integral: number, now_integral: number) =>
    ({ uid, name, photo, score, last_integral, now_integral });
  return {
    fid: fids[0]!, fids, win_uid: (isWon ? me : other).uid, reward,
    player_info: [side(me, powerIn(player, ATTACK), before, own.point), side(other, powerWith(person), point, theirs)],
  };
}

/** How the last challenge has ended. Whose line breaks now hears of it again when he is back. */
export function tellResult(player: Player): void {
  const { state: { starArena: { unseen } }, world, visit } = player;
  if (!unseen || !visit) return;
  // unseen is cleared only if the same visit still lasts after the delay and no later challenge
  // has replaced the result. Otherwise it stays, to be told again when he enters.
  world.clock.after(ARRIVAL_MS, () => {
    if (player.visit !== visit || player.state.starArena.unseen?.fid !== unseen.fid) return;
    world.change(() => (player.state.starArena.unseen = undefined));
  });
  player.push(4866, unseen);
}

/** On days of matches others try the player's defence. */
export function defend(player: Player): void {
  // Time is counted in slots of 4 hours. With tried at 97 and now at 100, 3 slots were missed, and
  // the times are those of slots 98, 99 and 100. A tried of 0 counts as now, so a new player has
  // missed none.
  const own = turn(player), { world } = player, now = Math.floor(world.now / HOUR / PAUSE), missed = Math.min(WEEK, now - (own.tried || now));
  const times = Array.from({ length: missed }, (_, i) => (now - missed + 1 + i) * PAUSE * HOUR);
  // A further call within the same slot finds nothing missed, so defend can be called each minute.
  own.tried = now;
  for (const at of times.filter((one) => isFightDay(one, tables.StarArenaCfg.WeekDay)).slice(-MOST_TRIES)) attacked(player, own, at);
}

function attacked(player: Player, own: StarArena, at: number) {
  const person = equal(player, at), teams = lineupsOf(player, DEFENCE), me = toldOwnRole(player), before = own.point;
  const side = (id: number, powers: number[]) => ({ id, power: 0, teams: powers });
  // The attacker is side 0 and the player side 1, which is why a winner of 1 means that the
  // defence has held.
  const match: Match = meet(at, [
    side(person.uid, person.teams(TEAMS.length).map(powerOfAll)), side(Number(me.uid), teams.map((team) => powerOf(player, team))),
  ], TEAMS.length);
  const isHeld = match.winner === 1, isFought = (i: number) => teams[i]!.owarlist.length > 0;
  const fid_list = match.battles.flatMap((_, i) => (isFought(i) ? matchFid(TEAMS[i]!, match, i) : []));
  own.point = isHeld ? before + 5 : Math.max(START, before - 8);
  // Written from the attacker's view: he stands on the left, and win_state 1 means that the
  // defence fell. He is given the player's own points as those he had before.
  remember(own, {
    role_left: toldRole(person), role_right: me, win_state: isHeld ? 0 : 1, battle_time: at, fid_list, integral_before_l: before,
    integral_after_l: before + (isHeld ? -5 : 15), integral_before_r: before, integral_after_r: own.point,
  });
}
