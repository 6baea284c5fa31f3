/*
 * Sends a request for a role with a drawn name as soon as it opens, asking the player nothing. The
 * success event closes the screen and takes the login to step 3.
 */
import { random } from '../../engine';
import { drawName } from '../enter/drawName';
import { LoginCtrl } from '../enter/LoginCtrl';
import { LoginModel } from '../enter/LoginModel';
import { Screen } from './Screen';

/** Creates a role by chance; each opening tries another one. */
export class SkipCreateRoleView extends Screen {
  override open(): void {
    super.open();
    LoginCtrl.ins().sendCreateRole(drawName(), random.whole(0, 1));
  }

  override addModelEvents(): void {
    LoginModel.ins().onEv('CREATE_ROLE_SUCCESS', this.goOn, this);
  }

  private goOn() {
    this.closeSelf();
    LoginCtrl.ins().loginStep(3);
  }
}
