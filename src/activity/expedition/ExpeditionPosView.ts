/*
 * Builds a window of three tabs about helpers and closes it when the event is over. A single list
 * from tabs() feeds both the tab bar and the panes, so a subclass changes the whole content by
 * overriding that one method. A change of the event's tabs leads to stay(), which lets the window
 * expire once the model has no tab id.
 */
import { Lang } from '../../framework/config/Lang';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { ExpeditionModel } from './ExpeditionModel';
import { ExpeditionPosActPanel } from './ExpeditionPosActPanel';
import { ExpeditionPosApplyPanel } from './ExpeditionPosApplyPanel';
import { ExpeditionPosHelpPanel } from './ExpeditionPosHelpPanel';

/**
 * The position in the list is the index with which the window is opened; redNo is left out where a
 * tab has no red point.
 */
interface Tab {
  readonly title: string;
  readonly redNo?: number;
  readonly pane: PaneClass;
}

/** Who stands by the player, whom he can ask, and who asks him. */
export class ExpeditionPosView extends TabWin {
  static override skin: object = tabWindow('', 1020);
  override titNameSource = 'img_biaoti_jhzz_ysz_png';

  protected tabs(): readonly Tab[] {
    // The empty defaults keep each title a string if the configured list is shorter than three.
    const [placed = '', ask = '', asked = ''] = Lang.EXPEDITION_TAB_NAME;
    return [
      { title: placed, redNo: 28504, pane: ExpeditionPosActPanel },
      { title: ask, pane: ExpeditionPosHelpPanel },
      { title: asked, redNo: 28505, pane: ExpeditionPosApplyPanel },
    ];
  }

  /**
   * Derived from tabs(), so pane and title at one index belong together.
   */
  protected override get panes(): readonly PaneClass[] {
    return this.tabs().map(({ pane }) => pane);
  }

  override initUI(): void {
    super.initUI();
    this.ui.tabs.rows.replaceAll(this.tabs());
    // With the event it ends.
    this.refreshOn(this.stay, ...ThemeActivityModel.ins().on('THEMEACTIVITY_TABBTN_CHANGE'));
  }

  private stay() {
    if (!ExpeditionModel.ins().tabId) this.expire();
  }
}
