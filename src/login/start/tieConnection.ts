import { netHooks } from '../../framework/net/netHooks';
import { LoginModel } from '../enter/LoginModel';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';

/** Where the end of the connection leads the player. */
export function tieConnection(): void {
  netHooks.showLogin = (noKitLogin) => {
    LoginModel.ins()._noCallSdkLogin = noKitLogin;
    if (SceneMgr.getCurrentScene() === LoginScene) LoginScene.exit();
    else SceneMgr.show(LoginScene, false);
    LoginScene.enter();
  };
}
