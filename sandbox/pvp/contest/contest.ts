/*
 * Answers what players ask about a contest (its stage, their own match, the bracket, the ranking,
 * worship of the first three) and pushes news to them on entering and every minute. Most requests
 * go through look, which refuses unknown or unopened contests, brings the player's record up to
 * date, marks the contest as seen and hands out stage, record and course. Results are drawn from
 * that course, and ones still to come are held back by comparing rounds with stage.over. Rankings
 * and worship belong to the last contest that has ended, which during a running contest is the one
 * before. The marks in the player's record (seen, told, notices, live) keep news from being
 * repeated.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { showRewards } from '../../bag/rewards';
import { openFunctions } from '../../main/functions';
import { isMadeUp, personOf } from '../../people/people';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers, previews } from '../../rules';
import { tellTasks } from '../../welfare/tasks';
import { columnsOf, type Match, type Side } from '../knockout';
import { matchRecord } from '../replays';
import { Bout, type Course, matchOf, roundsOf, type Stage, stageOf } from './course';
import { type ContestKind, KINDS, SELECTION, Tasks } from './kinds';
import { fidsIn, isPaid, lightRewards, type Own, ownOf, placeOf, playedBy, prizeOf, turn } from './own';
import { fighterOf, figureOf, serverOf, sideOf, toldIn } from './sides';

/**
 * Used by 4867 alone; the other answers carry the stage's code, which is the number of players
 * that a round leaves.
 */
const State = { REST: 1, SELECTION: 2, BRACKET: 3, OVER: 4 } as const;
const WORSHIPS = 3;
const LISTED = 50;
const ON_TOP = 3;
/**
 * The map type that asks for one quarter of the bracket, chosen by param from 1 to 4; other types
 * get the columns from the last four players on.
 */
const QUARTER = 1;
/** A player who has looked into a contest hears of those of the next day. */
const A_DAY = 24;
/**
 * A number that stands in own.notices is not pushed again.
 */
const Notice = { BEGINS: 1, GUESS: 2, OVER: 3, LAST_32: 4, LAST_8: 5 } as const;
const LOCAL = 1;

/**
 * The result can be used without a check because refuse does not return: an unknown type ends the
 * request here.
 */
const kindOf = (type: number): ContestKind => KINDS[type] ?? refuse(4820);
export const uidOf = (player: Player) => numberOf(player, 'Uid');
export const flag = (on: unknown) => (on ? 1 : 0);

/** Says what the player asks for; his look into a contest is known from now on. */
export function look(player: Player, type: number): { kind: ContestKind; stage: Stage; own: Own; course: Course } {
  const kind = kindOf(type);
  // Refused before anything is written, so that asking for a contest not yet open to the player
  // leaves it unseen.
  if (!openFunctions(player).includes(kind.func)) refuse(3);
  const stage = turn(player, type), own = ownOf(player, type);
  // tellNews depends on this mark: it decides how long news goes on, and whether he needs to hear
  // that this contest begins.
  own.seen = stage.contest;
  // What ended before he first looked is no news.
  own.told ??= lastOver(kind, stage);
  return { kind, stage, own, course: playedBy(player, type, stage.contest) };
}

/**
 * left_time and left_date give the same moment, once as time remaining and once as a point in
 * time: a bout that ends at 1000 has 60 left at 940. In the settling and the rest the bout is 0
 * and the moment is the end of that phase.
 */
export const stageFields = ({ world }: Player, { code, round, bout, boutEnd, isOpen }: Stage) => ({
  is_open: flag(isOpen), open_state: code, open_round: round, bout_state: bout, left_time: boutEnd - world.now, left_date: boutEnd,
  is_redtips32: 0,
});

// The last contest that has ended, and its first three

const lastOver = (kind: ContestKind, { contest, over }: Stage): number => (over === roundsOf(kind) ? contest : contest - 1);

/** How many have worshipped somebody: more do so as time goes by. */
const worshipsOf = (contest: number, rank: number) => new Random(contest * 10 + rank).whole(120, 260) - 30 * rank;

/**
 * Mixes two contests on purpose: the first three, the rank and the worship belong to the last one
 * that ended, the times and is_joinbattle to the present one.
 */
function mainOf(player: Player, type: number, stage: Stage): sent.champion.S2c_main_ui {
  const kind = kindOf(type), { world } = player, own = ownOf(player, type), contest = lastOver(kind, stage);
  // Worship of an earlier contest counts as none. The old list is only passed over here; 4820
  // replaces it with the next worship.
  const ranks = own.worshipped.contest === contest ? own.worshipped.ranks : [];
  // The number of worshippers is drawn from contest and rank, so it is the same at each request,
  // and grows by one if the player is among them.
  const rlist = playedBy(player, type, contest).ranks.slice(0, ON_TOP).map(({ id }, i) => ({
    rank: i + 1, uid: `${id}`, name: toldIn(player, type, id).name, mobai: worshipsOf(contest, i + 1) + flag(ranks.includes(i + 1)),
    is_mobai: flag(ranks.includes(i + 1)), ...figureOf(player, id), ...(kind.isCross && { server_name: serverOf(id) }),
  }));
  // An entry with power 0 does not count as having joined.
  const rank = placeOf(player, type, contest), hasJoined = own.entries.some((entry) => entry.contest === stage.contest && entry.power > 0);
  return {
    c_type: type, is_open: flag(stage.isOpen), left_time: stage.end - world.now, open_state: stage.code, open_round: stage.round,
    bout_state: stage.bout, bout_time: stage.boutEnd - world.now, s_mobai: ranks.length, left_mobaicnt: WORSHIPS - ranks.length, rank,
    top_rank: rank, rlist, is_joinbattle: flag(hasJoined && stage.isOpen),
  };
}

function endRankOf(player: Player, type: number, contest: number): sent.champion.S2c_end_rank {
  // Steps from the present phase to the first one of the next contest: with ten phases and the
  // ninth running (index 8), that is 10 - 8 = 2 phases ahead.
  const kind = kindOf(type), { calendar } = kind, next = calendar.names.length - calendar.names.indexOf(calendar.at(player.world).name);
  return {
    c_type: type, n_battletime: calendar.at(player.world, next).start,
    rinfo: playedBy(player, type, contest).ranks.slice(0, ON_TOP).map(({ id, power: totalscore }, i) => {
      const { uid, name, photo, grade, headframe } = toldIn(player, type, id);
      return { rank: i + 1, uid: `${uid}`, name, photo, grade, headframe, totalscore, ...figureOf(player, id) };
    }),
  };
}

// Matches

/** Who meets; where a match has several battles, also who fights each of them. */
export function sidesOf(player: Player, type: number, { sides: [one, other] }: Match) {
  const { fights, isCross } = kindOf(type);
  // One fighter for each battle of the match. Where a side has no power for each team, its whole
  // power stands in.
  const fighters = ({ id, power, teams }: Side) => fights.map((fight, i) => {
    return sideOf(player, fighterOf(player, type, id, i), teams?.[i] ?? power, fight, isCross);
  });
  const [teams1, teams2] = [fighters(one), fighters(other)];
  const whole = ({ id, power: totalscore }: Side) => ({ name: toldIn(player, type, id).name, totalscore });
  // The head of each side is its first fighter, but under the name and whole power of the side, so
  // the second spread has to come last. Teams of 30, 50 and 20 show these in teams1, and 100 in
  // vs1.
  const vs1 = { ...teams1[0]!, ...whole(one) }, vs2 = { ...teams2[0]!, ...whole(other) };
  return { vs1, vs2, ...(fights.length > 1 && { teams1, teams2 }) };
}

/** Who has won, and what can be seen of it: nothing before it is over. */
export const outcomeOf = (player: Player, type: number, match: Match) =>
  ({ win_uid: `${match.sides[match.winner].id}`, ...fidsIn(player, type, match) });

/** The player's own match begins while he looks at it. */
function showLive(player: Player, type: number, { bout, over, code, round }: Stage, match: Match, own: Own) {
  const { fights: [battle_type = 0, ...more] } = kindOf(type);
  // Matches of several battles are seen when they are over.
  if (bout !== Bout.MATCH || own.live === over || more.length) return;
  // Noted before the record is looked up, so each round gets one try, and further looks in the
  // same round do not start the match again.
  own.live = over;
  const record = matchRecord(player.world, fidsIn(player, type, match).fid);
  // Left to the clock because the handler that calls this has not returned its answer yet.
  if (record) player.world.clock.after(0, () => player.push(676, { battle_type, record, rstate: code, round }));
}

// The bracket

type Place = Side | undefined;

/**
 * Gives the bracket column by column. Rows are counted within what is shown, while bracket holds
 * the matches of all quarters, so each row is moved to its place in the whole before its matches
 * are looked up.
 */
function mapOf(player: Player, type: number, mapType: number, param: number): sent.champion.MapGroup[] {
  const { kind, stage, course: { bracket } } = look(player, type), over = stage.over - SELECTION;
  // Negative while the selection runs, when nobody has a place in the bracket yet.
  if (over < 0) return [];
  // The column with four players: for a size of 32 that is log2(8) = 3, after those of 32, 16 and
  // 8.
  const columns = columnsOf(bracket, over), first = mapType === QUARTER ? 0 : Math.log2(kind.size / 4);
  // A quarter does without the last two columns, as two places and one cannot be divided by four.
  const shown = mapType === QUARTER ? columns.slice(0, -2).map((column) => quarterOf(column, param)) : columns.slice(first);
  return shown.map((column, i) => {
    // For the second quarter of 32 the first column has 8 rows and starts at place 8; in the next
    // it has 4 and starts at 4.
    const at = first + i, from = mapType === QUARTER ? (param - 1) * column.length : 0;
    // The match with the same number one round earlier is the one whose winner stands here. The
    // first column has none.
    const last = (row: number) => bracket[at - 1]?.[from + row];
    // Two neighbours meet, so places 10 and 11 both lead to match 5. Without the comparison with
    // over, a result would show before its round has ended.
    const next = (row: number) => (at < over ? bracket[at]?.[(from + row) >> 1] : undefined);
    return { rinfo: column.map((place, row) => roleOf(player, type, place, last(row), next(row))) };
  });
}

/**
 * With 32 places, param 2 takes those from 8 up to but not including 16.
 */
const quarterOf = (column: readonly Place[], param: number) => column.slice((param - 1) * (column.length / 4), param * (column.length / 4));

/** Somebody in a column: how his next match has gone, and the battle that has brought him there. */
function roleOf(player: Player, type: number, place: Place, last?: Match, next?: Match): sent.champion.MapRole {
  // A place that nobody has reached yet keeps its row, with empty texts, so that the column stays
  // complete.
  if (!place) return { name: '', photo: '', uid: '' };
  const { name, photo, headframe } = toldIn(player, type, place.id);
  return {
    name, photo, headframe, uid: `${place.id}`, ...(next && { is_win: next.sides[next.winner].id === place.id ? 1 : 2 }),
    ...(last && fidsIn(player, type, last)), ...(kindOf(type).isCross && { server_name: serverOf(place.id) }),
  };
}

function ranksOf(player: Player, type: number): sent.champion.S2c_rank_ui {
  const { kind, stage } = look(player, type), contest = lastOver(kind, stage), { ranks } = playedBy(player, type, contest);
  const row = ({ id, power: totalscore }: Side, i: number): sent.champion.RankRole => {
    const { name, grade, photo, headframe } = toldIn(player, type, id);
    return {
      rank: i + 1, name, grade, photo, totalscore, headframe, uid: `${id}`, mobai: i < ON_TOP ? worshipsOf(contest, i + 1) : 0,
      ...(kind.isCross && { server_name: serverOf(id), server_id: isMadeUp(id) ? personOf(id).serverId : 1 }),
    };
  };
  // placeOf counts from 1, and 0 means that he has no place: then his row is made from his present
  // power and sent with rank 0.
  const own = placeOf(player, type, contest), me = { id: uidOf(player), power: numberOf(player, 'CamAttackScore') };
  return {
    type, rinfo: ranks.slice(0, LISTED).map(row), sinfo: own ? row(ranks[own - 1]!, own - 1) : { ...row(me, 0), rank: 0 },
    left_time: stage.end - player.world.now, hasact: flag(stage.isOpen), is_redtips32: 0,
  };
}

// What the player is told

interface News {
  /**
   * The stage's number of players left, or 0 when the contest is over.
   */
  readonly code: number;
  /** The place that the player has, or at least comes to; and is it rewarded? */
  readonly rank?: number;
  readonly isPaid?: boolean;
}

function tellOnce(player: Player, type: number, own: Own, kind: number, { code, rank, isPaid }: News) {
  if (own.notices.includes(kind)) return;
  own.notices.push(kind);
  // Without a rank neither rank nor rewards are sent. With a rank that is not paid the list of
  // rewards is there but empty, so nothing is promised.
  player.push(4824, { c_type: type, kind, open_state: code, ...(rank && { rank, rinfo: isPaid ? prizeOf(type, rank) : [] }) });
}

/** Only who has looked into a contest lately hears of it. */
function tellNews(player: Player, type: number, isBack = false) {
  // Read before turn, so that players who have stayed away are left out before any work is done
  // for them.
  const kind = kindOf(type), before = ownOf(player, type);
  // Who last looked into contest 100 still hears of contest 124, since 124 - 24 is not above 100,
  // but no longer of 125.
  if (before.seen < stageOf(player.world, kind).contest - A_DAY) return;
  const stage = turn(player, type), own = ownOf(player, type), contest = lastOver(kind, stage), id = uidOf(player);
  const isHis = own.entries.some((entry) => entry.contest === contest && entry.power > 0);
  if (own.told !== undefined && own.told < contest) {
    // Set before the pushes and for everybody, whether he took part or not, so the end of a
    // contest is told once.
    own.told = contest;
    // Only contests of type 1 give this notice, only to those who took part, and not on entering:
    // then the end ranking below has to do.
    if (type === LOCAL && isHis && !isBack) tellOnce(player, type, own, Notice.OVER, {
      code: 0, rank: placeOf(player, type, contest), isPaid: own.paid === contest,
    });
    player.push(4825, endRankOf(player, type, contest));
  }
  // On entering, the end of a contest is all he hears of. Code 0 means settling or rest, when no
  // round is left to announce.
  if (isBack || !stage.code) return;
  // matchOf may fall back to an earlier round, so only a match of the very round that is running
  // shows that he is still in.
  const course = playedBy(player, type, stage.contest), isIn = matchOf(course, id, stage.over)?.round === stage.over;
  if (stage.over === 0 && own.seen < stage.contest && own.openDay !== gameDay(player.world) && !isPaid(player, own)) {
    own.openDay = gameDay(player.world);
    tellOnce(player, type, own, Notice.BEGINS, stage);
  }
  // What follows is for those who have already looked into this contest.
  if (own.seen < stage.contest) return;
  const { code } = stage, hasPrize = !isPaid(player, own);
  // The rank is the worst he can still come to: in the first round of the bracket the size of it,
  // and 8 in the round that leaves four, as eight play in it.
  if (stage.over === SELECTION && isIn) tellOnce(player, type, own, Notice.LAST_32, { code, rank: kind.size, isPaid: hasPrize });
  else if (code === 4 && isIn) tellOnce(player, type, own, Notice.LAST_8, { code, rank: 8, isPaid: hasPrize });
  else if (stage.code === 1 && stage.bout === Bout.GUESS && !own.bets.some(({ round }) => round === stage.over)) {
    // Code 1 is the final, and he has not staked anything on it yet.
    tellOnce(player, type, own, Notice.GUESS, stage);
  }
}

/**
 * The keys of an object are texts, while types are compared as numbers.
 */
const eachKnown = (player: Player, call: (type: number) => void) => Object.keys(player.state.contests.own).map(Number).forEach(call);

/** They run from the selection to the settling. */
const runs = (type: number) => ({ world }: Player) => {
  const { calendar } = KINDS[type]!;
  return calendar.preview(world, ...calendar.names.filter((name) => name !== 'rest'));
};
/**
 * The key is not always the type of the contest: 7 announces type 5.
 */
export const announced = previews({ 1: runs(1), 2: runs(2), 4: runs(4), 7: runs(5) });

export default handlers({
  enters(player) {
    lightRewards(player);
    eachKnown(player, (type) => tellNews(player, type, true));
  },
  everyMinute: (player) => eachKnown(player, (type) => tellNews(player, type)),

  4810(player, { c_type }) {
    const kind = kindOf(c_type), stage = turn(player, c_type), { world } = player;
    // Finds when the last contest that has reached its rest began. Stepping back by the present
    // place leads to the first phase of this contest; while it is open, one whole contest more is
    // taken off. With ten phases, the fifth gives -4 - 10 = -14, and the rest, as the tenth, -9.
    const lastOf = (type: number) => stageOf(world, KINDS[type]!), ended = (type: number) => {
      const { calendar } = KINDS[type]!, place = calendar.names.indexOf(calendar.at(world).name), isResting = !lastOf(type).isOpen;
      return calendar.at(world, -place - (isResting ? 0 : calendar.names.length)).start;
    };
    return {
      c_type, is_open: flag(stage.isOpen), open_state: stage.code, left_time: stage.boutEnd - world.now, n_time: world.now,
      last_championtime: ended(1), last_cchampiontime: ended(2), top_rank: placeOf(player, c_type, lastOver(kind, stage)),
    };
  },
  // kindOf is called for its refusal alone: an unknown type stops before turn, and a known one is
  // passed on as it is.
  4811: (player, { c_type }) => mainOf(player, c_type, turn(player, kindOf(c_type) && c_type)),

  4812(player, { c_type }) {
    // The match of the running round, or his last one if he is out; without either, has_battle is
    // 0.
    const { stage, own, course } = look(player, c_type), last = matchOf(course, uidOf(player), stage.over);
    // A match of an earlier round is over, so its outcome may be sent. One of the running round
    // goes without the winner.
    const isFinish = !!last && last.round < stage.over;
    if (last && !isFinish) showLive(player, c_type, stage, last.match, own);
    return {
      c_type, ...stageFields(player, stage), has_battle: flag(last), is_finish: flag(isFinish),
      ...(last && sidesOf(player, c_type, last.match)), ...(last && isFinish && outcomeOf(player, c_type, last.match)),
    };
  },
  4814(player, { c_type, mapType, param }) {
    // mapOf comes first because it calls look, which refuses before turn and ownOf are reached
    // here.
    const ginfo = mapOf(player, c_type, mapType, param), stage = turn(player, c_type), own = ownOf(player, c_type);
    const last = matchOf(playedBy(player, c_type, stage.contest), uidOf(player), stage.over);
    if (last?.round === stage.over) showLive(player, c_type, stage, last.match, own);
    return { type: c_type, mapType, param, ginfo, hasact: flag(stage.isOpen), ...stageFields(player, stage) };
  },
  4815: (player, { c_type }) => ranksOf(player, c_type),
  4867(player, { c_type }) {
    // Reads the calendar only, so asking this neither marks the contest as seen nor changes the
    // player's record.
    const stage = stageOf(player.world, kindOf(c_type)), { calendar } = kindOf(c_type), { isOpen, over, code, end } = stage;
    // While a contest is open this is the start of its first phase; in the rest it is the end of
    // the rest, when the next one begins.
    const stime = isOpen ? calendar.at(player.world, -calendar.names.indexOf(calendar.at(player.world).name)).start : end;
    // Code 0 also holds in the rest, so that has to be asked first; what remains with code 0 is
    // the settling.
    const state = !isOpen ? State.REST : !code ? State.OVER : over < SELECTION ? State.SELECTION : State.BRACKET;
    // From the rest, one whole calendar further is the next rest, and its start is the end of the
    // coming contest.
    const etime = isOpen ? end : calendar.at(player.world, calendar.names.length).start;
    return { c_type, stime, etime, index: isOpen ? over + 1 : 0, state };
  },
  4816(player, { c_type }) {
    const { kind, stage } = look(player, c_type);
    return { is_open: flag(stage.isOpen), rank: placeOf(player, c_type, lastOver(kind, stage)) };
  },
  4819: (player, { c_type }) => ({ binfo: look(player, c_type).own.battles }),

  4820(player, { c_type, rank }) {
    const { kind, stage, own } = look(player, c_type), contest = lastOver(kind, stage);
    // The first worship after another contest has ended starts a new list, which gives back all
    // three.
    if (own.worshipped.contest !== contest) own.worshipped = { contest, ranks: [] };
    const { ranks } = own.worshipped;
    if (rank < 1 || rank > ON_TOP || ranks.includes(rank)) refuse(4825);
    ranks.push(rank);
    // Counted before tellTasks, because the tasks read this number.
    player.state.contests.worships++;
    showRewards(player, [{ tagtype: kind.coin, count: 5 }], 0);
    tellTasks(player, Tasks.CHAMPIONS);
    // Worked out again after the change, so the answer already holds his worship and what he has
    // left.
    return mainOf(player, c_type, stage);
  },
});
