import type { cpfleaguechampion } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PeakHelper } from './PeakHelper';

type Versus = cpfleaguechampion.PeakVersus;

/** The sides of a match, as its results name them. */
export const Side = { LEFT: 1, RIGHT: 2 } as const;

/** So many battles has a side won in these bouts. */
export const battlesWon = (bouts: readonly cpfleaguechampion.PeakBout[] = [], side: number): number =>
  bouts.reduce((all, { rList = [] }) => all + rList.filter(({ result }) => result === side).length, 0);

/** The battles that both have won, over all bouts: "5 : 4". */
export const scoreOf = ({ bList }: Versus): string =>
  StringUtils.format(Lang.PLATFORM_PEAK81, battlesWon(bList, Side.LEFT), battlesWon(bList, Side.RIGHT));

/** The matches of each round or stage, in their order. */
export function grouped<T extends Versus>(list: readonly T[], by: 'sheet' | 'stage'): T[][] {
  const keys = [...new Set(list.map((versus) => versus[by] ?? 0))].sort((a, b) => a - b);
  return keys.map((key) => list.filter((versus) => (versus[by] ?? 0) === key));
}

/** All battles of a match, from that bout on. */
export function showVideo({ left, right, bList = [], result }: Versus, bout = 0): void {
  Vopen('PeakVideoView', left, right, bList, result, PeakHelper.getMatchIds(bList), bout);
}
