/*
 * Lists what the player's fragments can be merged into and asks once whether to merge them all.
 * initUI sets up the buttons and the grid, and open fills the list from the message it is given.
 * Merging sends one request for everything, not for single rows.
 */
import type { item } from '../../../build/types/messages';
import { grid, type Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { RewardHelp } from '../../records/RewardHelp';
import { BagCtrl } from '../BagCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '一键合成', parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 84, text: '现有碎片可合成以下英雄与道具' },
      scroll: { is: 'ListBox', ...across, top: 134, bottom: 130, empty: '没有可以合成的碎片', parts: { list: { is: 'List', rowClass: 'BasePropItemWithName' } } },
      grpBtns: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
          btnCancel: { is: 'BlueButton' }, btnMerge: { is: 'GoldButton' },
        },
      },
    },
  },
} satisfies Parts;

/** Shows what all fragments become, and merges them. */
export class BagSynthesisPropView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnMerge, list } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnMerge.label = Lang.MERGE;
    list.arrange = grid({ columns: 4, gap: 44, gapY: 20, alignX: 'middle', pad: { top: 8, bottom: 8 } });
    list.reuse = false;
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnMerge, () => {
      // The window closes right after sending, without waiting for an answer.
      BagCtrl.ins().sendOneSynmsg();
      this.closeSelf();
    });
  }

  /**
   * A message without rinfo counts as an empty list.
   */
  override open({ rinfo = [] }: Partial<item.S2c_item_onekeyheromerge_info>): void {
    super.open();
    const { list, btnMerge } = this.ui;
    // The rewards are put into a common form first and then sorted, and they replace whatever the
    // list held before.
    list.rows.replaceAll(RewardHelp.sortRewardList(RewardHelp.allRewardInfo(rinfo)));
    // With nothing to merge, just cancelling is left.
    btnMerge.enabled = rinfo.length > 0;
  }
}
