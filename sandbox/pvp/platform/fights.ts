import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { ASSIST } from '../../../src/records/places';
import { display, find, sentLast, startAgain } from '../../battle/battles';
import { against, alike, equal, type Foe } from '../../battle/foes';
import type { Chosen } from '../../battle/own';
import { fought, outcome, watch } from '../../battle/watched';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { personOf } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { powerOf } from '../arena/fights';
import { meet } from '../knockout';
import { matchFid } from '../replays';
import { leftOf, type League, look, runs, tellCups, turn } from './season';

type Cups = sent.platform_league.Cups;

export const LEAGUE = 154;
const RIVALS = 4;
/** The player can look for others after so many seconds. */
const PAUSE = 10;
const SKIPS = 2;
const MOST_RECORDS = 30;
/** Attempts of rivals that are made up for after a time away. */
const MOST_TRIES = 8;
/** What was sent to a client is there by then. */
const ARRIVAL_MS = 3000;

export const Code = {
  CLOSED: 5140, GONE: 5141, NONE_LEFT: 5142, NOT_SOLD: 5143, TOO_FEW: 5144, IN_CLOUDS: 5145, NO_REWARD: 5146, NO_LIKES: 5147,
  NO_FIGHT: 5148, NOBODY: 5149,
} as const;

export const attackOf = (player: Player): Chosen => sentLast(player, LEAGUE) ?? player.state.lineups[`${LEAGUE}_1`] ?? player.state.lineup;
const defenceOf = ({ state: { lineups, lineup } }: Player): Chosen => lineups[`${LEAGUE}_2`] ?? lineup;

/** What a victory over somebody with so many cups brings; a defeat takes half of it. */
const stake = (own: number, other: number) => Math.max(12, Math.min(36, 24 + Math.round((other - own) / 5)));

/** Others about as strong as the player, who stand near him. Whom he has just fought is not among them. */
function findRivals(player: Player, own: League) {
  const seen = [own.last?.uid, ...own.rivals.map(({ uid }) => uid)], others = alike(player, random.whole(1, 1e9));
  own.rivals = others.filter(({ uid }) => !seen.includes(uid)).slice(0, RIVALS).map(({ uid }) => {
    return { uid, cups: Math.max(0, own.cups + random.whole(-30, 45)) };
  });
  own.foundAt = player.world.now;
}

const waitOf = ({ world }: Player, { foundAt }: League) => Math.max(0, foundAt + PAUSE - world.now);

/** Whom he can challenge; others, if he wants them and the last ones have stood for a while. */
export function toldRivals(player: Player, wantsOthers = false): sent.platform_league.S2c_MatchUi {
  const own = turn(player);
  if (!own.rivals.length || (wantsOthers && !waitOf(player, own))) findRivals(player, own);
  const match_role = own.rivals.map(({ uid, cups }, i) => {
    const person = personOf(uid), { headframe, score, ...told } = toldOf(person), { serverId: server_id } = person;
    return {
      ...told, match_pos: i + 1, server_id, server_name: serverName(server_id), headfram: headframe, adv_image: told.photo,
      all_score: score, get_cnt: stake(own.cups, cups),
    };
  });
  return { match_role, skip_state: own.skips ? 1 : 0, is_skip: maySkip(own) ? 1 : 0, l_fre_time: waitOf(player, own), ...countsOf(own) };
}

export const maySkip = ({ fought }: League): boolean => fought >= tables.PlatformLeagueBase.SkipBattleCnt;

export function countsOf(own: League): sent.platform_league.S2c_GetActCnt {
  return { buy_cnt: own.bought, l_battle_cnt: leftOf(own), all_buy_cnt: Object.keys(tables.PlatformLeagueYuanBaoCnt).length };
}

export function checkOpen(player: Player): League {
  if (!runs(player.world)) refuse(Code.CLOSED);
  if (player.state.cloudLadder.rank) refuse(Code.IN_CLOUDS);
  return turn(player);
}

/** Somebody of the list. What a challenge costs is taken as it begins: nobody gets it back by going away. */
function leagueFoe(player: Player, uid: number): Foe {
  const own = checkOpen(player), { cups } = own.rivals.find((one) => one.uid === uid) ?? refuse(Code.GONE), person = personOf(uid);
  return {
    ...against(person), byServer: true, prize: [],
    begins(_, fid) {
      if (leftOf(checkOpen(player)) <= 0) refuse(Code.NONE_LEFT);
      own.used++;
      own.fought++;
      own.last = { uid, fid };
    },
    ended: (isWon, fid) => ended(player, person, cups, isWon, fid),
  };
}

/** What the line-up screen shows of a rival. */
export const displayRival = (player: Player, uid: number): sent.battle.S2c_display =>
  display(player, LEAGUE, leagueFoe(player, uid), [], attackOf(player));

/** The battle begins, and the player watches it, or only hears how it ends. Asked twice it is the same one. */
export function challenge(
  player: Player, { set_type, uid, owarlist = [], assist_id = 0 }: sent.platform_league.C2s_StartBattle,
): sent.platform_league.S2c_StartBattle {
  const own = turn(player), { last, unseen } = own, isSkipped = set_type === SKIPS;
  if (last?.uid === uid && unseen) {
    tellResult(player);
    return { fid: last.fid };
  }
  if (isSkipped && !own.skips) refuse(Code.TOO_FEW);
  const chosen = isSkipped ? attackOf(player) : { owarlist, assist_id }, shown = displayRival(player, uid);
  const own_assist = chosen.assist_id ? { hero_id: chosen.assist_id, pos: ASSIST } : undefined;
  startAgain(player, { ...shown, owarlist: [...chosen.owarlist], own_assist } as sent.battle.S2c_display);
  const one = find(player, shown.fid), tell = () => player.world.change(() => tellResult(player));
  fought(player, one);
  outcome(player, one);
  player.world.clock.after(0, () => (isSkipped ? tell() : watch(player, one, undefined, tell)));
  return { fid: one.fid };
}

type Told = ReturnType<typeof toldOf>;

function sideOf(told: Told, server_id: number, before_cnt: number, after_cnt: number): sent.platform_league.RecordRole {
  const { uid, name, photo, grade, headframe: headfram } = told;
  return { uid, name, photo, grade, headfram, server_id, server_name: serverName(server_id), before_cnt, after_cnt };
}

function remember(own: League, record: sent.platform_league.Record) {
  own.records = [record, ...own.records].slice(0, MOST_RECORDS);
}

const cupsOf = ({ uid, before_cnt, after_cnt }: Cups): Cups => ({ uid, before_cnt, after_cnt });

/** Cups and records are the player's at once; his client hears of them when it has seen the battle. */
function ended(player: Player, person: Person, cups: number, isWon: boolean, fid: string) {
  const own = turn(player), before = own.cups, high = stake(before, cups), low = Math.floor(high / 2);
  own.cups = isWon ? before + high : Math.max(0, before - low);
  own.seen = own.cups;
  own.best = Math.max(own.best, own.cups);
  const role_left = sideOf(toldOfOwn(player), 1, before, own.cups);
  const role_right = sideOf(toldOf(person), person.serverId, cups, isWon ? Math.max(0, cups - low) : cups + high);
  const win_uid = (isWon ? role_left : role_right).uid;
  remember(own, { fid, battle_time: player.world.now, win_uid, role_left, role_right });
  own.unseen = { fid, win_uid, role_left: cupsOf(role_left), role_right: cupsOf(role_right) };
  findRivals(player, own);
}

/** How the last challenge has ended, and what follows. Whose line breaks now hears of it again when he is back. */
export function tellResult(player: Player): void {
  const { state: { league: own }, world, visit } = player, { unseen } = own;
  if (!unseen || !visit) return;
  world.clock.after(ARRIVAL_MS, () => {
    if (player.visit === visit && player.state.league.unseen?.fid === unseen.fid) {
      world.change(() => (player.state.league.unseen = undefined));
    }
  });
  player.push(2800, unseen);
  player.push(2810, countsOf(own));
  player.push(2780, toldRivals(player));
  tellCups(player);
  look(player);
}

/** In each hour since he has looked last somebody has tried his defence. */
export function defend(player: Player): void {
  const own = turn(player), now = Math.floor(player.world.now / HOUR), hours = Math.min(MOST_TRIES, now - (own.tried || now));
  own.tried = now;
  if (!runs(player.world) || player.state.cloudLadder.rank) return;
  for (let hour = now - hours + 1; hour <= now; hour++) attacked(player, own, hour);
}

function attacked(player: Player, own: League, hour: number) {
  const person = equal(player, hour), me = toldOfOwn(player), before = own.cups;
  const match = meet(hour, [{ id: person.uid, power: person.power }, { id: me.uid, power: powerOf(player, defenceOf(player)) }]);
  const isHeld = match.winner === 1, change = isHeld ? 4 : -9;
  own.cups = Math.max(0, before + change);
  own.best = Math.max(own.best, own.cups);
  const role_left = sideOf(toldOf(person), person.serverId, before, Math.max(0, before - change));
  const role_right = sideOf(me, 1, before, own.cups);
  remember(own, {
    fid: matchFid(LEAGUE, match), battle_time: hour * HOUR, win_uid: (isHeld ? role_right : role_left).uid, role_left, role_right,
  });
}
