import type { BagItemInfo } from '../../../records/BagItemInfo';
import { MaterialPickView } from '../../pick/MaterialPickView';

/** The player chooses pieces that stand in for dust. */
export class GodEquipPutInView extends MaterialPickView<BagItemInfo> {
  override titNameSource = 'img_biaoti_fangrushengzhuang_ysz_png';
}
