/*
 * Shows one person who asks to join a team, with a button to accept and one to refuse. Both
 * answers go through TeamArenaCtrl.manage. The skin is shared with the member rows, so the labels
 * are set here.
 */
import type { teammatch } from '../../../build/types/messages';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { memberSkin } from './memberSkin';
import { Act, TeamArenaCtrl } from './TeamArenaCtrl';

/** Somebody who wants to join. */
export class TeamAreAskRow extends BaseItemRender<teammatch.Member, typeof memberSkin> {
  static override skin: object = memberSkin;

  protected override addEvents(): void {
    const { btnFirst, btnSecond } = this.ui;
    btnFirst.label = '同意';
    btnSecond.label = '拒绝';
    // The uid is read at the tap, so a row that has been given other data answers for the person
    // it shows now.
    this.addTouchEvent(btnFirst, () => TeamArenaCtrl.ins().manage(Act.YES, this.data.uid));
    this.addTouchEvent(btnSecond, () => TeamArenaCtrl.ins().manage(Act.NO, this.data.uid));
  }

  protected override dataChanged(): void {
    this.ui.imgLeader.visible = false;
    showPlayer(this.ui, this.data);
    ItemRendererEffect.pullDownAuto(this);
  }
}
