import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, colours, onPaper } from '../../ui/kit/look';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CloudTopModel } from './CloudTopModel';

const RECORDS = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      labTip: { is: 'Label', ...onPaper.body, midX: 0, top: 96 },
      inset: {
        is: 'Inset', ...across, top: 146, height: 120, parts: {
          grpPlace: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 16, alignY: 'middle' }, parts: {
              labRank: { is: 'Label', ...onPaper.title, size: 44, letterGap: 0 },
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

/** How far the player has risen or fallen on the ladder, and where he stands now. */
export class CloudTopRankChangeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { btnLook, btnSure } = this.ui;
    btnLook.label = Lang.LOOK_REPORT;
    btnSure.label = Lang.CONFIRM;
    this.addTouchEvent(btnLook, () => CloudTopCtrl.ins().sendCloudTopFightRecord(RECORDS));
    this.addTouchEvent(btnSure, () => this.closeSelf());
    if (this.btnClose) this.btnClose.visible = false;
  }

  override open(change: number): void {
    super.open();
    const { labTip, labRank, imgArrow, labChange } = this.ui, { mainUi } = CloudTopModel.ins(), isLower = change < 0;
    labTip.text = isLower ? Lang.CLOUD_TOP_FALLEN : Lang.CLOUD_TOP_RISEN;
    labRank.text = mainUi?.self_rank ? `${mainUi.self_rank}` : Lang.CLOUD_TOP_TIT3;
    imgArrow.source = isLower ? 'img_public_jiantou_6_png' : 'img_public_jiantou_5_png';
    labChange.text = isLower ? `${change}` : `+${change}`;
    labChange.colour = isLower ? colours.paper.bad : colours.paper.good;
    if (mainUi) mainUi.rank_change = 0;
  }
}
