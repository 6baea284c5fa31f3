import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import type { Player } from '../Player';
import { refuse } from '../Refusal';

/** Something that an event sells. */
export interface Good {
  /** What one costs, and what it brings. */
  cost: Reward;
  reward: number;
  /** So often a player can buy it; 0 without a limit. */
  limit: number;
}

/** How often the player has bought what, by its number from 1 on. */
export type Bought = Record<number, number>;

/** Sells so many of it, or refuses. */
export function sell(player: Player, goods: readonly Good[], bought: Bought, id: number, count = 1): void {
  const { cost, reward, limit } = goods[id - 1] ?? refuse(5201), had = bought[id] ?? 0;
  if (!Number.isInteger(count) || count < 1) refuse(5201);
  if (limit && had + count > limit) refuse(5202);
  spend(player, [{ ...cost, count: cost.count * count }]);
  bought[id] = had + count;
  showRewards(player, drawReward(reward).map((one) => ({ ...one, count: one.count * count })));
}
