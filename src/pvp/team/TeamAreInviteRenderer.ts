/*
 * Shows one person with a button that invites him into the team. The button follows the invited
 * flag of the data alone: a tap sends the request and leaves the row as it is, and the new label
 * comes with new data.
 */
import type { teammatch } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { TeamArenaCtrl } from './TeamArenaCtrl';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 114 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 14, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 116, top: 24, maxWidth: 300 },
  labPower: { is: 'Label', ...onPaper.note, left: 116, top: 62 },
  btnInvite: { is: 'GreenButton', ...small, right: 18, midY: 0 },
} satisfies Parts;

/** Somebody who could be invited into a team. */
export class TeamAreInviteRenderer extends BaseItemRender<Pick<teammatch.Invitable, 'uid' | 'invited'>, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnInvite, () => this.invite());
  }

  /**
   * A method of its own, so a subclass can send another kind of invitation and keep the row.
   */
  protected invite(): void {
    TeamArenaCtrl.ins().invite(this.data.uid);
  }

  protected override dataChanged(): void {
    const { btnInvite } = this.ui, { invited } = this.data;
    showPlayer(this.ui, this.data);
    // Set in both directions, because a row may be given other data: a button switched off for an
    // invited person must work again for the next one who is not.
    btnInvite.enabled = !invited;
    btnInvite.label = invited ? Lang.TE_AR_INVITED : Lang.TE_AR_INVITE;
    ItemRendererEffect.pullDownAuto(this);
  }
}
