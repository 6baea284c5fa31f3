/*
 * Pushes the player's tower level and journey when he enters, and answers 725 with the times at
 * which the modes turn over. Modes that share a day or a week get the same value, since each is
 * worked out once.
 */
import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import type { Player } from '../Player';
import { handlers } from '../rules';
import { nextDay, nextWeek } from './days';
import { journeyEnd } from './journey';
import { mazeEnd } from './maze';
import { relicStage } from './relic/board';

/** How far the player is in the modes of the training menu. */
export function tellProgress(player: Player): void {
  const lv = player.state.tower.lv[MAIN_TOWER] ?? 0;
  // At level 0 the spread adds nothing, so the message then has no tower part.
  player.push(2290, { ...(lv && { tower: { lv } }), advent: journeyEnd(player) });
}

export default handlers({
  enters: tellProgress,

  725: (player) => {
    const { world } = player;
    const day = nextDay(world), week = nextWeek(world);
    return {
      time_ectype: day, time_maze: mazeEnd(world), time_dungeon: week, time_endless: week, time_temple: day, time_gods: week,
      time_jet: week, time_expedition_boss: week, finish_jet: relicStage(player),
    };
  },
});
