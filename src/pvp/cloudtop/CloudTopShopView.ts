/*
 * Takes over the whole of KingShopView and changes only the shop number, the title picture and the
 * pair of tab icons.
 */
import { KingShopView } from '../kingfight/KingShopView';

/** The shop of the contests of all platforms. */
export class CloudTopShopView extends KingShopView {
  protected override readonly shopNo: number = 1030;

  protected override getTitleRes(): string {
    return 'img_biaoti_zzsd_ysz_png';
  }

  protected override getTabIcons(): readonly [light: string, dark: string] {
    return ['icon_yeqian_zzsd2_ysz', 'icon_yeqian_zzsd'];
  }
}
