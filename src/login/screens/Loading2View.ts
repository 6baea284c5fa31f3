import { assets } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose } from '../../framework/view/ViewMgr';
import { LoginCtrl } from '../enter/LoginCtrl';
import { LoginModel } from '../enter/LoginModel';
import { CreateRoleView } from './CreateRoleView';
import { LoadingScreen } from './LoadingScreen';

/** Brings what the main scene shows, before the player comes to it or to a new role. */
export class Loading2View extends LoadingScreen {
  override open(): void {
    super.open();
    this.progress = 0;
    void this.bringBackground().then(() => this.load());
  }

  protected override describe(percent: number): string {
    return StringUtils.format(Lang.LOADING_TIP_2, `${percent}%`);
  }

  @delayFrame(4)
  private load() {
    // Until now it could be seen behind this one.
    Vclose('LoginView');
    void this.tryTo(async () => {
      await assets.loadGroup('res_main_loading', 0, (done, all) => (this.progress = (done / all) * 100));
      if (!LoginModel.ins().players.length) await CreateRoleView.bring();
      this.goOn();
    });
  }

  /** For one who has a role it stays until the game shows. Who has left meanwhile goes nowhere. */
  private goOn() {
    if (!this.stage) return;
    if (LoginModel.ins().players.length) {
      LoginCtrl.ins().loginStep(6);
      return;
    }
    this.closeSelf();
    LoginCtrl.ins().loginStep(0);
  }
}
