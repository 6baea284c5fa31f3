import type { Battle, Goal } from './Battle';
import type { StatRow } from './FightStat';
import { WON } from './fightTypes';

/** What is enough to break a station before a side has fallen; 0 or nothing where it does not count. */
export interface BreakLimit {
  /** Whose damage and healing count. */
  readonly career?: readonly number[];
  /** Seconds. */
  readonly lifeTime?: number;
  readonly hurt?: number;
  readonly heal?: number;
}

export type Enough = 'lifeTime' | 'hurt' | 'heal';

/** How long a battle has run: the time that is gone, in whole seconds. */
export const elapsed = ({ allTime, _realTime }: Battle): number => Math.ceil((allTime - _realTime) / 1000 - 1e-6);

/** Which of the limits is reached first. */
export function enoughOf({ lifeTime, hurt, heal }: BreakLimit, battle: Battle, rows: readonly StatRow[]): Enough | undefined {
  if (lifeTime && elapsed(battle) >= lifeTime) return 'lifeTime';
  let dealt = 0, healed = 0;
  for (let i = 0; i < rows.length; i++) {
    dealt += rows[i]!.OutPut;
    healed += rows[i]!.Heal;
  }
  if (hurt && dealt >= hurt) return 'hurt';
  return heal && healed >= heal ? 'heal' : undefined;
}

/** The fighters of the player whose deeds count. */
export function countedBy({ career = [] }: BreakLimit, { data, stat }: Battle): StatRow[] {
  const own = [...data.teamA, ...(data.assistA ?? [])].filter((one) => career.includes(one.career));
  return own.flatMap(({ objectId }) => stat.get(`${objectId}`) ?? []);
}

/** The battle is won as soon as one of the limits is reached. */
export function breakLimit(limit: BreakLimit): Goal | undefined {
  if (!limit.lifeTime && !limit.hurt && !limit.heal) return undefined;
  let asked: Battle | undefined, rows: StatRow[] = [];
  return (battle) => {
    if (battle !== asked) rows = countedBy(limit, (asked = battle));
    return enoughOf(limit, battle, rows) ? WON : undefined;
  };
}
