/*
 * Counts down over the screen and then closes itself. open starts showCount, which shows a number
 * with its sound and lets the tween on `grpCount` call it again with one less; at 0 it shows the
 * beginning word, and the end of that step closes the window. This tween is the only clock.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import { beyond, onPicture } from '../../ui/kit/look';

const FROM = 3;
/**
 * One step in milliseconds; 3, 2, 1 and the word take 4 × 560 = 2240.
 */
const STEP = 560;
const [BEGINS, COUNTS] = [144, 145];

const skin = {
  shade: { is: 'Plate', ...beyond, colour: 0x140f2a, alpha: 0.45, touchable: true },
  imgRays: { is: 'Picture', midX: 0, midY: -40, width: 420, height: 420, source: 'kit/rays', touchable: false },
  grpCount: {
    is: 'Group', midX: 0, midY: -40, width: 0, height: 0, childrenTouchable: false, parts: {
      labCount: { is: 'Label', ...onPicture.title, size: 170, edge: 9, midX: 0, midY: 0 },
    },
  },
} satisfies Parts;

/** Counts in, and closes: whoever has opened it begins then. Nothing under it takes a touch meanwhile. */
export class MusicGamePrepareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(..._args: any[]): void {
    super.open();
    this.showCount(FROM);
  }

  override close(..._args: any[]): void {
    // Otherwise a window closed early would count on and close itself a second time.
    Tween.stop(this.ui.grpCount);
    super.close();
  }

  private showCount(left: number) {
    const { grpCount, labCount } = this.ui;
    labCount.text = left ? `${left}` : Lang.GAME_BEGINS;
    labCount.size = left ? 170 : 110;
    SoundMgr.ins().playSoundById(left ? COUNTS : BEGINS);
    // Opening it anew during a count ends the old chain here; else two counts would run side by
    // side.
    Tween.stop(grpCount);
    Tween.of(grpCount).set({ scale: 1.8, alpha: 0 }).to({ scale: 1, alpha: 1 }, 180, 'backOut').wait(STEP - 180)
      .call(() => (left ? this.showCount(left - 1) : this.closeSelf()));
  }
}
