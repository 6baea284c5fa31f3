import type { StatRow } from '../sim/FightStat';

/** What is measured, by the field that holds it. */
export const KINDS = ['OutPut', 'Heal', 'BeHit'] as const;

/** The highest values of a battle: the bars are measured against them. */
export interface Highest {
  outPutMax: number;
  healMax: number;
  behutMax: number;
}

/** A row as the window shows it. */
export interface ShownRow extends StatRow, Highest {
  /** 2 for an assist. */
  assistType?: number;
}

const TWIN = 1;
const SHADOW = 2;
const SHADOW_ID = '_vice';

/** Twins fight as one: what the shadow did counts for the main one. */
export function mergeTwin(rows: readonly StatRow[] = []): StatRow[] {
  return rows.filter(({ TwinSign }) => TwinSign !== SHADOW).map((row) => {
    const shadow = row.TwinSign === TWIN && rows.find(({ ObjId }) => ObjId === row.ObjId + SHADOW_ID);
    if (!shadow) return { ...row };
    return { ...row, OutPut: row.OutPut + shadow.OutPut, Heal: row.Heal + shadow.Heal, BeHit: row.BeHit + shadow.BeHit };
  });
}

/** The largest output (kind 0), healing (1) or damage taken (2). */
export const getMaxValue = (rows: readonly StatRow[], kind: number): number =>
  rows.reduce((max, row) => Math.max(max, row[KINDS[kind]!]), 0);

export const highestOf = (rows: readonly StatRow[]): Highest => ({
  outPutMax: getMaxValue(rows, 0), healMax: getMaxValue(rows, 1), behutMax: getMaxValue(rows, 2),
});

export const setMaxValue = (rows: readonly StatRow[], highest: Highest): ShownRow[] =>
  rows.map((row) => ({ ...row, ...highest }));

/** The same, without empty places and in their order. */
export const filterListSetMaxValue = (rows: readonly StatRow[] = [], highest: Highest): ShownRow[] =>
  byPlace(setMaxValue(rows.filter(({ HeroNo }) => HeroNo), highest));

export const byPlace = <T extends StatRow>(rows: readonly T[]): T[] => rows.toSorted((a, b) => a.PosId - b.PosId);
