/*
 * Shows a teammate and, to the leader alone, the buttons that hand over the lead or send the
 * teammate away. Both buttons take the same path: ask puts a question, and only a yes calls
 * WorldTeamCtrl.
 */
import type { teambattlearena } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { memberSkin } from '../team/memberSkin';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const YES = 1;

/** Somebody of the team, whom its leader can send away or hand the lead to. */
export class WorldTeamMemberRow extends BaseItemRender<teambattlearena.Member, typeof memberSkin> {
  static override skin: object = memberSkin;

  protected override addEvents(): void {
    const { btnFirst, btnSecond } = this.ui, ctrl = WorldTeamCtrl.ins();
    btnFirst.label = '任队长';
    btnSecond.label = '请离';
    // The row's data is read at the tap and not here, as the same row may show somebody else by
    // then.
    this.addTouchEvent(btnFirst, () => this.ask(Lang.TE_AR_HAND_OVER, (uid) => ctrl.handOver(uid)));
    this.addTouchEvent(btnSecond, () => this.ask(Lang.TE_AR_SEND_AWAY, (uid) => ctrl.sendAway(uid)));
  }

  protected override dataChanged(): void {
    const { imgLeader, grpButtons } = this.ui;
    showPlayer(this.ui, this.data);
    imgLeader.visible = !!this.data.leader;
    // This depends on the player's own role and not on the member shown, so it is the same in each
    // row.
    grpButtons.visible = WorldTeamModel.ins().judgeLeader;
    ItemRendererEffect.pullDownAuto(this);
  }

  private ask(question: string, act: (uid: number) => void) {
    // Taken before the question appears, so the answer still concerns the person named in it, even
    // if the row gets other data meanwhile.
    const { uid, name } = this.data;
    ConfirmWin.show({ content: StringUtils.format(question, asText(name)), cbFun: (button) => button === YES && act(uid) });
  }
}
