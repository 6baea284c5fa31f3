import { netHooks } from '../../framework/net/netHooks';
import { resHooks } from '../../framework/res/resHooks';
import { soundHooks } from '../../framework/sound/soundHooks';
import { AppVars } from '../../framework/util/AppVars';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { LoginModel } from './LoginModel';

/** Lets what lies below know of the login: where connections lead, where errors are told, who waits for a remark. */
export function startLogin(): void {
  netHooks.loginServer = () => (AppVars.srvaddr ? { host: AppVars.srvaddr, port: Number(AppVars.srvport) } : null);
  netHooks.secure = () => !!AppVars.ssl;
  soundHooks.remarkEnded = () => LoginModel.ins().startOpenAnimationBack();
  resHooks.reportError = (text) => PHPReportAPI.ins().error(text);
}
