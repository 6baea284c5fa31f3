import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { UpRareListSelectItem } from '../rare/UpRareListSelectItem';
import { ImmortalModel } from './ImmortalModel';

/** A hero or a card that can go for a rune; the last tile is empty. */
export class ImmoralEatHeroItme extends UpRareListSelectItem {
  constructor() {
    super();
    // The picker has a sound of its own.
    this.tapSound = 0;
    this.ui.labMain.text = '已选择';
  }

  protected override addEvents(): void {
    const model = ImmortalModel.ins();
    this.refreshOn(this.showState, model.postChangeSelectHero, model.postDelSelectHero);
  }

  protected override dataChanged(): void {
    const { icon, imgLock } = this.ui;
    icon.data = this.data;
    imgLock.visible = this.data?.LockType === HERO_LOCK_TYPE1;
    this.hideCanSelectEffect();
    this.flicker(false);
    this.showRareEffect(!!this.data);
    this.showState();
  }

  private showState() {
    const { data } = this, { sellectHeroArr, maxLeng } = ImmortalModel.ins();
    if (!data) this.state = 'nullState';
    else if (sellectHeroArr.some(({ Id }) => Id === data.Id)) this.state = 'mainSelectState';
    else if (data.LockType === HERO_LOCK_TYPE1 || sellectHeroArr.length >= maxLeng) this.state = 'lockState';
    else this.state = 'canSelectState';
  }
}
