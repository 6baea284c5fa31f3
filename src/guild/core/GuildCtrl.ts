import type { club, Messages } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { GuildModel } from './GuildModel';
import { GuildScopeHelper } from './GuildScopeHelper';
import { hasGuild } from './joining';

/** Codes that change where the player stands. */
const Code = { FILED: 115, NO_GUILD: 123, BOSS_CLOSED: 337, TRIAL_CLOSED: 374, ELSEWHERE: 706, ANSWERED: 4959 } as const;
const PUSHED = 'GUILD_SCOPE_PUSH';
/** They show all members. */
const ROLLS = ['GuildInfomationView', 'LegionMainView'] as const;

/** The guild's questions to the server. Who wins and who may do what is judged there. */
export class GuildCtrl extends BaseController<GuildModel> {
  constructor() {
    super(GuildModel.ins());
    const { model } = this;
    this.listen(908, (change) => this.changed(change));
    this.listen(2564, (info) => model.enterCrossGuild(info));
    this.listen(2566, (info) => model.clubCrossAdvanceInfo(info));
    GameSceneModel.ins().onEv('EVENT_RECONNECT_SUCESS', this.lineIsBack, this);
  }

  /** Asks, and says what a refusal means for the guild. */
  private ask<K extends keyof Messages>(id: K, body: Messages[K]['request'], reply: (body: Messages[K]['reply']) => void): void {
    this.send(id, body, reply, (code) => this.judgeErrorCode(code));
  }

  /** Who sees the members sees at once what has become of them. */
  private changed(change: Parameters<GuildModel['upDateMyOffice']>[0]) {
    const { model } = this, { info } = change, was = model.myGuildInfo, isSeen = ROLLS.some((window) => Vmgr.getView(window));
    model.upDateMyOffice(change);
    if (model.memberList.length && (isSeen || was?.MemberNum !== info.MemberNum || was.Office !== info.Office)) this.sendMemberList();
  }

  /** Meanwhile anything may have happened. */
  private lineIsBack() {
    if (!this.model.myGuildInfo) return;
    this.sendGuildInfo();
    this.sendMemberList();
  }

  // The own guild

  sendGuildInfo(): void {
    this.ask(86, {}, (reply) => this.model.getGuildInfoCallBack(reply));
  }

  sendChangeNotice(notice: string): void {
    this.ask(78, { notice }, (reply) => this.model.changeNotice(reply));
  }

  sendChangeName(notice: string): void {
    this.send(1789, { notice }, (reply) => this.model.changeName(reply));
  }

  sendChangeHead(photo_first: number, photo_last: number): void {
    this.send(81, { photo_first, photo_last }, (reply) => this.model.changeHeadBack(reply));
  }

  sendChangeJoin(joinStyle: number, joinGrade: number): void {
    this.ask(73, { joinStyle, joinGrade }, (reply) => this.model.changeSettingBack(reply));
  }

  sendAllMail(title: string, content: string, sent?: () => void): void {
    this.ask(85, { title, content }, ({ response }) => {
      Toast.popError(response);
      sent?.();
    });
  }

  sendDonateNum(): void {
    this.ask(653, {}, (reply) => this.model.requestDonateBack(reply));
  }

  sendDonate(dType: number): void {
    this.ask(77, { dType }, (reply) => this.model.refreshDonateNum(reply));
  }

  /** What has happened lately. */
  askLog(reply: (events: readonly club.Event[]) => void): void {
    this.ask(4100, {}, ({ events = [] }) => reply(events));
  }

  // Finding and joining one

  /** The list opens with the answer. */
  sendGuildList(): void {
    this.ask(71, {}, (reply) => this.model.guildListBack(reply));
  }

  sendRefreshGuild(): void {
    this.ask(71, {}, (reply) => this.model.refreshGuildListBack(reply));
  }

  sendSearchGuild(value: string): void {
    this.ask(74, { value }, (reply) => this.model.searchGuildCallBack(reply));
  }

  /** `type` 1 for a guild of another server. */
  sendGuildDetail(clubId: number, server_id?: number, type?: number): void {
    const where = { ...(server_id && { server_id }), ...(type && { type }) };
    this.ask(89, { clubId, ...where }, (reply) => this.model.lookGuildDeitalBack(reply, type));
  }

  sendCreateGuild(name: string, photo_first: number, photo_last: number): void {
    this.ask(88, { name, photo_first, photo_last }, (reply) => this.joined(reply));
  }

  sendApplyJoin(clubId: number): void {
    this.send(90, { clubId }, (reply) => this.joined(reply), (code) => {
      if (code !== Code.FILED) return void this.judgeErrorCode(code);
      this.model.applied(clubId);
      this.sendGuildInfo();
    });
  }

  sendQuicklJoin(): void {
    this.ask(91, {}, (reply) => this.joined(reply));
  }

  private joined(reply: Parameters<GuildModel['joinGuildSuccess']>[0]) {
    this.model.joinGuildSuccess(reply);
    this.sendGuildInfo();
  }

  // Members

  sendMemberList(): void {
    this.ask(84, {}, (reply) => this.model.refreshMemberList(reply));
  }

  sendKickOut(uid: number): void {
    this.ask(80, { uid }, (reply) => this.model.refreshMemberList(reply));
  }

  sendAppoint(uid: number, office: number): void {
    this.ask(75, { uid, office }, (reply) => this.model.refreshMemberList(reply));
  }

  /** The window asks by itself, perhaps in the moment in which the player's office changes: that is no news to him. */
  sendApplyList(): void {
    this.send(79, {}, (reply) => this.model.refreshApplyList(reply), (code) => void (code === Code.NO_GUILD && this.judgeErrorCode(code)));
  }

  /** 1 takes him in, 0 does not. */
  sendDisposeApply(isApply: number, uid: number): void {
    this.ask(83, { isApply, uid }, (reply) => this.model.refreshApplyList(reply));
  }

  sendOneIgnore(): void {
    this.ask(92, {}, (reply) => this.model.refreshApplyList(reply));
  }

  sendOnePass(): void {
    this.ask(93, {}, (reply) => this.model.refreshApplyList(reply));
  }

  // The end

  sendDissolve(): void {
    this.ask(87, {}, (reply) => this.model.refreshDissolve(reply));
  }

  sendCancelDissolve(): void {
    this.ask(76, {}, (reply) => this.model.refreshDissolve(reply));
  }

  sendExit(): void {
    this.ask(82, {}, (reply) => {
      this.model.exitGuildBack(reply);
      this.model.closeAllGuildView();
    });
  }

  // The stage of several servers

  sendClubCrossGroup(): void {
    this.send(2565, {}, (reply) => this.model.getClubCrossGroupList(reply));
  }

  sendHelpScopeDetail(): void {
    this.send(2589, {}, (reply) => this.model.getclubBountyCrossGroupList(reply));
  }

  /** Tells who has just come in that his guild will play with those of other servers, once a day at most. */
  showGuildScopeAdvance(): void {
    if (this.model.adVanceLeftTime <= 0 && !GuildScopeHelper.checkGuildScopeActIsOpen()) return;
    if (!ActivateUtils.checkIsOpen(Func.GUILD_SCOPE) || CommonUtils.getCheckBState(GuildScopeHelper.getKey(PUSHED))) return;
    WinPushMgr.addWin({ view: 'GuildScopePushMain', doViews: ['AirShipView', 'BattleView'], isDue: hasGuild });
  }

  /** Tells the player what that code means, and puts him where he belongs then. False for 0: all is well. */
  judgeErrorCode(code: number): boolean {
    if (!code) return false;
    Toast.popError(code);
    if (code === Code.NO_GUILD) {
      this.model.closeAllGuildView();
      // A battle in front goes on behind the city.
      call('FightModel.cutOutFight');
      Vopen('AirShipView');
      if (Vmgr.getView('GuildHallView')) this.sendGuildInfo();
    }
    if (code === Code.BOSS_CLOSED || code === Code.TRIAL_CLOSED) for (const view of ['GuildBossView', 'PlayerHarmView', 'GuildHarmView'] as const) Vclose(view);
    if (code === Code.ELSEWHERE || code === Code.ANSWERED) this.sendApplyList();
    return true;
  }
}
