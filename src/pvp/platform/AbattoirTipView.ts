import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, colours, onPaper } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import type { TierInfo } from './AbattoirModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      labTip: { is: 'Label', ...onPaper.body, midX: 0, top: 96 },
      inset: {
        is: 'Inset', ...across, top: 146, height: 120, parts: {
          grpCups: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 12, alignY: 'middle' }, parts: {
              imgCup: { is: 'Picture', width: 56, height: 56, source: 'icon_swjjc_jifen_png' },
              labCups: { is: 'Label', ...onPaper.title, size: 44, letterGap: 0 },
              imgArrow: { is: 'Picture', width: 26, height: 30 },
              labChange: { is: 'Label', ...onPaper.heading },
            },
          },
        },
      },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 30 }, parts: { btnLook: { is: 'BlueButton' }, btnSure: { is: 'GoldButton' } },
      },
    },
  },
} satisfies Parts;

/** Others have done something to the player's cups while he was away. */
export class AbattoirTipView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { labTip, btnLook, btnSure } = this.ui;
    labTip.text = Lang.ABATTOIR_TIP2;
    btnLook.label = Lang.LOOK_REPORT;
    btnSure.label = Lang.CONFIRM;
    this.addTouchEvent(btnSure, () => this.closeSelf());
    this.addTouchEvent(btnLook, () => AbattoirCtrl.ins().sendGetRecord());
  }

  override open({ s_get_cnt, o_get_cnt }: TierInfo): void {
    const { labCups, imgArrow, labChange } = this.ui, change = s_get_cnt - o_get_cnt, isMore = change > 0;
    super.open();
    labCups.text = `${s_get_cnt}`;
    imgArrow.source = isMore ? 'img_public_jiantou_5_png' : 'img_public_jiantou_6_png';
    labChange.text = `${isMore ? '+' : '-'}${Math.abs(change)}`;
    labChange.colour = isMore ? colours.paper.good : colours.paper.bad;
  }
}
