import { host } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { netHooks } from '../../framework/net/netHooks';
import { MainSocket } from '../../framework/net/MainSocket';
import { utilHooks } from '../../framework/util/utilHooks';
import { viewHooks } from '../../framework/view/viewHooks';
import { ConfirmWin } from './ConfirmWin';

/** Lets what lies below the dialogs ask the player. */
export class DialogCtrl extends BaseController<undefined> {
  constructor() {
    super(undefined);
    utilHooks.ask = (content, button, go, title) => ConfirmWin.show({ title, content, btnLabels: [button], cbFun: go });
    viewHooks.outdated = () => askFirmly(Lang.CHEKC_VERSION_UPDATE, [Lang.CONFIRM], () => host.reload());
    netHooks.robbed = () => askFirmly(Lang.ROBBED, [Lang.CONFIRM], () => MainSocket.ins.reLogin());
    netHooks.unreachable = (retry, leave) =>
      askFirmly(Lang.UNREACHABLE, [Lang.TO_LOGIN, Lang.RETRY], (button) => (button ? retry() : leave()));
  }
}

/** Only a button answers. */
function askFirmly(content: string, btnLabels: string[], cbFun: (button: number) => void) {
  ConfirmWin.show({ content, btnLabels, cbFun, isShowCloseBtn: true, noRectClose: true });
}
