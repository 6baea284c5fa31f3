/*
 * Shows what lies on one cell of the board, by its degree, in a RelicEventCard. The state picked
 * in open decides which button goes with it: one asks for the map info, the other for the boss
 * info, and a cell that is neither the player's own nor the last has none.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

/**
 * Both named states make the frame 110 taller, 690 for 580, to leave room for the button below the
 * card.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 580, in: { here: { height: 690 }, last: { height: 690 } }, parts: {
      card: { is: 'RelicEventCard', midX: 0, top: 84 },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 34, label: '去处理', visible: false, in: { here: { visible: true } } },
      btnBoss: { is: 'BlueButton', midX: 0, bottom: 34, label: '魔王预览', visible: false, in: { last: { visible: true } } },
    },
  },
} satisfies Parts<'here' | 'last'>;

/** What waits on a cell of the board. The hero can turn again to his own; the last one tells of the boss behind it. */
export class RelicEleDescView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    // Builds a touch handler that closes the window first and sends its request afterwards, so
    // both buttons keep the same order.
    const { btnGo, btnBoss } = this.ui, ctrl = RelicCtrl.ins(), leave = (ask: () => void) => () => {
      this.closeSelf();
      ask();
    };
    // The server tells of the event again.
    this.addTouchEvent(btnGo, leave(() => ctrl.sendMapInfo()));
    this.addTouchEvent(btnBoss, leave(() => ctrl.sendGetBossInfo()));
  }

  override open(degree: number): void {
    super.open();
    const model = RelicModel.ins(), { in_degree, init_degree = 0 } = model.uiInfo ?? {};
    // Being here needs a cell that is still live, not just the right degree. A live cell that is
    // also the last one counts as here, because that is tested first.
    const isHere = in_degree === degree && model.isEleLive(degree), isLast = degree === RelicHelp.getBigBossDegree(init_degree);
    this.state = isHere ? 'here' : isLast ? 'last' : '';
    this.setTitle(Conf.JetThroneEle[RelicHelp.getAreaCnf(degree)?.EleType ?? 0]?.Name ?? '');
    this.ui.card.show(degree);
  }
}
