/*
 * Shows what a given kind and number of draws costs. refreshView looks up the config row, brings
 * tavernPropInfo up to date and fills icon and label from the matching cost. The figures hold for
 * the type and count last passed in.
 */
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { colours, onPicture } from '../../ui/kit/look';
import { TavernConst } from './TavernConst';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';
import { TavernPropInfo } from './TavernPropInfo';

const skin = {
  self: { is: 'Self', height: 36, row: { gap: 6, alignY: 'middle' }, touchable: false },
  imgIcon: { is: 'Picture', width: 36, height: 36 },
  labNum: { is: 'Label', ...onPicture.strong },
} satisfies Parts;

/** What one more draw costs. */
export class TakeCardCost extends BaseView<typeof skin> {
  static override skin: object = skin;
  readonly tavernPropInfo = new TavernPropInfo();

  /** `isFreeToo` says of a free draw that it is free. */
  refreshView(takeType: number, count: number, isFreeToo = true): void {
    const { imgIcon, labNum } = this.ui, row = TavernModel.ins().getTypeConfig(takeType)?.cnf;
    this.tavernPropInfo.refreshInfo(takeType, count);
    // A type without a config row hides the whole view, and the old icon and text stay in place
    // unseen.
    this.visible = !!row;
    if (!row) return;
    // Read only after refreshInfo, since both flags depend on this type and count.
    const isFree = isFreeToo && this.tavernPropInfo.isCanTake && !this.tavernPropInfo.itemNo;
    // Every count other than 1 takes the price of ten.
    const cost = count === TavernConst.ONCE_TAKE_CARD ? row.oneComsume : row.tenComsume;
    const { iconUrl, num, isEnough } = TavernHelper.getPropIconAndNum(cost, takeType);
    imgIcon.source = iconUrl;
    imgIcon.visible = imgIcon.inLayout = !isFree;
    labNum.text = isFree ? '免费' : CommonUtils.transNum(num);
    labNum.colour = isFree || isEnough ? colours.ink.word : colours.ink.bad;
  }
}
