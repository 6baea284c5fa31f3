/*
 * Draws one chest by the state it is given and answers a tap on it. The owner works out the state
 * and passes it in with the chest and a `take` callback; the box never compares points itself. A
 * ready chest glows, has a red dot and sways until its data changes or it leaves the stage.
 */
import { type Parts, type Touch, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { onPaper } from '../kit/look';
import { BoxState } from './CmnRewBox';

/** A chest, and how many points open it. */
export interface Chest {
  at: number;
  /** The number of its reward. */
  rewId: number;
  isTaken?: boolean;
}

interface Shown {
  chest: Chest;
  /**
   * One of `BoxState`.
   */
  state: number;
  take: () => void;
}

/**
 * The chest is anchored at the middle of its lower edge, so it sways on its foot; the glow is
 * anchored at its centre.
 */
const skin = {
  self: { is: 'Self', width: 84, height: 112, childrenTouchable: false },
  imgGlow: { is: 'Picture', x: 42, y: 44, anchorX: 66, anchorY: 66, width: 132, height: 132, source: 'kit/glow', visible: false },
  imgChest: { is: 'Picture', x: 42, y: 84, anchorX: 42, anchorY: 84, width: 84, height: 84, source: 'kit/chest' },
  labAt: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 84 },
  imgRed: { is: 'RedDot', right: 0, top: 4 },
} satisfies Parts;

/** A chest on a bar: not yet, ready, or taken. */
export class ChestBox extends BaseItemRender<Shown, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
    // Data may be there already; drawing it again also starts the sway of a ready chest.
    if (this.data) this.dataChanged();
  }

  protected override leftStage(): void {
    super.leftStage();
    // The sway loops without end, so it has to be stopped here.
    Tween.stop(this.ui.imgChest);
  }

  protected override dataChanged(): void {
    const { imgGlow, imgChest, labAt, imgRed } = this.ui;
    const { chest, state } = this.data;
    const isReady = state === BoxState.READY;
    imgChest.source = state === BoxState.TAKEN ? 'kit/chest-open' : 'kit/chest';
    imgGlow.visible = imgRed.visible = isReady;
    labAt.text = `${chest.at}`;
    Tween.stop(imgChest);
    // A sway stopped halfway would leave the chest tilted.
    imgChest.rotation = 0;
    if (isReady) {
      const sway = Tween.of(imgChest, { loop: true }).wait(1400);
      // The last turn ends at 0, where the next round begins, so the loop doesn't jump. A round
      // takes 1400 + 5 × 90 = 1850.
      for (const rotation of [-6, 6, -4, 4, 0]) sway.to({ rotation }, 90, 'sineInOut');
    }
  }

  private tapped({ stageX: x, stageY: y }: Touch) {
    const { chest, state, take } = this.data;
    // A chest already taken also shows what it held, at the point of the tap.
    if (state !== BoxState.READY) Vopen('ChestTipView', { x, y }, PropType.getRewardList(chest.rewId));
    else take();
  }
}
