import type { single_recharge, wizcmd } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { webAddress } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { platform } from '../../login/host/WebPlatform';
import { ActivateModel } from '../../gate/ActivateModel';
import { RedPointModel } from '../../role/RedPointModel';
import { measures } from './measures';
import { isFilled, isIn, isOut, numberOf, type Range, rangeOf, rangesOf } from './settings';
import { YYActsHelper } from './YYActsHelper';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** An event for those who have bought much; its numbers may be texts. */
    offRebateData?: Partial<wizcmd.S2c_activity_1> | null;
  }
}

/** Whom a piece of news of the operator is for; who stands at the upper end still reads it. */
interface NewsRow {
  grade?: unknown;
  diamond?: unknown;
  server?: unknown;
}

const SINGLE_RECHARGE_RED = 19016;

const isWithin = (range: Range | undefined, value: number) => !!range && range[0] < range[1] && value > range[0] && value <= range[1];
const isOfServer = (range: Range | undefined) =>
  !!range && (range[0] === range[1] || isWithin(range, Number(AppVars.serverid)));

/** What the operator has switched on for this player, outside the rules of the game. */
export class YYActsModel extends BaseModel {
  svipIconUrl = '';
  // The channel: does the player follow it, has he shared the game, and what has he taken for that?
  isShowChannelFocusIcon = false;
  channelIsFocus: unknown = 0;
  isGetFocusReward = false;
  /** Have both been told: by the host, and by the server? */
  readonly isGetFoucsAllData: [host: boolean, server: boolean] = [false, false];
  isShowChannelShareIcon = false;
  isGetShareReward = false;
  readonly isGetShareAllData: [host: boolean, server: boolean] = [false, false];
  // The settings of the web service; null until they are there.
  enterIconCnf: { roleGrade?: Range; totalOnlineTime?: Range; totalPayAmount?: Range } | null = null;
  hexieCdt: { isAnd: boolean; roleGrade?: Range; payMoney?: Range; openDay?: Range; onlineTime?: Range } | null = null;
  smallGameEnterCnf: { grade: number } | null = null;
  smallGameListCnf: readonly { gameId: unknown; grade: number }[] = [];
  kefuBtnCnf: { grade?: Range; diamond?: Range } | null = null;
  sqSvipCnf: unknown = null;
  fbCnf: unknown = null;
  casualGameConf: { roleGrade?: Range } | null = null;
  singleRebateCnf: {
    isJudgeAd: boolean; roleGrade?: Range; diamond?: Range; createDay?: Range; onlineTime?: Range; actDay?: Range;
  } | null = null;
  giftSwitchCnf: { isHide?: unknown } | null = null;
  private isSingleOpen = false;

  // Settings of the web service

  onGetEnterIconCnf(settings: unknown): void {
    this.enterIconCnf = rangesOf(settings, 'roleGrade', 'totalOnlineTime', 'totalPayAmount');
  }

  onGetHexieCdtCnf(settings: unknown): void {
    const ranges = rangesOf(settings, 'roleGrade', 'payMoney', 'openDay', 'onlineTime');
    this.hexieCdt = ranges && { ...ranges, isAnd: isOn(settings, 'isAnd') };
    YYActsHelper.judgeOpenSexy();
  }

  onGetSmallGameCnf(enter: unknown, list: unknown): void {
    this.smallGameEnterCnf = isFilled(enter) ? { grade: numberOf(enter['grade']) } : null;
    this.smallGameListCnf = (Array.isArray(list) ? list : []).filter(isFilled)
      .map(({ gameId, grade }) => ({ gameId, grade: numberOf(grade) }));
  }

  onGetKefuBtnCnf(settings: unknown): void {
    this.kefuBtnCnf = rangesOf(settings, 'grade', 'diamond');
  }

  onGetsqSvipCnf(settings: unknown): void {
    this.sqSvipCnf = settings;
  }

  onGetfbCnf(settings: unknown): void {
    this.fbCnf = settings;
  }

  onGetCasualGameEnter(settings: unknown): void {
    this.casualGameConf = rangesOf(settings, 'roleGrade');
  }

  onGetSingleRebateCnf(settings: unknown): void {
    const ranges = rangesOf(settings, 'roleGrade', 'diamond', 'createDay', 'onlineTime', 'actDay');
    this.singleRebateCnf = ranges && { ...ranges, isJudgeAd: isOn(settings, 'isJudgeAd') };
  }

  // What they allow

  /** Are the places shown where money is spent? On iOS they can be hidden from some. */
  get isShowEnterIcon(): boolean {
    const { enterIconCnf: hidden } = this;
    if (!hidden || !platform().isIos()) return true;
    return !(isIn(hidden.roleGrade, measures.grade) || isIn(hidden.totalOnlineTime, measures.online) ||
      isIn(hidden.totalPayAmount, measures.recharged));
  }

  getSmallGameEnter(): boolean {
    return !!this.smallGameEnterCnf && measures.grade >= this.smallGameEnterCnf.grade;
  }

  getSmallGameListById(id: unknown): boolean {
    const row = this.smallGameListCnf.find(({ gameId }) => gameId === id);
    return !!row && measures.grade >= row.grade;
  }

  getsqSvipCnf(): unknown {
    return this.sqSvipCnf;
  }

  getIsShowKefuBtn(): boolean {
    const { kefuBtnCnf: row } = this;
    return !!row && !isOut(row.grade, measures.grade) && !isOut(row.diamond, measures.bought);
  }

  checkMixTureEnter(): boolean {
    return !!this.casualGameConf && !isOut(this.casualGameConf.roleGrade, measures.grade);
  }

  /** The news that are for this player. */
  checkCanShowList<T>(rows: readonly T[] | null | undefined): T[] {
    return (Array.isArray(rows) ? (rows as T[]) : []).filter((row) => {
      const { grade, diamond, server } = (row ?? {}) as NewsRow;
      return isWithin(rangeOf(grade), measures.grade) && isWithin(rangeOf(diamond), measures.bought) && isOfServer(rangeOf(server));
    });
  }

  getVipCnf() {
    return this.singleRebateCnf;
  }

  isShowSingelRebate(): boolean {
    const { singleRebateCnf: row } = this;
    if (!row || (row.isJudgeAd && !platform().isAdUser)) return false;
    return !(isOut(row.roleGrade, measures.grade) || isOut(row.diamond, measures.bought) || isOut(row.createDay, measures.days) ||
      isOut(row.onlineTime, measures.online) || isOut(row.actDay, measures.logins));
  }

  /** Can no gift codes be handed in? */
  get giftSwitchIsHide(): boolean | undefined {
    return this.giftSwitchCnf ? isOn(this.giftSwitchCnf, 'isHide') : undefined;
  }

  // Following the channel, and sharing the game

  setShowFocusIcon(follows: unknown, shown = true): void {
    this.channelIsFocus = follows;
    this.isShowChannelFocusIcon = shown;
    this.isGetFoucsAllData[0] = true;
    this.refreshFocusIcon();
  }

  setShowShareIcon(): void {
    this.isShowChannelShareIcon = true;
    this.isGetShareAllData[0] = true;
    this.refreshShareIcon();
  }

  onGetChannelActReward({ follow, share }: wizcmd.S2c_activity_2_take_reward): void {
    this.isGetFoucsAllData[1] = this.isGetShareAllData[1] = true;
    this.isGetFocusReward = !!follow;
    this.isGetShareReward = !!share;
    if (!this.refreshFocusIcon()) this.refreshShareIcon();
  }

  /** The icons look again once both answers are there. */
  refreshFocusIcon(): boolean {
    return lookAgain(this.isGetFoucsAllData);
  }

  refreshShareIcon(): boolean {
    return lookAgain(this.isGetShareAllData);
  }

  /** Another day: the game can be shared again. */
  refreshShareReward(): void {
    this.isGetShareReward = false;
    this.refreshShareIcon();
  }

  isShowFoucsIcon(): boolean {
    return this.isShowChannelFocusIcon && (!this.channelIsFocus || !this.isGetFocusReward);
  }

  isShowShareIcon(): boolean {
    return this.isShowChannelShareIcon && !this.isGetShareReward;
  }

  // What else the server and the host tell

  onSingleRecharge({ is_open }: single_recharge.S2c_MainUi): void {
    this.isSingleOpen = is_open === 1;
    if (!this.isSingleOpen) RedPointModel.ins().setLoginShieldRP(SINGLE_RECHARGE_RED);
  }

  get isSingleRechargeOpen(): boolean {
    return this.isSingleOpen;
  }

  /** Tells the host whether the city is in front, where its button belongs. */
  refreshContactBtn(isCity: boolean): void {
    if (platform().isShowContactBtn) platform().refreshContactBtn(isCity);
  }

  @post
  postShowSvipIcon(address: unknown): void {
    this.svipIconUrl = webAddress(address);
    ActivateModel.ins().updateIcon();
  }

  /** Another record takes the place of the one that the launch data brought. */
  @post
  postOffRebateUpdate(record: Partial<wizcmd.S2c_activity_1>): void {
    AppVars.offRebateData = record;
  }

  /** It begins or ends. */
  @post
  postOffRebateTimeUpdate(): void {}

  @post
  postGetUpdateNotice(notice: wizcmd.S2c_activity_announce) {
    return notice;
  }
}

const isOn = (settings: unknown, key: string) => Number((settings as Record<string, unknown>)[key]) > 0;

function lookAgain([byHost, byServer]: readonly [boolean, boolean]): boolean {
  if (byHost && byServer) ActivateModel.ins().updateIcon();
  return byHost && byServer;
}
