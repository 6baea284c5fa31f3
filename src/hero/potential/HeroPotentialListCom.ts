import { Lang } from '../../framework/config/Lang';
import { Toast } from '../../ui/toast/Toast';
import { HeroEquipListCom } from '../state/HeroEquipListCom';
import { HeroPotentialItem } from './HeroPotentialItem';

/** The arts that a hero has learnt, to both sides of him. */
export class HeroPotentialListCom extends HeroEquipListCom {
  protected override readonly rowClass = HeroPotentialItem;
  protected override readonly places = 4;

  protected override onPlaceTap(): void {
    Toast.popTip(Lang.COMING_SOON);
  }
}
