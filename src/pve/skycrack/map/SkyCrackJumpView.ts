/*
 * Introduces the sky crack, counts down to its end and leads on to the main view. The window shows
 * what the model holds and asks the server for fresh main info as it is set up; each postMainUi
 * then updates the button and the countdown. When the countdown ends it asks again, so the window
 * learns of the new state without being reopened.
 */
import type { Label, Parts } from '../../../engine';
import { DateUtils } from '../../../framework/util/DateUtils';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { across, glimpse, onInk, onPaper } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 780, title: '天空裂隙', parts: {
      scene: { is: 'Ink', ...across, top: 84, height: 330, parts: {
        view: { ...glimpse('ui2/bg/crack_entry.jpg', 592, 322, 0.31), x: 4, y: 4 },
        labTime: { is: 'Label', ...onInk.strong, midX: 0, bottom: 16, edge: 2, edgeColour: 0x2a1a20 },
      } },
      labDesc: {
        is: 'Label', ...onPaper.body, ...across, top: 436, lineGap: 10,
        text: '天空每月裂开一次。沿着三条路逐关前进，击败每层的首领，收集星数与宝物。\n专属装备与灵树在这里另有加持，裂隙合拢时一切重新开始。',
      },
      btnEnter: { is: 'GoldButton', midX: 0, bottom: 34, label: '进 入' },
    },
  },
} satisfies Parts;

/** The way into the sky crack: what it is, and how long it stays open. */
export class SkyCrackJumpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.SKY_CRACK;

  override initUI(): void {
    super.initUI();
    const model = SkyCrackModel.ins(), ctrl = SkyCrackCtrl.ins(), { btnEnter, labTime } = this.ui;
    // The countdown gives milliseconds, the formatter takes seconds: 90000 becomes 90.
    const tick = (label: Label, ms: number) => (label.text = DateUtils.getFormatBySecond5(ms / 1000));
    this.refreshOn(() => {
      // Without main info, or with a hard_cnt of 0, there is no way in.
      btnEnter.enabled = !!model.mainUI?.hard_cnt;
      TimeDownController.until(labTime, model.mainUI?.end_time ?? 0, tick, () => ctrl.sendMainUI());
    }, model.postMainUi);
    // The view opens at the tier_cnt from the main info. A count of 0 also becomes layer 1, which
    // is why || is used here and not ??.
    this.addTouchEvent(btnEnter, () => {
      this.closeSelf();
      Vopen('SkyCrackMainView', model.mainUI?.tier_cnt || 1);
    });
    // Comes after the refresh is bound, so that the answer finds a listener.
    ctrl.sendMainUI();
  }
}
