/*
 * Shows a window with two tabs over one list of texts, which a subclass supplies through records.
 * Opening it selects the first tab, and a change of tab fills the list anew. The texts are read
 * from the model at that moment, so the data must be there before the window opens.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { across } from '../../ui/kit/look';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '获奖记录', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 80 },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: 34, empty: Lang.CAPTCULE_LOG_TIP, parts: {
        list: { is: 'List', rowClass: 'LotteryNoteRow', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** Who has won what: all players, and the player himself. */
export abstract class BoxLotteryLogView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** The last first, as styled texts. */
  protected abstract records(isOwn: boolean): readonly string[];

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui;
    // The tabs take their captions as a single string, parted by bars.
    tabs.items = Lang.CAPSULE_TAB_RECODE.join('|');
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showlog(data));
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = 0;
    // Filled directly, so the first list does not depend on the index change raising 'selected'.
    this.showlog(0);
  }

  private showlog(tab: number) {
    // Tab 1 holds the player's own records, tab 0 those of all players.
    this.ui.list.rows.replaceAll(this.records(tab === 1));
    // The list may have been scrolled far down in the other tab.
    EuiUtils.stopTo0(this.ui.scroll);
  }
}
