import { tables } from '../../data';
import type { Player } from '../../Player';
import { tellMap } from './map';
import { cleared, running } from './period';

const SOON = 5;

/** The player has come to a layer: those before it are cleared. His map still shows the one that he looks at. */
export function reach(player: Player, wished: number): void {
  const layer = Math.min(Object.keys(tables.SkyCrackLayer).length, Math.max(1, Math.floor(wished) || 1));
  const crack = running(player);
  Object.assign(crack, cleared(layer - 1), { layer: Math.min(crack.layer, layer) });
  tellMap(player);
}

export function endSoon(player: Player): void {
  running(player).until = player.world.now + SOON;
  tellMap(player);
}
