/*
 * Shows a bar over a veil while figures are still being fetched. `open` passes its two counts on
 * to `setProgress`, which has to be called again for each later change: the window neither counts
 * nor closes by itself.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 560, height: 300, title: '下载中', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 110, text: '英雄正在赶来，到齐后战斗自动开始' },
      bar: { is: 'Bar', midX: 0, top: 170, width: 420 },
    },
  },
} satisfies Parts;

/** How many of the figures on the field have been downloaded. */
export class ArrayDownloadView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(loaded: number, all: number): void {
    super.open();
    this.setProgress(loaded, all);
  }

  setProgress(value: number, max: number): void {
    Object.assign(this.ui.bar, { max, value });
  }
}
