/*
 * Turns the state of the current period into the map message, which other modules push with
 * `tellMap` after they have changed something that it shows.
 */
import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { clearedBy, keyOf, passesOf, running, starsOf } from './period';

const Pass = { AHEAD: 0, WON: 1, WITH_TREASURE: 2 } as const;

/** The layer that the player looks at. */
export function mapOf(player: Player): sent.sky_crack.S2c_MapInfo {
  const crack = running(player), { layer, won, offers, way, battles, hard, until, isSkip } = crack, { heroes, lineup } = player.state;
  const pass_info = passesOf(layer).map((one) => {
    const key = keyOf(layer, one.way, one.pass), waits = offers.some(({ pass }) => pass === key);
    // A waiting treasure comes before the win: a won pass shows 2 until its offer is gone, then 1.
    return { pass_way: one.way, pass_no: one.pass, pass_state: waits ? Pass.WITH_TREASURE : won.includes(key) ? Pass.WON : Pass.AHEAD };
  });
  const hero_info = lineup.owarlist.flatMap(({ hero_id, pos }) => {
    const hero = heroes.list.find(({ Id }) => Id === hero_id);
    // An entry of the line-up whose hero is not in the list is left out.
    return hero ? [{ pos, model: `${hero.HeroNo}_s${hero.FashionNo ?? 0}` }] : [];
  });
  // `pass_pass` counts the states that are not 0, so `AHEAD` must stay 0: states 2, 1 and 0 give
  // 2.
  return {
    pass_tier: clearedBy(crack), pass_pass: pass_info.filter(({ pass_state }) => pass_state).length, pass_info, hero_info,
    in_pass_way: way[layer] ?? 0, battle_cnt: battles, hard_cnt: hard, end_time: until, is_skip: isSkip, get_star: starsOf(crack),
    tree_grade: player.state.skyBoosts.tree,
  };
}

export const tellMap = (player: Player) => player.push(1537, mapOf(player));

/** The layer that the player has come to. */
export const layerOf = (player: Player): number =>
  Math.min(Object.keys(tables.SkyCrackLayer).length, clearedBy(running(player)) + 1);
