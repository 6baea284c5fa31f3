import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritChooseView } from './SpiritChooseView';

/** Lets the player put somebody else at a place of the tree. */
export function changeSpirit(pos: number): void {
  if (SpiritHelper.getAterArr(pos).length) Vopen(SpiritChooseView, pos);
  else Toast.popTip(Lang.SPIRIT_NO_TIP);
}
