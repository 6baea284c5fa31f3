import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { OreHelper } from '../OreHelper';
import { OreAidTabPanel } from './OreAidTabPanel';
import { OreMeetTabPanel } from './OreMeetTabPanel';
import { OreRecordTabPanel } from './OreRecordTabPanel';

const REDS = [23103, 23106, 23102];
const GROWS = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 688, height: 1060, title: '圣境战报', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 }, grpPane: { is: 'Group', ...across, top: 160, bottom: 32 },
    },
  },
} satisfies Parts;

/** What has happened to the player in the contest, who of his guild asks for aid, and what he has found. */
export class OreRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = GROWS;

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui;
    tabs.rows.replaceAll(Lang.ORE_RECORD_TAB.map((title, i) => ({ title, redNo: REDS[i]! })));
    this.setTabParent(grpPane);
    for (const pane of [OreRecordTabPanel, OreAidTabPanel, OreMeetTabPanel]) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }

  override close(): void {
    OreHelper.logLable = null;
    super.close();
  }
}
