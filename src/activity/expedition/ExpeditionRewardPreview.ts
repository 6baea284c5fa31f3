/*
 * Shows in a small window the goods behind a reward number. The caller passes the number when it
 * opens the window, and the goods are looked up in the configuration, without a request to the
 * server.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 340, title: '每日奖励', parts: {
      labNote: { is: 'Label', ...onPaper.note, midX: 0, top: 84, text: '今日完成一波远征即可领取' },
      list: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, top: 140, row: { gap: 40 } },
    },
  },
} satisfies Parts;

/** What the first wave of a day brings. */
export class ExpeditionRewardPreview extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(reward: number): void {
    super.open();
    // Replacing the rows, not adding to them, keeps goods of an earlier opening out of the list.
    this.ui.list.rows.replaceAll(PropType.getRewardList(reward));
  }
}
