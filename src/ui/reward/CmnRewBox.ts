import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../kit/look';
import { PropType } from '../../records/PropType';

/** `state` of a box. */
export const BoxState = { TAKEN: 1, CLOSED: 2, READY: 3 } as const;

/** A reward that waits at a place of a progress bar. */
export interface RewBoxInfo {
  no: number;
  state: number;
  /** What lies in it. */
  rewId: number;
  /** How far the player must be. */
  condition: number | string;
  isRed?: boolean;
}

const skin = {
  self: { is: 'Self', width: 96, height: 122 },
  gpEff: { is: 'Picture', x: 48, y: 48, anchorX: 80, anchorY: 80, width: 160, height: 160, source: 'kit/glow', visible: false },
  item: { is: 'BasePropItem' },
  imgFinish: { is: 'Picture', x: 26, y: 26, width: 44, height: 44, source: 'kit/check-on', visible: false },
  lblValue: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** The base of such boxes: a tap collects what is ready, and shows what is not. */
export class CmnRewBox<T extends RewBoxInfo = RewBoxInfo> extends BaseItemRender<T, typeof skin> {
  static override skin: object = skin;

  /** Asks the server for it. */
  protected onCmnGet(): void {}

  protected override addEvents(): void {
    if (this.data) this.addEffDB();
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.gpEff);
  }

  /** Shows that it can be taken. */
  protected addEffDB(): void {
    const { gpEff } = this.ui;
    const isReady = this.data.state === BoxState.READY;
    gpEff.visible = isReady;
    Tween.stop(gpEff);
    if (isReady) Tween.of(gpEff, { loop: true }).to({ scale: 1.15 }, 700, 'sineInOut').to({ scale: 1 }, 700, 'sineInOut');
  }

  protected override dataChanged(): void {
    const { state, rewId, condition, isRed = false } = this.data;
    const { item, imgFinish, lblValue, imgRed } = this.ui;
    item.data = PropType.getFirstRewardList(rewId)[0];
    item.setClickEvent(state === BoxState.READY ? () => this.onCmnGet() : null);
    item.setGray(state === BoxState.TAKEN);
    imgFinish.visible = state === BoxState.TAKEN;
    imgRed.visible = isRed;
    lblValue.text = `${condition}`;
    this.addEffDB();
  }
}
