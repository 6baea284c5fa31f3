import { host, time } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { Http, type HttpParams } from '../../framework/net/Http';
import { genv } from '../../framework/res/genv';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { asText } from '../../framework/util/TextFlowMaker';
import { liveViewNamed } from '../../framework/view/View';
import { Vclose } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import '../enter/launchData';
import { LoginModel } from '../enter/LoginModel';
import { MAINTENANCE } from '../enter/servers';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { attr } from '../host/player';
import { platform } from '../host/WebPlatform';
import { GameSceneModel } from '../../role/GameSceneModel';
import { call, feature } from '../../framework/event/features';
import { transitionParamArr } from '../start/launchData';
import { credentialsOf } from './credentials';
import { decodeMsg } from './decodeMsg';
import { orderOf } from './orders';
import { TRACK_NAME } from './trackNames';

type Answered = (text: string) => void;

const DEFAULT_PLATFORM = 100;
const UID = 1;
const NAME = 3;
const GRADE = 9;
const PHOTO = 10;
const CLUB = 47;

/** Written by those who ask: it carries further parameters, or has its own encoding. */
const asWritten = new Set(['serverId', 'data']);

/** A line of chat that is reported. */
interface ChatLine {
  Channel?: number;
  Message: string;
  Time?: number;
  Grade?: number;
  VipGrade?: number;
  Id?: number | string;
  proNo?: number;
}

/** Who is reported. */
interface Reported {
  CorpId?: number | string;
  ServerId?: number | string;
  Account?: string;
  Uid: number | string;
  Name: string;
}

/** Asks the web service for what the login needs and for orders, and tells it what happens. */
export class PHPReportAPI extends Http {
  /** Where the latest server list came from. */
  _getSrvUrl = '';
  /** The player who was reported last. */
  reportUid: number | string = 0;
  private isSendGmCnf = false;
  /** By type of request: who waits for the answers, in their order; nobody any more for one that has come. */
  private readonly waiting = new Map<string, { answered: Answered | null }[]>();

  // The login

  getDefServerList(): void {
    const { loginAPI = '' } = AppVars;
    this._getSrvUrl = `${loginAPI}mlogin/serverlist`;
    const credentials = credentialsOf(LoginModel.ins().getSDKLoginInfo());
    this.ask('get_defsrvlist', 'mlogin/serverlist?', { ...credentials, ...codeVersion() }, this.onGetDefSrvListBack);
  }

  getServerList(servertype: number | string, zone: number | string = '', page = 1): void {
    const params = { servertype, zone_id: zone, page, account: LoginModel.ins().getAccount(), ...codeVersion() };
    this.ask('get_serverlist', 'mlogin/getServerList?', params, (text) => {
      LoginModel.ins().getServerListBack(JSON.parse(plain(text)));
    });
  }

  getServerZone(account: string): void {
    this.ask('get_serverzone', 'mlogin/getServerZone?', { account, ...codeVersion() }, (text) => {
      if (text) LoginModel.ins().onGetServerZoneBack(JSON.parse(text).server_zone_info);
    });
  }

  /** Asks to be let into a server; `loginParam` is what the server list said. */
  login(serverId: number | string, loginParam: string): void {
    this.ask('login', 'mlogin/?', { serverId: `${serverId}${loginParam}` }, this.onLoginBack);
  }

  notice(): void {
    const { serverData, defaultServer } = LoginModel.ins();
    const sender = AppVars.isH5SDK
      ? { chid: `${AppVars.appid ?? ''}`, sid: AppVars.serverid ?? '' }
      : { chid: serverData?.chid ?? '', sid: defaultServer?.server_id ?? '' };
    this.ask('notice', 'api/notice?', { type: 1, default: 1, ...sender }, (text) => {
      if (text) LoginModel.ins().getNoticeBack(JSON.parse(plain(text)));
    });
  }

  /** Asks for the account's roles on all servers. */
  getActorList(account: string): void {
    this.ask('getActorList', 'api/getActorList?', { account, ...codeVersion() }, (text) => {
      if (text) LoginModel.ins().getActorListBack(Object.values(JSON.parse(plain(text))));
    });
  }

  /** Asks for the words that the publisher must show. */
  getQualificationInfo(): void {
    const show = (text: string) => LoginModel.ins().getQualificationBack(text);
    if (AppVars.loginAPI) this.ask('getQualificationInfo', 'api/getQualificationInfo?', {}, show);
    else show('');
  }

  // The game

  /** Once a run. */
  requestGameCnf(): void {
    if (!AppVars.loginAPI || this.isSendGmCnf) return;
    this.isSendGmCnf = true;
    const params = {
      account: LoginModel.ins().getAccount(),
      actorId: attr(UID),
      actorLevel: attr(GRADE),
      onlineTime: Math.floor(GameSceneModel.ins().totalOnlineTime),
      sid: AppVars.serverid ?? '',
      build: versionInfo.bundleBuild ?? '',
      version: versionInfo.bundleVersion ?? '',
    };
    this.ask('getGameCnf', 'api/getGameConfig?', params, (text) => {
      if (!text) return;
      const settings = JSON.parse(text);
      call('WxLiveModel.initParamData', settings);
      const acts = feature('YYActsModel');
      if (acts) acts.giftSwitchCnf = settings.giftSwitch;
    });
  }

  requestEnterIconCnf(): void {
    if (!AppVars.loginAPI) return;
    this.ask('getEnterIconConfig', 'api/getEnterIconConfig?', { sid: AppVars.serverid ?? '' }, (text) => {
      if (!text) return;
      const icons = JSON.parse(text);
      call('YYActsModel.onGetEnterIconCnf', icons.enterCnf);
      call('YYActsModel.onGetHexieCdtCnf', icons.hexieCdt);
      call('YYActsModel.onGetSmallGameCnf', icons.videoGameEnterCnf, icons.videoGameListCnf);
      call('YYActsModel.onGetKefuBtnCnf', icons.keFuConf);
      call('YYActsModel.onGetsqSvipCnf', icons.sqSvipCnf);
      call('YYActsModel.onGetfbCnf', icons.fbCnf);
      call('YYActsModel.onGetCasualGameEnter', icons.casualGameConf);
      call('YYActsModel.onGetSingleRebateCnf', icons.singleRebateCnf);
      call('ActivateModel.updateIcon');
    });
  }

  /** Has an order made, and hands it to the shell. One at a time. */
  pay(payIndex: number, actorId: number | string, actorLevel: number, account: string, extra: string): void {
    if (this.waiting.get('sdk_pay')?.some(({ answered }) => answered)) return;
    const kit = LoginModel.ins().getSDKLoginInfo();
    const params: HttpParams = { payIndex, actorId, actorLevel, account, sid: AppVars.serverid ?? '', extra };
    if (kit?.channelName === 'velm_rb') params['account'] = kit.uid;
    if (kit?.channelName === 'ruto_rg') params['sdkParam'] = kit.sdkParam;
    this.ask('sdk_pay', 'payment/createorder?', params, this.onPayBack);
  }

  // Reports

  /** A step was reached. */
  track(id: number, ext: number | string = 'exts'): void {
    const { loadurl } = AppVars;
    const user = AppVars.user || (LoginModel.ins().getSDKLoginInfo()?.uid ?? '');
    const step = [user, 'load', TRACK_NAME[id] ?? '', isNew(), ext, address(), seconds(), app(), NativeJSBridge.imeiCode];
    if (loadurl) this.tell(`report_track${id}`, loadurl, 'GET', 'load', [...place(), ...step], traced('打点返回数据'));
  }

  /** A step of the login was reached. */
  trackLogin(id: number): void {
    const { trackurl } = AppVars;
    const user = LoginModel.ins().getSDKUserName();
    const isFirst = CommonUtils.getLocalStorage(`trackLogin${user}`) ? 0 : 1;
    const step = [user, 'load', TRACK_NAME[id] ?? '', isFirst, 'exts', address(), seconds(), app(), NativeJSBridge.imeiCode];
    if (trackurl) this.tell(`report_track${id}`, trackurl, 'GET', 'load', [...place(), ...step], traced('打点返回数据'));
  }

  /** Something went wrong before the login was done. */
  errorLogin(text: string): void {
    const full = `v-${AppVars.version || AppVars.v || 0}\n${host.agent}\n${text}`;
    this.tellError(full, AppVars.trackurl, 'exts');
  }

  error(text: string): void {
    this.tellError(`v-${versionInfo.baseVersion || AppVars.v || 0}\n${text}`, AppVars.loadurl, host.agent);
  }

  feedBack(text: string, type: number | string): void {
    const { loadurl } = AppVars;
    const data = [...place(), AppVars.user ?? '', attr(UID), attr(NAME), encodeURIComponent(text), type];
    if (loadurl) this.tell('report_feedback', loadurl, 'POST', 'feedback', data, () => Toast.popTip(Lang.FEEDBACK));
  }

  userDataReport(): void {
    const { loadurl, pf = '', serverid = '', user = '' } = AppVars;
    const data = [pf, serverid, user, attr(UID), attr(NAME), attr(GRADE), attr(PHOTO)];
    if (loadurl) this.tell('report_userData', loadurl, 'GET', 'actorpfinfo', data, traced('用户数据上报返回数据'));
  }

  /** Reports another player for what he wrote. */
  reportplayer(type: number | string, content: string, lines: readonly ChatLine[], target: Reported): void {
    const { loginAPI = '', pfid, serverid: sid, user: account } = AppVars;
    // The player waits for an answer: where nobody counts, the service takes it itself.
    const loadurl = AppVars.loadurl || `${loginAPI}mlogin/report?`;
    this.reportUid = target.Uid;
    const report = {
      reportActorInfo: { pfid, sid, account, actorid: attr(UID), actorname: attr(NAME) },
      beReportActorInfo: {
        pfid: target.CorpId,
        sid: target.ServerId,
        account: target.Account,
        actorid: target.Uid,
        actorname: target.Name,
      },
      type,
      content,
      reportdate: Math.floor(GameSceneModel.ins().serverTime),
      reportchat: lines.map((line) => ({
        chattype: line.Channel,
        content: line.Message,
        chatdate: Math.floor(line.Time ?? 0),
        level: line.Grade,
        toactorid: attr(UID),
        viplevel: line.VipGrade,
        chatid: line.Id,
        clubid: attr(CLUB),
        provinceid: line.proNo,
      })),
    };
    this.tell('report_reportplayer', loadurl, 'GET', 'reportplayer', [JSON.stringify(report)], this.onReportPlayerBack);
  }

  errorTest(): void {}

  /** The parameters as the web service wants them, behind its address. */
  protected override getURLVariables(params: HttpParams): string {
    const write = ([key, value]: [string, HttpParams[string]]) =>
      `&${key}=${asWritten.has(key) ? value : encodeURIComponent(value)}`;
    return Object.entries(params).map(write).join('');
  }

  protected override over(type: string): void {
    this.waiting.get(type)?.shift();
  }

  /** Asks the login side. Nobody is called when there is no answer. */
  private ask(type: string, path: string, params: HttpParams, answered: Answered) {
    this.initServer(`${AppVars.loginAPI ?? ''}${path}`, 'GET');
    this.expect(type, answered);
    this.send(type, params);
  }

  private tell(
    type: string,
    url: string,
    method: 'GET' | 'POST',
    counter: string,
    fields: readonly (string | number | boolean)[],
    answered: Answered,
    once = '',
  ) {
    const data = fields.map(encodeURIComponent).join('|');
    this.initServer(url, method);
    if (this.report(type, { counter, data }, once)) this.expect(type, answered);
  }

  private expect(type: string, answered: Answered) {
    const known = this.waiting.get(type);
    if (known) {
      known.push({ answered });
      return;
    }
    const waiting: { answered: Answered | null }[] = [{ answered }];
    this.waiting.set(type, waiting);
    // A slow request is sent again, and can be answered twice.
    MessageCenter.ins().addListener(`${type}_HttpUpdate`, (text: string) => {
      const [asked] = waiting, first = asked?.answered;
      if (asked) asked.answered = null;
      first?.call(this, text);
    }, this);
  }

  private tellError(text: string, url: string | undefined, about: string) {
    if (!url) {
      console.error(text);
      return;
    }
    try {
      const what = ['error', isNew(), about, address(), seconds(), app(), encodeURIComponent(text)];
      this.tell('report_err', url, 'POST', 'error', [...place(), AppVars.user ?? '', ...what], traced('错误返回数据'), text);
    } catch (error) {
      const { name, message } = error as Error;
      Toast.popTip(`错误上报崩溃${name}: ${asText(message)}`);
    }
  }

  private onGetDefSrvListBack(scrambled: string) {
    const text = plain(scrambled);
    const model = LoginModel.ins();
    Log.traceLogin(4, text);
    this.trackLogin(29);
    if (!text) return;
    const reply = JSON.parse(text);
    Log.traceLogin(5, reply);
    // Another account may have been banned before.
    AppVars.isBan = Number(reply.isBan) || 0;
    model.getDefSrvListBack(reply);
    if (!model.getNoticeSetting()) this.notice();
    if (reply.sdkParams) host.call('authorizeAgain', JSON.stringify(reply.sdkParams));
  }

  private onLoginBack(scrambled: string) {
    if (!scrambled) return;
    const text = plain(scrambled);
    const reply = record(text);
    if (!reply) {
      Toast.popTip(asText(text));
      return;
    }
    takeOver(reply);
    if (Number(reply['server_status']) === MAINTENANCE) Toast.popTip(Lang.SERVER_MAINTAIN);
    else if (Number(reply['isBan'])) Toast.popTip(Lang.BAN_TIPS);
    else if (reply['login_limit']) Toast.popTip(`${reply['msg'] ?? ''}`);
    else {
      if (genv.isNative) {
        delete AppVars.v;
        AppVars.res = '';
      }
      LoginModel.ins().loginBack();
    }
  }

  private onPayBack(scrambled: string) {
    let reply: Record<string, any> | null = null;
    try {
      reply = record(plain(scrambled));
    } catch {
      // Not scrambled with our key: it is no order either.
    }
    const { code, message, data } = reply ?? {};
    if (data && Number(code) === 0) NativeJSBridge.sdkPay(orderOf(LoginModel.ins().getSDKLoginInfo()?.channelName, data));
    else Toast.popTip(message || Lang.PAY_NO_ORDER);
    Log.trace('支付php返回数据', reply ?? scrambled);
  }

  private onReportPlayerBack() {
    const report = liveViewNamed('ChatReportWin');
    if (report) Vclose(report);
    Toast.popTip(Lang.CHAT_REPORTS);
    call('ChatModel.setReportNum', -1);
    call('ChatModel.setReportList', this.reportUid);
  }
}

const plain = (text: string) => decodeMsg(text, AppVars.phpEncKey);
const traced = (title: string) => (text: string) => Log.trace(title, text);

// What the lines of reports share.
const place = () => [AppVars.pfid || DEFAULT_PLATFORM, AppVars.serverid ?? ''];
const app = () => AppVars.appid || 1;
const isNew = () => AppVars.isnew ?? true;
const address = () => AppVars.login_ip || '127.0.0.1';
const seconds = () => Math.round(time.now() / 1000);

function codeVersion(): HttpParams {
  const codeVersion = platform().version ?? LoginModel.ins().getSDKLoginInfo()?.codeVersion;
  return Number(codeVersion) ? { codeVersion: codeVersion! } : {};
}

/** The record that a text holds, if it does. */
function record(text: string): Record<string, unknown> | null {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}

/** The login's answer completes the launch data. */
function takeOver(reply: Record<string, unknown>) {
  const numbers: readonly string[] = transitionParamArr;
  for (const [key, value] of Object.entries(reply)) {
    if (key === 'res' || key === '__proto__') continue;
    Object.assign(AppVars, { [key]: numbers.includes(key) ? Number(value) || 0 : value });
  }
}
