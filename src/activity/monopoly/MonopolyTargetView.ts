import { listWindow } from '../../ui/kit/listWindow';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';
import { MonopolyModel } from './MonopolyModel';

const skin = listWindow('冒险大奖', 960, 'MonopolyTargetItemView');

/** The prizes of the round by the coins that they take. */
export class MonopolyTargetView extends ThemeActBaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  /** With the number of the event and that of its tab. */
  override open(_themeId: number, _tabNo: number): void {
    super.open();
    const model = MonopolyModel.ins();
    let isFirst = true;
    this.refreshOn(() => {
      EuiUtils.setListPlayRun(this.ui.list, model.targetRows, isFirst);
      isFirst = false;
    }, ...model.on('MONOPOLY_BOARD'));
  }
}
