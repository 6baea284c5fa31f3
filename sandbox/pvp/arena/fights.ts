import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { DAY, HOUR } from '../../../src/framework/util/seconds';
import { drawReward, giveRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { find } from '../../battle/battles';
import { fight, setupOf } from '../../battle/fight';
import { against, equal, type Foe, lineupOf } from '../../battle/foes';
import { saveLineup } from '../../battle/lineups';
import type { Chosen } from '../../battle/own';
import { keep } from '../../battle/records';
import { outcome, pack } from '../../battle/watched';
import { tables } from '../../data';
import { strengthOf } from '../../hero/heroes';
import type { Person } from '../../people/Person';
import { personOf, strongest } from '../../people/people';
import { toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { inRecord, rankOf, START, type Told, toldWith } from './ladder';
import { FREE, turn } from './season';
import { matchOf } from './told';

export const ARENA = 3;
const ATTACK = `${ARENA}_1`;
export const DEFENCE = `${ARENA}_2`;
const WON_REWARD = 9600;
const LOST_REWARD = 9601;
const RIVALS = 8;
export const SEED = 1003;
const MOST_RECORDS = 20;
/** Attempts of rivals that are made up for after a time away. */
const MOST_TRIES = 3;
/** A battle is over by then, whether the player has seen its end or not. */
const LATEST_MS = 300_000;
/** What was sent to a client is there by then. */
const ARRIVAL_MS = 3000;

export const attackOf = ({ state: { lineups, lineup } }: Player): Chosen => lineups[ATTACK] ?? lineup;

/** Of those who attack for him, or of others of his. */
export function powerOf(player: Player, { owarlist } = attackOf(player)): number {
  const ids = owarlist.map(({ hero_id }) => hero_id), heroes = player.state.heroes.list;
  return heroes.filter(({ Id }) => ids.includes(Id)).reduce((sum, hero) => sum + strengthOf(player, hero).score, 0);
}

export function toldOwn(player: Player): Told {
  const { uid, ...told } = toldOfOwn(player), { points } = player.state.arena;
  return { ...told, uid: `${uid}`, score: powerOf(player), integral: points, rank: rankOf(points) };
}

/** Others about as strong as the player, who stand around his place. */
export function findRivals(player: Player): void {
  const { arena } = player.state, own = powerOf(player), people = new Set<Person>();
  for (let i = 0; people.size < RIVALS && i < 3 * RIVALS; i++) people.add(equal(player, random.whole(1, 1e9)));
  arena.rivals = [...people].map(({ uid, power }) => {
    const ahead = Math.max(-1, Math.min(1, Math.log((power + 1) / (own + 1))));
    return { uid, points: Math.max(START, arena.points + Math.round(60 * ahead) + random.whole(-12, 24)) };
  });
}

function remember({ state: { arena } }: Player, record: sent.arena.ArenaRecord) {
  arena.records = [record, ...arena.records].slice(0, MOST_RECORDS);
}

/** Somebody of the list. What a challenge costs is taken as it begins: nobody gets it back by going away. */
export function arenaFoe(player: Player, uid: number): Foe {
  const { points } = turn(player).rivals.find((one) => one.uid === uid) ?? refuse(4801), person = personOf(uid);
  return {
    ...against(person), byServer: true, prize: [],
    begins({ owarlist, assist_id = 0 }, fid) {
      const { world } = player, battle = find(player, fid);
      payChallenge(player);
      saveLineup(player, { battle_type: ARENA, owarlist, assist_id });
      world.clock.after(LATEST_MS, () => world.change(() => outcome(player, battle)));
    },
    ended: (isWon, fid) => challenged(player, person, points, isWon, fid),
  };
}

function payChallenge(player: Player) {
  const arena = turn(player), { ItemNo, NeedRoll } = tables.ArenaData;
  if (arena.used < FREE) arena.used++;
  else spend(player, [{ tagtype: 'item', no: ItemNo, count: NeedRoll }]);
  arena.count++;
}

/** What a victory over somebody with so many points brings; a defeat takes half of it. */
const stake = (own: number, other: number) => Math.max(10, Math.min(35, 20 + Math.round((other - own) / 8)));

/** Points, place and rewards are the player's at once; his client hears of them after the answer. */
function challenged(player: Player, person: Person, points: number, isWon: boolean, fid: string) {
  const { state: { arena }, world } = player, before = arena.points, old_rank = rankOf(before), high = stake(before, points);
  const low = Math.floor(high / 2), reward = drawReward(isWon ? WON_REWARD : LOST_REWARD);
  arena.points = isWon ? before + high : Math.max(START, before - low);
  if (isWon) arena.wins++;
  const own = toldOwn(player), other = toldWith(person, isWon ? Math.max(START, points - low) : points + high);
  remember(player, {
    r_play_info: inRecord(own), t_play_info: inRecord(other), fid, battle_state: isWon ? 1 : 0, battle_time: world.now,
    integral_before: before, integral_after: arena.points,
  });
  giveRewards(player, reward);
  const side = (told: Told, last_integral: number) => {
    return { ...inRecord(told), score: told.score, last_integral, now_integral: told.integral };
  };
  arena.unseen = {
    player_info: [side(own, before), side(other, points)], reward, fid, is_state: 1, win_uid: isWon ? own.uid : other.uid,
    old_rank, new_rank: own.rank,
  };
  findRivals(player);
  world.clock.after(0, () => world.change(() => tellResult(player)));
}

/** How the last challenge has ended. Whose line breaks now hears of it again when he is back. */
export function tellResult(player: Player): void {
  const { state: { arena }, world, visit } = player, { unseen } = arena;
  if (!unseen || !visit) return;
  world.clock.after(ARRIVAL_MS, () => {
    const isThere = player.visit === visit && player.state.arena.unseen?.fid === unseen.fid;
    if (isThere) world.change(() => (player.state.arena.unseen = undefined));
  });
  player.push(624, unseen);
  player.push(625, matchOf(player));
  player.push(2295, { win_battle_cnt: arena.wins });
}

/** Two meet without being watched: somebody has challenged the player, or he somebody. */
function meet(player: Player, person: Person, at: number, isLaunch = false) {
  const { arena, lineups, lineup } = player.state, seed = random.whole(1, 2 ** 30), fid = `${numberOf(player, 'Uid')}_a${seed}`;
  const own = lineupOf(player, isLaunch ? attackOf(player) : (lineups[DEFENCE] ?? lineup)), before = arena.points;
  const [left, right] = isLaunch ? [own, person] : [person, own];
  const battle = fight(setupOf(left.lineup, right.lineup, seed, { name: left.name, foe: right.name, fightType: ARENA }));
  const isWon = (battle.result === 1) === isLaunch;
  const change = isWon ? (isLaunch ? 20 : 0) : -random.whole(5, 12);
  arena.points = Math.max(START, before + change);
  keep(player, fid, pack(battle.record.createReport(battle.result === 1)!));
  const me = inRecord(toldOwn(player)), other = inRecord(toldWith(person, before));
  remember(player, {
    r_play_info: isLaunch ? me : other, t_play_info: isLaunch ? other : me, fid, battle_state: isWon ? 1 : 0, battle_time: at,
    integral_before: before, integral_after: arena.points,
  });
}

/** Each hour somebody tries the player's defence. */
export function defend(player: Player): void {
  const arena = turn(player), hour = Math.floor(player.world.now / HOUR), tries = Math.min(MOST_TRIES, hour - arena.tried);
  if (arena.hasPast) fightPast(player);
  arena.tried = hour;
  for (let i = tries - 1; i >= 0; i--) meet(player, equal(player, hour - i), (hour - i) * HOUR);
}

/** One battle of each kind: against the weakest and the strongest, called and calling. */
function fightPast(player: Player) {
  const people = strongest(12, SEED), at = player.world.now - DAY;
  player.state.arena.hasPast = false;
  for (const [i, person] of [people[0]!, people.at(-1)!].entries()) {
    meet(player, person, at + 2 * i * HOUR);
    meet(player, person, at + (2 * i + 1) * HOUR, true);
  }
}
