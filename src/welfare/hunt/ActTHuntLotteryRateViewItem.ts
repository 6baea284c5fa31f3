/*
 * Adds the things and the grand prize marks to the two halves of a rate row, after the parent
 * class has drawn its share.
 */
import type { Label, Row, Visual } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { LotteryRateItem } from './LotteryRateItem';

/** A row of the rates of a treasure hunt, with the things themselves. */
export class ActTHuntLotteryRateViewItem extends LotteryRateItem {
  protected override dataChanged(): void {
    super.dataChanged();
    const { items, bigreward } = this.data;
    for (const i of [0, 1]) {
      const thing = items[i]?.PropItem;
      // An odd number of rates leaves one item in the last pair, so the second half hides.
      this.part<Visual>(`grp${i}`)!.visible = !!items[i];
      this.part<Visual>(`imgBig${i}`)!.visible = !!bigreward[i];
      if (!thing) continue;
      this.part<Row>(`item${i}`)!.data = thing;
      // The colour follows the quality, 0 if none is given, and heroes are told apart.
      this.part<Label>(`labTitle${i}`)!.colour = ColorUtil.getColorByQuality(thing.Rare ?? 0, thing.PropType === 'hero');
    }
  }
}
