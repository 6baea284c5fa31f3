/*
 * Shows one number in large digits, abbreviated through `CommonUtils.transNum` unless `short` is
 * false.
 */
import { type BitmapLabel, type Parts, Widget } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { colours } from '../kit/look';

const digits = { size: 36, bold: true, colour: colours.wood, edge: 4, edgeColour: colours.line } as const;

const skin = { labPower: { is: 'BitmapLabel', font: digits } } satisfies Parts;

/** A fighting power in large digits. */
export class CmnScore extends Widget<typeof skin> {
  static override skin: object = skin;

  /**
   * The font is set on each call, so a call without one goes back to `digits` instead of keeping
   * the font of the call before.
   */
  setScore(score = 0, short = true, font: BitmapLabel['font'] = digits): void {
    const { labPower } = this.ui;
    labPower.font = font;
    labPower.text = short ? CommonUtils.transNum(score) : score;
  }
}
