import { host } from '../../engine';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars, type LaunchData } from '../../framework/util/AppVars';
import { Display } from '../../framework/util/Display';

type Flag = number | boolean;

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** The account, its platform and its server. */
    user?: string;
    pfid?: number | string;
    serverid?: number | string;
    serverName?: string;
    /** The login server. */
    srvaddr?: string;
    srvport?: number;
    /** Are connections encrypted? */
    ssl?: Flag;
    /** A page that logs its player in with a kit of its own. */
    isH5SDK?: Flag;
    /** The host brings the font. */
    defFont?: Flag;
    /** The address of the skins that the host brings. */
    theme?: string;
    regionNo?: number;
    screenHight?: number;
    /** The key of the web service's answers. */
    phpEncKey?: string;
    loadBgDir?: string;
    skipGuide?: Flag;
    /** The version that testers play. */
    betaVersion?: number;
  }
}

declare module '../../framework/res/versionInfo' {
  interface VersionInfo {
    /** Resources may have to be decoded by the shell. */
    encrypt?: Flag;
    /** Are never decoded. */
    clears?: string[];
    /** How many resources are still to be downloaded. */
    numUnloads?: number;
    /** The number of the resources' version. */
    baseVersion?: number;
    bundleBuild?: string | number;
    bundleVersion?: string | number;
  }
}

/** What the shell knows of the device. */
interface Device {
  machine?: string;
  /** In pixels of the device, as the safe area is. */
  screenSize?: [width: number, height: number];
  langCode?: string;
  regionNo?: number;
  multiLang?: Flag;
  subPackage?: Flag;
  phpEncKey?: string;
  loadBgDir?: string;
  /** Does something cover an edge of the screen? */
  useCutout?: Flag;
  safeArea?: [left: number, top: number, right: number, bottom: number];
}

export const version_build = 'build-240318202950';

/** The launch variables that are numbers, however the web service writes them. */
export const transitionParamArr = [
  'usFcmClient', 'age', 'fcmAuth', 'fcmMode', 'phptime', 'dbg', 'smallGameType', 'showDrama', 'smallGameEntry', 'v', 'via',
  'appid', 'isnew', 'roleCount', 'isBan', 'server_status', 'newbie', 'srvport', 'ssl', 'isWhiteList', 'isH5SDK',
  'betaVersion', 'skipGuideSwitch', 'grabAcct',
] as const;

/** Fills one record with what another holds, and nothing else. */
function refill(record: object, values: object): void {
  for (const key of Object.keys(record)) delete (record as Record<string, unknown>)[key];
  // Assigned, that key would give the record another prototype.
  Object.assign(record, Object.fromEntries(Object.entries(values).filter(([key]) => key !== '__proto__')));
}

/** Takes over what a page has defined before the start. */
export function takePageData(): void {
  const { AppVars: given } = host.page;
  if (given && given !== AppVars) refill(AppVars, given as LaunchData);
  host.offer('AppVars', AppVars);
  if (AppVars.isMiniGame) host.kind = 'miniGame';
}

/** Takes over what the native shell says: launch variables, versions and the device, as three JSON texts between "|||". */
export function takeStartData(text: string): void {
  const [launch = '', versions = '', device] = text.split('|||');
  refill(AppVars, JSON.parse(launch) as object);
  refill(versionInfo, JSON.parse(versions) as object);
  Object.assign(AppVars, { dbg: versionInfo.debug, res: '' });
  if (device) takeDevice(JSON.parse(device) as Device);
}

function takeDevice(device: Device) {
  const { screenSize, safeArea, regionNo = 0 } = device;
  Object.assign(AppVars, {
    deviceModel: device.machine,
    ...(screenSize && { screenWidth: screenSize[0], screenHight: screenSize[1] }),
    lang: device.langCode ?? '',
    regionNo,
    multiLang: device.multiLang,
    isIOSSmall: !!device.subPackage,
    phpEncKey: device.phpEncKey,
    loadBgDir: device.loadBgDir,
  });
  if (regionNo === 1) Object.assign(AppVars, { isSeaAuditing: AppVars.isAuditing, isAuditing: 0 });
  if (host.system === 'iOS') {
    if (AppVars.isAuditing) AppVars.skipGuide = 1;
    return;
  }
  const [, top = 0, , bottom = 0] = safeArea ?? [];
  const scale = screenSize ? Display.width / screenSize[0] : 1;
  Object.assign(AppVars, {
    bFitScreen: !!device.useCutout && top > 0,
    bFitScreenH: top * scale,
    bFitScreenBar: bottom > 0,
    bFitScreenBarH: bottom * scale,
  });
}
