import type { SoulwarBase } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';
import { OrderBuyWin } from './OrderBuyWin';
import type { OrderReward } from './OrderRow';

/** The high side of an order of points. Other orders derive from it. */
export class StarSoulOrderBuyWinView extends OrderBuyWin {
  get chongzhiId(): number {
    return this.cfgData?.ChongZhiId ?? 0;
  }

  get orderLv(): number {
    return feature('StarSoulOrderModel')?.getLv(this.type) ?? 0;
  }

  override get cfgData(): Pick<SoulwarBase, 'ChongZhiId' | 'UpGrade' | 'BuyRewardNo' | 'OrderTitle' | 'OrderName'> | undefined {
    return Conf.SoulwarBase[this.type];
  }

  override open(rows: readonly OrderReward[], type = 1): void {
    super.open();
    this.imgBgRes ||= `ui2/welfare/star_order_${type}.jpg`;
    this.offer(rows, type);
  }
}
