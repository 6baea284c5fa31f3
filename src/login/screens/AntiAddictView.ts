/*
 * Shows one notice in two versions, chosen by the number given to open. open keeps whether the
 * time is over and picks the text and the button's label by it. The button does nothing but close
 * the window, and close reads the kept flag to decide whether to log in anew.
 */
import type { Parts } from '../../engine';
import { ErrorMessage } from '../../framework/config/ErrorMessage';
import { Lang } from '../../framework/config/Lang';
import { MainSocket } from '../../framework/net/MainSocket';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';

/** The time for minors is over: the connection has ended. */
const OVER = 2;
const HOURS = 984;

const skin = {
  rect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 520, title: '健康提示', parts: {
      imgAge: { is: 'Picture', midX: 0, top: 72, source: 'login/age.png' },
      labText: { is: 'Label', ...onPaper.strong, midX: 0, top: 194, maxWidth: 510, alignX: 'middle', lineGap: 8 },
      labRule: { is: 'Label', ...onPaper.note, midX: 0, top: 272, maxWidth: 510, alignX: 'middle', lineGap: 6 },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Tells a minor that his time runs out, or that it is over: then it leads back to the login. */
export class AntiAddictView extends BaseWin<typeof skin> {
  static override readonly openLevel = 3;
  static override readonly keepUnderVisible = true;
  static override skin: object = skin;
  private isOver = false;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnOk, () => this.closeSelf());
  }

  override open(type: number): void {
    super.open();
    const { labText, labRule, btnOk } = this.ui;
    // Only 2 means over. Any other number, such as 1, gives the warning, and closing it then
    // leaves the connection alone.
    this.isOver = type === OVER;
    labText.text = this.isOver ? Lang.MINOR_TIME_OVER : Lang.MINOR_TIME_SOON;
    labRule.text = ErrorMessage[HOURS] ?? '';
    btnOk.label = this.isOver ? Lang.TO_LOGIN : Lang.CONFIRM;
  }

  override close(): void {
    super.close();
    // This sits in close and not in the button's handler, so whatever else calls close leads back
    // to the login too.
    if (this.isOver) MainSocket.ins.reLogin();
  }
}
