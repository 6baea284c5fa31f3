/*
 * Shows one team member and lets the leader pass on the lead or send the member away. Both buttons
 * go through ask, which puts the question to the player first and calls the controller after a
 * yes.
 */
import type { teammatch } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { memberSkin } from './memberSkin';
import { Act, TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

const YES = 1;

/** Somebody of the player's team, whom he can send away or hand the lead to if he has it. */
export class TeamAreMemberRow extends BaseItemRender<teammatch.Member, typeof memberSkin> {
  static override skin: object = memberSkin;

  protected override addEvents(): void {
    const { btnFirst, btnSecond } = this.ui;
    btnFirst.label = '任队长';
    btnSecond.label = '请离';
    this.addTouchEvent(btnFirst, () => this.ask(Lang.TE_AR_HAND_OVER, Act.HAND_OVER));
    this.addTouchEvent(btnSecond, () => this.ask(Lang.TE_AR_SEND_AWAY, Act.SEND_AWAY));
  }

  protected override dataChanged(): void {
    const { imgLeader, grpButtons } = this.ui;
    showPlayer(this.ui, this.data);
    imgLeader.visible = !!this.data.leader;
    // Read when the row receives its data; if the lead changes hands, the row needs its data set
    // again to show or hide the buttons.
    grpButtons.visible = TeamArenaModel.ins().ownIsLeader;
    ItemRendererEffect.pullDownAuto(this);
  }

  private ask(question: string, act: number) {
    // Taken before the question appears, so the answer still concerns the person named in it even
    // if the row has received another member meanwhile.
    const { uid, name } = this.data;
    const cbFun = (button: number) => button === YES && TeamArenaCtrl.ins().manage(act, uid);
    ConfirmWin.show({ content: StringUtils.format(question, asText(name)), cbFun });
  }
}
