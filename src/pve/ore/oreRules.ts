import type { OreBattleBase } from '../../../build/types/tables';
import { HOUR } from '../../framework/util/seconds';

// What both sides of the line reckon alike.

const WHOLE = 10_000;

/** What a spot yields in an hour, or a part of it in 1/10000. */
export const hourly = ({ OreCountTime }: Pick<OreBattleBase, 'OreCountTime'>, rate: number, part = WHOLE): number =>
  Math.floor(((HOUR / OreCountTime) * rate * part) / WHOLE);

/** Is it the time to plunder? `midnight` is when the day has begun. The hours may last beyond the next one. */
export function isPlunderTime({ BarryTime }: Pick<OreBattleBase, 'BarryTime'>, now: number, midnight: number): boolean {
  const { StartHour, StartMin, EndHour, EndMin } = BarryTime, at = (hour: number, min: number) => midnight + hour * HOUR + min * 60;
  const start = at(StartHour, StartMin), end = at(EndHour, EndMin);
  return start <= end ? start <= now && now <= end : start <= now || now <= end;
}

/** So many occupations a player of that rank may buy in a day: the last row that he has reached. */
export const mayBuy = (rows: Readonly<Record<number, { Vip: number }>>, vip: number): number =>
  Number(Object.keys(rows).findLast((no) => rows[Number(no)]!.Vip <= vip) ?? 0);

/** Has somebody who has come so far won that pass? */
export const hasPassed = (chapter: number, gate: number, { ChapterNo, GateNo }: { ChapterNo: number; GateNo: number }): boolean =>
  ChapterNo < chapter || (ChapterNo === chapter && GateNo <= gate);
