/*
 * Lists the invitations of the last days, newest first. The request and the drawing are apart: the
 * answer goes into the model, whose RecordInfoFinish redraws the list, also after a single
 * invitation was answered.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { listWindow } from '../../ui/kit/listWindow';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Records } from './AppointFightModel';

const skin = listWindow('', 1000, 'AppointFightRecordItem');

/** The invitations of the last days. Those that wait can be answered here too. */
export class AppointFightRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_yzjl_ysz_png';

  override initUI(): void {
    const { list, scroll } = this.ui, model = AppointFightModel.ins();
    super.initUI();
    this.observe(model.RecordInfoFinish, () => {
      // Set here and not at the start, so the note doesn't claim an empty list before the records
      // have come.
      scroll.empty = Lang.APPOINT_FIGHT_NO_RECORD;
      // Sorts a copy; the model's own list keeps its order.
      list.rows.replaceAll(model.lastRecord.toSorted((a, b) => b.launch_time - a.launch_time));
    });
    this.refreshOn(() => AppointFightCtrl.ins().getRecordInfo(Records.LAST), ...GameSceneModel.ins().newDay);
  }
}
