import { host } from '../../engine';

/** A text to be checked before others read it. */
export interface WordCheck {
  content?: string;
  scene?: number;
  success?: () => void;
  fail?: (reason?: unknown) => void;
}

/** What a host may offer besides; a plain page has none of it, and calls of it do nothing. */
const others = [
  'onReLoginGame', 'getSystemInfo', 'copyClipboard', 'subscribeMessage', 'refreshContactBtn', 'shareAppMessage',
  'openCustomerService', 'triggerGC', 'subscribeSystemMessage', 'getSystemMsgSetting', 'getChannelsLiveInfo',
  'openChannelsUser', 'refreshGameClubBtn', 'openActivity', 'destoryGameLoadingBg', 'starRecord', 'shareRecord',
  'sendCaptchat', 'bindPhone', 'openGroupProfile', 'addShortcut', 'checkShortcut', 'ttGamePay', 'deliverAppGold',
  'lookVideoAd', 'getTransfterCnf', 'getGameClubData',
] as const;

type Others = Record<(typeof others)[number], (...args: any[]) => any>;

/** What the host does for the client, and what it knows of the player. */
export interface Platform extends Others {
  getUserInfo(): Promise<{ nickName: string }>;
  login(): Promise<unknown>;
  isIos(): boolean;
  /** Keeps the page off the edges that the device covers. */
  doFitScreen(on: boolean): void;
  checkWord(check: WordCheck): void;
  isShowCustomerService(): boolean;
  getIsShowBindPhone(): boolean;

  version?: number | string;
  /** What the web service wants to know at the login. */
  loginParams?: string;
  launchOptions?: { query?: { InviteCode?: string } };
  openId?: string;
  isCloseNavJump?: boolean;
  isShowContactBtn?: boolean;
  isAdUser?: boolean;
  isShowRecord?: boolean;
}

/** A plain web page, which has little to offer. */
export class WebPlatform implements Omit<Platform, keyof Others> {
  async getUserInfo(): Promise<{ nickName: string }> {
    return { nickName: 'username' };
  }

  async login(): Promise<void> {}

  isIos(): boolean {
    return false;
  }

  doFitScreen(_on: boolean): void {}

  checkWord({ success }: WordCheck): void {
    success?.();
  }

  isShowCustomerService(): boolean {
    return false;
  }

  getIsShowBindPhone(): boolean {
    return false;
  }
}

const idle = Object.fromEntries(others.map((name) => [name, () => {}])) as Others;
const whole = new WeakSet<object>();

/** The object that the host brought, else the plain one. What the host has left out does nothing. */
export function platform(): Platform {
  const made = (host.page['platform'] ??= {}) as Platform;
  if (whole.has(made)) return made;
  const plain = Object.assign(new WebPlatform(), idle) as Platform & Record<string, unknown>;
  for (const name of [...Object.getOwnPropertyNames(WebPlatform.prototype), ...others]) {
    if (!(name in made)) Object.assign(made, { [name]: plain[name] });
  }
  whole.add(made);
  return made;
}

/** Does the host do this itself? Where not, calls of it do nothing. */
export const isOffered = (name: keyof Others): boolean => platform()[name] !== idle[name];
