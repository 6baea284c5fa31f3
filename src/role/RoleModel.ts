import type { login, questionnaire, role } from '../../build/types/messages';
import type { FCMTypeData, ProvinciaInfo } from '../../build/types/tables';
import { storage } from '../engine';
import { Conf } from '../framework/config/Conf';
import { call } from '../framework/event/features';
import { post } from '../framework/event/marks';
import { AppVars } from '../framework/util/AppVars';
import { CommonUtils } from '../framework/util/CommonUtils';
import { utilHooks } from '../framework/util/utilHooks';
import type { ViewClass } from '../framework/view/View';
import { Vmgr, Vopen } from '../framework/view/ViewMgr';
import { LoginModel } from '../login/enter/LoginModel';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import type { PropItemInfo } from '../records/PropItemInfo';
import { RoleAttr } from './RoleAttr';
import type { Value } from './RoleAttributes';
import { RoleLooks } from './RoleLooks';

declare module '../framework/util/AppVars' {
  interface LaunchData {
    /** Where the player is, URI-encoded. */
    province?: string;
    city?: string;
  }
}

/** What the device remembers of an account's role on one server. */
interface UserRecord {
  server_id: number | string;
  level: number;
  avatar: Value;
  actorname: string;
}

export const USER_STORE_KEY = 'user_store';

/** Battles that a new VIP level does not disturb. */
const FIGHTS = ['CharpterFightView', 'DialogFightView', 'RechargeFightView'] as const;

/** The player's own record: besides what he has and has chosen, what the client must know of him. */
export class RoleModel extends RoleLooks {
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
  /** By icon; its `left_time` is when it ends, by the server's clock. */
  readonly actIconLeftTimeMap: Record<number, role.S2c_acticon_lefttime> = {};
  provingRefreshTime: login.S2c_lilian_time | null = null;
  /** How far the player is in the modes of the training menu. */
  readonly msg: Partial<login.S2c_lilian_other> = {};
  private average = 0;
  private survey: questionnaire.S2c_questionnaire_info | null = null;
  /** A VIP level that was reached in a fight. */
  private waitingVip: [old: number, vip: number] | null = null;

  // A new VIP level

  protected showVip(old: number, vip: number) {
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
  protected report(id: number, value: Value) {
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

function decodeName(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
