/*
 * Asks the player to light the fireworks, and sends the packet of one task when he taps the
 * button. The task is fixed by the caller of open; the answer to the request is not handled in
 * this class.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 560, title: '点燃烟花', parts: {
      imgGlow: { is: 'Picture', midX: 0, top: 70, width: 280, height: 280, source: 'kit/glow' },
      imgFire: { is: 'Picture', midX: 0, top: 110, width: 200, height: 200, source: 'icon/itemBig/yanhua.png' },
      labWords: {
        is: 'Label', ...onPaper.body, midX: 0, top: 336, alignX: 'middle', lineGap: 8, text: '烟花升空，您的红包就挂上树梢\n所有玩家都能来拆，您也有一份',
      },
      btnLight: { is: 'GoldButton', midX: 0, bottom: 40, label: '点 燃' },
    },
  },
} satisfies Parts;

/** Lights the fireworks that send a packet. It closes once they rise. */
export class NyRedPackYanHuaView extends ThemeActBaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(taskId: number): void {
    super.open();
    const { _ctrl, _model, tabInfo } = this;
    // The theme's id is asked of the model at the tap, while taskId stays the one that open was
    // given.
    this.addTouchEvent(this.ui.btnLight, () => _ctrl.sendRedPackSend(_model.getThemetId(), tabInfo.tab_no, taskId));
  }
}
