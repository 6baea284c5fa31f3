/*
 * Shows 3, 2 and 1 in the middle of the screen, a second each, and then closes itself. Each number
 * books the next one through the one `timer`, which opening and closing both cancel. The event
 * goes out from `close`, so a count cut short sends it too.
 */
import { frames, type Parts, Tween } from '../../../engine';
import { SECOND } from '../../../framework/util/milliseconds';
import { BaseEuiView } from '../../../framework/view/BaseEuiView';
import { onPicture } from '../../../ui/kit/look';
import { FightModel } from '../../flow/FightModel';

const FROM = 3;

const skin = {
  self: { is: 'Self', childrenTouchable: false },
  imgRays: { is: 'Picture', midX: 0, midY: 0, width: 360, height: 360, anchorX: 180, anchorY: 180, source: 'kit/rays' },
  gpCount: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, parts: {
    labCount: { is: 'Label', ...onPicture.title, size: 150, edge: 8, midX: 0, midY: 0 },
  } },
} satisfies Parts;

/** Counts the seconds until a battle begins, and tells the battle when they are over: also when it is closed before. */
export class CountDownView extends BaseEuiView<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private timer = 0;

  override open(): void {
    super.open();
    // Opened again during a count, the old timer must go, or two chains would count at once.
    frames.cancel(this.timer);
    this.showLeft(FROM);
  }

  private showLeft(left: number) {
    // Zero is not drawn: from 3, this closes the window three seconds after opening.
    if (!left) return this.closeSelf();
    const { gpCount, labCount } = this.ui;
    labCount.text = `${left}`;
    Tween.stop(gpCount);
    Tween.of(gpCount).set({ scale: 1.8, alpha: 0 }).to({ scale: 1, alpha: 1 }, 200, 'backOut');
    this.timer = frames.after(SECOND, () => this.showLeft(left - 1));
  }

  override close(): void {
    super.close();
    frames.cancel(this.timer);
    FightModel.ins().dispatch('EVENT_COUNT_DONW_COMPLETE');
  }
}
