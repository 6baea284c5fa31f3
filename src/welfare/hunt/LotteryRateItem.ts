/*
 * Draws one row of the list of rates: two halves side by side, with an item, a title, a rate and a
 * badge in each. The parts of a half end in its number, 0 or 1, and that is how the texts of a
 * pair find their labels.
 */
import type { Label, Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';

/** Two things that a draw can bring. */
export interface RatePair {
  index: number;
  items: readonly { title: string; rateDesc: string; PropItem: PropItemInfo | undefined }[];
  bigreward: readonly (number | undefined)[];
}

const half = { is: 'Group', top: 0, bottom: 0, width: 290 } as const;
const item = { is: 'BasePropItem', left: 12, midY: 0, scale: 0.9 } as const;
const title = { is: 'Label', ...onPaper.strong, size: 22, left: 112, top: 26, maxWidth: 176 } as const;
const rate = { is: 'Label', ...onPaper.note, left: 112, bottom: 22 } as const;
const big = { is: 'Badge', right: 4, bottom: 20, text: '大奖', colour: 'gold' } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 120 },
  imgBack: rowBack,
  grp0: { ...half, left: 4, parts: { item0: item, labTitle0: title, labRate0: rate, imgBig0: big } },
  grp1: { ...half, right: 4, parts: { item1: item, labTitle1: title, labRate1: rate, imgBig1: big } },
} satisfies Parts;

/** A row of rates. */
export class LotteryRateItem extends BaseItemRender<RatePair, typeof skin> {
  static override skin: object = skin;

  /**
   * At most two items fit, since a third would look for `labTitle2`, which the skin lacks. With a
   * single item, as at the end of an odd list, the texts of the second half are not touched here.
   */
  protected override dataChanged(): void {
    this.data.items.forEach(({ title, rateDesc }, i) => {
      this.part<Label>(`labTitle${i}`)!.text = title;
      this.part<Label>(`labRate${i}`)!.text = rateDesc;
    });
  }
}
