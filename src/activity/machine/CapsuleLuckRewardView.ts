/*
 * Lists the rewards from reward_big in a window with a grid of four columns. The list is built on
 * opening, so a later change in the model is seen only when the window opens again.
 */
import type { Parts } from '../../engine';
import { RewardHelp } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 490, title: '幸运大奖', parts: {
      labNote: { is: 'Label', ...onPaper.note, midX: 0, top: 80, text: '幸运值集满时，必得其中一份' },
      scroll: { is: 'ListBox', ...across, top: 126, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'BasePropItemWithName', grid: { columns: 4, gap: 44, gapY: 22, pad: { left: 24, top: 8, bottom: 8 } } },
      } },
    },
  },
} satisfies Parts;

/** What full luck can bring. */
export class CapsuleLuckRewardView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    // CapsuleToysView shows the first four of this same list. The info may still be undefined
    // here, and allRewardInfo is then given undefined.
    this.ui.list.rows.replaceAll(RewardHelp.allRewardInfo(this._model.capsToyUiInfo?.reward_big));
  }
}
