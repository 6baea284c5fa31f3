/*
 * Shows a group of pairs under one title, each pair as a row of the inner list. The item sets its
 * own height with heightOf, and PeakMatchPreviewView sizes its list with the same function, so the
 * two agree.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { onPaper } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';

type Pairs = readonly cpfleaguechampion.PeakVersus[];

const TITLE = 34;
/**
 * The same as the height in the skin of PeakMatchPreviewSubItem. Two pairs make 34 + 2 * (150 +
 * 10) - 10 = 344.
 */
const PAIR = 150;
const GAP = 10;

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  labTitle: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 0 },
  list: { is: 'List', left: 0, right: 0, top: TITLE, rowClass: 'PeakMatchPreviewSubItem', reuse: false, column: { gap: GAP } },
} satisfies Parts;

/** How high it is with so many pairs. */
export const heightOf = ({ length }: Pairs): number => TITLE + length * (PAIR + GAP) - GAP;

/** Those who have lost as often, and who of them meet. */
export class PeakMatchPreviewItem extends PeakItemBase<Pairs, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The title is taken from the first pair alone, so the pairs of a group have to share these
    // four values.
    const { labTitle, list } = this.ui, [{ day, sheet, group, stage } = {}] = this.data as Partial<Pairs[0]>[];
    this.height = heightOf(this.data);
    labTitle.text = PeakHelper.getSerMatchName(day, sheet, group, stage);
    list.rows.replaceAll([...this.data]);
  }
}
