/*
 * Draws one member of the guild and offers the button that manages him. dataChanged fills the row;
 * the figure on the right comes from the contribution getter, which a subclass overrides to show
 * another number in the same place. The button opens nothing itself: it raises TOUCH_APPOINT_BTN
 * on GuildModel, and the pane around the list puts up the menu.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, full, onPaper } from '../../ui/kit/look';
import { GuildModel, type Member } from './GuildModel';
import { mayManage } from './office';

/**
 * The room for the name: from left 120 it may reach 310.
 */
const NAME = 190;

export const GuildMemberSkin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: { is: 'Picture', ...full },
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 120, top: 18 },
  labOffice: { is: 'Label', ...onPaper.strong, left: 120, top: 52 },
  labPower: { is: 'Label', ...onPaper.note, left: 120, top: 84 },
  lblContributeNum: { is: 'Label', ...onPaper.strong, right: 150, top: 32 },
  labSeen: { is: 'Label', ...onPaper.note, right: 150, top: 66 },
  btnManage: { is: 'PaperButton', width: 110, height: 64, right: 16, midY: 0, label: '管理' },
} satisfies Parts;

/** A member: his office, what he has given, and when he was there last. Those who may do something about him can. */
export class GuildMemberRend extends BaseItemRender<Member, typeof GuildMemberSkin> {
  static override skin: object = GuildMemberSkin;

  protected override addEvents(): void {
    // The point is in stage coordinates, and the listener has to convert it to its own.
    this.addTouchEvent(this.ui.btnManage, ({ stageX: x, stageY: y }) => GuildModel.ins().dispatch('TOUCH_APPOINT_BTN', { x, y }, this.data));
    // The player's own office can change while the member's record stays the same, so the button
    // is judged again without redrawing the row.
    this.refreshOn(this.showRights, ...GuildModel.ins().on('GUILD_INFO_CHANGE'));
  }

  protected override dataChanged(): void {
    const { imgBack, labName, labOffice, lblContributeNum, labSeen } = this.ui, { Uid, Office, is_online, leave_time } = this.data;
    showPlayer(this.ui, this.data);
    fitWords(labName, onPaper.strong.size, NAME);
    labOffice.text = Lang.GUILD_OFFICE_NAME2[Office]!;
    // The table's entry must be something Number can read; a form such as #ffffff would give NaN.
    labOffice.colour = Number(Lang.GUILD_OFFICE_COLOR_NAME2[Office]);
    lblContributeNum.text = this.contribution;
    // Both times are in seconds: 1000 - 940 tells of 60 seconds. A member who has just left, or
    // whose time lies a little ahead of serverTime, would give 0 or less and counts as 1.
    const ago = DateUtils.getFormatBySecond(Math.max(1, GameSceneModel.ins().serverTime - leave_time), Span.AGO);
    labSeen.text = is_online ? Lang.FRIEND_ONLINE : ago;
    labSeen.colour = is_online ? colours.paper.good : colours.paper.weak;
    // The player's own row has a different background, so that he finds himself.
    imgBack.source = RoleModel.checkSelfUid(Uid) ? 'kit/row-own' : 'kit/row';
    this.showRights();
    ItemRendererEffect.pullDownAuto(this);
  }

  protected get contribution(): string {
    return `${this.data.contribute}`;
  }

  protected showRights(): void {
    this.ui.btnManage.visible = mayManage(this.data);
  }
}
