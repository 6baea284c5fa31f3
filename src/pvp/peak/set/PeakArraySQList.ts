/*
 * Lays out holy wares in a scrolling grid of four columns; it holds no logic, and its owner fills
 * `list` with rows from outside.
 */
import { type Parts, Widget } from '../../../engine';
import { full } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self' },
  scroller: { is: 'ListBox', ...full, empty: '这一队没有佩戴神兵', parts: {
    list: { is: 'List', rowClass: 'PeakArraySQListItem', grid: { columns: 4, gap: 12, gapY: 12, pad: { left: 30, top: 18, bottom: 14 } } },
  } },
} satisfies Parts;

/** The holy wares of a team. */
export class PeakArraySQList extends Widget<typeof skin> {
  static override skin: object = skin;
}
