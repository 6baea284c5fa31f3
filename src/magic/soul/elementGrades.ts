import { Conf } from '../../framework/config/Conf';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** How far an element of a hero's soul has come, and how far it can. */
export interface ElementGrade {
  kind: number;
  Name: string;
  Max: number;
  Lv: number;
}

type Hero = Pick<HeroItemInfo, 'HeroNo' | 'godsoul_grade_info'>;

export const elementGrades = ({ HeroNo, godsoul_grade_info: grades = [] }: Hero): ElementGrade[] =>
  Object.entries(Conf.ShenHun[HeroNo] ?? {}).map(([key, { Name, Max }]) => {
    const kind = Number(key);
    return { kind, Name, Max, Lv: grades.find((one) => one.kind === kind)?.grade ?? 0 };
  });

/** The element that is ahead of all others; none where two are level. */
export function leadingOf(grades: readonly ElementGrade[]): ElementGrade | undefined {
  const [first, second] = grades.toSorted((a, b) => b.Lv - a.Lv);
  return first && first.Lv !== second?.Lv ? first : undefined;
}
