/*
 * Answers the client's requests about a peak season: audition tables, match lists, maps, rankings
 * and the line-ups of a contestant. The season and the seconds passed in it come from `current`,
 * which may also enter the player into it or pay out an older one. The course already holds its
 * results, so answers are cut to that moment: `sheetOf` picks a standing, while `listOf` filters
 * matches and leaves to `versusOf` what may be told of them. `heroesWith` serves the predictions
 * too.
 */
import type { sent } from '../../../build/types/messages';
import { heroesOf } from '../../people/shown';
import { isMadeUp, personOf } from '../../people/people';
import { wornBy } from '../../hero/gear';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { tables } from '../../data';
import { ownHeroes } from '../choose/players';
import { BRACKET, type Course, FINAL, Group, isIn, isOver, knownAt, type PeakMatch, placesOf, SHEETS, sheetsOver } from './course';
import { areHidden, arenaOf, current, FIGHTS, formationsOf, lastBest, teamsOf, told, uidOf, versusOf } from './own';
import { sayingOf } from './set';
import { seasonOf, stageNow } from './times';

const Code = { HIDDEN: 5101, UNKNOWN: 104 } as const;
const LISTED = 50;
/** Where somebody of the auditions goes on to. */
const Qualified = { UPPER: 1, LOWER: 2, OUT: 3 } as const;

/** Everybody in an audition as he stands after it, or before it while it is to come; nobody before it is known who meets. */
function sheetOf(player: Player, sheet: number): sent.cpfleaguechampion.MatchPlayer[] {
  const { course, at } = current(player), over = sheetsOver(at);
  // One sheet beyond those that are over may be asked for, and it shows the standing before it:
  // with two over, sheet 3 reads standings[2] and sheet 4 gives an empty list. The negated form
  // also turns away a missing number.
  if (!(sheet >= 1 && sheet <= over + 1 && sheet <= SHEETS)) return [];
  const goesOn = (i: number) => (i < BRACKET ? Qualified.UPPER : i < 2 * BRACKET ? Qualified.LOWER : Qualified.OUT);
  // `qualify` is left out until the last sheet is over, because places can still change before
  // that.
  return course.standings[Math.min(sheet, over)]!.map(({ side, wins: win, losses: lose }, i) => (
    { ...told(player, side.id), rank: i + 1, win, lose, ...(sheet === SHEETS && over === SHEETS && { qualify: goesOn(i) }) }
  ));
}

const isKnown = (course: Course, match: PeakMatch, at: number) => match.sides.every((_, side) => at >= knownAt(course, match, side));

/** The player's match of today: the last one that he has come to. */
function matchToday(player: Player) {
  const { course, at } = current(player), { day } = stageNow(player.world);
  const own = course.matches.filter((match) => match.day === day && isIn(match, uidOf(player)));
  // Matches with a side still unknown are passed over, so the last one left in the course's order
  // is shown; if none is left, the answer has no `versus`.
  const match = own.findLast((one) => isKnown(course, one, at));
  return match && versusOf(player, course, match, at);
}

const listOf = (player: Player, which: (match: PeakMatch) => boolean) => {
  const { course, at } = current(player);
  return course.matches.filter(which).map((match) => versusOf(player, course, match, at));
};

function row(player: Player, uid: number, rank: number, qualify = rank): sent.cpfleaguechampion.FinalRank {
  const { name, srvname, serverId, photo, grade, frame, score } = told(player, uid);
  return { uid, rank, qualify, name, srvname, serverId, photo, grade, frame, score };
}

/** `valueOf` says what the ranking shows of somebody besides his place. */
function ranksOf(player: Player, uids: readonly number[], valueOf?: (uid: number) => number): sent.cpfleaguechampion.S2c_final_rank {
  // Places are counted in the whole list, before it is cut: a player on place 60 is missing from
  // `list` but has rank 60 in `myRank`, and one who is not in it at all gets -1 + 1 = 0. Without
  // `valueOf` the undefined value makes `row` fall back to the rank.
  const told = (uid: number) => row(player, uid, uids.indexOf(uid) + 1, valueOf?.(uid)), own = uidOf(player);
  return { list: uids.slice(0, LISTED).map(told), myRank: told(own) };
}

/** The heroes of the team in which that one fights. */
export function heroesWith({ world }: Player, uid: number, heroNo: number): sent.hero.HeroInfo[] {
  // A made-up person has no role in the world, so his heroes are built from his line-ups; any
  // other uid must have a role. A hero that stands in none of the teams gives an empty list.
  const other = isMadeUp(uid) ? undefined : (world.role(uid) ?? refuse(Code.UNKNOWN));
  if (other) return teamsOf(other).map((team) => ownHeroes(other, team)).find((team) => team.some((hero) => hero.HeroNo === heroNo)) ?? [];
  const lineup = personOf(uid).teams(FIGHTS.length).find(({ fighters }) => fighters.some(({ no }) => no === heroNo));
  return lineup ? heroesOf({ uid, lineup }) : [];
}

export default handlers({
  2741(player) {
    // The sheet after those that are over, held at the last one so that `sheetOf` still answers
    // when the auditions have ended.
    const { at } = current(player), { stime, etime } = seasonOf(player.world), sheet = Math.min(SHEETS, sheetsOver(at) + 1);
    const versus = matchToday(player);
    return { stime, etime, sheet, preList: sheetOf(player, sheet), ...(versus && { versus }) };
  },
  2716: (player, { sheet }) => ({ sheet, preList: sheetOf(player, sheet) }),
  2719(player, { sheet }) {
    const { course, at } = current(player);
    // A match without a group belongs to the auditions.
    return { sheet, list: listOf(player, (match) => !match.group && match.sheet === sheet && isKnown(course, match, at)) };
  },
  2725: (player, { sheet }) => ({
    players: sheetOf(player, sheet).map((one) => ({ ...one, roleInfo: { extar: sayingOf(player, one.uid).actmsg } })),
  }),

  // The stored group counts here, without the shift of the final to the upper side that the map
  // makes.
  2714: (player, { day }) => ({
    day, upper: listOf(player, (match) => match.day === day && match.group === Group.UPPER),
    lower: listOf(player, (match) => match.day === day && match.group === Group.LOWER),
  }),
  /** The grand final stands on the upper map. */
  2734: (player, { group }) => ({
    list: listOf(player, (match) => match.group > 0 && (match.no === FINAL ? Group.UPPER : match.group) === group),
  }),

  2735(player) {
    const { at } = current(player);
    return { list: listOf(player, (match) => isIn(match, uidOf(player)) && isOver(match, at)) };
  },

  2718(player) {
    const { course, at } = current(player);
    return ranksOf(player, placesOf(course, at).map(({ id }) => id));
  },
  /** With the place of the last season. */
  2711(player) {
    // Whoever is not among the first `rankLimit` of that season gets 0 as his last place.
    const last = lastBest(player, tables.LeagueChampionCnf.rankLimit).map(({ uid }) => uid);
    return ranksOf(player, arenaOf(player).map(({ id }) => id), (uid) => last.indexOf(uid) + 1);
  },

  2732(player, { uid }) {
    const { at } = current(player);
    // The player may look at his own line-up at any time; the lock is for those of others.
    if (uid !== uidOf(player) && areHidden(at)) refuse(Code.HIDDEN);
    if (!isMadeUp(uid) && !player.world.role(uid)) refuse(Code.UNKNOWN);
    return { ...told(player, uid), ...sayingOf(player, uid), formation: formationsOf(player, uid) };
  },
  2727(player, { uid, heroNo }) {
    const { srvname, name, photo, frame } = told(player, uid);
    if (uid !== uidOf(player) && areHidden(current(player).at)) refuse(Code.HIDDEN);
    return { heros: heroesWith(player, uid, heroNo), srvname, name, photo, frame };
  },

  4900: (player) => ({
    list: player.state.heroes.list.flatMap(({ Id }) => {
      // The item is recognised by its ItemNo, but the client gets the Id of the piece that is
      // worn. Heroes without one are left out.
      const ware = wornBy(player, Id).find(({ ItemNo }) => ItemNo in tables.PyxRemouldData);
      return ware ? [{ heroId: Id, pyxId: ware.Id }] : [];
    }),
  }),
});
