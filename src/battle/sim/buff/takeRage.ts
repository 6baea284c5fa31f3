import type { BaseEntity } from '../entity/BaseEntity';

/** Takes rage from a fighter in somebody's name: meanwhile targets can be chosen by who takes it. False if refused. */
export function takeRage(from: BaseEntity, amount: number, taker: BaseEntity, isShown = true): boolean {
  const { _rageReducers: takers } = from.info, { _objectId: id } = taker.info;
  const change = (by: number) => takers.set(id, (takers.get(id) ?? 0) + by);
  change(1);
  const isTaken = from.onRageChange(-amount, isShown);
  change(-1);
  return isTaken;
}
