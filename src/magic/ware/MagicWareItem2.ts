/*
 * Adds a gift mark to the ware item, looks the gift up again on events of gifts and of a new day,
 * and passes the news on through MagicModel while a ware with gifts is selected.
 */
import { feature } from '../../framework/event/features';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MagicModel } from '../MagicModel';
import { MagicWareItem } from './MagicWareItem';
import { giftOf, isGiven, type WareGift } from './wareGift';

/** The same with a mark while the ware can be had as a gift. */
export class MagicWareItem2 extends MagicWareItem {
  showData: WareGift | undefined;

  protected override addEvents(): void {
    super.addEvents();
    // Without this feature the list is empty, and the other events still refresh the mark.
    const practice = feature('SevenDayPracticeModel')?.on('SEVEN_DAY_VIEWINFO', 'SEVEN_DAY_UP_VALUE') ?? [];
    this.refreshOn(this.showGift, ...practice, 'ActLimitGiftsModel.postUpdateInfo', ...GameSceneModel.ins().newDay);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showGift();
  }

  protected showGift(): void {
    const { Id } = this.data;
    this.showData = giftOf(Id);
    this.ui.imgGift.visible = !!this.showData;
    // isGiven goes by the ware number alone, so this is sent also when the gift has just ended;
    // MagicWarePane then hides its button.
    if (isGiven(Id) && this.selected) MagicModel.ins().dispatch('magicGift');
  }
}
