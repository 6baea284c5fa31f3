import { host } from '../../engine';

/** What the client runs in. */
export const genv = {
  get isNative() {
    return host.kind === 'shell';
  },
  get isWxGame() {
    return host.kind === 'miniGame';
  },
  get isWeb() {
    return host.kind === 'page';
  },
  get isIOS() {
    return host.system === 'iOS';
  },
  get isMobile() {
    return host.mobile;
  },
  get isQQBrowser() {
    return genv.isWeb && host.agent.includes('MQQBrowser');
  },
};
