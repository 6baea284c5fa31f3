/*
 * Lists what a hero wears, with HeroStateEquipItem drawing each place.
 */
import { HeroEquipListCom } from './HeroEquipListCom';
import { HeroStateEquipItem } from './HeroStateEquipItem';

export class HeroStateEquipListCom extends HeroEquipListCom {
  protected override readonly rowClass = HeroStateEquipItem;
}
