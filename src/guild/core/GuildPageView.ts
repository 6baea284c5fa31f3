/*
 * Shows the page of one guild: emblem, names, numbers, notice, members and a button for joining.
 * open receives the whole page, keeps it and fills the parts once. After that only the button and
 * the room it takes are worked out again, by showButton, when the guild list or the player's guild
 * info changes or when an application has been noted.
 */
import type { club } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { showJoin } from './joining';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '帮派信息', parts: {
      groupWho: {
        is: 'Card', ...across, top: 76, height: 170, parts: {
          photo: { is: 'GuildPhotoItem', left: 20, midY: 0, scale: 1.25 },
          labName: { is: 'Label', ...onPaper.heading, left: 164, top: 20 },
          labLeader: { is: 'Label', ...onPaper.body, left: 164, top: 62 },
          labMembers: { is: 'Label', ...onPaper.body, left: 164, top: 94 },
          labPower: { is: 'Label', ...onPaper.body, left: 164, top: 126 },
        },
      },
      groupNotice: {
        is: 'Inset', ...across, top: 260, height: 110, parts: {
          labNotice: { is: 'Label', ...onPaper.note, left: 20, right: 20, midY: 0 },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 384, bottom: 120, parts: { list: { is: 'List', rowClass: 'GuildMemberRend', column: { gap: 10 } } } },
      btnJoin: { is: 'GoldButton', midX: 0, bottom: 30 },
    },
  },
} satisfies Parts;

/** A guild as everybody may see it. Who has none can ask to join. */
export class GuildPageView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private page: club.S2c_club_Info | null = null;

  override initUI(): void {
    super.initUI();
    // The page is read at the moment of the tap, so the button asks for the guild that was opened
    // last, and without a page nothing is sent.
    this.addTouchEvent(this.ui.btnJoin, () => this.page && GuildCtrl.ins().sendApplyJoin(this.page.info.Id));
    this.refreshOn(this.showButton, ...GuildModel.ins().on('GUILD_LIST_CHANGE', 'GUILD_INFO_CHANGE'));
    GuildModel.ins().onEv('GUILD_APPLIED', this.applied, this);
  }

  /** Who comes from a ranking has no list that knows of it. */
  private applied(id: number) {
    const { info } = this.page ?? {};
    // Without a page info is undefined, which differs from a real id, so this check also covers a
    // window that has not been opened yet.
    if (info?.Id !== id) return;
    // The mark goes into the very object that open was given. showButton falls back on it when the
    // guild list has no entry for this guild.
    info.isApply = 1;
    this.showButton();
  }

  override open(page: club.S2c_club_Info): void {
    super.open();
    const { photo, labName, labLeader, labMembers, labPower, labNotice, list } = this.ui;
    const { info, Notice, score, memberList } = page, { Name, Grade, Photo, HeadBtm, LeaderName, MemberNum, MaxMemberNum } = info;
    this.page = page;
    photo.setGuildHead({ headId: Photo, headBtmId: HeadBtm });
    labName.text = `${Name}  ${CommonUtils.getLevelStr(Grade)}`;
    labLeader.text = StringUtils.format(Lang.GUILD_LEADER, LeaderName);
    labMembers.text = StringUtils.format(Lang.GUILD_MEMBERS, MemberNum, MaxMemberNum);
    labPower.text = StringUtils.format(Lang.GUILD_SCORE, CommonUtils.transNum(score));
    labNotice.text = Notice;
    // A page without a member list empties the rows, so those of the guild shown before do not
    // stay.
    list.rows.replaceAll(memberList ?? []);
    this.showButton();
  }

  private showButton() {
    const { btnJoin, scroll } = this.ui, { info } = this.page ?? {};
    // Three things must hold: a page is there, its server_id is exactly 1, and the player has no
    // guild of his own.
    btnJoin.visible = !!info && info.server_id === 1 && !RoleModel.ins().getAttrValue(RoleAttr.ClubId);
    // The members take over the button's room while it is hidden: their lower margin shrinks from
    // 120 to 36.
    scroll.bottom = btnJoin.visible ? 120 : 36;
    // An entry in the guild list wins over the page's own info, so label and state follow what the
    // list says about applications and free places.
    if (info) showJoin(btnJoin, GuildModel.ins().guildList.find(({ Id }) => Id === info.Id) ?? info);
  }
}
