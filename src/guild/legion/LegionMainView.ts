/*
 * Shows the legion's page and keeps it current while it is open. Opening asks the server for
 * legion, guild and members; the methods that draw are tied to events in `initUI`, each redrawing
 * its own part from the models. The emblem, name and post come from the role's attributes, while
 * leader, numbers and members come from the guild.
 */
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildCtrl } from '../core/GuildCtrl';
import { GuildModel } from '../core/GuildModel';
import { LegionCtrl } from './LegionCtrl';
import { LegionMainSkin } from './LegionMainSkin';
import { LegionModel } from './LegionModel';
import { LegionNoticeModel } from './LegionNoticeModel';
import { Post } from './posts';

const RULES = 1421;
const LEGION_NAME = 2;
const SHOP = 1032;

/** The page of the player's legion: its flag, its people, and the ways to its battles. */
export class LegionMainView extends BaseWin<typeof LegionMainSkin> {
  static override skin: object = LegionMainSkin;
  static override readonly funcId = Func.LEGION_BOSS;

  override initUI(): void {
    super.initUI();
    const { btnBoss, btnWar, btnLightWar, btnShop, btnName, labActive } = this.ui, guild = GuildModel.ins(), role = RoleModel.ins();
    this.setBtnHelp(RULES);
    labActive.text = Lang.ARMY_ACT_LV1;
    this.addTouchEvent(btnBoss, () => Vmgr.openNamed('LegionBossMapInfoView'));
    this.addTouchEvent(btnWar, () => Vmgr.jump2ViewById(Func.LEGION_WAR));
    this.addTouchEvent(btnLightWar, () => Vmgr.jump2ViewById(Func.LIGHT_WAR));
    this.addTouchEvent(btnShop, () => Vopen('ShopView', SHOP));
    this.addTouchEvent(btnName, () => Vopen('RenameShowTipsWin', LEGION_NAME));
    // Listens to role and guild because the method reads both; `LEGION_INFO_CHANGE` is not needed,
    // as nothing here reads infoData.
    this.refreshOn(this.showLegion, ...role.on('EVENT_ATTR_UPDATE'), ...guild.on('GUILD_INFO_CHANGE'));
    this.refreshOn(this.showMembers, ...guild.on('REFRESH_MEMBER_LIST'));
    this.refreshOn(this.showNotice, LegionNoticeModel.ins().changeTime);
    this.refreshOn(this.showReds, 'LegionBossModel.postTotal');
  }

  override open(): void {
    super.open();
    LegionCtrl.ins().sendInfo();
    GuildCtrl.ins().sendGuildInfo();
    GuildCtrl.ins().sendMemberList();
  }

  private showLegion() {
    const { flag, labName, labLeader, labMembers, btnName } = this.ui, role = RoleModel.ins(), { post } = LegionModel.ins();
    // Until the guild's info is there, the leader is blank and the count reads 0 of 0.
    const { LeaderName = '', MemberNum = 0, MaxMemberNum = 0 } = GuildModel.ins().myGuildInfo ?? {};
    flag.setFlagHead(role.getAttrValue<number>(RoleAttr.ArmyClubIcon), role.getAttrValue<number>(RoleAttr.ArmyClubPhoto));
    labName.text = role.getAttrValue<string>(RoleAttr.ArmyClubName);
    labLeader.text = StringUtils.format(Lang.LEGION_LEADER, LeaderName);
    labMembers.text = StringUtils.format(Lang.LEGION_MEMBERS, MemberNum, MaxMemberNum);
    // Posts rank by number, so this shows the button to the vice leader and above, the ones whom
    // the server lets rename.
    btnName.visible = post >= Post.VICE;
  }

  private showMembers() {
    const { labPower, list } = this.ui, { memberList } = GuildModel.ins();
    // The power is summed here from the members' scores, so it is as fresh as the list; an empty
    // list gives 0.
    labPower.text = StringUtils.format(Lang.LEGION_POWER, CommonUtils.transFightNum(memberList.reduce((sum, { score }) => sum + score, 0)));
    list.rows.replaceAll(memberList);
  }

  private showNotice() {
    const { time } = LegionNoticeModel.ins(), { labNotice } = this.ui;
    // When the countdown ends it calls this method again, and by then the check below finds the
    // time reached and changes the words.
    showTimeLeft(labNotice, time, { words: Lang.LEGION_WAR_SOON, done: () => this.showNotice() });
    // Must come after `showTimeLeft`, or that call could overwrite the text. With a time of 1000
    // the war counts as running from second 1000 on; a time of 0 means that none was announced and
    // is left out.
    if (time && time <= GameSceneModel.ins().serverTime) labNotice.text = Lang.LEGION_WAR_RUNS;
  }

  private showReds() {
    // A feature that is not there gives undefined, which the double negation turns into no red
    // point.
    this.ui.btnBoss.red = !!feature('LegionBossModel')?.getRedPoint(0);
  }
}
