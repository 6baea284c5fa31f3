import type { club } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildScopeHelper } from './GuildScopeHelper';
import { Office } from './office';

export type GuildInfo = club.Club;
export type Listed = club.Listed;
export type Member = club.Member;
export type Applicant = club.Applicant;

/** The folders whose windows are only for members. */
const ROOMS = ['core', 'hall', 'boss', 'skill', 'relic', 'rise', 'adventure', 'feast', 'legion', 'legion/boss', 'war'].map((name) => `guild/${name}`);
/** Asks about the notice before the legion. */
const LEGION = 2;

/**
 * The player's guild. Raises "GET_GUILD_INFO_BACK" when its record has been asked for, "GUILD_INFO_CHANGE" whenever it
 * changes, "REFRESH_MEMBER_LIST", "GUILD_APPLY_CHANGE", "GUILD_LIST_CHANGE", "GUILD_DONATE_CHANGE" and "GUILD_GROUP_CHANGE" for its
 * lists, "GUILD_APPLIED" with the number of the guild that the player has asked, and "TOUCH_APPOINT_BTN" with a point and a member
 * whose office somebody wants to change.
 */
export class GuildModel extends BaseModel {
  /** Missing until it was asked for, and where the player has no guild. */
  myGuildInfo: GuildInfo | undefined;
  memberList: readonly Member[] = [];
  /** Who wants to join. */
  applyList: readonly Applicant[] = [];
  /** Guilds to join, or what a search has found. */
  guildList: readonly Listed[] = [];
  /** The kinds of donations that the player has given today. */
  donated: readonly number[] = [];
  /** The guilds that play with his, and those that hunt with it. */
  crossGroup: readonly Listed[] = [];
  bountyGroup: readonly Listed[] = [];

  // The stage of several servers; times in seconds of the server
  enterCrossGuildTime: number | undefined;
  /** 2 once the guild is there. */
  enterCrossGuildType: number | undefined;
  crossGuildOpenTime = 0;
  /** 2 ends the announcement. */
  advanceType = 0;
  adVanceOpenTime = 0;
  /** The day on which it opens; 0 where none is announced. */
  adVanceLeftTime = 0;

  private isMember = false;
  /** Has he become a member while he looked for a guild? */
  private hasArrived = false;

  override init(): void {
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', this.onAttr, this);
  }

  get myOffice(): number {
    return this.myGuildInfo?.Office ?? Office.MEMBER;
  }

  // The own guild

  getGuildInfoCallBack({ info }: Partial<club.S2c_club_Query>): void {
    this.setInfo(info);
    this.dispatch('GET_GUILD_INFO_BACK');
  }

  /** Something in the guild has changed, or the player's office. Who was waiting for a place in it goes in. */
  upDateMyOffice({ info }: club.S2c_club_Change): void {
    this.setInfo(info);
    if (this.hasArrived) this.goIn();
  }

  changeNotice({ notice }: club.S2c_club_Change_Notice): void {
    this.change({ Notice: notice });
  }

  changeName({ notice }: club.S2c_club_Change_Notice): void {
    this.change({ Name: notice });
  }

  changeHeadBack({ photo_first, photo_last }: club.S2c_club_Change_Photo): void {
    this.change({ Photo: photo_first, HeadBtm: photo_last });
  }

  changeSettingBack(setting: club.S2c_club_Change_Join): void {
    this.change(setting);
  }

  refreshDissolve({ isDissolve }: club.S2c_club_Disband): void {
    this.change({ isDissolve });
  }

  private change(what: Partial<GuildInfo>) {
    if (this.myGuildInfo) this.setInfo({ ...this.myGuildInfo, ...what });
  }

  private setInfo(info: GuildInfo | undefined) {
    this.myGuildInfo = info;
    this.dispatch('GUILD_INFO_CHANGE');
  }

  // Its people

  refreshMemberList({ memberList }: Partial<club.S2c_club_Member>): void {
    this.memberList = memberList ?? [];
    this.dispatch('REFRESH_MEMBER_LIST');
  }

  refreshApplyList({ list }: Partial<club.S2C_club_Request>): void {
    this.applyList = list ?? [];
    this.dispatch('GUILD_APPLY_CHANGE');
  }

  requestDonateBack({ given }: Partial<club.S2c_club_DonateUI>): void {
    this.donated = given ?? [];
    this.dispatch('GUILD_DONATE_CHANGE');
  }

  refreshDonateNum(reply: Partial<club.S2c_club_Donate>): void {
    this.requestDonateBack(reply);
  }

  // Other guilds

  guildListBack(reply: Partial<club.S2c_club_Exit>): void {
    this.refreshGuildListBack(reply);
    Vopen('GuildListView');
  }

  refreshGuildListBack({ list }: Partial<club.S2c_club_Exit>): void {
    this.guildList = list ?? [];
    this.dispatch('GUILD_LIST_CHANGE');
  }

  searchGuildCallBack(reply: Partial<club.S2c_club_Exit>): void {
    this.refreshGuildListBack(reply);
  }

  /** An application has been filed. */
  applied(id: number): void {
    this.refreshGuildListBack({ list: this.guildList.map((guild) => (guild.Id === id ? { ...guild, isApply: 1 } : guild)) });
    this.dispatch('GUILD_APPLIED', id);
  }

  lookGuildDeitalBack(page: club.S2c_club_Info, _kind?: number): void {
    Vopen('GuildPageView', page);
  }

  // In and out

  joinGuildSuccess(_reply: club.S2c_club_Apply_To_Join): void {
    this.goIn();
  }

  exitGuildBack(reply: Partial<club.S2c_club_Exit>): void {
    this.refreshGuildListBack(reply);
  }

  /** Nothing of the guild stays on the screen; who stood in its hall stands in the city. */
  closeAllGuildView(): void {
    // It lies over the island of the guild.
    if (Vmgr.getView('GuildAdvView')) Vclose('ArrayView');
    if (Vmgr.closeRooms(ROOMS)) Vopen('AirShipView');
  }

  /** The hall takes the place of the list. */
  private goIn() {
    this.hasArrived = false;
    Vclose('GuildCreateView');
    Vopen('GuildHallView');
  }

  private onAttr({ id, value }: { id: number; value: unknown }) {
    if (id !== RoleAttr.ClubId) return;
    const wasMember = this.isMember;
    this.isMember = !!Number(value);
    this.hasArrived = this.isMember && !wasMember && !!Vmgr.getView('GuildListView');
    if (wasMember && !this.isMember) this.leave();
  }

  private leave() {
    this.forget();
    call('ChatModel.deleteGuildChatRecord');
    this.closeAllGuildView();
  }

  private forget() {
    this.memberList = this.applyList = [];
    this.donated = [];
    this.crossGroup = this.bountyGroup = [];
    this.enterCrossGuildTime = this.enterCrossGuildType = undefined;
    this.crossGuildOpenTime = this.advanceType = this.adVanceOpenTime = this.adVanceLeftTime = 0;
    this.setInfo(undefined);
  }

  // The stage of several servers

  @post
  enterCrossGuild({ type, time }: club.S2c_join_cross): void {
    this.enterCrossGuildType = type;
    this.enterCrossGuildTime = this.crossGuildOpenTime = time;
  }

  @post
  clubCrossAdvanceInfo({ type, open_time, left_time }: club.S2c_cross_ann): void {
    this.advanceType = type;
    this.adVanceOpenTime = open_time;
    this.adVanceLeftTime = left_time;
  }

  getClubCrossGroupList({ list }: Partial<club.S2c_cross_group>): void {
    this.crossGroup = list ?? [];
    this.dispatch('GUILD_GROUP_CHANGE');
  }

  getclubBountyCrossGroupList({ list }: Partial<club.S2c_cross_group>): void {
    this.bountyGroup = list ?? [];
    this.dispatch('GUILD_GROUP_CHANGE');
  }

  /** Is the stage announced, or about to begin? What leads to the legion asks with 2, and only wants to know the day. */
  checkGuildAdvanceIsOpen(mode?: number): boolean {
    return this.adVanceLeftTime > 0 || (mode !== LEGION && GuildScopeHelper.checkGuildScopeActIsOpen());
  }

  /** Legions are for guilds of that stage. */
  get checkArmyShow(): boolean {
    return !!this.enterCrossGuildTime || this.checkGuildAdvanceIsOpen(LEGION);
  }
}
