import type { CheckBox } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Toast } from '../../ui/toast/Toast';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseModel } from './ChooseModel';

/** The player has touched the box: matches are skipped, or no more. At first some must be watched, each season anew. */
export function toggleSkip(box: CheckBox): void {
  const { batCount = 0 } = ChooseModel.ins().main ?? {}, { SkipFightCount } = Conf.TXRankingCnf;
  if (!box.selected || batCount >= SkipFightCount) return ChooseCtrl.ins().sendSkip(box.selected ? 1 : 0);
  Toast.popTip(StringUtils.format(Lang.CHOOSE_FIGHT_COUNT_SKIP, SkipFightCount));
  box.selected = false;
}
