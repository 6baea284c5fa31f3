import { storage, time } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { AppVars } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { SDKLoginInfo } from './SDKLoginInfo';
import type { ActorRow, Notice, ServerListReply, ServerRow, ZoneRow } from './servers';

export const NOTICE_STORE_KEY = 'notice_key';

export interface Area {
  areaName: string;
  /** Null for the recommended servers and those with a role. */
  areaId: number | string | null;
}

/** A role of the account on the server that was chosen. */
export interface RoleEntry {
  uid: number;
  name: string;
  grade: number;
  sex: number;
  birthday?: number;
}

/** What the login knows: who the host's kit says this is, the servers, and the roles on the chosen one. */
export class LoginModel extends BaseModel {
  /** The latest server list. */
  serverData: ServerListReply | null = null;
  /** The server that the login screen shows. */
  defaultServer: ServerRow | null = null;
  /** What the web service wants back at the login. */
  loginParam = '';
  areaList: Area[] = [];
  /** A page of an area. */
  serverList: ServerRow[] = [];
  actorInfoAry: ActorRow[] = [];
  /** The servers with a role. */
  actorSrvList: (ServerRow & { actor_info: ActorRow })[] = [];
  noticeList: Notice[] = [];
  nativeVersion = '';
  players: RoleEntry[] = [];
  /** The server's name in payments and reports. */
  displaySrvName = '';
  /** The host logged out by itself, and is not to be asked to log in again at once. */
  _noCallSdkLogin = false;
  private sdkLoginInfo: SDKLoginInfo | null = null;

  // The host's kit

  getSDKLoginInfo(): SDKLoginInfo | null {
    return this.sdkLoginInfo;
  }

  getSDKUserName(): string {
    return this.sdkLoginInfo?.userName ?? '';
  }

  /** Names what the device keeps for the account. */
  get accountName(): string {
    return this.getSDKUserName() || `${AppVars.user ?? ''}`;
  }

  sdkLoginBack(text: string): void {
    const info = (this.sdkLoginInfo = new SDKLoginInfo(JSON.parse(text) as Record<string, unknown>));
    this.dispatch('EVENT_SDK_LOGIN_BACK', text);
    Log.traceLogin(2, info.isSuccess, info.userName, info.uid);
  }

  sdkLoginOutBack(): void {
    this.dispatch('EVENT_SDK_LOGOUT');
  }

  isVelmRa(): boolean {
    return this.sdkLoginInfo?.packageName === 'velm_ra';
  }

  cleanLoginInfo(): void {
    this.sdkLoginInfo = this.defaultServer = this.serverData = null;
    this.serverList = [];
    this.loginParam = '';
  }

  // Servers

  getDefSrvListBack(reply: ServerListReply): void {
    this.serverData = reply;
    const { lastserver, server_zone_info, params = '' } = reply;
    if (!lastserver) return;
    this.defaultServer = lastserver.last_server?.[0] ?? lastserver.default_server ?? null;
    this.fillAreas(server_zone_info);
    this.loginParam = params;
    this.dispatch('GET_DEF_SRV_LIST_BACK');
  }

  getServerListBack({ serverlist = [] }: { serverlist?: ServerRow[] }): void {
    this.serverList = serverlist;
    this.dispatch('GET_SERVER_LIST_BACK');
  }

  onGetServerZoneBack(zones?: ServerListReply['server_zone_info']): void {
    this.fillAreas(zones);
    this.dispatch('GET_SERVER_ZONE_BACK');
  }

  /** The tabs of the server choice. */
  getServerTabNameList(): Area[] {
    return [{ areaName: Lang.RECOMMEND, areaId: null }, { areaName: Lang.ROLE, areaId: null }, ...this.areaList];
  }

  getActorListBack(actors: readonly ActorRow[]): void {
    this.actorInfoAry = [...actors];
    this.actorSrvList = actors.map((actor) => ({ ...actor, actor_info: actor }));
    this.dispatch('GET_ACTOR_BACK');
  }

  /** The account's name at the web service. */
  getAccount(): string {
    return new URLSearchParams(this.loginParam).get('account') ?? '';
  }

  /** The web service has let the account in. */
  loginBack(): void {
    this.dispatch('LOGIN_BACK');
  }

  // Notices

  getNoticeBack(notices: Notice[]): void {
    this.noticeList = notices;
    this.dispatch('NOTICE_BACK');
  }

  getQualificationBack(text: string): void {
    this.dispatch('GET_QUALIFICATION_BACK', text);
  }

  /** 0 while the notice is still to be shown today. */
  getNoticeSetting(): number {
    const { Day, Setting } = this.readNoticeSetting();
    if (Day === today()) return Setting;
    this.setNoticeSetting(0);
    return 0;
  }

  /** Other than 0: no notice any more today. */
  setNoticeSetting(Setting: number): void {
    storage.write(this.noticeKey, JSON.stringify({ Day: today(), Setting }));
  }

  // Roles and versions

  createRoleSuccess(roles: RoleEntry[]): void {
    this.players = roles;
    this.dispatch('CREATE_ROLE_SUCCESS');
  }

  createRoleRefused(): void {
    this.dispatch('CREATE_ROLE_REFUSED');
  }

  /** An opening remark has ended, or could not be heard. */
  startOpenAnimationBack(): void {
    this.dispatch('PLAY_SOUND_BACK_END');
  }

  setVersionName(name: string): void {
    this.nativeVersion = name;
    this.dispatch('GET_VERSION_NAME', name);
  }

  setNewVersionName(version: number): void {
    this.dispatch('GET_NEW_VERSION_NAME', version);
  }

  private fillAreas(zones: ServerListReply['server_zone_info'] = {}) {
    const rows: ZoneRow[] = Object.values(zones);
    this.areaList = rows.map(({ zone_name, zone_id }) => ({ areaName: zone_name, areaId: zone_id }));
  }

  private get noticeKey() {
    return this.accountName + NOTICE_STORE_KEY;
  }

  private readNoticeSetting(): { Day: number; Setting: number } {
    try {
      const { Day = 0, Setting = 0 } = JSON.parse(storage.read(this.noticeKey) ?? '{}');
      return { Day, Setting };
    } catch {
      return { Day: 0, Setting: 0 };
    }
  }
}

/** The day of the week on the device. */
const today = () => time.local().getUTCDay();
