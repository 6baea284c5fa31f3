import type { hero } from '../../build/types/messages';
import type { DestinyBaptize, DestinySkillLv } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import type { BagItemInfo } from './BagItemInfo';
import type { Attrs } from './HeroItemInfo';

/** The best value that an attribute can have, and the grade of the one that it has. */
export interface WashGrade {
  max: number;
  color: number;
}

/** A suit of a piece, and how many of its washed values are good enough for it. */
export type SuitState = DestinyBaptize['Suit'][number] & { no: number; count: number };

/** The row of `DestinyAttr` that a piece has at a star. */
export const attrRowOf = (itemNo: number, star: number): number | undefined =>
  star > 0 ? Conf.DestinyStar[itemNo]?.Star[star - 1]?.AttrNo : Conf.DestinyStarZero[itemNo]?.AttrNo;

/** Nothing where the piece cannot be washed. */
export function washGradeOf(itemNo: number, key: string, value: number): WashGrade | undefined {
  const pool = Conf.DestinyBaptizePool[Conf.DestinyBaptize[itemNo]?.BaptizePool ?? 0];
  if (!pool) return undefined;
  const grade = { max: 0, color: 0 };
  for (const { Attr, Min, Max, Color } of pool) {
    if (Attr !== key) continue;
    grade.max = Math.max(grade.max, Max);
    if (value >= Min && value <= grade.max) grade.color = Color;
  }
  return grade;
}

/** The suits of a piece whose washed values have these grades. */
export const suitsOf = (itemNo: number, grades: readonly number[]): SuitState[] =>
  Object.entries(Conf.DestinyBaptize[itemNo]?.Suit ?? {}).map(([no, suit]) => (
    { ...suit, no: Number(no), count: grades.filter((grade) => grade >= suit.SuitUnlock.Rare).length }
  ));

/** Those suits that count. */
export function activeSuits({ ItemNo, DestinyInfo }: Pick<BagItemInfo, 'ItemNo' | 'DestinyInfo'>): SuitState[] {
  const grades = (DestinyInfo?.shufAttr ?? []).map(({ name, value }) => washGradeOf(ItemNo, name, value)?.color ?? 0);
  return suitsOf(ItemNo, grades).filter(({ count, SuitUnlock }) => count >= SuitUnlock.Count);
}

/** All that a piece gives: by its star, by washing, and by the suits of that. */
export function destinyAttrs(piece: Pick<BagItemInfo, 'ItemNo' | 'DestinyInfo'>): Attrs[] {
  const { ItemNo, DestinyInfo } = piece;
  if (!Conf.DestinyStarZero[ItemNo]) return [];
  const rows = [attrRowOf(ItemNo, DestinyInfo?.DestinyStar ?? 0), ...activeSuits(piece).map(({ SuitAttr }) => SuitAttr)];
  return [
    ...rows.map((row) => Conf.DestinyAttr[row ?? 0] ?? {}),
    ...(DestinyInfo?.shufAttr ?? []).map(({ name, value }) => ({ [name]: value })),
  ];
}

/** What a skill does for a hero whose soul disk has these grades: only the highest ones count. */
export function skillLevelOf(skillNo: number, grades: readonly hero.GodSoulGrade[]): DestinySkillLv | undefined {
  const levels = Object.values(Conf.DestinySkillLv[skillNo] ?? {}), element = levels[0]?.ShenPoType;
  const most = Math.max(0, ...grades.map(({ grade }) => grade));
  const counts = !element || grades.some(({ kind, grade }) => kind === element && grade === most);
  const grade = counts ? most : 0;
  return levels.find(({ Star, End }) => Star <= grade && End >= grade);
}

/** The passive skills that a piece gives to a hero whose soul disk has these grades. */
export function passivesOf(piece: Pick<BagItemInfo, 'ItemNo' | 'DestinyInfo'>, grades: readonly hero.GodSoulGrade[]): number[] {
  const steps = Conf.DestinyStar[piece.ItemNo]?.Star.slice(0, piece.DestinyInfo?.DestinyStar ?? 0) ?? [];
  const skills = new Set(steps.flatMap(({ SkillNo = [] }) => SkillNo));
  return [
    ...[...skills].flatMap((no) => skillLevelOf(no, grades)?.PassiveNo ?? []),
    ...activeSuits(piece).flatMap(({ ExSkill }) => ExSkill ?? []),
  ];
}
