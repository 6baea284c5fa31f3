/*
 * Gives the event's base table row and puts together the title of a goal.
 */
import type { DabiaoActBase } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { DabiaoActItemInfo } from './DabiaoActItemInfo';

const KIND = 1;

/** What the tables say of the event with three goals. */
export class DabiaoActConfigHelper {
  static get baseCnf(): DabiaoActBase {
    return Conf.DabiaoActBase;
  }

  static getTaskTitle({ takeType }: DabiaoActItemInfo): string {
    // Goals count from 1 and the list from 0, so goal 2 takes the second text; a number outside 1
    // to 3 gives an empty title.
    const words = [Lang.DABIAO_SECOND_DAY, Lang.DABIAO_PASS, Lang.DABIAO_MONTH_CARD][takeType - 1] ?? '';
    return StringUtils.format(words, Conf.DabiaoActRewardType[KIND]!.Chapter);
  }
}
