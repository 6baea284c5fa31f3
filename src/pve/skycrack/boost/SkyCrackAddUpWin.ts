import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackElfTreeAddUpTabPan } from './SkyCrackElfTreeAddUpTabPan';
import { SkyCrackExclusiveAddUpTabPan } from './SkyCrackExclusiveAddUpTabPan';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1130, title: '裂隙加持', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '专武加持|灵树加持' },
      grpPane: { is: 'Group', ...across, top: 160, bottom: 30 },
    },
  },
} satisfies Parts;

/** What makes heroes stronger in the sky crack, as long as its period runs. */
export class SkyCrackAddUpWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui, { mapInfo, curLayer } = SkyCrackModel.ins();
    this.setTabParent(grpPane);
    this.addTabPane(SkyCrackExclusiveAddUpTabPan);
    this.addTabPane(SkyCrackElfTreeAddUpTabPan);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
    // The map knows how many stars there are.
    if (!mapInfo) SkyCrackCtrl.ins().sendEnterMap(curLayer);
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
