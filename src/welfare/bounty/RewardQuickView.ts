/*
 * Lets the player tick the qualities whose tasks are accepted after a renewal of the board.
 * Opening builds the rows from the model's quickId, a touch flips a row's isOn, and saving gathers
 * the ticked rows and sends them through the controller.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import type { QuickQuality, RewardQuickItem } from './RewardQuickItem';
import { RewardTaskCtrl } from './RewardTaskCtrl';
import { RewardTaskModel } from './RewardTaskModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 780, title: '快捷设置', parts: {
      labHint: { is: 'Label', ...onPaper.note, ...across, top: 82, alignX: 'middle', text: '刷新悬赏榜后，自动接受勾选品质的任务' },
      list: { is: 'List', rowClass: 'RewardQuickItem', midX: 0, top: 128, grid: { columns: 2, gap: 14, gapY: 8 } },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 30 },
    },
  },
} satisfies Parts;

/** Which tasks start by themselves when the board is renewed. */
export class RewardQuickView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { list, btnSave } = this.ui;
    btnSave.label = Lang.CONFIRM;
    this.addTouchList(list, ({ row }) => (row as RewardQuickItem).toggle());
    this.addTouchEvent(btnSave, () => this.save());
  }

  override open(): void {
    super.open();
    const { quickId } = RewardTaskModel.ins();
    // Built anew at each opening, so ticks that were not saved are gone. Index 0 becomes quality
    // 1: with quickId [2], the second row alone starts ticked.
    this.ui.list.rows.replaceAll(Lang.UNCOMMON.map((_, i): QuickQuality => ({ rare: i + 1, isOn: quickId.includes(i + 1) })));
  }

  /** Who chooses something wants tasks to start by themselves. */
  private save() {
    const qualities: QuickQuality[] = this.ui.list.rows.items, chosen = qualities.filter(({ isOn }) => isOn).map(({ rare }) => rare);
    // Sent even when empty, which is how a player clears the choice.
    RewardTaskCtrl.ins().sendQuickType(chosen);
    // acceptChosen stops while the flag is 0, so ticks alone would start nothing. Clearing them
    // leaves the flag as it was.
    if (chosen.length && !RewardTaskModel.ins().mainData.flag) RewardTaskCtrl.ins().sendSetAccept(true);
    this.closeSelf();
  }
}
