/*
 * Draws one day of a weekly card on top of what DayCell does for days in general, and sends the
 * claim for it. The view prepares all it needs in WeekDay, so the cell does not ask the model.
 */
import { Lang } from '../../framework/config/Lang';
import { PropType } from '../../records/PropType';
import { onPaper } from '../../ui/kit/look';
import { DayCell, HIGH, type SignDay } from '../sign/DayCell';
import { DayState } from '../sign/DayState';
import { WeeklyCardCtrl } from './WeeklyCardCtrl';

export interface WeekDay extends SignDay {
  card: number;
  reward: number;
  isBought: boolean;
  /** It is the one that comes at midnight. */
  isNext: boolean;
}

/** A day of a weekly card. Before that is bought, it tells what would wait. */
export class WeeklyCardRenderer extends DayCell<WeekDay> {
  protected override get isNext(): boolean {
    return this.data.isNext;
  }

  protected override reward() {
    // Only the first reward of the list is shown for a day.
    return PropType.getRewardList(this.data.reward)[0];
  }

  protected override claim(): void {
    const { card, day_no, isBought } = this.data;
    // Before the purchase a day can already read as ready, so the status alone is not enough to
    // send a claim.
    if (isBought) WeeklyCardCtrl.ins().sendGetInfo(card, day_no);
  }

  /**
   * This and makeUp are emptied on purpose: a day of a weekly card has no price and cannot be made
   * up for.
   */
  protected override price(): undefined {}

  protected override makeUp(): void {}

  protected override dataChanged(): void {
    super.dataChanged();
    const { imgBack, item, labState, imgRed } = this.ui, { status, isBought, isNext } = this.data;
    if (status === DayState.AHEAD && !isNext) {
      Object.assign(labState, { text: Lang.NOREACH1, colour: onPaper.note.colour });
      item.top = HIGH;
    }
    // Ready but not bought: the marks of a day that can be taken are withdrawn again, which is why
    // this must follow super.dataChanged.
    if (status !== DayState.READY || isBought) return;
    imgBack.source = 'kit/row';
    imgRed.visible = false;
    item.touchable = true;
    labState.text = Lang.WEEKLY_CARD_BUY_TIPS;
  }
}
