import { type Asset, host, time } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { Handler } from '../../framework/event/EventTable';
import { MainSocket } from '../../framework/net/MainSocket';
import { resHooks } from '../../framework/res/resHooks';
import { ResCleaner } from '../../framework/res/ResCleaner';
import { versionInfo } from '../../framework/res/versionInfo';
import { utilHooks } from '../../framework/util/utilHooks';
import { AppVars } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { EasyLoading, LoadingType } from '../../framework/view/EasyLoading';
import { layers } from '../../framework/view/layers';
import { StageUtils } from '../../framework/view/StageUtils';
import type { View } from '../../framework/view/View';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { LoginModel } from '../enter/LoginModel';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';
import { call, feature } from '../../framework/event/features';
import { attr } from './player';
import type { Given } from './Reporter';

const MIB = 1048576;
const WARNING_PAUSE = 3000;
/** The open levels of windows that the back key does not close. */
const HOST = 1;
const KEPT = 2;
const MALE = 1;

/** A purchase as the web service has entered it. */
export interface Order {
  developerUrl?: string;
  amount?: number | string;
  ratio?: number;
  productName?: string;
  count?: number;
  productId?: number | string;
  extraData?: string;
  cpOrderId?: string;
  sdkParam?: unknown;
}

interface Waiting {
  handler: Handler;
  owner: object;
}

interface Decoding {
  done: Promise<unknown>;
  settle: (code: number) => void;
}

/** The native shell: what only it can do, and what it tells. */
export class NativeJSBridge {
  /** The code of the device. */
  static imeiCode = '';
  private static readonly decoding = new Map<string, Decoding>();
  private static readonly responses = new Map<string, Waiting>();
  private static readonly translations = new Map<number, Waiting>();
  private static translateIndex = 0;
  private static nextMemoryWarning = 0;
  private static numMemoryWarnings = 0;

  /** From now on the shell is heard. */
  static init(): void {
    for (const [name, hear] of Object.entries(this.answers)) host.answer(name, hear);
  }

  private static readonly answers: Record<string, (text: string) => void> = {
    onSdkLoginBack: (text) => {
      EasyLoading.ins().hideLoading();
      host.call('getImei');
      Log.traceLogin(1);
      LoginModel.ins().sdkLoginBack(text);
    },
    onSdkQuit: () => LoginModel.ins().sdkLoginOutBack(),
    onSdkLogout: (text) => this.loggedOut(text === '1'),
    noticeSubUserInfo: (text) => this.sunUserInfo(JSON.parse(text).action),
    onGetImei: (text) => (this.imeiCode = text),
    onGetVersionName: (text) => LoginModel.ins().setVersionName(text),
    onGetRemoteResVersion: (text) => call('LoginCtrl.onGetRemoteResVersion', parseInt(text, 10)),
    onDeviceModel: (text) => this.setDeviceModel(text),
    onBackPressed: () => this.goBack(),
    onError: (text) => resHooks.reportError(text),
    onJSError: (text) => resHooks.reportError(text),
    onFileMD5: (text) => utilHooks.ask(text, Lang.CONFIRM, () => {}, 'MD5'),

    onRequestURL: (text) => {
      const { url, data } = JSON.parse(text);
      take(this.responses, url, data);
    },
    onTranslateText: (text) => {
      const { index, text: translated } = JSON.parse(text);
      take(this.translations, index, translated);
    },
    onDecodeRes: (text) => {
      const colon = text.indexOf(':');
      this.decoded(Number(text.slice(0, colon)), text.slice(colon + 1));
    },

    onPlayVideoComplete: (text) => call('FightModel.playVideoComplete', text === '1'),
    onSetVieoUrl: (text) => {
      if (text === '1') host.call('play');
      else call('FightModel.playVideoComplete');
    },

    onLoadingBgIdx: (text) => Vmgr.getView('LoadingView')?.showBackground(Number(text)),
    onNetworkChanged: (text) => {
      const [isThere, isWireless] = text.split(',').map((word) => word === 'true');
      call('DownloadGiftModel.setNetwork', isThere, isWireless);
    },
    preloadProgress: (text) => call('DownloadGiftModel.setProgress', ...text.split(':').map(Number)),
    preloadComplete: (path) => {
      if (!path) return void call('DownloadGiftModel.downloadComplete');
      (versionInfo.preloaded ?? (versionInfo.locales ??= [])).push(path);
      versionInfo.numUnloads = (versionInfo.numUnloads ?? 0) - 1;
    },
  };

  // The player

  static sdkLogin(): void {
    EasyLoading.ins().closeForce();
    EasyLoading.ins().showLoading(LoadingType.KIT_LOGIN);
    host.call('sdkLogin');
  }

  /** Tells who the player is, and why that is told now. */
  static sunUserInfo(action: number, role: Given & { sex?: number; birthday?: number } = {}): void {
    const record = {
      roleId: `${role.uid ?? attr(1)}`,
      roleName: role.name ?? `${attr(3) || ''}`,
      gameLv: role.grade ?? attr(9),
      zoneId: AppVars.serverid ?? 'null',
      zoneName: AppVars.serverName ?? 'null',
      roleCTime: role.birthday || attr(20),
      power: attr(46),
      professionId: 0,
      profession: '无',
      gender: (role.sex ?? attr(6)) === MALE ? '男' : '女',
      vipLv: attr(7),
      guildId: attr(47),
      guildName: attr(48) || '无',
      guildTitleId: 0,
      guildTitleName: '无',
      friendRoleIDList: (feature('FriendModel')?.friendList ?? []).map(({ uid }: { uid: number }) => uid),
      action,
      firstRechargeAmount: attr(63),
      totalRechargeAmount: attr(64),
      nowTime: feature('GameSceneModel')?.serverTime ?? 0,
      balance: attr(13),
    };
    host.call('sunUserInfo', JSON.stringify(record));
  }

  /** Something that the host counts; `v` says how much. */
  static adjustEvent(action: number, extra?: { v?: number | string }): void {
    host.call('adjustEvent', JSON.stringify({ action, value: extra?.v ?? 0 }));
  }

  /** Lets the host take the money of an order. */
  static sdkPay(order: Order): void {
    const { developerUrl, amount, ratio, productName, count, productId, extraData, cpOrderId, sdkParam } = order;
    const record = {
      roleId: attr(1),
      roleName: attr(3),
      gameLevel: attr(9),
      vipLevel: attr(7),
      balance: '0',
      developerUrl,
      amount,
      ratio,
      productName,
      productNameNoCount: productName,
      count,
      productId,
      zoneId: AppVars.serverid,
      zoneName: LoginModel.ins().displaySrvName,
      extraData,
      cpOrderId,
      sdkParam,
    };
    host.call('sdkPay', JSON.stringify(record));
  }

  // What only the host can do

  static openURL(address: string): void {
    host.call('openURL', address);
  }

  static playVideo(address: string, canSkip = false): void {
    const skip = canSkip ? '1' : '0';
    if (host.system === 'iOS') {
      host.call('playVideoIos', JSON.stringify({ url: address, withSkip: skip }));
      return;
    }
    host.call('createVideo', skip);
    host.call('setFullScreen');
    host.call('setFileUrl', address);
  }

  /** Brings what lies at an address; a later request for the same one takes its place. */
  static requestURL(address: string, handler: Handler, owner: object): void {
    this.responses.set(address, { handler, owner });
    host.call('requestURL', address);
  }

  static translateText(text: string, handler: Handler, owner: object): void {
    if (host.kind !== 'shell') return;
    const index = this.translateIndex++;
    this.translations.set(index, { handler, owner });
    host.call('translateText', JSON.stringify({ index, text }));
  }

  /** Has a resource that came with the app decoded before it is read; nothing where that is not needed. */
  static decodeRes({ url }: Pick<Asset, 'url'>, value?: unknown): Promise<unknown> | undefined {
    const { preloaded, locales, pathMap, clears } = versionInfo;
    const isCoded = !preloaded?.includes(url) && locales?.includes(url) && pathMap?.[url] && !clears?.includes(url);
    if (!isCoded) return undefined;
    const running = this.decoding.get(url);
    if (running) return running.done;
    let settle!: Decoding['settle'];
    const done = new Promise((resolve, reject) => {
      settle = (code) => (code ? reject(code) : resolve(value));
    });
    this.decoding.set(url, { done, settle });
    host.call('decodeRes', url);
    return done;
  }

  /** The device runs out of memory. */
  static onMemoryWarning(): void {
    const now = time.sinceStart();
    if (now <= this.nextMemoryWarning) {
      this.numMemoryWarnings++;
      return;
    }
    this.nextMemoryWarning = now + WARNING_PAUSE;
    const freed = (ResCleaner.ins().gc(0) / MIB).toFixed(2);
    resHooks.reportError(`GPU: ${freed}M \nWarnTimes: ${this.numMemoryWarnings} \n${host.agent}`);
    this.numMemoryWarnings = 0;
  }

  private static decoded(code: number, url: string) {
    if (!code && !versionInfo.preloaded?.includes(url)) (versionInfo.preloaded ??= []).push(url);
    const decoding = this.decoding.get(url);
    this.decoding.delete(url);
    decoding?.settle(code);
  }

  private static setDeviceModel(text: string) {
    if (AppVars.bFitScreen) return;
    const [model, flag] = text.split('|||');
    AppVars.deviceModel = model;
    AppVars.bFitScreen = !!Number(flag);
    StageUtils.ins().isIosAddBarImg();
  }

  /** The host has logged the player out. `stay`: it is not to be asked to log in again at once. */
  private static loggedOut(stay: boolean) {
    if (SceneMgr.getCurrentScene() !== LoginScene || !Vmgr.getView('LoginView')) {
      // He may be on his way into the game. The login screen asks the host by itself when it opens.
      MainSocket.ins.reLogin(stay);
      return;
    }
    LoginModel.ins().cleanLoginInfo();
    if (!stay) this.sdkLogin();
  }

  private static goBack() {
    // Some questions only a button answers.
    if (Vmgr.getView('ConfirmWin')?.isFirm) return;
    const top = Vmgr.getTop();
    if (SceneMgr.getCurrentScene() === LoginScene) {
      const lowest = layers.UI_POPUP.at(0);
      if (lowest) goBackIn(lowest as View, () => Vclose(lowest as View));
      else host.call('sdkQuit');
    } else if (top?.openLevel === HOST) host.call('sdkQuit');
    else if (top?.openLevel === KEPT) goBackIn(Vmgr.getView(top)!, () => Vmgr.getView('MainBottomNavBar')?.onVirtualTouch(0));
    else if (top) Vclose(top);
  }
}

/** A window may know better what going back means in it. */
function goBackIn(view: View & { onBackKey?(): void }, usual: () => void) {
  if (view.onBackKey) view.onBackKey();
  else usual();
}

/** Gives an answer to the one who waits for it. */
function take<K>(waiting: Map<K, Waiting>, key: K, value: unknown) {
  const { handler, owner } = waiting.get(key) ?? {};
  waiting.delete(key);
  handler?.call(owner, value);
}
