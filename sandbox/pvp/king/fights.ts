/*
 * Runs the fights for seats in both directions. The player opens a fight, which checks the seat
 * and remembers the match, and then challenges with his teams, which fights it and applies the
 * outcome once. In defence the sitter one seat below attacks him, and those battles are computed
 * at once and kept for watching. Both ways change the same season state and end in a record in his
 * list.
 */
import type { sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { ASSIST } from '../../../src/records/places';
import { display, find, startAgain } from '../../battle/battles';
import { LONG_BATTLE } from '../../battle/draw';
import { fight, setupOf } from '../../battle/fight';
import { lineupOf } from '../../battle/foes';
import { deal, fights, lastTeams } from '../../battle/modes';
import { areApart, type Chosen } from '../../battle/own';
import { keep } from '../../battle/records';
import { pack, watchUntilLost } from '../../battle/watched';
import { tables } from '../../data';
import { strengthOf } from '../../hero/heroes';
import { toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { guestFor } from '../../pve/endless/lent';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { defenderOf, isOwn, KING, keyOf, lookers, ROOMS, seatTold, sitterOf, teamsAt, wearing } from './rooms';
import { BOXES, isOn, type Seat, turn } from './season';

/** By the number of teams. */
export const TYPES: Readonly<Record<number, readonly number[]>> = { 1: [83], 2: [139, 140], 3: [83, 84, 85] };
export const battles = fights({ 83: { teams: TYPES[3]! }, 139: { teams: TYPES[2]! } });

const OFFICER = 0;
const FREE = 5;
const MOST_RECORDS = 20;
/** Attempts of others that are made up for after a time away. */
const MOST_TRIES = 3;

/** Challenges of seat holders that are left today. */
export function leftOf(player: Player): number {
  const { used, bought } = turn(player);
  return FREE + bought - used;
}

/**
 * Other seats cost no attempt and are never occupied: winning there conquers a room or takes a
 * box.
 */
const isChallenge = ({ rid, seat }: Seat) => seat !== OFFICER && rid !== BOXES;

/** Refuses a seat that the player may not fight for. */
function check(player: Player, { rid, seat }: Seat) {
  // Each refusal ends the call, so the order decides which reason the player hears. A room without
  // a row in the table is refused first.
  const { conquered, own, boxes } = turn(player), { PreOccRoom = 0 } = tables.KingsFightRoom[rid] ?? refuse(4876);
  if (!isOn(player.world)) refuse(4870);
  if (isOwn(player, rid, seat)) refuse(4875);
  if (rid === BOXES) return ROOMS.every((one) => conquered.includes(one)) ? boxes[seat] && refuse(4876) : refuse(4871);
  // Seat 0 of room 1 is open from the start; that of room 3 needs room 2 conquered. Attempts are
  // not asked for here.
  if (seat === OFFICER) return rid > 1 && !conquered.includes(rid - 1) && refuse(4871);
  if (rid !== KING && !conquered.includes(rid)) refuse(4872);
  // The player must already sit in a room of at least this number. If it is 2, a seat in room 1 or
  // none at all is refused.
  if (PreOccRoom > (own?.rid ?? 0)) refuse(4873);
  return leftOf(player) > 0 || refuse(4874);
}

/** A fight for a seat: who held it when it was opened, and its battles. */
interface Match extends Seat {
  readonly held: sent.kingsfightbase.Player;
  readonly fids: readonly string[];
  /** What it has changed, once it was fought. */
  record?: sent.kingsfightbase.BattleRecord;
}

/**
 * One opened fight for each player; opening another replaces it, and it is not part of his saved
 * state.
 */
const matches = new WeakMap<Player, Match>();

/** Opens a fight, a battle for each team that defends. Who hides one shows nothing of it. */
export function open(player: Player, { rid, seat }: Seat): sent.battle.S2c_display[] {
  check(player, { rid, seat });
  const { name, teams, person } = defenderOf(player, rid, seat) ?? refuse(4876), types = TYPES[teams.length]!;
  // Type 83 serves fights of one team and of three, so the last teams are proposed only if the
  // last such fight had the same number. Types 139 and 140 belong to two teams alone and need no
  // such test.
  const isLikeLast = types === TYPES[2] || turn(player).sent === types.length;
  const proposed = isLikeLast ? lastTeams(player, types) : deal(player, types.length);
  const guests = turn(player).allies.flatMap((ally) => guestFor(ally) ?? []);
  const dinfo = types.map((type, i) => {
    const foe = { lineup: teams[i]!, name, buffs: [LONG_BATTLE], guests, byServer: true, needsAll: true, prize: [] };
    return display(player, type, foe, [], proposed[i]);
  });
  matches.set(player, { rid, seat, held: seatTold(player, rid, seat), fids: dinfo.map(({ fid }) => fid) });
  const hidden = person ? (tables.KingsFightRoom[rid]!.HideCnt ?? 0) : 0;
  // With three teams and one hidden, the first two are shown and the third goes out without
  // fighters or score. Only this copy is blanked; its fid stays, so the battle can still be found.
  return dinfo.map((one, i) => (i < teams.length - hidden ? one : { ...one, ewarlist: [], tscore: 0 }));
}

/** The teams fight until one has lost. Said twice, the player sees the same fight again. */
export function challenge(player: Player, forms: readonly (Chosen & { battle_type: number })[], { rid, seat }: Seat): void {
  const match = matches.get(player) ?? refuse(4876), all = match.fids.map((fid) => find(player, fid));
  if (match.rid !== rid || match.seat !== seat) refuse(4876);
  const teams = all.map(({ type }) => forms.find(({ battle_type }) => battle_type === type) ?? refuse(9005));
  // Every battle was opened with the same guests, so those of the first one do for all.
  if (!areApart(player, teams, all[0]!.foe.guests)) refuse(9005);
  // Things may have changed since the opening, so the seat is checked again. A repeat skips this,
  // because after a win the player holds the seat and would be refused.
  if (!match.record) check(player, match);
  if (all.length !== TYPES[2]!.length) turn(player).sent = all.length;
  all.forEach(({ fid }, i) => {
    const { owarlist, assist_id = 0 } = teams[i]!;
    const own_assist = assist_id ? { own_assist: { hero_id: assist_id, pos: ASSIST } } : {};
    startAgain(player, { fid, owarlist: [...owarlist], ...own_assist } as sent.battle.S2c_display);
  });
  watchUntilLost(player, all);
  // A battle without a result is left out of the list and also counts as not won: won, lost, not
  // fought gives two fids and a lost match.
  const fids = all.filter(({ isWon }) => isWon !== undefined).map(({ fid }) => fid), isWon = all.every((one) => one.isWon);
  // Attempts, seats and boxes change only the first time; a repeat finds the record and sends it
  // again with the attempts left now.
  match.record ??= fought(player, match, fids, isWon);
  player.push(1641, { ...match.record, battleTimes: leftOf(player) });
}

/**
 * The room weighs more than the seat, and a lower seat number is higher: room 2 seat 3 gives 197,
 * room 1 seat 1 gives 99, no seat 0.
 */
const heightOf = (seat?: Seat) => (seat ? 100 * seat.rid - seat.seat : 0);

/** Who has won sits higher from now on, and the other one where he came from. */
function exchange(player: Player, to: Seat) {
  const own = turn(player), from = own.own, sitter = sitterOf(player, to.rid, to.seat)!;
  // Without a seat of his own the player has none to give, so nothing is noted for the one he
  // drives out.
  if (from) own.moved[keyOf(from.rid, from.seat)] = sitter;
  own.own = { rid: to.rid, seat: to.seat };
  tellChanged(player, [to.rid, ...(from && from.rid !== to.rid ? [from.rid] : [])]);
}

export function tellChanged(player: Player, list: number[]): void {
  if (!lookers.has(player)) return;
  player.push(1699, { list });
  if (list.includes(KING)) player.push(1623, seatTold(player, KING, 1));
}

/** The player, and the seat that he holds. */
export const ownTold = (player: Player): sent.kingsfightbase.Player => ({ ...toldOfOwn(player), ...turn(player).own });

function remember(player: Player, record: sent.kingsfightbase.BattleRecord) {
  const own = turn(player);
  own.records = [record, ...own.records].slice(0, MOST_RECORDS);
  return record;
}

/** What a fight has changed. */
function fought(player: Player, { rid, seat, held }: Match, fids: string[], isWon: boolean) {
  // Both are read before the exchange below, so that the record shows the player where he sat when
  // he fought.
  const own = turn(player), isHigher = heightOf({ rid, seat }) > heightOf(own.own), r_play_info = ownTold(player);
  if (isChallenge({ rid, seat })) own.used++;
  // Winning a seat that is not higher than his own still costs the attempt, but he stays where he
  // is.
  const occupy = isWon && isChallenge({ rid, seat }) && isHigher;
  // The king's room can be fought for without its seat 0 being won first, so a win on any of its
  // seats conquers it.
  if (isWon && (seat === OFFICER || rid === KING) && !own.conquered.includes(rid)) own.conquered.push(rid);
  if (isWon && rid === BOXES) own.boxes[seat] = WON;
  if (occupy) exchange(player, { rid, seat });
  return remember(player, {
    r_play_info, t_play_info: held, result: isWon ? WON : 0, occupy: occupy ? 1 : 0, battleTimes: leftOf(player), fids,
    battle_time: player.world.now, teams: teamsAt(own.own?.rid ?? 1),
  });
}

// The defence

/** The teams that defend the player's seat: as he has saved them, else his best. */
export function defenceOf(player: Player): { types: readonly number[]; teams: Chosen[] } {
  const { own } = turn(player), types = TYPES[teamsAt(own?.rid ?? 1)]!, saved = types.map((type) => player.state.lineups[`${type}_2`]);
  // One missing or empty team discards the whole saved set; saved and dealt teams are never mixed.
  const isWhole = saved.every((one) => one?.owarlist.length);
  return { types, teams: isWhole ? (saved as Chosen[]) : deal(player, types.length) };
}

/** A team that the player has chosen, with all that it wears. */
function ownTeam(player: Player, team: Chosen) {
  const ids = team.owarlist.map(({ hero_id }) => hero_id), heroes = player.state.heroes.list.filter(({ Id }) => ids.includes(Id));
  return wearing(lineupOf(player, team).lineup, heroes.reduce((sum, hero) => sum + strengthOf(player, hero).score, 0));
}

/** Each hour the next one below tries to take the player's seat. */
export function defend(player: Player): void {
  // The first call only notes the hour and brings no attack. After that, last tried at hour 100
  // and now 107 gives three attacks, dated 107, 106 and 105.
  const own = turn(player), hour = Math.floor(player.world.now / HOUR), tries = Math.min(MOST_TRIES, hour - (own.tried || hour));
  own.tried = hour;
  // The seat is read anew for each attack, since a lost one has moved the player down.
  for (let i = 0; i < tries && own.own && isOn(player.world); i++) attacked(player, own.own, (hour - i) * HOUR);
}

function attacked(player: Player, { rid, seat }: Seat, battle_time: number) {
  const below = { rid, seat: seat + 1 }, sitter = sitterOf(player, below.rid, below.seat);
  if (!sitter) return;
  const { name, teams: others } = defenderOf(player, below.rid, below.seat)!, { teams } = defenceOf(player);
  const r_play_info = seatTold(player, below.rid, below.seat), t_play_info = ownTold(player);
  // The attacker must win every battle, and the first one he loses ends the attack; its fid is
  // still listed. Here WON means that the attacker has won, as his team is set up first.
  const fids: string[] = [], types = TYPES[teams.length]!, isWon = others.every((team, i) => {
    const seed = random.whole(1, 2 ** 30), fid = `${numberOf(player, 'Uid')}_k${seed}`;
    const rules = { name, foe: player.state.role.texts.Name, fightType: types[i]! };
    const battle = fight(setupOf(team, ownTeam(player, teams[i]!), seed, rules));
    keep(player, fid, pack(battle.record.createReport(battle.result === WON)!));
    fids.push(fid);
    return battle.result === WON;
  });
  const own = turn(player);
  if (isWon) {
    // The two change places within the room: the attacker moves up to the player's seat, and the
    // player takes the one below.
    own.moved[keyOf(rid, seat)] = sitter;
    own.own = below;
    tellChanged(player, [rid]);
  }
  const result = isWon ? WON : 0;
  remember(player, { r_play_info, t_play_info, result, occupy: result, battleTimes: leftOf(player), fids, battle_time });
}
