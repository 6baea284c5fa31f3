import { TabWin, tabWindow } from '../../../ui/tab/TabWin';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackElfTreeAddUpTabPan } from './SkyCrackElfTreeAddUpTabPan';
import { SkyCrackExclusiveAddUpTabPan } from './SkyCrackExclusiveAddUpTabPan';

/** What makes heroes stronger in the sky crack, as long as its period runs. */
export class SkyCrackAddUpWin extends TabWin {
  static override skin: object = tabWindow('裂隙加持', 1130, '专武加持|灵树加持');
  protected override readonly panes = [SkyCrackExclusiveAddUpTabPan, SkyCrackElfTreeAddUpTabPan];

  override initUI(): void {
    super.initUI();
    const { mapInfo, curLayer } = SkyCrackModel.ins();
    // The map knows how many stars there are.
    if (!mapInfo) SkyCrackCtrl.ins().sendEnterMap(curLayer);
  }
}
