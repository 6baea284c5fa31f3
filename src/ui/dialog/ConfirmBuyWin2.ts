import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { CallFunc } from '../../framework/event/CallFunc';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { colours, onPaper } from '../kit/look';
import type { PropItemInfo } from '../../records/PropItemInfo';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      scroll: {
        is: 'Scroller', midX: 0, top: 96, height: 140, scrollsY: false, parts: {
          list: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 16, pad: { top: 8 } } },
        },
      },
      labLimit: { is: 'Label', ...onPaper.body, midX: 0, bottom: 128 },
      btnBuy: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Something that can be bought only a few times, for money. */
export interface LimitedOffer {
  /** The picture of the title. */
  title: string;
  /** In yuan. */
  price: number;
  rewards: readonly PropItemInfo[];
  leftNum: number;
  buyCall: CallFunc;
}

/** Offers something that can be bought only a few times. */
export class ConfirmBuyWin2 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private buyCall: CallFunc | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnBuy, () => {
      const { buyCall } = this;
      this.closeSelf();
      buyCall?.exe();
    });
  }

  override open({ title, price, rewards, leftNum, buyCall }: LimitedOffer): void {
    super.open();
    this.buyCall = buyCall;
    this.setImgTitle(title);
    const { list, btnBuy, labLimit } = this.ui;
    EuiUtils.listReplaceAll(list, rewards);
    EuiUtils.adjustLineLayoutListWidthHeight(list, rewards.length, { type: Direction.HORIZONTAL, maxCount: 4, wdith: 120 });
    btnBuy.label = StringUtils.format(Lang.COST_MONEY, price);
    const colour = leftNum > 0 ? colours.paper.good : colours.paper.bad;
    labLimit.runs = TextFlow(StringUtils.format(Lang.BUY_TIMES_DESC, `|C=0x${colour.toString(16)}&T=${leftNum}|`));
  }

  override close(): void {
    super.close();
    this.buyCall = null;
  }
}
