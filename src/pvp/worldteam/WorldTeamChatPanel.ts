/*
 * Shows the team's chat with the team's name in a strip above it. The label is made once with the
 * panel, and each `onAdded` fills it from the team that WorldTeamModel holds at that time.
 */
import { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseChatPaneView } from '../../social/chat/BaseChatPaneView';
import { ChatType } from '../../social/chat/ChatConst';
import type { ChatParams } from '../../social/chat/ChatParams';
import { onPaper } from '../../ui/kit/look';
import { WorldTeamChatItem } from './WorldTeamChatItem';
import { WorldTeamModel } from './WorldTeamModel';

const STRIP = 46;

/** The chat of the player's team, with its name above. */
export class WorldTeamChatPanel extends BaseChatPaneView {
  override chatType = ChatType.WORLD_TEAM;
  private readonly labTeam = Object.assign(new Label(), onPaper.strong, { midX: 0, top: 6 });

  protected override initView(): void {
    super.initView();
    const { list, btnShare } = this.ui;
    list.rowClass = WorldTeamChatItem;
    btnShare.visible = false;
    this.add(this.labTeam);
  }

  override onAdded(params?: ChatParams): void {
    const { tid, name = '' } = WorldTeamModel.ins().team;
    this.labTeam.visible = !!tid;
    this.labTeam.text = StringUtils.format(Lang.WORLD_TEAM_CHAT_TEAM, name);
    // With a team the messages begin 46 below the top, leaving room for the name; without a `tid`
    // the label is hidden and they begin at 0.
    this.ui.scroll.top = tid ? STRIP : 0;
    super.onAdded(params);
  }
}
