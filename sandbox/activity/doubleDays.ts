import { payOut, type Reward } from '../bag/rewards';
import type { Player } from '../Player';
import { handlers } from '../rules';
import { tellNews } from '../welfare/offers';
import type { World } from '../World';
import { Calendar } from './calendar';

/** Two days in two weeks, in the week in which the hook brings no more than usual. */
export const doubleDays = new Calendar('double', { rest: 12, runs: 2 }, 8);

/** Maze, dungeon, the four realms and the temple. */
const FUNCTIONS = [1031, 1108, 1038, 1042, 1043, 1044, 1230];
const areOn = (world: World) => doubleDays.at(world).name === 'runs';

/** Twice as much on double days. */
export const doubled = ({ world }: Player, rewards: readonly Reward[]): Reward[] =>
  areOn(world) ? rewards.map((reward) => ({ ...reward, count: 2 * reward.count })) : [...rewards];

/** The same for what the client shows by its tables: on double days it comes, and is shown, once more. */
export function giveAgain(player: Player, rewards: readonly Reward[]): void {
  if (areOn(player.world)) payOut(player, rewards, 0);
}

function tell(player: Player) {
  const { world } = player, isOn = areOn(world);
  tellNews(player, 4650, { state: Number(isOn), end_time: isOn ? doubleDays.at(world).end : 0, func_ids: isOn ? FUNCTIONS : [] });
}

export default handlers({ enters: tell, everyMinute: tell });
