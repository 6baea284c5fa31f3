/*
 * Shows the player's guild and leads to what may be done in it. Once added, the pane listens to
 * GuildModel and asks for the record and the members; the answers go into the model, whose events
 * run showGuild and showMembers. Some buttons open their window only from a certain grade on, and
 * two small menus are laid over the pane itself.
 */
import type { Point } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildCtrl } from './GuildCtrl';
import { GuildInformViewSkin } from './GuildInformViewSkin';
import { GuildMemberRend } from './GuildMemberRend';
import { GuildModel, type Member } from './GuildModel';
import { GuildOfficeCom } from './GuildOfficeCom';
import { GuildScopeHelper } from './GuildScopeHelper';
import { GuildSettingCom } from './GuildSettingCom';
import { mayDo } from './office';

const REQUESTS_RED = 10601;
const GUILD_NAME = 1;
/** So wide may its name become, beside the button that changes it. */
const NAME = 316;
/** Where the log's button stands: alone, and beside that of the other servers. */
const LOG_X = { alone: 64, beside: 149 } as const;

/** The player's guild: what it is, who is in it, and what his office lets him do there. */
export class GuildMessageView extends BaseTabPane<typeof GuildInformViewSkin> {
  static override skin: object = GuildInformViewSkin;
  protected readonly rowClass: typeof GuildMemberRend = GuildMemberRend;

  protected override partsReady(): void {
    super.partsReady();
    const { listMember } = this.ui;
    // The skin names the plain row. This puts in the class of the field, which a subclass
    // overrides, before members are filled in.
    listMember.rowClass = this.rowClass;
    // The state picks the size of the notice in the skin: 22 for cn, 20 for en.
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
  }

  override onAdded(): void {
    super.onAdded();
    const model = GuildModel.ins(), ctrl = GuildCtrl.ins();
    this.refreshOn(this.showGuild, ...model.on('GUILD_INFO_CHANGE'));
    this.refreshOn(this.showMembers, ...model.on('REFRESH_MEMBER_LIST'));
    this.refreshOn(this.showScope, model.enterCrossGuild);
    this.observeServerRedPoint(this.ui.btnSetting, REQUESTS_RED);
    model.onEv('TOUCH_APPOINT_BTN', this.openOffices, this);
    // Asked for after the listeners are in place, so that no answer can go by unheard.
    ctrl.sendGuildInfo();
    ctrl.sendMemberList();
  }

  protected override addEvents(): void {
    const { btnNotice, btnGuildEmail, btnSetting, btnChangeName, btnChangeHead, btnLog, btnScope } = this.ui;
    const { NoticeGrade, MailLimit, ClubNameGrade } = Conf.ClubConfData;
    this.addTouchEvent(btnNotice, () => open(RoleModel.ins().lv, NoticeGrade, Lang.GUILD_NOTICE_NOT_OPEN, () => Vopen('GuildNoticeView')));
    // This one measures the grade of the guild, where the notice and the name measure the player's
    // level. While the record is missing the grade counts as 0.
    this.addTouchEvent(btnGuildEmail, () =>
      open(GuildModel.ins().myGuildInfo?.Grade ?? 0, MailLimit, Lang.GUILD_MAIL_OPEN_TIPS, () => Vopen('GuildEmailView')));
    this.addTouchEvent(btnChangeName, () =>
      open(RoleModel.ins().lv, ClubNameGrade, Lang.GUILD_CHANGE_TIPS, () => Vopen('RenameShowTipsWin', GUILD_NAME)));
    this.addTouchEvent(btnSetting, () => this.openSettings());
    this.addTouchEvent(btnChangeHead, () => Vopen('GuildHeadView'));
    this.addTouchEvent(btnLog, () => Vopen('GuildLogView'));
    this.addTouchEvent(btnScope, () => Vopen('GuildScopeView'));
  }

  private showGuild() {
    const { ui } = this, { myGuildInfo: info } = GuildModel.ins();
    // When the player leaves, the model clears the record and raises the same event. The pane then
    // keeps what it shows instead of reading from nothing.
    if (!info) return;
    const { Name, Grade, Exp, UpExpNum, LeaderName, Notice, DanGradeNo, DanScore, Photo, HeadBtm, ServerName } = info;
    // Rights are read again with each change of the record, because a new office for the player
    // arrives by the same event.
    ui.btnGuildEmail.visible = mayDo('IsMail');
    ui.btnChangeName.visible = ui.btnChangeHead.visible = mayDo('IsClubName');
    ui.btnNotice.visible = mayDo('IsNotice');
    // The last grade has nothing before it.
    ui.barExp.max = UpExpNum || 1;
    // 300 of 1200 fills a quarter. An UpExpNum of 0 gives 1 of 1, a full bar.
    ui.barExp.value = UpExpNum ? Exp : 1;
    ui.labLeader.text = StringUtils.format(Lang.GUILD_LEADER, LeaderName);
    ui.labNotice.text = Notice;
    ui.labName.text = `${GuildScopeHelper.getServerName(ServerName)}${Name} (${CommonUtils.getLevelStr(Grade)})`;
    // The label starts at 168, so a name of 316 ends at 484.
    fitWords(ui.labName, onPaper.heading.size, NAME);
    ui.labGuild.text = Name;
    // A number that the table does not know leaves the rank blank.
    ui.labDan.text = Conf.CClubDanGradData[DanGradeNo]?.Name ?? '';
    ui.labDanScore.text = `${DanScore}`;
    ui.labGrade.text = StringUtils.format(Lang.GRADE_NUM, Grade);
    ui.photo.setGuildHead({ headId: Photo, headBtmId: HeadBtm });
    this.showCount();
  }

  private showMembers() {
    const { memberList } = GuildModel.ins();
    // An empty list is passed over, and the rows on the screen stay until one with members comes.
    if (memberList.length) this.fillList(this.ui.listMember, memberList);
    this.showCount();
  }

  private showCount() {
    // The count is part of the guild's record, not the length of the list, so it is written after
    // either answer. Without a record it reads 0/0.
    const { MemberNum = 0, MaxMemberNum = 0 } = GuildModel.ins().myGuildInfo ?? {};
    this.ui.labNum.text = `${MemberNum}/${MaxMemberNum}`;
  }

  private showScope() {
    const { btnScope, btnLog } = this.ui;
    // A time that is missing or 0 hides the button.
    btnScope.visible = !!GuildModel.ins().enterCrossGuildTime;
    // The scope button covers 64 to 144, so the log at 149 stands 5 beside it; when that button is
    // hidden, the log takes its place.
    btnLog.left = btnScope.visible ? LOG_X.beside : LOG_X.alone;
  }

  private openSettings() {
    const { btnSetting } = this.ui, menu = new GuildSettingCom();
    // The menu shares the button's right edge and hangs 6 below it: 384 + 64 + 6 = 454. Both
    // numbers come from the button, so the menu follows when the skin moves it.
    Object.assign(menu, { right: btnSetting.right, top: btnSetting.top + btnSetting.height + 6 });
    this.add(menu);
  }

  private openOffices(point: Point, member: Member) {
    // An event without a point or a member opens nothing.
    if (!point || !member) return;
    const menu = this.add(new GuildOfficeCom());
    menu.setMemberInfo(member);
    // The row sends a point on the stage, while the menu stands inside this pane, so the pane
    // converts it.
    menu.setGroupPos(this.fromStage(point.x, point.y));
  }
}

/** Goes on where somebody is high enough; else says how high he must be. */
function open(grade: number, needed: number, words: string, go: () => void) {
  // Reaching the number is enough: with 30 needed, 29 gets the words with 30 filled in, and 30
  // goes on.
  if (grade < needed) Toast.popTip(StringUtils.format(words, needed));
  else go();
}
