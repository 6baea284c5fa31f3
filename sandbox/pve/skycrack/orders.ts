import { tables } from '../../data';
import type { Player } from '../../Player';
import { tellMap } from './map';
import { cleared, running } from './period';

const SOON = 5;

/** Puts the player on a layer: those before it are cleared. */
export function reach(player: Player, wished: number): void {
  const layer = Math.min(Object.keys(tables.SkyCrackLayer).length, Math.max(1, Math.floor(wished) || 1));
  Object.assign(running(player), cleared(layer - 1), { layer });
  tellMap(player);
}

export function endSoon(player: Player): void {
  running(player).until = player.world.now + SOON;
  tellMap(player);
}
