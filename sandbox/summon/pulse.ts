/*
 * Lets a player light points on maps for soul power and items, and take all of them back for a
 * fee. The state is one flat list of active points, from which totals, open maps, scores and
 * refunds are derived with the tables. A request to light passes `chosenOf`, is paid, and then
 * changes the list inside `lifting`, because the points also feed `pulseLift`. The exports turn
 * the same list into attributes and skills for heroes, the tree and its spirits.
 */
import type { sent } from '../../build/types/messages';
import { addUp, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The active points of all maps. */
    pulse: { points: number[] };
  }
}

export const pulse = slice('pulse', () => ({ points: [] }));

/** What a point adds to the score of its map, for each soul power that it costs. */
const SCORE = 20;

const mapNos = () => Object.keys(tables.SoulSpulseMapInfo).map(Number);
const pointOf = (no: number) => tables.SoulSpulsePointInfo[no]!;
const soulOf = (points: readonly number[]) => points.reduce((sum, no) => sum + pointOf(no).NeedSoul, 0);
const itemsOf = (points: readonly number[]): Reward[] => points.flatMap((no) => {
  const { ItemNo, ItemCnt } = pointOf(no).NeedItems ?? {};
  return ItemNo && ItemCnt ? [{ tagtype: 'item', no: ItemNo, count: ItemCnt }] : [];
});

/** In the order of their maps: battles count on it. */
const activeIn = ({ state }: Player, map: number) =>
  (tables.SoulSpulseMapInfo[map] ?? refuse(213)).AllPoints.filter((no) => state.pulse.points.includes(no));
/**
 * Maps come by ascending number, as JavaScript orders integer keys, and points as in `AllPoints`,
 * not as they were lit.
 */
const activeOf = (player: Player) => mapNos().flatMap((map) => activeIn(player, map));

/**
 * The soul power of all maps counts together and must exceed the need; a sum equal to it leaves
 * the map closed. Without points the sum is 0, so a map is open from the start just when its need
 * is negative.
 */
const isOpen = (player: Player, map: number) => soulOf(player.state.pulse.points) > tables.SoulSpulseMapInfo[map]!.UnlockNeed;

/**
 * `activeIn` has to run first: it refuses an unknown map with 213 before `isOpen` reads the row.
 * Points worth 55 soul power score 20 * 55 = 1100.
 */
function mapOf(player: Player, map_no: number): sent.soul_spulse.SoulMap {
  const points = activeIn(player, map_no), get_cnt = soulOf(points);
  return { map_no, map_state: isOpen(player, map_no) ? 1 : 0, points, all_score: SCORE * get_cnt, get_cnt };
}

const mapsOf = (player: Player) => ({ maps: mapNos().map((map) => mapOf(player, map)) });

const attrsOf = (no: number | undefined) => (no ? [tables.AttrSkillData[no]!] : []);

/** What the points add to the spirits of the tree, and what all spirits can do by them. */
export const pulseOfTree = (player: Player): Record<string, number>[] =>
  activeOf(player).flatMap((no) => attrsOf(pointOf(no).TreeAttrSkill));
export const pulseSkills = (player: Player): number[] => activeOf(player).flatMap((no) => pointOf(no).ElfTreeSkills ?? []);

export const pulseLift = lifts((player) => liftOf(activeOf(player).flatMap((no) => attrsOf(pointOf(no).HeroAttrSkill))));

/** Those of them that are not active yet, with the root where it is missing. Refuses one that nothing leads to. */
function chosenOf(player: Player, map: number, points: readonly number[]): number[] {
  const { AllPoints } = tables.SoulSpulseMapInfo[map] ?? refuse(213), { points: active } = player.state.pulse;
  // A repeated point counts once, and points already lit drop out, so that they are not paid
  // again.
  const chosen = [...new Set([AllPoints[0]!, ...points])].filter((no) => !active.includes(no));
  // Chosen points lead on as well as active ones, so their order does not matter: 1003, 1004, 1002
  // pass together, while 1004 alone on an unlit map is refused.
  const isReached = (no: number) =>
    no === AllPoints[0] || [...active, ...chosen].some((other) => pointOf(other).NextInfo.includes(no));
  if (!chosen.every((no) => AllPoints.includes(no) && isReached(no))) refuse(1310);
  return chosen;
}

export default handlers({
  enters: (player) => player.push(2119, mapsOf(player)),

  2127: mapsOf,
  2120: (player, { map_no }) => ({ map: mapOf(player, map_no) }),

  2116: (player, { map_no, points = [] }) => {
    // Taken before any point is lit; afterwards it tells the maps that this purchase has opened
    // from those that were open already.
    const chosen = chosenOf(player, map_no, points), closed = mapNos().filter((map) => !isOpen(player, map));
    if (closed.includes(map_no)) refuse(1309);
    spend(player, [{ tagtype: 'soulpower', count: soulOf(chosen) }, ...itemsOf(chosen)]);
    lifting(player, () => player.state.pulse.points.push(...chosen));
    setNumber(player, 'EatSoulPower', soulOf(player.state.pulse.points));
    for (const map of closed) if (isOpen(player, map)) player.push(2118, { map: mapOf(player, map) });
    return { map_no, points };
  },

  2117: (player) => {
    // Soul power and items are added up here because the list is empty by the time they are handed
    // back.
    const { pulse } = player.state, soul = soulOf(pulse.points), items = itemsOf(pulse.points);
    if (!pulse.points.length) refuse(1319);
    spend(player, [{ tagtype: 'realyuanbao', count: tables.SoulSpulseBaseData.NeedYuanBao }]);
    lifting(player, () => (pulse.points = []));
    setNumber(player, 'EatSoulPower', 0);
    showRewards(player, addUp([{ tagtype: 'soulpower', count: soul }, ...items]));
    return {};
  },

  /** The client wants both numbers anew. */
  2126: (player) => {
    for (const key of ['SoulPower', 'EatSoulPower']) setNumber(player, key, numberOf(player, key));
    return {};
  },
});
