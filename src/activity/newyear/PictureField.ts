/*
 * Draws one square of a picture with its cover, progress, glow and red dot. The data decides what
 * is seen, and a tap is passed on to the data's own function, so the square knows nothing of
 * requests or windows.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';

/** A part of a covered picture. */
export interface Field {
  readonly isCovered: boolean;
  readonly isReady: boolean;
  /** How far the player is. */
  readonly progress: string;
  /**
   * Called while the field is covered, whether it is ready or not; the giver of the data has to
   * tell these cases apart.
   */
  tap(): void;
}

const skin = {
  self: { is: 'Self', width: 212, height: 212, childrenTouchable: false },
  imgCover: { is: 'Picture', ...full, source: 'newyear_cover_png' },
  imgGlow: { is: 'Picture', midX: 0, midY: 0, width: 190, height: 190, source: 'kit/glow' },
  labProgress: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 16 },
  imgRed: { is: 'RedDot', right: 10, top: 10 },
} satisfies Parts;

/** It lies under red paper until its goal is reached and it was uncovered. */
export class PictureField extends BaseItemRender<Field, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The data is read at the tap, so a square that was given a new field acts for that one.
    this.addTouchEvent(this, () => this.data.isCovered && this.data.tap());
  }

  protected override dataChanged(): void {
    const { imgCover, imgGlow, labProgress, imgRed } = this.ui, { isCovered, isReady, progress } = this.data;
    imgCover.visible = labProgress.visible = isCovered;
    // A field that is ready but already uncovered shows neither glow nor dot.
    imgGlow.visible = imgRed.visible = isCovered && isReady;
    labProgress.text = progress;
    // Every change of data comes through here. Without the stop, an older loop would go on under a
    // glow that is now hidden or starts a new one.
    Tween.stop(imgGlow);
    if (imgGlow.visible) Tween.of(imgGlow, { loop: true }).to({ alpha: 0.3 }, 800, 'sineInOut').to({ alpha: 1 }, 800, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.imgGlow);
  }
}
