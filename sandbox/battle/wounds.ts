import type { Battle } from '../../src/battle/sim/Battle';
import { Attr } from '../../src/battle/sim/attributes';
import type { Player } from '../Player';
import { slice } from '../slice';

/** What battles have left of somebody: of his hit points in 1/10000, and his rage. */
export interface Left {
  hp: number;
  rage: number;
}

/** By the id of a hero; by that of an enemy in his battle, "e1" to "e5". */
export type Wounds = Record<string, Left>;

declare module '../slice' {
  interface State {
    /** By run, "maze", the heroes; by run and place, "maze 3", the enemies there. */
    wounds: Record<string, Wounds>;
  }
}

const fallen: Left = { hp: 0, rage: 0 };

export const wounds = slice('wounds', () => ({}), {
  rich: () => ({ dungeon: { 1: { hp: 7000, rage: 400 }, 3: fallen }, maze: { 2: { hp: 4500, rage: 600 } } }),
});

const WHOLE = 10_000;
const SHADOW = 2;
const placeOf = (run: string, place: number | string) => `${run} ${place}`;

/** Whom a battle belongs to, as far as wounds go. */
export interface OnRun {
  /** The run that it belongs to: who is wounded there comes so into its next battles, until `heal`. */
  run?: string;
  /** Its place in the run: the enemies there stay wounded too. */
  place?: number | string;
}

/** What is left of all who are wounded: heroes, and the enemies of that place. */
export function woundsOf({ state }: Player, { run, place }: OnRun): Wounds {
  return run === undefined ? {} : { ...state.wounds[run], ...(place !== undefined && state.wounds[placeOf(run, place)]) };
}

/** Who has fallen in a run fights no more in it. */
export const isUp = ({ state }: Player, { run = '' }: OnRun, hero: number): boolean => state.wounds[run]?.[hero]?.hp !== 0;

/** Changes what is left of a hero. */
export function wound({ state }: Player, run: string, hero: number, left: Left): void {
  (state.wounds[run] ??= {})[hero] = left;
}

/** Everybody of a run is well again: heroes and enemies. Of all runs where none is given. */
export function heal({ state }: Player, run = ''): void {
  for (const key of Object.keys(state.wounds)) if (!run || key === run || key.startsWith(placeOf(run, ''))) delete state.wounds[key];
}

/** So many hit points are that. Nobody who lives has none. */
export const hitPoints = (maxHp: number, { hp }: Left): number => Math.ceil((maxHp * hp) / WHOLE);

/** How a battle ends for all who came into it. */
export function leftBy({ entityMgr }: Battle): Wounds {
  const left: Wounds = {};
  for (const isB of [false, true]) {
    const living = [...entityMgr.getOneSide(isB), ...entityMgr.getAssistData(isB)];
    for (const { info } of entityMgr.getDieOneSide(isB)) left[info._objectId] = fallen;
    for (const { info } of living) {
      const { _curHp, _curRage } = info._com, share = _curHp / info.getAttribute(Attr.MaxHp);
      if (info._twinSign === SHADOW) continue;
      left[info._objectId] = _curHp > 0 ? { hp: Math.min(WHOLE, Math.ceil(WHOLE * share)), rage: Math.floor(_curRage) } : fallen;
    }
  }
  return left;
}

/** The next battles of the run begin with it. */
export function keepWounds({ state }: Player, { run, place }: OnRun, left: Wounds): void {
  if (run === undefined) return;
  const isEnemy = ([id]: [string, Left]) => id.startsWith('e'), all = Object.entries(left);
  state.wounds[run] = { ...state.wounds[run], ...Object.fromEntries(all.filter((one) => !isEnemy(one))) };
  if (place !== undefined) state.wounds[placeOf(run, place)] = Object.fromEntries(all.filter(isEnemy));
}
