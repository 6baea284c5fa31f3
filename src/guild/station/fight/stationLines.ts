/*
 * Builds the two texts that both result windows of a station show.
 */
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { goalWords } from './StationFightRuleCom';
import type { Station } from './LegionStationFightView';

/**
 * A grade without a row in the table counts as 0 stamps.
 */
const stamps = (grade: number) => StringUtils.format(Lang.LEGION_STATION_TIP3, Conf.LegionGarrisonGrade[grade]?.StampOut ?? 0);

/** What a broken station brings from now on, and how it was broken. */
export function stationLines({ oldGrade, killAll, goal, limit }: Station): string[] {
  const output = StringUtils.format(Lang.STATION_STAMPS, stamps(oldGrade), stamps(oldGrade + 1));
  // Empty parts are dropped before joining, so no stray separator appears when only one of them
  // applies.
  return [output, [killAll ? Lang.STATION_ALL_KILLED : '', goal ? goalWords(goal, limit) : ''].filter(Boolean).join('　')];
}
