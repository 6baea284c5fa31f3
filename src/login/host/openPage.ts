import { host } from '../../engine';
import { genv } from '../../framework/res/genv';
import { NativeJSBridge } from './NativeJSBridge';

/** Opens a page of the web beside the game. Any other address opens nothing: it may come from outside. */
export function openPage(address = ''): void {
  if (!/^https?:\/\//i.test(address)) return;
  if (genv.isNative) NativeJSBridge.openURL(address);
  else host.openLink(address);
}
