/*
 * Sets up the shared bag window for bones: which page it reads, how the cells are laid out and
 * sorted, and which filters it offers. There is one filter for everything and one for each circle,
 * matched by the sub-kind of the bone.
 */
import { PageBagWin } from '../../bag/page/PageBagWin';
import type { PageFilter } from '../../bag/page/PageStacks';
import { grid } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { starOf } from './circleRules';
import { MYZLBagItemRenderer } from './MYZLBagItemRenderer';
import { MYZLHelp } from './MYZLHelp';

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** The bones that are set nowhere. */
export class MYZLBagView extends PageBagWin {
  override winName = '魂骨背包';
  protected override readonly page = 8;
  protected override readonly look = {
    rowClass: MYZLBagItemRenderer, arrange: grid({ columns: 4, gap: 10, gapY: 10 }), order: MYZLBagView.sortFunc, empty: '还没有魂骨',
  };

  /** The highest star first, then the rarest. */
  static sortFunc(this: void, a: BagItemInfo, b: BagItemInfo): number {
    // Each later key only breaks a tie of those before it; the id comes last, so two equal bones
    // keep a fixed order.
    return starOf(b) - starOf(a) || rareOf(b) - rareOf(a) || a.ItemNo - b.ItemNo || a.Id - b.Id;
  }

  protected override filters(): PageFilter[] {
    // A sub-kind that belongs to no circle gives 0, which matches no circle's filter, so such a
    // bone is listed under the first filter only.
    const circleOf = ({ ItemNo }: BagItemInfo) => MYZLHelp.subKind2CircleId(Conf.ItemData[ItemNo]?.SubKind ?? 0);
    const circles = MYZLHelp.circleNames.map((title, i): PageFilter => ({ title, isIn: (bone) => circleOf(bone) === i + 1 }));
    return [{ title: Lang.ALL, isIn: () => true }, ...circles];
  }
}
