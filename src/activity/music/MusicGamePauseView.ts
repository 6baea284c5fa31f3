/*
 * Shows the pause of a running round, with one button that closes just this window and one that
 * closes the game window under it. It does not resume the round itself: closing opens the count,
 * and MusicGamePlayView goes on when the count has closed.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { onPaper } from '../../ui/kit/look';

const skin = {
  shade: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 560, height: 330, title: '暂停', parts: {
      labNote: { is: 'Label', ...onPaper.body, midX: 0, top: 104, text: '离开后，本局得分不会保留' },
      btnLeave: { is: 'RedButton', midX: -125, bottom: 44, label: '离 开' },
      btnGoOn: { is: 'GoldButton', midX: 125, bottom: 44, label: '继 续' },
    },
  },
} satisfies Parts;

/** The music game waits. However it closes, the round goes on after the count, unless that is left. */
export class MusicGamePauseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.btnClose!.visible = false;
    this.addTouchEvent(this.ui.btnGoOn, () => this.closeSelf());
    this.addTouchEvent(this.ui.btnLeave, () => Vclose('MusicGamePlayView'));
  }

  /**
   * The game window is looked for at the moment of closing, so after it has gone no count is
   * opened over the page.
   */
  override close(): void {
    super.close();
    if (Vmgr.getView('MusicGamePlayView')) Vopen('MusicGamePrepareView');
  }
}
