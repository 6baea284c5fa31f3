/*
 * Asks the player who has chosen no camp whether to choose one now or hear no more of it. Both
 * buttons close the window, then one sends the request to TavernCtrl and the other opens
 * TavernCampView.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPaper } from '../../ui/kit/look';
import { TavernCtrl } from './TavernCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 380, title: '提示', parts: {
      labText: {
        is: 'Label', ...onPaper.body, midX: 0, top: 112, maxWidth: 560, alignX: 'middle', lineGap: 8,
        text: '您还没有选择心仪的阵营。\n选择之后，该阵营的英雄更容易到来。',
      },
      btnNever: { is: 'BlueButton', left: 60, bottom: 34, label: '不再提醒' },
      btnGo: { is: 'GoldButton', right: 60, bottom: 34, label: '去选择' },
    },
  },
} satisfies Parts;

/** Reminds the player that he can choose a camp. */
export class TavernCampTipView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Wraps a button's action so that the window is closed before the action runs; the next view
    // is thus opened after this one has been told to go.
    const { btnNever, btnGo } = this.ui, leave = (then: () => void) => () => {
      this.closeSelf();
      then();
    };
    this.addTouchEvent(btnNever, leave(() => TavernCtrl.ins().sendCampNotTips()));
    this.addTouchEvent(btnGo, leave(() => Vopen('TavernCampView')));
  }
}
