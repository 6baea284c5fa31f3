import type { Reward } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import type { Player } from '../Player';

const CONTRACT = 1;
/** By the type of the tasks: 100 a day, with those of the week. */
const CHESTS: Readonly<Record<number, number>> = { 1: 14, 2: 70 };

/** What a chest of tasks brings besides, to who has the order of the contract. */
export const contractPoints = (player: Player, taskType: number): Reward[] =>
  taskType in CHESTS && openFunctions(player).includes(tables.OrderCfg[CONTRACT]!.FuncId)
    ? [{ tagtype: 'contractpoint', count: CHESTS[taskType]! }]
    : [];
