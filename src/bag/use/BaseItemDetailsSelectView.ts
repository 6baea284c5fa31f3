/*
 * Lists what a gift can give and lets the player spread several gifts over the rows. Opening it
 * turns each reward into a GiftChoice that starts at 0 gifts spent. The rows hold the state from
 * then on: this view reads useNum back from them to show the sum and to build the request. Gifts
 * that aren't counted hide the lower group with the use button.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { type GiftChoice, wishOf } from './GiftChoice';

/**
 * The value of ChoseAward at which rows carry a count and share one use button.
 */
const SEVERAL = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 880, parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 80 },
      scroll: { is: 'ListBox', ...across, top: 126, bottom: 34, parts: { list: { is: 'List', rowClass: 'BaseItemDetailsBarRenderer', column: { gap: 10 } } } },
      grpUse: {
        is: 'Group', midX: 0, bottom: 30, column: { gap: 12, alignX: 'middle' }, parts: {
          labCount: { is: 'Label', ...onPaper.strong }, btnUse: { is: 'GoldButton' },
        },
      },
    },
  },
} satisfies Parts;

/** Shows what a gift can give, and takes what the player chooses of it. */
export class BaseItemDetailsSelectView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private gift!: BagItemInfo;

  override initUI(): void {
    super.initUI();
    const { btnUse, list } = this.ui;
    this.setTitle(Lang.MENU_USE_ITEM);
    btnUse.label = Lang.MENU_USE_ITEM;
    this.addTouchEvent(btnUse, this.use);
    // The event name is matched as plain text, so its spelling must stay the same as where it is
    // raised.
    this.addEUIEvent(list.rows, 'DATACHAGE', this.showSpent);
  }

  override open({ item }: { item: BagItemInfo }): void {
    super.open();
    this.gift = item;
    const { list, labHint, scroll, grpUse } = this.ui;
    // An item without these settings costs one gift for each choice and uses reward number 0.
    const { ChoseAward, ChoseCost = 1, NeedConfirm, RewardNo = 0 } = Conf.ItemData[item.ItemNo]?.RelaKey ?? {};
    const isCounted = ChoseAward === SEVERAL;
    labHint.text = ChoseCost > 1 ? StringUtils.format(Lang.GIFT_COSTS, ChoseCost) : Lang.OPTIONALGIFT_TIPS;
    // The list ends higher when the count and button stand below it; otherwise it runs down to the
    // frame's edge.
    scroll.bottom = isCounted ? 160 : 34;
    DisplayUtils.setVisibleAndLayout(grpUse, isCounted);
    list.rows.replaceAll(PropType.getRewardList(RewardNo).map((propInfo) => ({
      propInfo, useItemInfo: item, mergeCnt: ChoseCost, useNum: 0, state: isCounted ? 'moreOneState' : '', needConfirm: !!NeedConfirm,
    } satisfies GiftChoice)));
    // Comes after the rows are replaced, so the sum starts at 0 and not at what the last gift had.
    this.showSpent();
  }

  private get chosen(): GiftChoice[] {
    return this.ui.list.rows.items.filter(({ useNum }: GiftChoice) => useNum > 0);
  }

  private showSpent() {
    // Adds up gifts, not things received, because it is shown against the number of gifts owned.
    const spent = this.chosen.reduce((sum, { useNum }) => sum + useNum, 0);
    this.ui.labCount.text = StringUtils.format(Lang.OPTIONALGIFT_NUM, spent, this.gift.Amount);
  }

  private use() {
    const { chosen } = this;
    if (!chosen.length) return Toast.popTip(Lang.OPTIONALGIFT_TIPS1);
    // useNum counts gifts while the server wants how often a thing is taken: 4 gifts at 2 each
    // become a cnt of 2.
    BagCtrl.ins().requestChosemsg(this.gift.ItemNo, chosen.map(({ propInfo, useNum, mergeCnt }) => wishOf(propInfo, useNum / mergeCnt)));
    this.closeSelf();
  }
}
