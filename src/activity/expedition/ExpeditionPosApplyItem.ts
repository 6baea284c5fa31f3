/*
 * Draws a player in one of three lists: those waiting for a place, those who can be asked, and
 * those who ask. The row's `type` selects both the wording and the request that the button sends,
 * while `assist_status` decides between button and badge. The row changes nothing itself; it is
 * drawn anew when its data change.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { showPlayer } from '../../ui/head/showPlayer';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import type { Assistant } from './ExpeditionModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', x: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 122, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, left: 122, bottom: 22 },
  btnGo: { is: 'GreenButton', ...small, right: 18, midY: 0 },
  labState: { is: 'Badge', right: 26, midY: 0 },
} satisfies Parts;

/** Who waits for a place, who can be asked, and who asks. */
export const HelpRow = { WAITS: 1, CAN_BE_ASKED: 2, ASKS: 3 } as const;
const ASKED = 1;

/**
 * Indexed by `type`. Those who wait need no badge texts, because their button is always visible.
 */
const words: Readonly<Record<number, readonly [go: string, asked: string, done: string]>> = {
  [HelpRow.WAITS]: ['上阵', '', ''], [HelpRow.CAN_BE_ASKED]: ['求助', '等待回应', '已同意'], [HelpRow.ASKS]: ['助阵', '', '已助阵'],
};

/**
 * Like `Assistant`, but with the list's `type`, and with `isNew` in place of `is_new`.
 */
export interface HelpPlayer extends Omit<Assistant, 'is_new'> {
  readonly type: number;
  readonly isNew?: number | undefined;
}

/** Somebody who helps the player, or wants his help. */
export class ExpeditionPosApplyItem extends BaseItemRender<HelpPlayer, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, () => this.go());
  }

  private go() {
    const { type, uid } = this.data, ctrl = ExpeditionCtrl.ins();
    if (type === HelpRow.WAITS) ctrl.sendActive(uid);
    else if (type === HelpRow.CAN_BE_ASKED) ctrl.sendHelp(uid);
    else ctrl.sendAggreHelp(uid);
  }

  protected override dataChanged(): void {
    const { btnGo, labState } = this.ui, { type, assist_status: status, isNew } = this.data, [go, asked, done] = words[type]!;
    // For somebody who can be asked, status 0 shows the button, 1 the gold badge for a pending
    // answer, and another value the green one for consent.
    const canGo = type === HelpRow.WAITS || !status;
    showPlayer(this.ui, this.data);
    // The red point needs the button: a new row that can no longer be acted on does not call the
    // player.
    Object.assign(btnGo, { visible: canGo, label: go, red: !!isNew && canGo });
    Object.assign(labState, { visible: !canGo, text: status === ASKED ? asked : done, colour: status === ASKED ? 'gold' : 'green' });
    ItemRendererEffect.pullDownAuto(this);
  }
}
