import { random } from '../../src/engine/core/random';
import { drawReward, handOver, type Reward } from '../bag/rewards';
import type { Player } from '../Player';

/** Of all that a draw can give: a row of `RewardData`, and how likely it is in hundredths of a percent. */
export type Chance = readonly [reward: number, rate: number];

export const ALL = 10_000;

/** A number below 10,000, each as likely. */
export const throwDice = (): number => random.next() * ALL;

/** The one that a throw hits; none behind the last. */
export function hitBy(pool: readonly Chance[], dice: number): number | undefined {
  return pool.find(([, rate]) => (dice -= rate) < 0)?.[0];
}

/** What the rate windows show of it. */
export const ratesOf = (pool: readonly Chance[]): Reward[] =>
  pool.flatMap(([reward, show_rewardrate]) => drawReward(reward).map((one) => ({ ...one, show_rewardrate })));

/** The player gets what was drawn. He sees each thing by itself, after the answer to his question. */
export function showDrawn(player: Player, drawn: readonly Reward[], show_type: number): void {
  const rinfo = drawn.flatMap((one) => handOver(player, [one]));
  player.world.clock.after(0, () => player.push(24, { show_type, rinfo }));
}
