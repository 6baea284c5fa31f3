import type { BagItemInfo } from '../../records/BagItemInfo';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { iconOf } from '../equip/iconOf';
import { MYZLHelp } from './MYZLHelp';

/** A bone has risen by a star. */
export class MYZLUpRockSucView extends RiseView {
  override titNameSource = 'img_shengjiechenggong_ysz_png';

  /** As it was, and the star that it has now. */
  override open(bone: BagItemInfo, star: number): void {
    super.open();
    const [now, next] = [bone.Star, star].map((level) => MYZLHelp.getBaseAttrObj(bone.ItemNo, level) ?? {});
    this.show({ before: iconOf(bone), after: Object.assign(iconOf(bone), { Star: star }), steps: AttrSteps.of(now!, next!) });
  }
}
