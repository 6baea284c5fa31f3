/*
 * Draws one request or invitation, with buttons to accept or refuse it. A tap only sends the
 * answer; the row goes when WorldTeamAskPan hears of the change and asks for the list again.
 */
import type { teambattlearena } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { memberSkin } from '../team/memberSkin';
import { WorldTeamCtrl } from './WorldTeamCtrl';

/** Somebody who wants to join, or wants the player in his own team. */
export class WorldTeamAskRow extends BaseItemRender<teambattlearena.Asking, typeof memberSkin> {
  static override skin: object = memberSkin;

  protected override addEvents(): void {
    const { btnFirst, btnSecond } = this.ui, ctrl = WorldTeamCtrl.ins();
    btnFirst.label = '同意';
    btnSecond.label = '拒绝';
    // `data` is read at the tap and not when the event is bound, so the answer goes to whoever the
    // row shows then.
    this.addTouchEvent(btnFirst, () => ctrl.answer(this.data.uid, true));
    this.addTouchEvent(btnSecond, () => ctrl.answer(this.data.uid, false));
  }

  protected override dataChanged(): void {
    const { imgLeader, labPower } = this.ui, { team } = this.data;
    imgLeader.visible = false;
    showPlayer(this.ui, this.data);
    // Set after `showPlayer`, so that for an entry with a team this text has the last word.
    if (team) labPower.text = StringUtils.format(Lang.WORLDTEAM_ASKS, team);
    ItemRendererEffect.pullDownAuto(this);
  }
}
