/*
 * Lets the player tick one reward of a gift and set with a slider how many gifts go into it. The
 * tick isn't kept here but as an index in BagModel, which the rows set and this view reads when
 * use is pressed. That index is shared, so it is put back to -1 both on opening and on closing.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { BagModel } from '../BagModel';
import { wishOf } from './GiftChoice';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 80 },
      scroll: { is: 'ListBox', ...across, top: 126, bottom: 244, parts: { list: { is: 'List', rowClass: 'OptionalGiftItem', column: { gap: 10 } } } },
      labCount: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 196 },
      slider: { is: 'ItemSliderBar', midX: 0, bottom: 122 },
      btnUse: { is: 'GoldButton', midX: 0, bottom: 30 },
    },
  },
} satisfies Parts;

/** Lets the player choose one thing of a gift, and use several for it at once. */
export class BaseItemOptionalGiftView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private gift!: BagItemInfo;

  override initUI(): void {
    super.initUI();
    const { btnUse, labHint } = this.ui;
    this.setTitle(Lang.MENU_USE_ITEM);
    btnUse.label = Lang.MENU_USE_ITEM;
    labHint.text = Lang.OPTIONALGIFT_TIPS;
    this.addTouchEvent(btnUse, this.use);
  }

  override open({ item }: { item: BagItemInfo; propType?: string }): void {
    super.open();
    const { list, slider } = this.ui;
    this.gift = item;
    // Reset before the rows are filled, so that no row is drawn as chosen from an earlier visit.
    BagModel.ins().setSelectIndex(-1);
    list.rows.replaceAll(PropType.getRewardList(Conf.ItemData[item.ItemNo]?.RelaKey?.RewardNo ?? 0));
    // The slider runs from 1 to the amount owned. The gift must be stored by now, because
    // showCount reads its Amount.
    slider.updateSlider(1, item.Amount, this.showCount, this);
  }

  override close(): void {
    super.close();
    BagModel.ins().setSelectIndex(-1);
  }

  private showCount(count: number) {
    this.ui.labCount.text = StringUtils.format(Lang.OPTIONALGIFT_NUM, count, this.gift.Amount);
  }

  private use() {
    // The index is -1 while nothing is ticked, and the lookup must then give nothing. An ordinary
    // array's at(-1) would return the last row instead.
    const chosen: PropItemInfo | undefined = this.ui.list.rows.at(BagModel.ins().select);
    if (!chosen) return Toast.popTip(Lang.OPTIONALGIFT_TIPS1);
    const count = Math.min(this.ui.slider.getCurValue(), this.gift.Amount);
    // cnt is the number of gifts used, num how many pieces one gift brings, or 1 if the reward
    // names no number. The choice is read before closeSelf, since closing clears the index.
    BagCtrl.ins().requestChosemsg(this.gift.ItemNo, [{ ...wishOf(chosen, count), num: chosen.Num ?? 1 }]);
    this.closeSelf();
  }
}
