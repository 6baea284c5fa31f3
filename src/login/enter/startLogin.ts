import { above as net } from '../../framework/net/netHooks';
import { above as resources } from '../../framework/res/resHooks';
import { above as sounds } from '../../framework/sound/soundHooks';
import { AppVars } from '../../framework/util/AppVars';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { LoginModel } from './LoginModel';

/** Lets what lies below know of the login: where connections lead, where errors are told, who waits for a remark. */
export function startLogin(): void {
  net.loginServer = () => (AppVars.srvaddr ? { host: AppVars.srvaddr, port: Number(AppVars.srvport) } : null);
  net.secure = () => !!AppVars.ssl;
  sounds.remarkEnded = () => LoginModel.ins().startOpenAnimationBack();
  resources.reportError = (text) => PHPReportAPI.ins().error(text);
}
