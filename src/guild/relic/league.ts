import { Conf } from '../../framework/config/Conf';

/** "黄金": the grade of the league that a score has reached. */
export const danName = (score: number): string =>
  Object.values(Conf.CClubDanGradData).findLast((row) => score >= row.Score)?.Name ?? '';
