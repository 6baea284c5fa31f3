import { drawReward, type Reward, showRewards } from '../bag/rewards';
import type { Player } from '../Player';
import { refuse } from '../Refusal';

const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

/** How much is to be reached, and what that brings: its row in `RewardData`. */
type Goal = readonly [need: number, reward: number];

/** Goals of one amount that grows. Each brings something once. */
export class Amounts {
  constructor(private readonly goals: readonly Goal[]) {}

  /** As the client sees them, by their numbers from 1 on. */
  rows(total: number, taken: readonly number[]) {
    return this.goals.map(([need, reward], i) => {
      const no = i + 1, get_type = taken.includes(no) ? State.TAKEN : total >= need ? State.READY : State.OPEN;
      return { no, need, get_type, rinfo: drawReward(reward) };
    });
  }

  /** The same as steps of a way, each by how much it needs. */
  steps(taken: readonly number[]) {
    return this.goals.map(([progress, reward_no], i) => ({ progress, reward_no, is_taken: taken.includes(i + 1) }));
  }

  /** What waits to be taken. */
  owed(total: number, taken: readonly number[]): Reward[] {
    return this.rows(total, taken).filter(({ get_type }) => get_type === State.READY).flatMap(({ rinfo }) => rinfo);
  }

  /** Pays for one of them, or refuses. */
  take(player: Player, total: number, taken: number[], no: number): void {
    const row = this.rows(total, taken).find((one) => one.no === no);
    if (row?.get_type !== State.READY) return refuse(5200);
    taken.push(no);
    showRewards(player, row.rinfo);
  }

  /** The same for a step. */
  takeStep(player: Player, total: number, taken: number[], progress: number): void {
    this.take(player, total, taken, this.goals.findIndex(([need]) => need === progress) + 1);
  }
}

export const noneTaken = () => ({ taken: [] as number[] });
