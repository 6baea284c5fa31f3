/*
 * Runs the arena for teams: it keeps the points, matches and members of a player, and answers the
 * messages about them. turn brings the state up to date with week, day and returned matches, so
 * handlers call it before they read or change numbers. A new match is checked, paid and then
 * sought, and seek is given the function made by ended, which settles points, reward and report.
 * Changes to the team are left to members, after which the whole info is told anew.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { drawReward, giveRewards, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { alike } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { isMadeUp, named, personOf, some, strongest } from '../../people/people';
import { ranked } from '../../people/ranks';
import type { Player } from '../../Player';
import { gameWeek, ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers, previews } from '../../rules';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { pointsAt, rankOf, START } from '../arena/ladder';
import { Stage, stageOf } from './days';
import { type Match, matchOf, READY, reorder, seek, seekAgain } from './match';
import * as members from './members';
import { chosenOf, faceOf, formationFor, lineupFor, powerOf, TEAM } from './told';

declare module '../../slice' {
  interface State {
    teamArena: TeamArena;
  }
}

interface TeamArena {
  /** The week that points and matches belong to. */
  week: number;
  points: number;
  count: number;
  /**
   * Goals already rewarded, as numbers counted from 1: goal 1 is Goals[0].
   */
  taken: number[];
  /** Matches for nothing, and since when the next one comes back. */
  free: number;
  since: number;
  /**
   * Neither a new day nor a new season resets these in turn; payMatch uses one only when no free
   * match is left.
   */
  bought: number;
  /** Of that day: purchases, and matches that were rewarded. */
  day: number;
  buys: number;
  paid: number;
  /**
   * Whether the player may begin matches in a team that has a leader. Act.ANYBODY switches it.
   */
  memberMatch: boolean;
  team: members.Team;
  reports: sent.teammatch.Report[];
}

const begins = (): TeamArena => ({
  week: 0, points: START, count: 0, taken: [], free: 5, since: 0, bought: 0, day: 0, buys: 0, paid: 0, memberMatch: true,
  team: members.alone(), reports: [],
});

const SEED = 1189;

export const teamArena = slice('teamArena', begins, {
  rich() {
    // Both are used without a test, so the 40 people drawn must include at least two above grade
    // 60.
    const [friend, other] = some(40, SEED).filter(({ grade }) => grade > 60);
    return {
      ...begins(), points: 1240, count: 7, free: 3, bought: 1, team: { ...members.alone(), others: [friend!.uid], asking: [other!.uid] },
    };
  },
});

const EVENT = 6;
const Red = { AWARDS: 21202, LINEUP: 21205 } as const;
const Act = { ANYBODY: 1, SEND_AWAY: 2, LEAVE: 3, HAND_OVER: 4, YES: 5, NO: 6 } as const;
const WON = 10450;
const LOST = 10451;
/** One match comes back each ten minutes. */
const RECOVERS = 600;
const MOST_BUYS = 5;
/** Of a day: later ones bring only points. */
const REWARDED = 8;
const MOST_REPORTS = 8;
const LISTED = 100;
const OFFERED = 12;

const isOpen = (player: Player) => openFunctions(player).includes(Func.TEAM_ARENA);
const teamOf = (player: Player) => turn(player).team;
const uidOf = (player: Player) => numberOf(player, 'Uid');

// The season

/** What the places bring, and what nobody has taken. */
function endSeason(player: Player) {
  // turn calls this before it resets points, count and taken, as the place and the open goals are
  // read from the season that ends.
  const own = player.state.teamArena, rank = rankOf(own.points), { Places, Goals } = tables.TeamMatchTemp;
  if (!own.count) return;
  const place = Places.find(({ From, To = From }) => From <= rank && rank <= To);
  const left = readyGoals(own).flatMap((no) => drawReward(Goals[no - 1]!.RewardNo));
  if (place) sendLetter(player, '组队竞技场赛季奖励', `本赛季你最终排在第${rank}名，这是你的赛季奖励。`, drawReward(place.RewardNo));
  if (left.length) sendLetter(player, '组队竞技场场次奖励', '上赛季还有尚未领取的场次奖励，请收下。', left);
}

/** What has passed since the player was looked at last. */
function turn(player: Player): TeamArena {
  const { state: { teamArena: own }, world } = player, week = gameWeek(world), { MCountMax } = tables.TeamMatchTemp;
  ofToday(own, world, { buys: 0, paid: 0 });
  // A new state has week 0 and takes on the current week here, so no season is ended for it.
  own.week ||= week;
  if (own.week !== week) {
    endSeason(player);
    // Half of the lead over START carries over, rounded down: START + 201 becomes START + 100.
    // Free and bought matches are kept.
    Object.assign(own, { week, points: START + Math.floor((own.points - START) / 2), count: 0, taken: [] });
  }
  const back = Math.floor((world.now - own.since) / RECOVERS);
  // At the maximum the wait starts again from now, so time spent there doesn't bring a match back
  // the moment one is used.
  if (own.free >= MCountMax || !own.since) own.since = world.now;
  else if (back > 0) {
    own.free = Math.min(MCountMax, own.free + back);
    // Moves on by whole steps and not up to now, so the rest counts towards the next match. After
    // 1500 seconds 2 matches are due: since moves by 1200, and 300 seconds are already waited.
    own.since += back * RECOVERS;
  }
  return own;
}

const readyGoals = ({ count, taken }: TeamArena): number[] =>
  tables.TeamMatchTemp.Goals.flatMap(({ Count }, i) => (Count <= count && !taken.includes(i + 1) ? [i + 1] : []));

/** Who has never fought has no place. */
const placeOf = ({ count, points }: TeamArena) => (count || points > START ? rankOf(points) : 0);

// What the client is told

function memberOf(player: Player, uid: number): sent.teammatch.Member {
  const { leader } = player.state.teamArena.team, point = pointsOf(uid);
  return {
    ...faceOf(player, uid), rank: rankOf(point), point, mcount: 1 + (uid % tables.TeamMatchTemp.MCountMax), leader: leader === uid ? 1 : 0,
    formation: formationFor(player, uid),
  };
}

/** Somebody made up has always as many. */
const pointsOf = (uid: number): number => START + Math.round(2 * personOf(uid).grade + (uid % 60));

const leading = (player: Player): sent.teammatch.Leading[] =>
  ranks(player).slice(0, 3).map((one) => ({ ...one, modle: isMadeUp(one.uid) ? `${personOf(one.uid).photo}` : figureOf(player) }));

const figureOf = ({ state: { role: { texts } } }: Player) => texts.AdventureImage ?? '';

/**
 * Reads the points without calling turn, so callers do that first, as info and 4879 do. The player
 * himself can be missing from the result, as the list is cut to LISTED after sorting.
 */
function ranks(player: Player): sent.teammatch.Placed[] {
  const { points } = player.state.teamArena, own = { ...faceOf(player, uidOf(player)), point: points, rank: 0 };
  const others = strongest(LISTED, SEED).map(({ uid }, i) => ({ ...faceOf(player, uid), point: pointsAt(i + 1), rank: 0 }));
  return ranked([...others, own], ({ point }) => point).slice(0, LISTED);
}

function info(player: Player): sent.teammatch.S2c_info {
  const own = turn(player), { free: mcount, bought: bcount, buys, since, memberMatch, points: point, team } = own;
  look(player);
  return {
    ...stageOf(player.world), mcount, bcount, buyCount: MOST_BUYS - buys, mcountTime: since + RECOVERS, memberMatch,
    rank: placeOf(own), point, score: powerOf(player),
    members: team.others.map((uid) => memberOf(player, uid)),
    rankBoard: leading(player), asking: team.asking.map((uid) => memberOf(player, uid)),
  };
}

const tellTeam = (player: Player, isNew: boolean) => player.push(4878, { info: info(player), is_new: isNew ? 1 : 0 });

function look(player: Player) {
  if (!isOpen(player)) return;
  showRedTip(player, Red.AWARDS, readyGoals(player.state.teamArena).length > 0);
  showRedTip(player, Red.LINEUP, !player.state.lineups[`${TEAM}_1`]?.owarlist.length);
}

// Matches

function toldMatch(player: Player, { left, right, others_left: rcount, start: ftime }: Match): sent.teammatch.S2c_match {
  const { free: mcount, bought: bcount, since } = turn(player);
  const fighter = (uid: number) => ({ ...faceOf(player, uid), point: isMadeUp(uid) ? pointsOf(uid) : player.state.teamArena.points });
  return { left: left.map(fighter), right: right.map(fighter), rcount, ftime, mcount, bcount, mcountTime: since + RECOVERS };
}

/** A match is over: points and rewards are the player's at once. */
function ended(player: Player) {
  // Works in three steps: the outer call binds the player, this function settles a finished match,
  // and the one it returns tells the client. Points and rewards therefore don't depend on when the
  // client is told.
  return ({ left, right }: Match, isWon: boolean, bouts: sent.teammatch.Bout[]) => {
    // paid is compared before it goes up, so matches 1 to 8 of a day bring a reward and the ninth
    // draws none.
    const own = turn(player), { now } = player.world, reward = own.paid < REWARDED ? drawReward(isWon ? WON : LOST) : [];
    // The time varies the amount: a win brings 18 to 24 points, a loss costs 8 to 11. The report
    // holds what is left after the floor: a loss of 10 from START + 5 is kept as -5.
    const before = own.points, point = isWon ? 18 + (now % 7) : -8 - (now % 4);
    own.points = Math.max(START, before + point);
    own.count++;
    own.paid++;
    own.reports = [{
      date: now, win: isWon ? 1 : 0, point: own.points - before, bouts,
      left: left.map((uid) => lineupFor(player, uid)), right: right.map((uid) => lineupFor(player, uid)),
    }, ...own.reports].slice(0, MOST_REPORTS);
    giveRewards(player, reward);
    return () => {
      player.push(869, { result: isWon ? 1 : 0, rinfo: reward, point: own.points - before });
      tellTeam(player, false);
    };
  };
}

/** No match is found that would begin when their day is over. */
function checkTime({ world }: Player) {
  const { stat, endTime } = stageOf(world);
  if (stat !== Stage.MATCHES || world.now + READY >= endTime) refuse(4920);
}

function checkMayMatch(player: Player) {
  const { memberMatch, team } = turn(player);
  checkTime(player);
  if (team.leader && !memberMatch) refuse(4922);
  if (!chosenOf(player).owarlist.length) refuse(4929);
}

function payMatch(own: TeamArena) {
  // Free matches go first because they come back with time, while a bought one is gone once used.
  if (own.free) own.free--;
  else if (own.bought) own.bought--;
  else refuse(4921);
}

export const battles = fights({ [TEAM]: { teams: [TEAM, TEAM, TEAM] } });

export const announced = previews({
  [EVENT]({ world }) {
    const { stat, endTime } = stageOf(world);
    return stat === Stage.REST ? undefined : { isOpen: stat === Stage.MATCHES, until: endTime };
  },
});

export default handlers({
  enters: look,
  grows: look,

  everyMinute(player) {
    if (!isOpen(player)) return;
    const { team } = turn(player), minute = Math.floor(player.world.now / 60);
    look(player);
    // On each minute that divides by 30, somebody about as strong as the player may ask to join.
    // The client is told only when wantsIn says that the team has changed its askers.
    if (minute % 30 === 0 && members.wantsIn(team, alike(player, minute)[0]!.uid)) tellTeam(player, false);
  },

  4870(player) {
    const { rank, point, stat, endTime } = info(player);
    return { rank, point, stat, endTime };
  },
  4871: info,

  /** Whoever asks again, after a lost line or out of impatience, gets the same match. */
  4872(player, { again }) {
    // A match that exists is dealt with first and costs nothing more: without again it is told as
    // it stands, and with again it goes to seekAgain, provided there is time left for it.
    const match = matchOf(player, TEAM), end = ended(player);
    if (match && again) checkTime(player);
    if (match) return toldMatch(player, again ? seekAgain(player, match, end) : match);
    if (again) refuse(4934);
    // The checks come before the payment and the payment before the search, so a refused request
    // takes no match and no search begins unpaid.
    checkMayMatch(player);
    payMatch(turn(player));
    return toldMatch(player, seek(player, TEAM, [uidOf(player), ...teamOf(player).others], end));
  },

  4873(player, { uids = [] }) {
    const match = matchOf(player, TEAM);
    if (match) reorder(player, match, uids);
    // Taken from the match, so the client gets the order that holds there; without a match it gets
    // its own list back.
    return { uids: [...(match?.left ?? uids)] };
  },

  4874(player, { act, uid }) {
    const own = turn(player), { team } = own;
    if (stageOf(player.world).stat === Stage.REST) refuse(4926);
    if (act === Act.ANYBODY) {
      members.checkLeads(team);
      own.memberMatch = !own.memberMatch;
    } else if (act === Act.SEND_AWAY) members.sendAway(team, uid ?? 0);
    else if (act === Act.LEAVE) own.team = members.alone();
    else if (act === Act.HAND_OVER) {
      members.handOver(team, uid ?? 0);
      // The new leader begins no matches himself.
      own.memberMatch = true;
    } else if (act === Act.YES || act === Act.NO) members.answer(team, uid, act === Act.YES);
    else refuse(9005);
    return info(player);
  },

  4875(player) {
    const own = turn(player), { stat } = stageOf(player.world);
    if (own.buys >= MOST_BUYS) refuse(4927);
    // Stands after the limit and before the counts, so that a purchase that fails here adds no
    // match and uses up none of the day's five.
    spend(player, [{ tagtype: 'realyuanbao', count: tables.TeamMatchCnf.BuyMatchAmount }]);
    own.buys++;
    own.bought++;
    return { mcount: own.free, bcount: own.bought, buyCount: MOST_BUYS - own.buys, stat };
  },

  4876(player, { refresh, name, friends }) {
    const { others, asked } = teamOf(player), { state, world } = player;
    // The number stays the same for 600 seconds, so repeated looks ask alike with the same value.
    // With refresh the current time is added, which gives another one.
    const look = Math.floor(world.now / 600) + (refresh ? world.now : 0);
    // A name outweighs the friends filter, and of the friends only made-up people are offered.
    // Without either, the list holds people about as strong as the player.
    const people = name ? named(name, OFFERED) : friends ? state.friends.list.filter(isMadeUp).map(personOf) : alike(player, look);
    const free = people.filter(({ uid }) => !others.includes(uid));
    return { list: free.map(({ uid }) => ({ ...faceOf(player, uid), point: pointsOf(uid), invited: asked.includes(uid) ? 1 : 0 })) };
  },

  4877(player, { uid }) {
    if (stageOf(player.world).stat === Stage.REST) refuse(4926);
    members.invite(player, teamOf, uid, () => tellTeam(player, true));
    return { uid };
  },

  4879(player) {
    const own = turn(player), all = ranks(player), uid = uidOf(player);
    // A player who fell off the end of the list gets a row of his own, with the place that placeOf
    // gives, or 0 if he has none.
    return { ranks: all, own: all.find((one) => one.uid === uid) ?? { ...faceOf(player, uid), point: own.points, rank: placeOf(own) } };
  },

  4880: (player) => ({ reports: turn(player).reports }),

  4881(player, { no }) {
    const own = turn(player);
    if (no) {
      if (!readyGoals(own).includes(no)) refuse(4928);
      // Noted before the reward is drawn, so the same goal can't be taken twice. The look that
      // follows sets the red tip by the goals still open.
      own.taken.push(no);
      showRewards(player, drawReward(tables.TeamMatchTemp.Goals[no - 1]!.RewardNo));
      look(player);
    }
    return { count: own.count, taken: own.taken };
  },
});
