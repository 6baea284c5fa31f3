import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../toast/Toast';
import { Cost, type CostInfo } from './Cost';

/** The first cost that the player cannot pay. He learns what is missing and where to get it, unless `tell` is off. */
export function firstShort(costs: readonly CostInfo[], tell = true): Cost | undefined {
  const short = costs.map((info) => new Cost(info)).find((cost) => !cost.isEnough);
  if (short && tell) {
    Vopen('ItemGetWayView', short.key);
    Toast.popTip(StringUtils.format(Lang.PROP_NOT_ENOUGH, short.name));
  }
  return short;
}
