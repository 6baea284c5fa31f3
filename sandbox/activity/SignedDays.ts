import { DayState } from '../../src/welfare/sign/DayState';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { eventOfTab, type TabRow } from './theme';

/** The days of an event on which the player has come, and those that he has taken. */
export interface Signed {
  came: number[];
  taken: number[];
}

export const neverSigned = (): Signed => ({ came: [], taken: [] });

/** Days that follow those of the event. On each the player takes what it brings; one that he has missed has its price. */
export class SignedDays {
  /** A row of `RewardData` for each day. */
  constructor(private readonly rewards: readonly number[], private readonly price: Reward) {}

  rewardOf(day: number): Reward[] {
    return drawReward(this.rewards[day - 1]!);
  }

  /** As they stand now: whoever asks for them is here today. */
  list(player: Player, own: Signed, tab: TabRow): { day_no: number; status: number }[] {
    const { day: today } = eventOfTab(player, tab);
    if (!own.came.includes(today)) own.came.push(today);
    return this.rewards.map((_, i) => ({ day_no: i + 1, status: stateOf(own, i + 1, today) }));
  }

  isReady(player: Player, own: Signed, tab: TabRow): boolean {
    return this.list(player, own, tab).some(({ status }) => status === DayState.READY);
  }

  owed({ came, taken }: Signed): Reward[] {
    return came.filter((day) => day <= this.rewards.length && !taken.includes(day)).flatMap((day) => this.rewardOf(day));
  }

  take(player: Player, own: Signed, tab: TabRow, day: number): void {
    this.pay(player, own, tab, day, DayState.READY);
  }

  makeUp(player: Player, own: Signed, tab: TabRow, day: number): void {
    this.pay(player, own, tab, day, DayState.MISSED);
  }

  private pay(player: Player, own: Signed, tab: TabRow, day: number, state: number) {
    if (this.list(player, own, tab).find(({ day_no }) => day_no === day)?.status !== state) refuse(5345);
    if (state === DayState.MISSED) spend(player, [this.price]);
    own.taken.push(day);
    showRewards(player, this.rewardOf(day));
  }
}

function stateOf({ came, taken }: Signed, day: number, today: number): number {
  if (taken.includes(day)) return DayState.TAKEN;
  if (came.includes(day)) return DayState.READY;
  return day < today ? DayState.MISSED : DayState.AHEAD;
}
