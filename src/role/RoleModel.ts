import type { login, questionnaire, role, sf_decoration } from '../../build/types/messages';
import type { FCMTypeData, ProvinciaInfo } from '../../build/types/tables';
import { frames, storage } from '../engine';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { utilHooks } from '../framework/util/utilHooks';
import { AppVars } from '../framework/util/AppVars';
import { CommonUtils } from '../framework/util/CommonUtils';
import { PathUtil, SNo } from '../framework/util/PathUtil';
import type { ViewClass } from '../framework/view/View';
import { Vmgr, Vopen } from '../framework/view/ViewMgr';
import type { PropItemInfo } from '../records/PropItemInfo';
import { LoginModel } from '../login/enter/LoginModel';
import { NativeJSBridge } from '../login/host/NativeJSBridge';
import { Reporter } from '../login/host/Reporter';
import { call, feature } from '../framework/event/features';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import { AdjustEvent, PageEvent, RoleAction } from './hostEvents';
import { MoneyType } from './MoneyType';
import { RoleAttr } from './RoleAttr';
import { RoleHelper } from './RoleHelper';

declare module '../framework/util/AppVars' {
  interface LaunchData {
    /** Where the player is, URI-encoded. */
    province?: string;
    city?: string;
  }
}

type Value = number | string;
type IntInfo = { key: string; value: number | null };
type StringInfo = { key: string; value: string | null };
type Settings = role.S2c_SystemSet_Info;

/** What the device remembers of an account's role on one server. */
interface UserRecord {
  server_id: number | string;
  level: number;
  avatar: Value;
  actorname: string;
}

export const USER_STORE_KEY = 'user_store';

/** The images that the player can choose. */
export const DrawType = { INFO: 1, HERO: 2 } as const;

/** What is announced when an attribute comes. */
const HOOKS = {
  [RoleAttr.Vip]: 'postVIP',
  [RoleAttr.Cash]: 'postCash',
  [RoleAttr.Grade]: 'postGrade',
  [RoleAttr.HeroExp]: 'postHeroExp',
  [RoleAttr.RealYuanBao]: 'postRealYuanBao',
  [RoleAttr.CamAttackScore]: 'postCampScore',
  [RoleAttr.HeroGridCnt]: 'postHeroGridCnt',
  [RoleAttr.TotalRealYBAmount]: 'postTotalRealYuanBao',
  [RoleAttr.TodayRealYBAmount]: 'postTotalRealYuanBao',
  [RoleAttr.MaxSourceCnt]: 'postSourceMaxCnt',
  [RoleAttr.SourceCubeGrade]: 'postSourceCubeGrade',
  [RoleAttr.SourceChipGrade]: 'postSourceRecyle',
  [RoleAttr.SoulPower]: 'postSoulPowerAtt',
  [RoleAttr.EatSoulPower]: 'postSoulPowerAtt',
  [RoleAttr.TransRareCnt]: 'postTransRareCnt',
  [RoleAttr.CloudTopArenaRank]: 'postCloudTopChange',
} as const satisfies Record<number, keyof RoleModel>;

/** Moneys that an activity keeps: its model, the record there, the field. */
const KEPT_ELSEWHERE: Record<number, [model: string, record: string, field: string]> = {
  [MoneyType.chasm_coin]: ['ThemeActivityModel', 'CollectShopInfo', 'risk_cash'],
  [MoneyType.CapsuleCash]: ['ThemeActivityModel', 'CollectShopInfo', 'risk_cash'],
  [MoneyType.timestone]: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  [MoneyType.newyearcoupon]: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  [MoneyType.picturecard]: ['ThemeActivity2Model', 'picture_uiInfo', 'picturecard'],
  [MoneyType.NHcoin]: ['NationalDayActModel', 'nationalDayShopInfo', 'nhcoin'],
  [MoneyType.FIREWORKS_COIN]: ['NationalDayActZTModel', 'nationalDayShopInfo', 'nhcoin'],
};

/** Limited exchanges have a money for each of their kinds. */
export const EXCHANGE_MONEYS: Readonly<Record<number, string>> = { 1: 'limitwind', 2: 'limitwater', 3: 'limitfire' };

/** Battles that a new VIP level does not disturb. */
const FIGHTS = ['CharpterFightView', 'DialogFightView', 'RechargeFightView'] as const;

/**
 * The player's own record. Raises "EVENT_ATTR_UPDATE" with {id, value} for each attribute that comes, and
 * "ATTRS_CHANGED" once a frame after any did: screens that show several of them draw themselves then.
 */
export class RoleModel extends BaseModel {
  /** What the web service was told last. */
  readonly reportData = { Grade: 0, Name: '', Photo: 0 as Value };
  /** The account's developer level. */
  _gmLevel = 0;
  /** The server has said that it shuts down. */
  isShutDown = false;
  /** A reward for coming in with the new version waits. */
  versionTip = false;
  versionRew: PropItemInfo[] = [];
  /** What minors may still spend is worked out from this, in yuan. */
  fcmData: role.S2c_Indulge_Info = { age: 18, online_time: 0, today_chongzhi: 0, month_chongzhi: 0 };
  allSettingData: Settings | null = null;
  /** The chosen image of each `DrawType`. */
  readonly heroImageInfo: Record<number, number> = {};
  /** By icon; its `left_time` is when it ends, by the server's clock. */
  readonly actIconLeftTimeMap: Record<number, role.S2c_acticon_lefttime> = {};
  headFrameList: role.HeadFrame[] = [];
  heroNos: number[] = [];
  adventureImageList: role.AdventureImage[] = [];
  bubbleList: role.Bubble[] = [];
  effSetting: role.S2c_Close_Effect_MainUI | null = null;
  provingRefreshTime: login.S2c_lilian_time | null = null;
  /** How far the player is in the modes of the training menu. */
  readonly msg: Partial<login.S2c_lilian_other> = {};
  private average = 0;
  private survey: questionnaire.S2c_questionnaire_info | null = null;
  private decoration = { choose: 0, state: 0, leftTime: 0, cameAt: 0 };
  private readonly info = new Map<string, Value>();
  /** A VIP level that was reached in a fight. */
  private waitingVip: [old: number, vip: number] | null = null;

  // Attributes

  pushRoleInfoInt({ key, value }: IntInfo): void {
    const next = value ?? 0;
    const old = this.info.get(key) as number | undefined;
    this.info.set(key, next);
    const id = RoleHelper.getAttrId(key);
    this.announce(id, next);
    if (id === undefined) return;
    const hook = HOOKS[id as keyof typeof HOOKS];
    if (hook) this[hook](old);
    if (old === undefined) this.firstKnown(id);
    else if (old !== next) this.changed(id, old, next);
    this.report(id, next);
  }

  pushRoleInfoString({ key, value }: StringInfo): void {
    const next = value ?? '';
    this.info.set(key, next);
    const id = RoleHelper.getAttrId(key);
    this.announce(id, next);
    if (id !== undefined) this.report(id, next);
  }

  pushRoleInfoIntRepeat({ info = [] }: { info?: IntInfo[] }): void {
    for (const one of info) this.pushRoleInfoInt(one);
  }

  pushRoleInfoStringRepeat({ info = [] }: { info?: StringInfo[] }): void {
    for (const one of info) this.pushRoleInfoString(one);
  }

  /** 0 where there is none, also for texts. */
  getAttrValue<T extends Value = number>(id: number): T {
    return this.getAttrValue1<T>(RoleHelper.getAttrKey(id) ?? '');
  }

  getAttrValue1<T extends Value = number>(name: string): T {
    return (this.info.get(name) || 0) as T;
  }

  /** For what the client knows before the server tells it. */
  setAttrValue(id: number, value: Value): void {
    this.info.set(RoleHelper.getAttrKey(id) ?? '', value);
    this.announce(id, value);
  }

  /** All attributes by name. */
  getRoleInfo(): Readonly<Record<string, Value>> {
    return Object.fromEntries(this.info);
  }

  get lv(): number {
    return this.getAttrValue(RoleAttr.Grade);
  }

  private announce(id: number | undefined, value: Value) {
    this.dispatch('EVENT_ATTR_UPDATE', { id, value });
    frames.beforeDraw(this.settled, this);
  }

  private settled() {
    if (!this.cleared) this.dispatch('ATTRS_CHANGED');
  }

  private firstKnown(id: number) {
    if (id === RoleAttr.MagicElfProgress || id === RoleAttr.MagicElfGrade) call('MagicModel.refrehBoxAttr');
  }

  private changed(id: number, old: number, value: number) {
    if (id === RoleAttr.Grade) {
      NativeJSBridge.sunUserInfo(RoleAction.LEVEL);
      Reporter.reportDataToH5(PageEvent.LEVEL, { oldValue: old });
      NativeJSBridge.adjustEvent(AdjustEvent.LEVEL, { v: value });
      this.dispatch('EVENT_LEVEL_CHANGE');
    }
    if (id === RoleAttr.Vip) {
      this.showVip(old, value);
      NativeJSBridge.adjustEvent(AdjustEvent.VIP, { v: value });
    }
    if (id === RoleAttr.CamMaxScore) NativeJSBridge.sunUserInfo(RoleAction.POWER);
  }

  // What is announced of single attributes: the value before, where there was one

  @post
  postVIP(old?: number) {
    return old;
  }

  @post
  postGrade(old?: number) {
    return old;
  }

  @post
  postCash(old?: number) {
    return old;
  }

  @post
  postRealYuanBao(old?: number) {
    return old;
  }

  @post
  postTotalRealYuanBao(old?: number) {
    return old;
  }

  @post
  postCampScore(old?: number) {
    return old;
  }

  @post
  postHeroGridCnt(old?: number) {
    return old;
  }

  @post
  postHeroExp(_old?: number) {}

  @post
  postSourceMaxCnt(_old?: number) {}

  @post
  postSoulPowerAtt(_old?: number) {}

  @post
  postTransRareCnt(_old?: number) {}

  @post
  postCloudTopChange(_old?: number) {}

  /** Only a rise is announced. */
  @post
  postSourceCubeGrade(old?: number) {
    call('SourceWareModel.postCubeUpGradeRed');
    return old !== undefined && this.getAttrValue(RoleAttr.SourceCubeGrade) > old;
  }

  @post
  postSourceRecyle(old?: number) {
    return old !== undefined && this.getAttrValue(RoleAttr.SourceChipGrade) > old;
  }

  // Moneys

  /** How much the player has of a money. */
  getMoneyValue(money: number): number {
    if (money === MoneyType.FEAST_COIN) return feature('NationalDayActKFModel')?.nfeast_coin || 0;
    const elsewhere = KEPT_ELSEWHERE[money];
    if (!elsewhere) return this.moneyNamed(RoleHelper.getMoneyAttrKey(money) ?? '');
    const [model, record, field] = elsewhere;
    return feature(model)?.[record]?.[field] || 0;
  }

  /** Some moneys are written otherwise than the number that holds them: "JetPower" and "jetpower". */
  private moneyNamed(name: string): number {
    return this.getAttrValue1(name) || this.getAttrValue(RoleHelper.getAttrId(name.toLowerCase()) ?? -1);
  }

  /** The icon of a money; the kind matters only for limited exchanges. */
  getRoleImgByAttr(money = 0, kind = 1): string | undefined {
    const isExchange = money === MoneyType.LimitExchangeMoney;
    const name = isExchange ? EXCHANGE_MONEYS[kind] : RoleHelper.getMoneyAttrKey(money)?.toLowerCase();
    if (name) return PathUtil.getVirtualPath(name);
    console.warn('[getRoleImgByAttr]找不到对应货币映射>>', money);
    return undefined;
  }

  // A new VIP level

  private showVip(old: number, vip: number) {
    if (!FIGHTS.some((fight) => Vmgr.getView(fight))) {
      if (!CommonUtils.IsIosSmallAu) Vopen('VipUpgradePanel', old, vip);
      return;
    }
    this.waitingVip = [old, vip];
    Vmgr.on('close', this.fightClosed, this);
  }

  private fightClosed({ data }: { data: ViewClass }) {
    if (!(FIGHTS as readonly string[]).includes(data.name)) return;
    Vmgr.off('close', this.fightClosed, this);
    const vips = this.waitingVip;
    this.waitingVip = null;
    if (!vips || call('ActivateModel.openPriorityCheck', 'VipUpgradePanel', vips) === false) return;
    if (!CommonUtils.IsIosSmallAu) Vopen('VipUpgradePanel', ...vips);
  }

  override clear(): void {
    super.clear();
    Vmgr.off('close', this.fightClosed, this);
  }

  // What the web service and the device know of the role

  /** The first value is only noted; low levels are told in steps of five. */
  private report(id: number, value: Value) {
    const { reportData } = this;
    if (id === RoleAttr.Grade) {
      const grade = value as number;
      const isFirst = !reportData.Grade;
      if (!isFirst && grade < 20 && grade - reportData.Grade < 5) return;
      reportData.Grade = grade;
      if (!isFirst) this.reportUser();
    }
    if (id === RoleAttr.Name) {
      const isFirst = !reportData.Name;
      reportData.Name = `${value}`;
      if (!isFirst) this.reportUser();
    }
    if (id === RoleAttr.Photo) {
      const isFirst = !reportData.Photo;
      reportData.Photo = value;
      if (!isFirst) this.reportUser();
    }
  }

  private reportUser() {
    PHPReportAPI.ins().userDataReport();
    this.saveUserData();
  }

  /** Keeps on the device how the role looks, for the server list. */
  saveUserData(): void {
    const { serverid } = AppVars;
    if (!serverid) return;
    const record: UserRecord = {
      server_id: serverid,
      level: this.lv,
      avatar: this.getAttrValue(RoleAttr.Photo),
      actorname: this.getAttrValue<string>(RoleAttr.Name),
    };
    storage.write(this.userKey, JSON.stringify({ ...this.getStoreUserData(), [serverid]: record }));
  }

  /** The account's roles by server, as they were last seen here. */
  getStoreUserData(): Record<string, UserRecord> | null {
    try {
      return JSON.parse(storage.read(this.userKey) || 'null');
    } catch {
      return null;
    }
  }

  private get userKey() {
    return LoginModel.ins().accountName + USER_STORE_KEY;
  }

  // Minors

  get isFCM(): boolean {
    return !!AppVars.fcmMode;
  }

  /** The age band of a minor; 0 for others, nothing for those in no band. */
  get fcmId(): number | undefined {
    if (!this.isFCM) return 0;
    const age = AppVars.age ?? 0;
    const bands: [string, FCMTypeData][] = Object.entries(Conf.FCMTypeData);
    const band = bands.find(([, { MinAge, MaxAge }]) => MinAge <= age && age <= MaxAge);
    return band && Number(band[0]);
  }

  @post
  postServerIndulgeInfo(data: role.S2c_Indulge_Info) {
    this.fcmData = data;
    return data;
  }

  // Settings

  setAllSettingData(settings: Settings): void {
    this.allSettingData = settings;
    this.setImages(settings.heroImageInfo);
    playGoddess(settings.goddess);
    this.dispatch('SETTING_INFO_CHANFE');
  }

  getAllSettingData(): Settings | null {
    return this.allSettingData;
  }

  setGoddess(goddess: number): void {
    if (this.allSettingData) this.allSettingData.goddess = goddess;
    playGoddess(goddess);
    this.dispatch('SETTING_INFO_CHANFE', true);
  }

  setFormation({ owarlist = [], assist_id }: Partial<role.S2c_get_formation>): void {
    if (this.allSettingData) Object.assign(this.allSettingData, { owarlist, assist_id });
    this.dispatch('BATTLE_CHANGE_UPDATE');
  }

  @post
  roleImageSettings(images: role.HeroImage[] = []) {
    this.setImages(images);
    return true;
  }

  private setImages(images: role.HeroImage[] = []) {
    for (const { type, image } of images) this.heroImageInfo[type] = image;
  }

  @post
  postFightEffect(setting: role.S2c_Close_Effect_MainUI) {
    this.effSetting = setting;
    return setting;
  }

  @post
  postShieldVip(reply: role.S2c_SetVipState) {
    return reply;
  }

  // Looks

  setHeadFrameList(frames: role.HeadFrame[] = []): void {
    this.headFrameList = frames;
    this.dispatch('EVENT_HEAD_SKIN_CHANGE');
  }

  /** The ids of the frames that the player has. */
  get headFrameArr(): number[] {
    return this.headFrameList.map(({ id }) => id);
  }

  setAdventureList({ heroNos = [], adventureImageList = [] }: Partial<role.S2c_Adventure_Info>): void {
    this.heroNos = heroNos;
    this.adventureImageList = adventureImageList;
    this.dispatch('EVENT_ADVENTURE_UPDATA');
  }

  /** Does the player show himself as that hero in that skin? */
  isChooseAdvImg(heroNo: number, skin?: number): boolean {
    const figure = `${this.getAttrValue<Value>(RoleAttr.AdventureImage)}`;
    return figure === `${heroNo}${SNo(skin)}` || figure === `${heroNo}x${SNo(skin)}`;
  }

  /** May he? */
  getAdventureByHeroNo(heroNo: number, fashion?: number): boolean {
    if (!fashion) return this.heroNos.includes(heroNo);
    return !!this.adventureImageList.find((row) => row.heroNo === heroNo)?.fashions.includes(fashion);
  }

  @post
  postUpdateTitleSet(reply: role.S2c_Title_Info) {
    return reply;
  }

  @post
  postBubble(bubbles: role.Bubble[] = []) {
    this.bubbleList = bubbles;
    return bubbles;
  }

  @post
  postSetBubble(reply: role.S2c_Set_Bubble) {
    for (const bubble of this.bubbleList) bubble.use = bubble.id === reply.bubbleId;
    return reply;
  }

  // The main screen

  setVersionReward(rewards: PropItemInfo[]): void {
    this.versionTip = true;
    this.versionRew = rewards;
  }

  get serverAvgGrade(): number {
    return this.average;
  }

  @post
  posetServerAvgGrade(grade: number) {
    this.average = grade;
    return grade;
  }

  /** Where the player is asked for his opinion. */
  get questionSurveyData(): questionnaire.S2c_questionnaire_info | null {
    return this.survey;
  }
  set questionSurveyData(data) {
    this.survey = data;
    call('ActivateModel.postUpdateIcon');
  }

  @post
  postActIconLeftTime(icon: role.S2c_acticon_lefttime) {
    const { left_time } = icon;
    const record = { ...icon, left_time: left_time > 0 ? utilHooks.serverTime() + left_time : left_time };
    this.actIconLeftTimeMap[icon.icon_id] = record;
    return record;
  }

  @post
  onProvingRefreshTime(times: login.S2c_lilian_time) {
    this.provingRefreshTime = times;
    return times;
  }

  /** What the push leaves out stays. */
  @post
  liLianPush(push: Partial<login.S2c_lilian_other>) {
    const told = Object.entries(push).filter(([, part]) => part && Object.keys(part).length);
    return Object.assign(this.msg, Object.fromEntries(told));
  }

  // The city's decoration

  /** The one that shows; 1 is the plain city. */
  get choose(): number {
    return this.judgeActivityFinish() ? 1 : this.decoration.choose || 1;
  }

  judgeActivityFinish(): boolean {
    const { state, leftTime, cameAt } = this.decoration;
    return !state || leftTime + cameAt - utilHooks.serverTime() <= 0;
  }

  @post
  sfDecorationSelfPush({ choose }: sf_decoration.S2c_decoration_choose) {
    this.decoration.choose = choose;
    return choose;
  }

  @post
  sfDecorationActTimeInfo({ state, leftTime }: sf_decoration.Act_time_info) {
    Object.assign(this.decoration, { state, leftTime, cameAt: utilHooks.serverTime() });
    return state;
  }

  @post
  sfDecorationChoose(choose: number) {
    this.decoration.choose = choose;
    return choose;
  }

  // Who is who

  /** Some servers send ids as numbers, others as texts. */
  static checkSelfUid(uid: unknown): boolean {
    return !!uid && `${uid}` === `${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`;
  }

  static checkSelfGuild(guild: number | string | undefined): boolean {
    return !!guild && `${guild}` === `${RoleModel.ins().getAttrValue(RoleAttr.ClubId)}`;
  }

  /** "[7]Name" */
  static serAndName(server: number | string, name: string): string {
    return server ? `[${server}]${name}` : name;
  }

  /** Tells the chat where the host says that the player is, once. */
  static setPro(): void {
    if (RoleModel.ins().getAttrValue(RoleAttr.ProvincialNo)) return;
    const placeOf = (names: readonly string[], name = '') => Math.max(0, names.indexOf(decodeName(name))) + 1;
    const provinces: ProvinciaInfo[] = Object.values(Conf.ProvinciaInfo);
    const province = placeOf(provinces.map((row) => row.ProvincialName), AppVars.province);
    const cities = provinces[province - 1]?.CityNo ?? [];
    const city = placeOf(cities.map((row) => row.CityName), AppVars.city);
    call('ChatCtrl.sendSetPro', province, city, false);
  }
}

function playGoddess(goddess: number) {
  const fight = feature('FightModel');
  if (fight) fight.playGoddess = goddess === 1;
}

function decodeName(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
