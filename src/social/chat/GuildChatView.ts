/*
 * Shows the guild channel and swaps the input row for a note with a button while the role's ClubId
 * attribute is 0. The switch is made by showWay, which onAdded hands to refreshOn together with
 * the ATTRS_CHANGED event.
 */
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';
import type { ChatParams } from './ChatParams';

/** What the guild says. Who has none is shown the way there. */
export class GuildChatView extends BaseChatPaneView {
  override chatType = ChatType.GUILD;

  protected override initView(): void {
    super.initView();
    this.ui.lblNote.text = Lang.CHAT_NO_GUILD;
    this.ui.btnNote.label = Lang.CHAT_GO;
  }

  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.ui.btnNote, () => Vopen('GuildListView'));
  }

  override onAdded(params?: ChatParams): void {
    super.onAdded(params);
    this.refreshOn(this.showWay, ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  private showWay() {
    const { grpInput, grpNote } = this.ui;
    // A ClubId of 0 becomes false, so after each run exactly one of the two groups is visible.
    grpInput.visible = !!RoleModel.ins().getAttrValue(RoleAttr.ClubId);
    grpNote.visible = !grpInput.visible;
  }
}
