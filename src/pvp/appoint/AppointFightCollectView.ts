/*
 * Lists the matches which the player has kept. Opening the window asks the server for them, and
 * the list is filled again from the model at each hallInfoFinish.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Hall } from './AppointFightModel';

const skin = listWindow('', 1060, 'AppointFightCollectItem');

/** The matches that the player keeps. */
export class AppointFightCollectView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_sclb_ysz_png';

  override initUI(): void {
    const { list, scroll } = this.ui, model = AppointFightModel.ins();
    super.initUI();
    this.observe(model.hallInfoFinish, () => {
      // Set together with the rows, so that the words for an empty list do not show before this
      // handler has run.
      scroll.empty = Lang.APPOINT_FIGHT_TIPS10;
      list.rows.replaceAll(model.getHallInfoByType(Hall.KEPT));
    });
    AppointFightCtrl.ins().getHallInfo(Hall.KEPT);
  }
}
