/*
 * Draws one tab with the gift's name and a red dot. The dot's rule, `isRed`, is static because the
 * window uses it as well, to choose the tab it opens on.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper } from '../../../ui/kit/look';
import { LimitTimeGiftModel } from './LimitTimeGiftModel';

const skin = {
  self: { is: 'Self', width: 132, height: 66 },
  imgBack: { is: 'Picture', left: 3, right: 3, top: 3, bottom: 3, source: 'kit/row', in: { selected: { source: 'kit/row-own' } } },
  labName: { is: 'Label', ...onPaper.strong, size: 24, midX: 0, midY: 0 },
  imgRed: { is: 'RedDot', right: 0, top: 0 },
} satisfies Parts;

/** The tab of a gift. Its data is the gift's number. */
export class LimitTimeGiftTypeItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  /** Is the next step free? */
  static isRed(type: number): boolean {
    const taken = LimitTimeGiftModel.ins().getCurTypeGiftInfo(type)?.take_reward ?? [];
    // Object keys are strings, hence `Number`. With step 1 taken, a free step 2 counts, while a
    // free step 3 does not, as it is still locked.
    return Object.entries(Conf.LimitSendSubGift[type] ?? {}).some(([step, { Free }]) =>
      !!Free && !taken.includes(Number(step)) && Number(step) <= taken.length + 1);
  }

  protected override addEvents(): void {
    // Redrawn with new gift info too, since taking a step changes the dot but not the tab's data.
    this.refreshOn(this.dataChanged, LimitTimeGiftModel.ins().getLimitTimeGiftInfo);
  }

  protected override dataChanged(): void {
    this.ui.labName.text = Conf.LimitSendGift[this.data]?.GiftName ?? '';
    this.ui.imgRed.visible = LimitTimeGiftTypeItem.isRed(this.data);
  }
}
