import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 580, in: { here: { height: 690 } }, parts: {
      card: { is: 'RelicEventCard', midX: 0, top: 84 },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 34, label: '去处理', visible: false, in: { here: { visible: true } } },
    },
  },
} satisfies Parts<'here'>;

/** What waits on a cell of the board. Where the hero stands on it he can turn to it again. */
export class RelicEleDescView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnGo, () => {
      this.closeSelf();
      // The server tells of the event again.
      RelicCtrl.ins().sendMapInfo();
    });
  }

  override open(degree: number): void {
    super.open();
    const model = RelicModel.ins(), isHere = model.uiInfo?.in_degree === degree && model.isEleLive(degree);
    this.state = isHere ? 'here' : '';
    this.setTitle(Conf.JetThroneEle[RelicHelp.getAreaCnf(degree)?.EleType ?? 0]?.Name ?? '');
    this.ui.card.show(degree);
  }
}
