import { AppVars } from '../util/AppVars';
import { alternateOf } from './alternateArt';
import { isFullAddress } from './ResVer';
import { versionInfo } from './versionInfo';

declare module '../util/AppVars' {
  interface LaunchData {
    isAuditing?: number | boolean;
    /** Do the resources of other languages lie in folders of their own? */
    multiLang?: number | boolean;
  }
}

/** Where resources lie for the native shell: on the device, or on the web in the folder of their version. */
export class ResVerNative {
  /** The shell told everything before the start. */
  init(): void {}

  getVirtualUrl(path: string): string {
    if (isFullAddress(path)) return path;
    const url = alternateOf(path);
    const { debug, preloaded, locales, pathMap, versions } = versionInfo;
    if (debug || preloaded?.includes(url)) return url;
    if (locales?.includes(url)) return preloaded ? `${languageFolder()}${pathMap?.[url] ?? url}` : url;
    return AppVars.isAuditing ? url : `${versions?.[url] ?? 0}/${url}`;
  }
}

const languageFolder = () => (AppVars.multiLang && AppVars.lang ? `${AppVars.lang}/` : '');
