import { above as net } from '../../framework/net/above';
import { above as resources } from '../../framework/res/above';
import { AppVars } from '../../framework/util/AppVars';
import { PHPReportAPI } from '../web/PHPReportAPI';

/** Lets the connection know where it leads, and errors where they are told. */
export function startLogin(): void {
  net.loginServer = () => (AppVars.srvaddr ? { host: AppVars.srvaddr, port: Number(AppVars.srvport) } : null);
  net.secure = () => !!AppVars.ssl;
  resources.reportError = (text) => PHPReportAPI.ins().error(text);
}
