/*
 * Serves the knockout between guilds: its bracket, its matches, the guild's order of fighters, the
 * guesses and the boxes. Handlers take a Standing from standing(world) and pass it on, so the
 * parts of one answer agree on how far the cup is. riseOf lays out a group of the bracket and
 * roundsOf tells the duels of a match as far as they may be known. look sets the red tips and
 * returns the Standing it used, which everyMinute reuses for its pushes.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { matchFid } from '../../pvp/replays';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { World } from '../../World';
import { guildOf, memberOf, needGuild, needRight, uidOf } from '../guilds';
import { boxesOf, hasOpened, openBox } from './riseBoxes';
import { type Bout, boutAt, placesOf, type Standing, standing } from './riseCup';
import { ableOf, type Fighter, fightersOf, FIGHT_TYPE, isIn, orderOf } from './riseGuilds';
import { canGuess, guess, guessesOf, pastGuesses } from './riseGuesses';
import { toldOfRole } from './war';

const Red = { GUESS: 10613, BOX: 10614 } as const;
const Refused = { NO_MATCH: 4990, TEAMS: 4997 } as const;
/**
 * The groups of eight are numbered from 1, and this one is for the guilds left after them. Three
 * stages bring eight guilds down to one (8, 4, 2, 1), hence LAST_EIGHT below.
 */
const LAST_GROUP = 9;
const LAST_EIGHT = 3;
const Battle = { RUNS: 1, OVER: 2 } as const;
/** In that phase its window is closed again. */
const OVER = 21;

// The bracket

function groupOf(player: Player, now: Standing): number {
  // This test comes first because a guild among the last eight is still found in the field, which
  // would give its old group.
  if (now.over >= LAST_EIGHT && isIn(now.left[LAST_EIGHT]!, player)) return LAST_GROUP;
  const at = now.cup.field.findIndex(({ club_id }) => club_id === guildOf(player)?.id);
  // Places 0 to 7 give group 1 and place 8 gives group 2. A guild outside the field, or a player
  // without one, gets 0.
  return at < 0 ? 0 : Math.floor(at / 8) + 1;
}

/** How far the battles of a stage are; nothing before they begin. */
const stateOf = ({ over, cup }: Standing, stage: number) =>
  (stage < cup.teams.length ? { battle_state: stage < over ? Battle.OVER : Battle.RUNS } : {});

function riseOf(player: Player, wanted: number): sent.cclubleague.S2c_rise_uid {
  const now = standing(player.world), own_group = groupOf(player, now);
  // A wanted group of 0 asks for the default: the last group once three stages are over, before
  // that the player's own group, or the first if he has none.
  const group_no = wanted || (now.over >= LAST_EIGHT ? LAST_GROUP : own_group || 1);
  if (group_no < 1 || group_no > LAST_GROUP) refuse(Refused.NO_MATCH);
  const rise_info = placesOf(now, group_no).map(({ club, stage }, i) => {
    // A guild has passed its stage when that stage is over and it is among those left for the
    // next; an empty place is sent with its index alone.
    const hasWon = stage < now.over && now.left[stage + 1]?.some(({ club_id }) => club_id === club?.club_id);
    return { rise_index: i + 1, ...(club && { ...club, is_pass: Number(hasWon), ...stateOf(now, stage) }) };
  });
  return { group_no, rise_info, ...(own_group && { own_group }) };
}

// A match

const hidden = (club_id: number): sent.cclubleague.Fighter =>
  ({ uid: 0, name: '', photo: '', headframe: 0, grade: 0, score: 0, is_hide: 1, club_id });

/**
 * The score is set after the spread, so the power the fighter brings to the cup replaces any score
 * from toldOfRole.
 */
function toldFighter(world: World, { id, power }: Fighter, club_id: number): sent.cclubleague.Fighter {
  return { ...toldOfRole(world, id), score: power, club_id };
}

/** The battles that are over by now; before the first one those who will fight, but for the hidden ones of others. */
function roundsOf(player: Player, { over, passed }: Standing, { stage, clubs, duels, winner }: Bout): sent.cclubleague.Round[] {
  const { world } = player, own = guildOf(player)?.id;
  if (winner === undefined) {
    // Hidden fighters of another guild become blank entries that keep their place in the row. The
    // player's own guild sees them in full, with is_hide set to 1.
    const [left, right] = clubs.map(({ club_id }) => fightersOf(world, club_id).map((one) =>
      (one.isHidden && club_id !== own ? hidden(club_id) : { ...toldFighter(world, one, club_id), is_hide: Number(!!one.isHidden) })));
    // The longer side sets the number of rounds: with three fighters against two, the third round
    // has no right_info.
    return Array.from({ length: Math.max(left!.length, right!.length) }, (_, i) =>
      ({ ...(left![i] && { left_info: left![i] }), ...(right![i] && { right_info: right![i] }) }));
  }
  // In a stage that still runs, duels come out in proportion to the time passed: at passed 0.5,
  // two of five are shown. This keeps the remaining results, which are already known here, from
  // the client.
  const shown = stage < over ? duels : duels.slice(0, Math.floor(passed * duels.length));
  return shown.map((duel) => {
    const [left_info, right_info] = duel.sides.map((one, side) =>
      ({ ...toldFighter(world, one, clubs[side]!.club_id), is_suc: Number(duel.winner === side) }));
    return { left_info: left_info!, right_info: right_info!, fid: matchFid(FIGHT_TYPE, duel) };
  });
}

/** The match of the player's guild: that of the stage, or the one in which it went out. */
function ownRecord(player: Player, now: Standing): sent.cclubleague.S2c_dan_record {
  const id = guildOf(player)?.id, isHis = ({ clubs }: Bout) => clubs.some(({ club_id }) => club_id === id);
  // Bouts of later stages are cut off before the search, and findLast then picks the latest one
  // with his guild. For a guild that is out, that is the match it lost.
  const bout = now.bouts.slice(0, now.stage + 1).flat().findLast(isHis);
  if (!bout) return {};
  return { club_infos: [...bout.clubs], dan_formation: roundsOf(player, now, bout), ...stateOf(now, bout.stage) };
}

// The guild's teams

function teamsOf(player: Player): sent.cclubleague.Formation[] {
  const { world } = player, guild = needGuild(player), fights = fightersOf(world, guild.id);
  const places = new Map(fights.map(({ id }, i) => [id, i + 1]));
  const others = ableOf(world, guild).filter(({ id }) => !places.has(id));
  // Fighters come first, numbered from 1 in their order; able members who are not chosen follow
  // with is_battle 0 and sort_num 0.
  return [...fights, ...others].map(({ id: uid, power: score, isHidden }) => ({
    uid, battle_type: FIGHT_TYPE, is_battle: Number(places.has(uid)), sort_num: places.get(uid) ?? 0, is_hide: Number(!!isHidden), score,
    role: toldOfRole(world, uid),
  }));
}

function saveTeams(player: Player, teams: readonly sent.cclubleague.Formation[]) {
  const guild = needRight(player, 'IsNotice'), chosen = teams.filter(({ is_battle }) => is_battle);
  // The sort works on the array that filter made, so the request stays as it was. A missing
  // sort_num counts as 0, and equal numbers keep the order in which they were sent.
  const order = chosen.sort((a, b) => (a.sort_num ?? 0) - (b.sort_num ?? 0)).map(({ uid, is_hide }) => ({ uid, isHidden: !!is_hide }));
  const areMembers = order.every(({ uid }) => memberOf(guild, uid)), areApart = new Set(order.map(({ uid }) => uid)).size === order.length;
  const { MostFighters, MostHidden } = tables.CClubLeagueBaseData, hiddenOnes = order.filter(({ isHidden }) => isHidden);
  const isFair = order.length > 0 && order.length <= MostFighters && hiddenOnes.length <= MostHidden;
  // Refused are people outside the guild, anybody named twice, an empty list and too many fighters
  // or hidden ones. The check stands before the assignment, so a refused request leaves the old
  // order in place.
  if (!areMembers || !areApart || !isFair) refuse(Refused.TEAMS);
  orderOf(guild).order = order;
}

// What the player is told

function look(player: Player): Standing | undefined {
  // A player without a guild has both tips cleared, since they may still be lit from the guild he
  // left.
  if (!guildOf(player)) return void [Red.GUESS, Red.BOX].forEach((no) => showRedTip(player, no, false));
  const now = standing(player.world), uid = uidOf(player);
  const isLetIn = now.code > 1 && now.code < OVER && openFunctions(player).includes(Func.RELIC_WAR);
  // The tip goes out once he has a bet for the current stage; bets of earlier stages do not count.
  showRedTip(player, Red.GUESS, isLetIn && canGuess(now) && !now.cup.bets.some((bet) => bet.uid === uid && bet.stage === now.stage));
  showRedTip(player, Red.BOX, isLetIn && now.over > 0 && !hasOpened(player, now));
  return now;
}

export default handlers({
  enters: (player) => void look(player),
  regroups: (player) => () => void look(player),

  /** Guesses and battles go on while he looks. */
  everyMinute(player) {
    const now = look(player);
    if (!now || now.code < 2) return;
    // While guesses are open they are pushed; otherwise his match is, provided stages remain and
    // his guild is still in.
    if (canGuess(now)) player.push(850, guessesOf(player, now));
    else if (now.cup.teams.length > now.over && isIn(now.left[now.stage]!, player)) player.push(851, ownRecord(player, now));
  },

  760: (player, { group_no }) => (needGuild(player), riseOf(player, group_no)),

  767(player, { group_no, rise_index }) {
    const now = standing(player.world), bout = boutAt(now, group_no, rise_index) ?? refuse(Refused.NO_MATCH);
    // The winners of a battle that still runs are nobody's business.
    if (bout.stage > now.over) refuse(Refused.NO_MATCH);
    return { dan_formation: roundsOf(player, now, bout), club_infos: [...bout.clubs] };
  },

  773: (player) => (needGuild(player), ownRecord(player, standing(player.world))),

  759: (player) => ({ role_info: teamsOf(player) }),
  764(player, { role_info = [] }) {
    saveTeams(player, role_info);
    return { role_info: teamsOf(player) };
  },

  772: (player) => (needGuild(player), guessesOf(player, standing(player.world))),
  756(player, body) {
    needGuild(player);
    const reply = guess(player, standing(player.world), body);
    // A second look after the guess puts out the tip at once instead of at the next minute; 769
    // does the same after opening a box.
    look(player);
    return reply;
  },
  840: (player) => ({ record_info: pastGuesses(player, standing(player.world)) }),

  753: (player, { box_type }) => (needGuild(player), boxesOf(player, standing(player.world), box_type)),
  769(player, { box_type, box_no }) {
    needGuild(player);
    const box_info = openBox(player, standing(player.world), box_type, box_no);
    look(player);
    return { box_info };
  },
});

