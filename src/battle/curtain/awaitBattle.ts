import type { BattleCurtain } from './BattleCurtain';

/** The battles that are on their way to the screen, and the curtains before it. */
const coming = new Set<object>();
export const curtains = new Set<BattleCurtain>();
/** How often all that were awaited had arrived. */
let arrivals = 0;
export const arrivalCount = (): number => arrivals;

export const isBattleComing = (): boolean => coming.size > 0;

/** A battle loads: the curtain stays shut. */
export function awaitBattle(battle: object): void {
  coming.add(battle);
}

/** It can be seen, or does not come any more. */
export function battleArrived(battle: object): void {
  if (!coming.delete(battle) || coming.size) return;
  arrivals++;
  for (const one of [...curtains]) one.lift();
}
