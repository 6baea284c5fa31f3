/*
 * Draws one packet with its sender and state. Opened and empty packets are dimmed and hang still;
 * the others sway in an endless loop, which is stopped whenever new data comes or the packet
 * leaves the stage.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

/** A packet on the tree. */
export interface HungPack {
  /**
   * Also picks the direction and pace of the sway, so a packet keeps its manner when it is drawn
   * again.
   */
  readonly rid: number;
  /** Who has sent it. */
  readonly name: string;
  readonly isOpened: boolean;
  readonly isEmpty: boolean;
}

const skin = {
  self: { is: 'Self', width: 150, height: 176, childrenTouchable: false },
  imgPack: { is: 'Picture', x: 75, y: 0, anchorX: 60, width: 120, height: 120, source: 'icon/itemBig/hongbao.png' },
  labName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, top: 122 },
  labState: { is: 'Label', ...onPicture.good, size: 20, midX: 0, top: 148 },
} satisfies Parts;

/** It sways in the wind as long as there is something in it for the player. */
export class RedPackItem extends BaseItemRender<HungPack, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPack, labName, labState } = this.ui, { rid, name, isOpened, isEmpty } = this.data, isOver = isOpened || isEmpty;
    labName.text = name;
    // Opened is asked first: a packet that the player has opened says so even if it is empty by
    // now.
    labState.text = isOpened ? Lang.REDPACK_HAD : isEmpty ? Lang.REDPACK_EMPTY : Lang.REDPACK_OPEN;
    labState.colour = isOver ? onPicture.note.colour : onPicture.good.colour;
    imgPack.alpha = isOver ? 0.55 : 1;
    Tween.stop(imgPack);
    // A stopped sway leaves the picture tilted at some angle.
    imgPack.rotation = 0;
    if (isOver) return;
    // An odd rid swings to 6, then -6, then 0 degrees in 1300, 2600 and 1300 ms. An even one
    // starts the other way and takes 1500, 3000 and 1500, so neighbours fall out of step. The
    // middle leg covers twice the angle and thus gets twice the time.
    const [first, time] = rid % 2 ? [6, 1300] : [-6, 1500];
    const sway = Tween.of(imgPack, { loop: true });
    for (const [rotation, ms] of [[first, time], [-first, time * 2], [0, time]] as const) sway.to({ rotation }, ms, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.imgPack);
  }
}
