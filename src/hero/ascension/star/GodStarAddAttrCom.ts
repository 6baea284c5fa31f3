/*
 * Shows one attribute before and after the next star as a row with two numbers, an arrow between
 * them and a line below. The base class handles the step, and this class brings the dark skin and
 * the plus signs.
 */
import type { Parts } from '../../../engine';
import { type AttrStep, AttrStepRow } from '../../../ui/attr/AttrStepRow';
import { onInk } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 52 },
  imgIcon: { is: 'Picture', left: 40, midY: 0, width: 36, height: 36 },
  labName: { is: 'Label', ...onInk.body, left: 90, midY: 0 },
  labNow: { is: 'Label', ...onInk.strong, right: 250, midY: 0 },
  imgTo: { is: 'Picture', right: 180, midY: 0, source: 'kit/becomes' },
  labNext: { is: 'Label', ...onInk.good, size: 26, right: 44, midY: 0 },
  imgLine: { is: 'Picture', left: 30, right: 30, bottom: -3, source: 'kit/line-ink' },
} satisfies Parts<'still'>;

/** What an attribute wins by the next star, on a dark ground. */
export class GodStarAddAttrCom extends AttrStepRow {
  static override skin: object = skin;

  protected override showStep(step: AttrStep, isLast: boolean): void {
    super.showStep(step, isLast);
    const { labNow, labNext } = this.ui;
    // Comes after the base method, because it puts the sign before the text that the labels hold
    // by then.
    for (const label of [labNow, labNext]) label.text = `+${label.text}`;
  }
}
