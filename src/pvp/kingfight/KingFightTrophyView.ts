/*
 * Shows the player's trophies on one page and two kinds of reward logs on the others. turnTo
 * switches between the two lists and requests the logs; the answers arrive as posts of
 * KingFightModel. Both log pages share one list and one post, while the trophies are redrawn from
 * the model's stored data.
 */
import type { kingsfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1136, title: '战利品', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: {
        is: 'ListBox', ...across, top: 158, bottom: 84, parts: {
          list: { is: 'List', rowClass: 'KingFightTrophyItem', column: { gap: 8 } },
        },
      },
      scrLogs: {
        is: 'ListBox', ...across, top: 158, bottom: 84, empty: '还没有记录', visible: false, parts: {
          logs: { is: 'List', rowClass: 'KingFightLogItem', column: { gap: 8 } },
        },
      },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 36 },
    },
  },
} satisfies Parts;

/**
 * These are positions in the tab row, so they must keep the order of the titles given to tabs in
 * initUI.
 */
const Page = { TROPHIES: 0, ALL_LOGS: 1, OWN_LOGS: 2 } as const;

/** What the conquest of each room has brought, and what all others have found. */
export class KingFightTrophyView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui, model = KingFightModel.ins(), ctrl = KingFightCtrl.ins();
    tabs.rows.replaceAll(['战利品', ...Lang.KF_REWARDLOG_TITLES]);
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turnTo(data));
    this.refreshOn(this.showTrophies, model.postTrophiesInfo, model.postOpenTrophy);
    this.observe(model.postRewardLogs, (logs: kingsfight.RewardLog[]) => this.ui.logs.rows.replaceAll(logs));
    // A new day can change the trophies, so they are requested again.
    this.refreshOn(() => ctrl.reqTrophies(), ...GameSceneModel.ins().newDay);
  }

  override open(): void {
    super.open();
    this.ui.tabs.selectedIndex = Page.TROPHIES;
    // Called directly as well, so that the first page is set up even if the index was already 0
    // and no selection is reported.
    this.turnTo(Page.TROPHIES);
  }

  private turnTo(page: number) {
    const { scroll, scrLogs, logs, labHint } = this.ui, isList = page === Page.TROPHIES;
    scroll.visible = labHint.visible = isList;
    scrLogs.visible = !isList;
    if (isList) return;
    // The shared list is emptied first, so that the logs of the other page do not stand under this
    // tab while the answer is awaited.
    logs.rows.replaceAll([]);
    if (page === Page.ALL_LOGS) KingFightCtrl.ins().reqAllRewardLogs();
    else KingFightCtrl.ins().reqMyRewardLogs();
  }

  private showTrophies() {
    const model = KingFightModel.ins(), { list = [] } = model.trophiesInfo ?? {};
    this.ui.list.rows.replaceAll(list);
    // One trophy that can be taken is enough to clear the hint; an empty list shows it, since some
    // finds nothing there.
    this.ui.labHint.text = list.some((one) => model.isCanGetTrophy(one)) ? '' : Lang.KF_TROPHY_EMPTY;
  }
}
