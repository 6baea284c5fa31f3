import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { type PageFilter, PageBagWin } from '../../bag/page/PageBagWin';
import { MYZLBagItemRenderer } from './MYZLBagItemRenderer';
import { MYZLHelp } from './MYZLHelp';

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

/** The bones that are set nowhere. */
export class MYZLBagView extends PageBagWin {
  override winName = '魂骨背包';
  protected override readonly page = 8;
  protected override readonly rowClass = MYZLBagItemRenderer;
  protected override readonly empty = '还没有魂骨';

  /** The highest star first, then the rarest. */
  static sortFunc(this: void, a: BagItemInfo, b: BagItemInfo): number {
    return (b.Star ?? 1) - (a.Star ?? 1) || rareOf(b) - rareOf(a) || a.ItemNo - b.ItemNo || a.Id - b.Id;
  }

  protected override filters(): PageFilter[] {
    const circleOf = ({ ItemNo }: BagItemInfo) => MYZLHelp.subKind2CircleId(Conf.ItemData[ItemNo]?.SubKind ?? 0);
    const circles = MYZLHelp.circleNames.map((title, i): PageFilter => ({ title, has: (bone) => circleOf(bone) === i + 1 }));
    return [{ title: Lang.ALL, has: () => true }, ...circles];
  }

  protected override order(a: BagItemInfo, b: BagItemInfo): number {
    return MYZLBagView.sortFunc(a, b);
  }
}
