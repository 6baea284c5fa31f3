/*
 * Lists the battles the player fought in one story. Opening the window with an activity type sends
 * a request, and the reply reaches the list through the model's event, so the rows stay as they
 * were until the server answers.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { ThemeActivityCtrl } from '../../activity/theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../../activity/theme/ThemeActivityModel';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';

type Records = Partial<themeactivity.S2c_heroplot_battle_record>;

/** A battle of a story. */
export type PlotRecord = themeactivity.PlotRecord & { actType: number };

const PlotRecordViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'PlotBattleRecordItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The player's battles in a story. */
export class PlotRecordView extends BaseWin<typeof PlotRecordViewSkin> {
  static override skin: object = PlotRecordViewSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tzjl_ysz_png';
  override showStyle = 3;

  override open(actType: number): void {
    super.open();
    const { list, scroll } = this.ui;
    // Observed before the request goes out, so that the reply finds its listener. A reply without
    // battle_record counts as an empty list.
    this.observe(ThemeActivityModel.ins().postGetRecordData, ({ battle_record = [] }: Records) => {
      scroll.empty = Lang.TRAIN_NO;
      // Each record is copied and given the type from the opening call, which the rows would
      // otherwise lack.
      list.rows.replaceAll(battle_record.map((record): PlotRecord => ({ ...record, actType })));
    });
    ThemeActivityCtrl.ins().sendPlotRecord(actType);
  }
}
