import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { across } from '../../ui/kit/look';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { ExpeditionModel } from './ExpeditionModel';
import { ExpeditionPosActPanel } from './ExpeditionPosActPanel';
import { ExpeditionPosApplyPanel } from './ExpeditionPosApplyPanel';
import { ExpeditionPosHelpPanel } from './ExpeditionPosHelpPanel';

export const ExpeditionPosViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1020, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 }, viewGroup: { is: 'Group', ...across, top: 156, bottom: 30 },
    },
  },
} satisfies Parts;

interface Tab {
  readonly title: string;
  readonly redNo?: number;
  readonly pane: PaneClass;
}

/** Who stands by the player, whom he can ask, and who asks him. */
export class ExpeditionPosView extends BaseWin<typeof ExpeditionPosViewSkin> {
  static override skin: object = ExpeditionPosViewSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jhzz_ysz_png';

  protected tabs(): readonly Tab[] {
    const [placed = '', ask = '', asked = ''] = Lang.EXPEDITION_TAB_NAME;
    return [
      { title: placed, redNo: 28504, pane: ExpeditionPosActPanel },
      { title: ask, pane: ExpeditionPosHelpPanel },
      { title: asked, redNo: 28505, pane: ExpeditionPosApplyPanel },
    ];
  }

  override initUI(): void {
    super.initUI();
    const { tabs, viewGroup } = this.ui, all = this.tabs();
    this.setTabParent(viewGroup);
    for (const { pane } of all) this.addTabPane(pane, undefined, 100);
    tabs.rows.replaceAll(all);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTabView(data));
    // With the event it ends.
    this.refreshOn(this.stay, ...ThemeActivityModel.ins().on('THEMEACTIVITY_TABBTN_CHANGE'));
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }

  private stay() {
    if (!ExpeditionModel.ins().tabId) this.closeSelf();
  }
}
