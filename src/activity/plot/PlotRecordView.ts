import type { themeactivity } from '../../../build/types/messages';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';

type Records = Partial<themeactivity.S2c_heroplot_battle_record>;

/** A battle of a story. */
export type PlotRecord = themeactivity.PlotRecord & { actType: number };

const skin = listWindow('', 1060, 'PlotBattleRecordItem');

/** The player's battles in a story. */
export class PlotRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tzjl_ysz_png';
  override showStyle = 3;

  override open(actType: number): void {
    super.open();
    const { list, scroll } = this.ui;
    this.observe(ThemeActivityModel.ins().postGetRecordData, ({ battle_record = [] }: Records) => {
      scroll.empty = Lang.TRAIN_NO;
      list.rows.replaceAll(battle_record.map((record): PlotRecord => ({ ...record, actType })));
    });
    ThemeActivityCtrl.ins().sendPlotRecord(actType);
  }
}
