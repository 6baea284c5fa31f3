/*
 * Fills a toast with the icon, coloured name and amount of a gain. `RisingNotices` takes views
 * from a pool and calls `reset` before each showing, so everything a former item changed must be
 * set anew there.
 */
import { Widget } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { type Goods, lookOf } from '../../records/goodsKinds';
import { GoodsToastSkin } from './GoodsToastSkin';

/** Shows for a moment what the player got. */
export class GoodsToastView extends Widget<typeof GoodsToastSkin> {
  static override skin = GoodsToastSkin;

  constructor() {
    super();
    this.childrenTouchable = false;
    this.midX = 0;
    this.midY = 0;
  }

  reset(goods: Goods): this {
    const { imgIcon, labName, labNum } = this.ui;
    const look = lookOf(goods);
    imgIcon.source = look?.icon ?? null;
    // Goods without a look leave no gap where the icon would be.
    imgIcon.inLayout = !!look;
    const colour = ColorUtil.getColorByQuality(look?.rare ?? 0, goods.goodsType === 'hero', true);
    labName.runs = [...TextFlow(goods.text ?? ''), { text: look?.name ?? '', colour }];
    labNum.text = `+${CommonUtils.transNum(goods.amount)}`;
    // A former showing ended risen and faded out.
    this.offsetY = 0;
    this.alpha = 1;
    return this;
  }
}
