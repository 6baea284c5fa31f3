/*
 * Holds the window of the daily sign and chooses the pane that the current event names in its
 * configuration. Opening it asks for no pane directly: a reply posted in SignDayModel runs
 * showEvent, which acts on a changed event number.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { SignDayCtrl } from './SignDayCtrl';
import { SignDayMainViewSkin } from './SignDayMainViewSkin';
import { SignDayModel } from './SignDayModel';

const HELP = 32;

/** The daily sign: each event of it has a look of its own. */
export class SignDayMainView extends BaseWin<typeof SignDayMainViewSkin> {
  static override skin: object = SignDayMainViewSkin;
  static override readonly keepUnderVisible = true;
  /**
   * The event whose pane is up; 0 while there is none.
   */
  private shown = 0;

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(HELP);
    this.setTabParent(this.ui.grpMiddle);
    this.observe(SignDayModel.ins().postMainUiInfo, this.showEvent);
    SignDayCtrl.ins().noteSeen();
    const clock = GameSceneModel.ins();
    this.refreshOn(() => SignDayCtrl.ins().sendMainUi(), ...clock.on('EVENT_ZERO_HOUR'), ...clock.newDay);
  }

  /** The pane follows its days by itself; another event brings another pane. */
  private showEvent() {
    // Events count from 1, so event 1 reads entry 0; without an event the lookup finds nothing and
    // ClassName stays undefined.
    const { act_no = 0 } = SignDayModel.ins().mainUiInfo ?? {}, { ClassName } = Conf.SignDayData[act_no - 1] ?? {};
    if (act_no === this.shown) return;
    this.shown = act_no;
    this.removeAllTabPane();
    if (!ClassName) return;
    this.addTabPane(ClassName, undefined, 100);
    this.showTabView(0);
  }
}
