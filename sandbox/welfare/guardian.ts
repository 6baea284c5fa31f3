/*
 * Keeps the level of a guardian, which rises by one once all tasks of its group are reached. A
 * rise first collects the task rewards not yet taken, then pays for the new level, and both go
 * into one answer.
 */
import { Func } from '../../src/gate/Func';
import { addUp, drawReward, handOver } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { setRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { isReached, takeReady, tasksOf, tellTasks } from './tasks';

declare module '../slice' {
  interface State {
    /** The level that he has, and the day on which the player was last told of him. */
    guardian: { lv: number; day: number };
  }
}

export const guardian = slice('guardian', () => ({ lv: 0, day: 0 }), { rich: () => ({ lv: 2, day: 0 }) });

const TASKS = 12;
const LOGIN_RED = 33701;
const TAKEN = 1;

const told = ({ state }: Player) => ({ lv: state.guardian.lv });

export default handlers({
  enters(player) {
    const own = player.state.guardian, day = gameDay(player.world);
    player.push(4371, told(player));
    // The tip lights at most once per game day, and not at the top level, where the table has no
    // next row.
    if (own.day === day || !tables.GuardianData[own.lv + 1] || !openFunctions(player).includes(Func.GUARDIAN)) return;
    own.day = day;
    setRedTip(player, LOGIN_RED, true);
  },

  4369: told,

  /** He grows with all of his tasks; what they bring and was not taken comes with it. */
  4370: (player) => {
    const own = player.state.guardian, next = tables.GuardianData[own.lv + 1], { tasks = [] } = tasksOf(player, TASKS);
    if (!next || !openFunctions(player).includes(Func.GUARDIAN) || !tasks.every(({ id }) => isReached(player, id))) return refuse(8252);
    // When each task is already taken, takeReady is not called and rinfo stays empty.
    const isLeft = tasks.some(({ status }) => status !== TAKEN), { rinfo = [] } = isLeft ? takeReady(player, TASKS) : {};
    own.lv++;
    // The row was read before the level went up, so going from 2 to 3 pays row 3.
    const rewards = handOver(player, drawReward(next.Reward));
    tellTasks(player, TASKS);
    return { ...told(player), rinfo: addUp([...rewards, ...rinfo]) };
  },
});
