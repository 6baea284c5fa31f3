/*
 * Runs the team matches between servers for one player: his team, the matches he may fight,
 * points, rewards, ranking and chat. Requests come in through the numbered handlers at the end,
 * which mostly read the state through turn, change it and answer with the whole picture from main.
 * The state lives in player.state.worldTeam, while names taken by players are shared in
 * world.state.teamNames. A match goes from begin to seek, which fights it later and hands the
 * result to the function made by ended. Once a minute the handlers also refresh red tips and bring
 * in people who want to join.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { judgeNoMatch } from '../../../src/pvp/worldteam/matchDays';
import { drawReward, giveRewards, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { alike } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { isMadeUp, named, personOf } from '../../people/people';
import { ranked } from '../../people/ranks';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { refuse } from '../../Refusal';
import { checkName } from '../../role/names';
import { handlers } from '../../rules';
import { answerInTeam, sayInTeam } from '../../social/chat';
import type { World } from '../../World';
import { isWorldDay } from './days';
import { type Match, matchOf, seek, seekAgain } from './match';
import * as members from './members';
import { type Other, otherTeams, TEAMS, teamWith } from './others';
import { chosenOf, faceOf, formationFor, lineupFor, powerOfTeam, TEAM } from './told';
import { gradeOf, readyGrades, rivalTeams, season, seatsOf, stats, turn, uidOf } from './worldTeam';

/**
 * Serves both as the key under which match.ts keeps the running match and as the mode registered
 * in `battles`, so the two must stay the same.
 */
const FIGHT = 136;
const Red = { HALL: 33503, REWARD: 33504, BUY: 33505, LINEUP: 33507 } as const;
const Act = {
  FOUND: 1, RENAME: 2, ANYBODY: 3, BUY: 4, SEND_AWAY: 5, LEAVE: 6, HAND_OVER: 7, SEATS: 8, REWARD: 9, YES: 10, NO: 11, INVITE: 12,
} as const;
const WON = 10480;
const LOST = 10481;
/**
 * In seconds, like world.now, whereas ANSWERS_MS goes to the clock in milliseconds.
 */
const RENAMES = 300;
const MOST_REPORTS = 8;
const OFFERED = 12;
const ANSWERS_MS = 3000;

const isOpen = (player: Player) => openFunctions(player).includes(Func.WORLD_TEAM);
// What the client is told

function main(player: Player): sent.teambattlearena.S2c_main {
  const own = turn(player), { world } = player, { name, end } = season.at(world);
  const { team, points: point, bought, used, buys, ownBuys } = own;
  // A leader of 0 means the player himself, so it is turned into his uid before it is compared
  // with the seats.
  const me = uidOf(player), leader = team.leader || me;
  look(player);
  // Times are sent as seconds that remain: a name changed at 1000 and asked about at 1100 gives a
  // changeNameTime of 200. Without a name, tid and name are left out and nobody is marked as
  // leader.
  return {
    stat: stats[name], time: end - world.now, changeNameTime: Math.max(0, own.renamed + RENAMES - world.now), isChange: isWorldDay(world),
    taken: own.taken,
    team: {
      ...(own.name && { tid: me, name: own.name }), point, bcount: bought, buyCount: buys,
      mcount: Math.max(0, tables.TeamBattleArenaCnf.MCount - used),
      battleAuth: own.battleAuth,
      players: seatsOf(player).map((uid) => ({
        ...faceOf(player, uid), leader: own.name && uid === leader ? 1 : 0, buyCount: uid === me ? ownBuys : 0,
        formation: formationFor(player, uid),
      })),
    },
  };
}

const tell = (player: Player) => player.push(4883, { main: main(player) });

function look(player: Player) {
  if (!isOpen(player)) return;
  const own = player.state.worldTeam, isResting = season.at(player.world).name === 'rest';
  showRedTip(player, Red.HALL, !isResting && own.team.asking.length + own.wanted.length > 0);
  showRedTip(player, Red.REWARD, readyGrades(own).length > 0);
  // Looks at the saved line-up itself, not at chosenOf, so the tip stays on while the campaign's
  // line-up is standing in.
  showRedTip(player, Red.LINEUP, !player.state.lineups[`${TEAM}_1`]?.owarlist.length);
}

/** Which teams meet changes from day to day. */
function tellDay(player: Player) {
  const { worldTeam: own } = player.state, isOurs = isWorldDay(player.world);
  // `told` holds what was last sent. It is cleared when the player enters, so the first call after
  // that sends in either case.
  if (own.told === isOurs) return;
  own.told = isOurs;
  tell(player);
}

/** Once on each day of matches the player reads that he can buy more of them. */
function remind(player: Player) {
  const { worldTeam: own } = player.state, { world } = player, today = gameDay(world);
  const areOn = season.at(world).name === 'matches' && !judgeNoMatch(world.now);
  if (!isOpen(player) || !own.name || !areOn) return showRedTip(player, Red.BUY, false);
  // Later calls on the same game day leave the tip as it is. The early return above does not set
  // `reminded`, so a player who founds a team later that day still gets it.
  if (own.reminded !== today) showRedTip(player, Red.BUY, true);
  own.reminded = today;
}

// The team

function nameTeam(player: Player, wanted = '') {
  const name = wanted.trim(), { teamNames } = player.world.state, own = player.state.worldTeam, uid = uidOf(player);
  checkName(name);
  // His own present name passes, while one held by another player or by a team of the ranking is
  // refused.
  if ((Object.hasOwn(teamNames, name) && teamNames[name] !== uid) || otherTeams().some((other) => other.name === name)) refuse(101);
  delete teamNames[own.name];
  teamNames[name] = uid;
  // On an ordinary object, assigning a number to `__proto__` creates no property of its own, so
  // such a name would not be kept and is refused here.
  if (!Object.hasOwn(teamNames, name)) refuse(102);
  own.name = name;
}

function rename(player: Player, name?: string) {
  const own = player.state.worldTeam, { now } = player.world;
  members.checkLeads(own.team);
  // Changed at 1000, the name can be changed again from 1300 on. The time is set last, so a
  // refused name does not start the wait.
  if (own.renamed + RENAMES > now) refuse(4930);
  nameTeam(player, name);
  own.renamed = now;
}

/** A match that has been found counts for the team that fights it. */
function leave(player: Player) {
  const own = player.state.worldTeam, { teamNames } = player.world.state;
  if (matchOf(player, FIGHT)) refuse(4934);
  // After join the name belongs to a team of the ranking, so an entry is removed only if it
  // carries this player's uid.
  if (teamNames[own.name] === uidOf(player)) delete teamNames[own.name];
  // Matches used and bought and rewards taken are not reset here, so leaving a team brings no
  // fresh ones.
  Object.assign(own, { name: '', points: 0, fought: 0, battleAuth: true, team: members.alone(), seat: 0 });
}

function takeSeats(player: Player, seats: readonly number[] = []) {
  const own = player.state.worldTeam, now = seatsOf(player);
  members.checkLeads(own.team);
  // Equal length and every present member found again means the same people in another order;
  // strangers, gaps and repeats are refused.
  if (seats.length !== now.length || !now.every((uid) => seats.includes(uid))) refuse(4924);
  // The player's place is kept apart from the others: [7, own, 9] becomes seat 1 and others [7,
  // 9].
  own.seat = seats.indexOf(uidOf(player));
  own.team.others = seats.filter((uid) => uid !== uidOf(player));
}

/** Joins the team of somebody who wants the player. */
function join(player: Player, uid: number) {
  // teamWith goes by remainder, so uid need not be among team.uids. Putting him first and cutting
  // at two leaves room for the player: uid 8 with [5, 8, 9] gives [8, 5].
  const own = player.state.worldTeam, team = teamWith(uid), mates = [uid, ...team.uids.filter((one) => one !== uid)].slice(0, 2);
  own.team = { ...members.alone(), others: mates, leader: uid };
  Object.assign(own, { name: team.name, points: team.point, wanted: [], seat: 2 });
}

function answer(player: Player, uid = 0, isYes: boolean) {
  const own = player.state.worldTeam;
  // `wanted` holds people who want the player in their team, and it is filled while he has none.
  // Anybody else is looked for among those who ask to join his own team.
  if (!own.wanted.includes(uid)) return members.answer(own.team, uid, isYes);
  own.wanted = own.wanted.filter((one) => one !== uid);
  if (isYes) join(player, uid);
}

function checkDay({ world }: Player) {
  if (season.at(world).name !== 'matches') refuse(4920);
  if (judgeNoMatch(world.now)) refuse(4931);
}

function buy(player: Player) {
  const own = player.state.worldTeam, { MCount, BuyTeamMax, BuyPerMax, MCountCost } = tables.TeamBattleArenaCnf;
  checkDay(player);
  // Counts the free matches left together with the bought ones. If MCount were 5 and BuyTeamMax 3,
  // then 3 bought and none used make 8, and no more can be bought.
  const isFull = own.bought + Math.max(0, MCount - own.used) >= MCount + BuyTeamMax;
  if (own.buys >= BuyTeamMax || own.ownBuys >= BuyPerMax || isFull) refuse(4927);
  spend(player, [{ tagtype: 'realyuanbao', count: MCountCost }]);
  // `buys` and `ownBuys` are held against the limits and do not fall when a match is fought;
  // `bought` is the stock that begin draws from.
  own.buys++;
  own.ownBuys++;
  own.bought++;
}

function takeReward(player: Player, grade = 0) {
  const own = player.state.worldTeam;
  if (!readyGrades(own).includes(grade)) refuse(4928);
  own.taken.push(grade);
  showRewards(player, drawReward(tables.TeamBattleArenaGrade[grade]!.RewardNo));
}

/** What asks for no team. */
const ALONE: readonly number[] = [Act.FOUND, Act.YES, Act.NO];

function manage(player: Player, { act, name, uid = 0, seats, grade }: sent.teambattlearena.C2s_manage_team) {
  const own = turn(player), { team } = own;
  // Rewards can still be taken while the season rests; everything else is refused.
  if (season.at(player.world).name === 'rest' && act !== Act.REWARD) refuse(4926);
  if (!own.name && !ALONE.includes(act)) refuse(4932);
  if (act === Act.FOUND) {
    if (own.name) refuse(4933);
    nameTeam(player, name);
    // He now has a team, so offers from others lapse; left in place, answer would still take a yes
    // as joining them.
    own.wanted = [];
  } else if (act === Act.RENAME) rename(player, name);
  else if (act === Act.ANYBODY) {
    members.checkLeads(team);
    // Decides whether the player may begin matches while somebody else leads; begin checks it.
    own.battleAuth = !own.battleAuth;
  } else if (act === Act.BUY) buy(player);
  else if (act === Act.SEND_AWAY) members.sendAway(team, uid);
  else if (act === Act.LEAVE) leave(player);
  else if (act === Act.HAND_OVER) {
    members.handOver(team, uid);
    // The new leader begins no matches himself.
    own.battleAuth = true;
  } else if (act === Act.SEATS) takeSeats(player, seats);
  else if (act === Act.REWARD) takeReward(player, grade);
  else if (act === Act.YES || act === Act.NO) answer(player, uid, act === Act.YES);
  else if (act === Act.INVITE) members.invite(player, (who) => turn(who).team, uid, () => tell(player));
  else refuse(9005);
}

// Matches

const nameOf = ({ right }: Match) => teamWith(right[0]!).name;

function toldMatch(player: Player, match: Match): sent.teambattlearena.S2c_match {
  const { left, right, others_left: rcount, start: ftime } = match, told = (uid: number) => lineupFor(player, uid);
  return { left: left.map(told), right: right.map(told), lname: player.state.worldTeam.name, rname: nameOf(match), rcount, ftime };
}

function ended(player: Player) {
  // match.ts calls this as soon as the bouts are decided, so points, report and reward are settled
  // even if nobody watches. The function it returns runs after the last battle shown and only
  // tells the client.
  return (match: Match, isWon: boolean, bouts: sent.teammatch.Bout[]) => {
    // A win adds 22 and a loss takes 12, but not below 0: from 100 points to 122, or to 88 where
    // losses count.
    const own = turn(player), { now } = player.world, before = own.points, reward = drawReward(isWon ? WON : LOST);
    // Below the second grade nobody loses any.
    own.points = isWon ? before + 22 : gradeOf(before) < 2 ? before : Math.max(0, before - 12);
    own.fought++;
    // The change is taken from the points themselves, so a loss that cost nothing is reported as
    // 0, not as -12.
    const { left, right, lname, rname } = toldMatch(player, match), point = own.points - before;
    const report = { date: now, win: isWon ? 1 : 0, point, bouts, left: left!, right: right!, lname, rname };
    own.reports = [report, ...own.reports].slice(0, MOST_REPORTS);
    giveRewards(player, reward);
    return () => {
      player.push(2399, { result: isWon ? 1 : 0, rinfo: reward, point });
      tell(player);
    };
  };
}

function begin(player: Player): Match {
  const own = turn(player), { MCount } = tables.TeamBattleArenaCnf;
  if (!own.name) refuse(4932);
  checkDay(player);
  if (own.team.leader && !own.battleAuth) refuse(4922);
  if (!chosenOf(player).owarlist.length) refuse(4929);
  // Free matches go first, then bought ones. This comes after the other checks, so a start refused
  // by them uses up nothing.
  if (own.used < MCount) own.used++;
  else if (own.bought) own.bought--;
  else refuse(4921);
  return seek(player, FIGHT, seatsOf(player), ended(player));
}

// The lobby and the ranking

function asking(player: Player, uid: number, more: Partial<sent.teambattlearena.Asking> = {}): sent.teambattlearena.Asking {
  return { ...faceOf(player, uid), ...more };
}

function ranks(player: Player): sent.teambattlearena.S2c_rank {
  const own = turn(player), face = (uid: number) => asking(player, uid);
  // The player's own strength comes from faceOf and is added apart, because powerOfTeam works on
  // made-up people alone.
  const placed = ({ tid, name, point, uids }: Other) => ({
    rank: 0, tid, name, srvname: faceOf(player, uids[0]!).srvname, point, players: uids.map(face),
    score: powerOfTeam(uids.filter(isMadeUp).map(personOf)) + (uids.includes(uidOf(player)) ? faceOf(player, uidOf(player)).score : 0),
  });
  const mine = own.name ? placed({ tid: uidOf(player), name: own.name, point: own.points, uids: seatsOf(player) }) : undefined;
  const all = ranked([...rivalTeams(own).map(placed), ...(mine ? [mine] : [])], ({ point }) => point);
  // Looked up before the list is cut to TEAMS, so he hears of his own place even when it lies
  // beyond the end.
  const told = mine && all.find(({ tid }) => tid === mine.tid);
  return { ranks: all.slice(0, TEAMS), ...(told && { own: told }) };
}

const later = (world: World, work: () => void) => world.clock.after(ANSWERS_MS, () => world.change(work));

export const battles = fights({ [FIGHT]: { teams: [FIGHT, FIGHT, FIGHT] } });

export default handlers({
  enters(player) {
    // Forgetting what was told makes tellDay send the state on each entry.
    player.state.worldTeam.told = undefined;
    tellDay(player);
    remind(player);
  },
  grows: look,

  everyMinute(player) {
    tellDay(player);
    remind(player);
    if (!isOpen(player)) return;
    const own = turn(player), minute = Math.floor(player.world.now / 60), [somebody] = alike(player, minute);
    look(player);
    // The rest runs when the minute divides by 20: at minute 40 somebody may turn up, at 41 nobody
    // does.
    if (minute % 20) return;
    if (own.name) members.wantsIn(own.team, somebody!.uid);
    else if (own.wanted.length < 3) own.wanted.push(somebody!.uid);
    tell(player);
  },

  4884: main,

  4885(player, body) {
    manage(player, body);
    return main(player);
  },

  4886(player, { again }) {
    const match = matchOf(player, FIGHT);
    if (again && !match) refuse(4934);
    // Without `again` a match already found is shown once more and costs nothing; begin, which
    // uses one up, is reached only when there is none.
    return toldMatch(player, match ? (again ? seekAgain(player, match, ended(player)) : match) : begin(player));
  },

  4887(player, { name }) {
    const { team, wanted } = turn(player), { now } = player.world;
    // Without a name to search for, the number passed changes every 600 seconds, not with each
    // request.
    const people = name ? named(name, OFFERED) : alike(player, Math.floor(now / 600));
    const free = people.filter(({ uid }) => !team.others.includes(uid));
    return {
      list: free.map(({ uid }) => asking(player, uid, { invited: team.asked.includes(uid) ? 1 : 0 })),
      asking: [...team.asking.map((uid) => asking(player, uid)), ...wanted.map((uid) => asking(player, uid, { team: teamWith(uid).name }))],
    };
  },

  4888: ranks,
  4889: (player) => ({ reports: turn(player).reports }),

  4882(player, { text }) {
    const { name, team } = turn(player), { world } = player;
    if (!text) return {};
    if (!name) refuse(4932);
    player.push(4883, { said: [sayInTeam(player, text, { leader: team.leader ? 0 : 1 })] });
    const [mate] = team.others;
    // Built when the delay is over, so it tells who leads by then.
    const reply = () => answerInTeam(world, personOf(mate!), { leader: team.leader === mate ? 1 : 0 });
    if (mate) later(world, () => player.push(4883, { said: [reply()] }));
    return {};
  },
});
