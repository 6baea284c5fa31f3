import { type Parts, Widget } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';

const skin = { labPower: { is: 'BitmapLabel', font: 'topfightnum_fnt' } } satisfies Parts;

/** A fighting power in large digits. */
export class CmnScore extends Widget<typeof skin> {
  static override skin: object = skin;

  setScore(score = 0, short = true, font = 'topfightnum_fnt'): void {
    const { labPower } = this.ui;
    labPower.font = font;
    labPower.text = short ? CommonUtils.transNum(score) : score;
  }
}
