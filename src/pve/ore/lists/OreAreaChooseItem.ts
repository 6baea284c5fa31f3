import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { OreTierChooseItem } from './OreTierChooseItem';

/** An area of the tier in which the player is. */
export class OreAreaChooseItem extends OreTierChooseItem {
  protected override dataChanged(): void {
    this.state = 'area';
    super.dataChanged();
  }

  protected override placeName(): string {
    return StringUtils.format(Lang.AREA_NAME, this.data.AreaNum);
  }
}
