import { Lang } from '../../framework/config/Lang';
import { MainSocket } from '../../framework/net/MainSocket';
import { above } from '../../framework/net/above';
import { Vopen } from '../../framework/view/ViewMgr';
import { LoginModel } from '../enter/LoginModel';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';

/** What the player is told of the connection, and where it leads him when it ends. */
export function tieConnection(): void {
  above.showLogin = (noKitLogin) => {
    LoginModel.ins()._noCallSdkLogin = noKitLogin;
    if (SceneMgr.getCurrentScene() === LoginScene) LoginScene.exit();
    else SceneMgr.show(LoginScene, false);
    LoginScene.enter();
  };
  above.robbed = () =>
    Vopen('ConfirmWin', {
      content: Lang.ROBBED,
      btnLabels: [Lang.CONFIRM],
      isShowCloseBtn: true,
      noRectClose: true,
      cbFun: () => MainSocket.ins.reLogin(),
    });
  above.unreachable = (retry, leave) =>
    Vopen('ConfirmWin', {
      content: Lang.UNREACHABLE,
      btnLabels: [Lang.TO_LOGIN, Lang.RETRY],
      isShowCloseBtn: true,
      noRectClose: true,
      cbFun: (button: number) => (button ? retry() : leave()),
    });
}
