import { drawReward } from '../../bag/rewards';
import { against, alike, type Foe } from '../../battle/foes';
import type { Player } from '../../Player';

const WON = 11200;

/** Who defends a part of a ship with one of its teams: the parts are held by better and better people. */
export function shipFoe(player: Player, { shipId = 0, equipId = 1 }: { shipId?: number; equipId?: number } = {}, team = 0): Foe {
  const crew = alike(player, 97 * shipId + 1).slice(0, 9).sort((a, b) => a.power - b.power);
  return { ...against(crew[3 * (equipId - 1) + team] ?? crew[0]!), byServer: true, prize: drawReward(WON) };
}
