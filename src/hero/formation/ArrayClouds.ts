/*
 * Moves two clouds to the left at 20 pixels a second for as long as the widget is on the stage.
 * One distance, `way`, drives both, so they stay a screen's width apart.
 */
import { frames, type Parts, Widget } from '../../engine';
import { full } from '../../ui/kit/look';

/** Pixels a millisecond. */
const DRIFT = 0.02;

const skin = {
  self: { is: 'Self', ...full, touchable: false },
  imgCloud: { is: 'Picture', y: 120, source: 'login/cloud0.png', alpha: 0.75 },
  imgCloud1: { is: 'Picture', y: 190, source: 'login/cloud0.png', alpha: 0.75, scale: 0.7 },
} satisfies Parts;

/** Two clouds that follow each other round the sky of a line-up screen. */
export class ArrayClouds extends Widget<typeof skin> {
  static override skin: object = skin;
  private way = 0;

  protected override enteredStage(): void {
    super.enteredStage();
    frames.every(this.drift, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.drop(this.drift, this);
  }

  private drift(ms: number) {
    const { width, ui: { imgCloud, imgCloud1 } } = this;
    // Runs from 0 up to twice the width, then starts over. At width 640 and way 700 the first
    // cloud, gone on the left, is back at 580, and the second is at -60.
    const way = (this.way = (this.way + ms * DRIFT) % (2 * width));
    imgCloud.x = way > width ? 2 * width - way : -way;
    imgCloud1.x = width - way;
  }
}
