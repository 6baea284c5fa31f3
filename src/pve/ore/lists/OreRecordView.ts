import { Lang } from '../../../framework/config/Lang';
import { TabWin, tabWindow } from '../../../ui/tab/TabWin';
import { OreHelper } from '../OreHelper';
import { OreAidTabPanel } from './OreAidTabPanel';
import { OreMeetTabPanel } from './OreMeetTabPanel';
import { OreRecordTabPanel } from './OreRecordTabPanel';

const REDS = [23103, 23106, 23102];
const GROWS = 3;

/** What has happened to the player in the contest, who of his guild asks for aid, and what he has found. */
export class OreRecordView extends TabWin {
  static override skin: object = tabWindow('圣境战报', 1060);
  override showStyle = GROWS;
  protected override readonly panes = [OreRecordTabPanel, OreAidTabPanel, OreMeetTabPanel];

  override initUI(): void {
    super.initUI();
    this.ui.tabs.rows.replaceAll(Lang.ORE_RECORD_TAB.map((title, i) => ({ title, redNo: REDS[i]! })));
  }

  override close(): void {
    OreHelper.logLable = null;
    super.close();
  }
}
