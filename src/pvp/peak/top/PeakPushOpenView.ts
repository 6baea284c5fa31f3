/*
 * Announces an opening with a slogan, the rewards from the settings and a button to the
 * championship. The number given to open chooses the slogan, and the tick against further notices
 * today is stored when the window closes.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { onPaper } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakWinBase } from '../PeakWinBase';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '巅峰对决', parts: {
      imgSlogan: { is: 'Picture', midX: 0, top: 70, width: 600, height: 230 },
      lblRew: { is: 'Label', ...onPaper.strong, midX: 0, top: 318, text: '冠军奖励' },
      list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 360, row: { gap: 20 } },
      cb: { is: 'Check', midX: 0, bottom: 122, label: '今日不再提示' },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 30, label: '前往观赛' },
    },
  },
} satisfies Parts;

/** The season begins, or a part of it. */
export class PeakPushOpenView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnGo, () => {
      // This window closes before the next one opens, so the two are not open together.
      this.closeSelf();
      Vopen('PeakMainView');
    });
  }

  /**
   * `top` becomes part of the picture's name: 16 gives peak_push_win_slogin16_png. It therefore
   * has to be one of the four numbers that have a picture.
   */
  override open(top: number): void {
    super.open();
    const { imgSlogan, list } = this.ui;
    // peak_push_win_slogin{0,4,8,16}_png
    imgSlogan.source = `peak_push_win_slogin${top}_png`;
    list.rows.replaceAll(PropType.getRewardList(Conf.LeagueChampionCnf.OpenShowRew));
  }

  override close(): void {
    // Read at closing, so the player can still take the tick back until then. It is kept under
    // this view's name.
    if (this.ui.cb.selected) PeakHelper.setPushKeyTrue('PeakPushOpenView');
    super.close();
  }
}
