import { HERO_LOCK_TYPE1 } from '../../../framework/util/constants';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroRareModel } from '../HeroRareModel';
import { UpRareListSelectItem } from '../UpRareListSelectItem';
import type { OneKeyChoice } from './OneKeyChoice';

/** A hero who could be lifted at one press, or while one is chosen a hero or a card who could go for him. */
export class HeroOneKeyRareItem extends UpRareListSelectItem {
  /** The id of the place that holds an entry; 0 for none. */
  static isSelected({ Id }: HeroItemInfo): number {
    const places = Object.entries(HeroRareModel.ins().HeroOneKeyCostHeroItemInfo);
    return Number(places.find(([, held]) => held.some((one) => one.Id === Id))?.[0] ?? 0);
  }

  showState(choice: OneKeyChoice): void {
    const { data } = this;
    if (!data) return;
    if (!choice.target) this.state = 'normalState';
    else if (HeroOneKeyRareItem.isSelected(data)) this.state = 'otherSelectState';
    else if (choice.isLock(data)) this.state = 'lockState';
    else this.state = choice.canPutinWhich(data) ? 'canSelectState' : 'normalState';
    const canBeChosen = this.state === 'canSelectState';
    this.flicker(canBeChosen);
    this.showRareEffect(canBeChosen);
  }

  protected override dataChanged(): void {
    this.hideCanSelectEffect();
    this.ui.icon.data = this.data;
    this.ui.imgLock.visible = this.data?.LockType === HERO_LOCK_TYPE1;
  }
}
