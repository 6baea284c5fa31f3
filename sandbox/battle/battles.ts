import type { battle, sent } from '../../build/types/messages';
import type { Battle, Order } from '../../src/battle/sim/Battle';
import { breakLimit } from '../../src/battle/sim/breakLimit';
import { FightType, WON } from '../../src/battle/sim/fightTypes';
import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import { inflate } from '../../src/engine/device/compress';
import { random } from '../../src/engine/core/random';
import { ASSIST } from '../../src/records/places';
import { owed } from '../bag/bag';
import { giveRewards, type Reward } from '../bag/rewards';
import { tellLineup } from '../hero/lineup';
import { triedBy } from '../hero/trial';
import { waresBeside } from '../magic/plans';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { barredFrom, countHired } from '../pve/mercenary';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { tables } from '../data';
import { pulseSkills } from '../summon/pulse';
import { spiritsOf } from '../summon/standing';
import { did } from '../welfare/tasks';
import { refight, type Setup } from './fight';
import { broughtInto } from './brought';
import { endlessSides } from './endless';
import type { Foe } from './foes';
import { groundFor } from './grounds';
import { isThere } from './lent';
import { powerOfAll, startOf } from './Lineup';
import { atOdds } from './odds';
import { areApart, type Chosen, checkChosen, idsOf, ownSide, withoutDoubles } from './own';
import { ready } from './ready';
import { tell, watch, watchUntilLost } from './watched';
import { isUp, keepWounds, leftBy, type Wounds } from './wounds';

declare module '../slice' {
  interface State {
    battles: {
      /** By fight type: so often the player has won. */
      won: Record<number, number>;
      /** By fight type: whom he has sent last. */
      sent?: Record<number, Chosen>;
    };
  }
}

export const battles = slice('battles', () => ({ won: {} }));

/** A battle that has been opened. The server knows it for a while, and until it is started anew. */
export interface Open {
  readonly fid: string;
  readonly type: number;
  readonly foe: Foe;
  /** What a win brings. */
  readonly prize: readonly Reward[];
  readonly map: string;
  readonly until: number;
  /** The wounds, buffs and guests that it comes with. */
  readonly brought: Partial<sent.battle.S2c_display>;
  setup?: Setup;
  start?: sent.battle.S2c_start;
  answer?: sent.battle.S2c_finish;
  /** Where the server has fought it: did the player win? */
  isWon?: boolean;
  record?: BattleRecord;
  /** And how it has ended for all who fought. */
  wounds?: Wounds;
}

const KEPT = 10 * 60;
const SECONDS = 90;
/** Several battles at once are fought by the rules of the first one in these types; in all others by those of none. */
const QUEUES = [13, 14, 15, 16, 17, 57, 83];
const LOST = 0;
const DIFFERS = 2;
/** The player does not want it to count. */
const AGAIN = 4;
const BARRED = 4006;
const MOST_ORDERS = 10_000;

const open = new WeakMap<Player, Map<string, Open>>();
let count = 0;

export const winsOf = ({ state }: Player, type: number): number => state.battles.won[type] ?? 0;

/** Those who have fought the last battle of that type, if all of them are still there. */
export function sentLast(player: Player, type: number): Chosen | undefined {
  const last = player.state.battles.sent?.[type];
  return last && idsOf(last).every((id) => isThere(player, id, type)) ? last : undefined;
}

const powerOfFoe = ({ lineup, power = powerOfAll(lineup) }: Foe) => power;

/** Opens a battle against somebody: what its line-up screen shows. */
export function display(
  player: Player, type: number, usual: Foe, prize: readonly Reward[], proposed: Chosen = player.state.lineup,
): sent.battle.S2c_display {
  ready();
  const foe = atOdds(player, usual), { now } = player.world, own = open.get(player) ?? new Map<string, Open>();
  // Of a run there is one battle at a time: it begins with what the last one has left.
  const isSameRun = (other: Open) => foe.run !== undefined && other.foe.run === foe.run && !other.answer;
  for (const [fid, other] of own) if (other.until < now || isSameRun(other)) own.delete(fid);
  const fid = `${numberOf(player, 'Uid')}_${now}_${++count}`, map = foe.map ?? groundFor(type);
  const enemies = startOf(foe.lineup, foe.lineup).ewarlist!, brought = broughtInto(player, type, foe, enemies);
  open.set(player, own.set(fid, { fid, type, foe, prize: foe.prize ?? prize, map, until: now + KEPT, brought }));
  const barred = barredFrom(player, idsOf(proposed), type);
  const isHere = (id: number) => isThere(player, id, type) || foe.guests?.some(({ Id }) => Id === id);
  const mayFight = (id: number) => isUp(player, foe, id) && isHere(id) && !barred.includes(id);
  const { owarlist, assist_id } = withoutDoubles(player, {
    owarlist: proposed.owarlist.filter(({ hero_id }) => mayFight(hero_id)),
    assist_id: proposed.assist_id && mayFight(proposed.assist_id) ? proposed.assist_id : 0,
  }, foe.guests);
  const trial_heros = triedBy(player, type);
  const { omagiclist } = waresBeside(player, type);
  return {
    ...spiritsOf(player, type), omagiclist,
    battle_type: type, fid, battle_bg: map, owarlist, tscore: powerOfFoe(foe), tname: foe.name ?? '', ...brought,
    ...(trial_heros.length && { trial_heros }),
    ...(assist_id && { own_assist: { hero_id: assist_id, pos: ASSIST } }),
    ...(foe.limit && { break_limit: foe.limit as sent.battle.BreakLimit }),
    ...(foe.left && { ohplist: foe.left }),
    ...foe.shown,
    ewarlist: enemies.map(({ enemy_id, no, pos = 1, grade = 1, rare = 1, is_boss = 0, score = 0 }) => {
      return { enemy_id: `${enemy_id}`, no, pos, grade, rare, is_boss, score };
    }),
  };
}

export const find = (player: Player, fid: string): Open => open.get(player)?.get(fid) ?? refuse(9006);

/** The battle begins with those whom the player has chosen. One of several may be fought by the rules of another type. */
function start(
  player: Player, { fid, owarlist, assist_id = 0 }: Chosen & { fid: string }, fightType?: number,
): sent.battle.S2c_start {
  const one = find(player, fid);
  if (one.start) return one.start;
  const chosen = { owarlist, assist_id }, { foe, type, map, brought } = one;
  checkChosen(player, chosen, foe.guests, type);
  if (barredFrom(player, idsOf(chosen), type).length) refuse(BARRED);
  if (owarlist.length > (tables.HeroArrayName[type]?.Most ?? owarlist.length)) refuse(9005);
  if (![...owarlist.map(({ hero_id }) => hero_id), assist_id].every((id) => isUp(player, foe, id))) refuse(9005);
  foe.begins?.(chosen, fid);
  const { heroes, power, ...side } = ownSide(player, chosen, foe.guests, type, foe.lift);
  (player.state.battles.sent ??= {})[type] = { owarlist: [...owarlist], assist_id };
  const trial_heros = triedBy(player, type).filter(({ Id }) => idsOf(chosen).includes(Id));
  const { seconds = SECONDS } = foe, enc_key = random.whole(1, 2 ** 30), tscore = powerOfFoe(foe);
  const record = {
    ...startOf({ fighters: [] }, foe.lineup, map), ...side, battle_type: type, fid, enc_key, is_losecheck: 1, tscore,
    ...(foe.isKept && { is_record: 1 }), ...(trial_heros.length && { trial_heros }),
  };
  Object.assign(record, endlessSides(player, type, foe, { heroes, ...record }));
  const goal = foe.limit && breakLimit(foe.limit);
  one.setup = {
    seed: enc_key, start: record, heroes, spiritSkills: pulseSkills(player), fightType: fightType ?? type,
    display: { ...brought, battle_type: type, fpA: power, tscore, tname: foe.name ?? '', ...(foe.left && { ohplist: foe.left }) },
    time: 1000 * seconds, name: player.state.role.texts.Name ?? '', ...(goal && { goal }),
  };
  one.start = { ...record, time: seconds } as sent.battle.S2c_start;
  if (type === FightType.CAMPAIGN) {
    player.state.lineup = { owarlist: [...owarlist], assist_id };
    tellLineup(player);
  }
  return one.start;
}

/** It begins at once, with those whom the server proposes. */
export function startAgain(
  player: Player, { fid, owarlist = [], own_assist }: sent.battle.S2c_display, fightType?: number,
): sent.battle.S2c_start {
  return start(player, { fid, owarlist, assist_id: own_assist?.hero_id ?? 0 }, fightType);
}

/** What a client says of a battle that it has fought. */
export type Claim = Pick<battle.C2s_finish, 'fid' | 'result' | 'battle_time' | 'total_hurt' | 'checkdata'>;

/** How the player says that the battle can be fought again: whether it began by itself, and what he did in it. */
function replayed(data: Uint8Array): { auto: boolean; orders: Order[] } | null {
  try {
    const { auto, orders } = JSON.parse(new TextDecoder().decode(inflate(data)));
    const isOrder = (one: any) => Array.isArray(one) && Number.isInteger(one[0]) && typeof one[1]?.do === 'string';
    const isWhole = Array.isArray(orders) && orders.length <= MOST_ORDERS && orders.every(isOrder);
    return isWhole ? { auto: auto === true, orders } : null;
  } catch {
    return null;
  }
}

/** The battle, if it went as the client says. */
function proven(setup: Setup, claim: Claim): Battle | undefined {
  const played = replayed(claim.checkdata);
  return played ? refight({ ...setup, isAuto: played.auto }, { ...claim, orders: played.orders }) : undefined;
}

/** The battle is over: the player gets what it brings, also into a full bag. */
export const settle = (player: Player, one: Open, isWon: boolean, seconds = 0, fought?: Battle): sent.battle.S2c_finish =>
  owed(player, () => end(player, one, isWon, seconds, fought));

function end(
  player: Player, { fid, type, foe, prize, wounds, start: begun }: Open, isWon: boolean, seconds: number, fought?: Battle,
): sent.battle.S2c_finish {
  const left = fought ? leftBy(fought) : wounds;
  if (left) keepWounds(player, foe, left);
  const { won } = player.state.battles, counts = foe.counts?.() ?? true, rinfo = isWon && counts ? [...prize] : [];
  if (isWon) won[type] = (won[type] ?? 0) + 1;
  if (isWon && counts) did(player, 'win');
  if (begun) countHired(player, idsOf({ owarlist: begun.owarlist ?? [], assist_id: begun.own_assist?.hero_id }), type);
  giveRewards(player, rinfo);
  if (counts) foe.ended?.(isWon, fid, fought);
  return { fid, result: isWon ? WON : LOST, rinfo, ...foe.result, ...foe.outcome?.(isWon, seconds, fought) };
}

/** A battle that the client has fought is over. It may say so twice: after a lost line. */
export function ended(player: Player, claim: Claim): sent.battle.S2c_finish {
  const one = find(player, claim.fid);
  return (one.answer ??= finish(player, one, claim));
}

function finish(player: Player, one: Open, claim: Claim): sent.battle.S2c_finish {
  const { fid, type, setup = refuse(9006) } = one;
  // Nobody can end a battle that he only watches.
  if (one.isWon !== undefined) refuse(9006);
  if (claim.result === AGAIN) return { fid, result: AGAIN };
  const fought = proven(setup, claim);
  if (fought) return settle(player, one, claim.result === WON, claim.battle_time, fought);
  console.warn(`A battle of type ${type} went another way than its client says: seed ${setup.seed}`);
  return { fid, result: DIFFERS };
}

export default handlers({
  103: (player, chosen) => {
    const one = find(player, chosen.fid);
    if (one.foe.needsAll) refuse(9005);
    const begun = start(player, chosen);
    if (one.foe.shows) one.foe.shows(one.fid, chosen);
    else if (one.foe.byServer) watch(player, one, undefined, () => one.foe.tells && tell(player, one));
    else player.push(104, begun);
    return {};
  },

  1271(player, { cinfo = [] }) {
    const all = cinfo.map(({ fid }) => find(player, fid)), first = all[0] ?? refuse(9005);
    if (!areApart(player, cinfo, first.foe.guests)) refuse(9005);
    first.foe.checks?.(cinfo);
    const rules = first.foe.byServer ? undefined : QUEUES.includes(first.type) ? first.type : 0;
    const sinfo = cinfo.map((chosen) => start(player, chosen, rules));
    if (!first.foe.byServer) player.push(1269, { sinfo });
    else if (first.foe.needsAll) watchUntilLost(player, all);
    else for (const one of all) watch(player, one);
  },

  102: ended,

  735: () => ({}),
  1583: () => {},
});
