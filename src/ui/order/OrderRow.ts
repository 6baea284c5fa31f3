import { clamp } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';

/** How it stands with a reward of an order. */
export const RewardState = { TAKEN: 1, CLOSED: 2, READY: 3 } as const;

/** What comes together: a row of the rewards, or the things as the server names them. */
export type Bundle = number | readonly RewardEntry[];

/** A level of an order: its rewards, and whether they are taken (1). */
export interface OrderReward {
  Id: number;
  LowRew: Bundle;
  HighRew: Bundle;
  LowState: number;
  HighState: number;
}

export const thingsOf = (bundle: Bundle): PropItemInfo[] =>
  typeof bundle === 'number' ? PropType.getFirstRewardList(bundle) : RewardHelp.allRewardInfo(bundle);

/** A level of an order, with all that its row shows. */
export interface OrderRow extends OrderReward {
  /** Its place, from 0 on. */
  Index: number;
  type: number;
  /** The player owns the high side. */
  IsBuyHigh: boolean;
  /** One press takes all that is ready. */
  IsOneGet: boolean;
  /** The points at which it is reached, how many of them are its own, and those of the player. */
  Experience: number;
  Exp: number;
  Score: number;
  /** It is worth more than the others. */
  IsHigh: boolean;
  isLast: boolean;
  /** The place of the row that the list begins with. */
  toIndex: number;
  /** What stands on its mark, where that are not its points. */
  title?: string;
}

/** What its button does: nothing is left, it is not reached yet, it pays, or it leads to the high side. */
export type RowState = 'done' | 'locked' | 'ready' | 'more' | '';

export function rowState({ LowState: low, HighState: high, IsBuyHigh }: OrderRow): RowState {
  const { TAKEN, CLOSED, READY } = RewardState;
  if (low === TAKEN && high === TAKEN) return 'done';
  if (low === CLOSED && high === CLOSED) return 'locked';
  if (low === READY || (IsBuyHigh && high === READY)) return 'ready';
  return low === TAKEN && high !== READY ? 'more' : '';
}

/** How full the way to a level is, and the one from it to the middle of the next; both from 0 to 1. */
export function barFill({ Score, Experience, Exp }: OrderRow): { upper: number; lower: number } {
  const half = Exp / 2, beyond = (Score - Experience) / half;
  return { upper: clamp(beyond + 1, 0, 1), lower: clamp(beyond, 0, 1) };
}
