import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** The shop of an event that takes things for things. */
export class ExchangeShopModel extends BaseModel {
  /** The family of the tab that is shown. */
  actType = 1;
  uiInfo: themeactivity.S2c_exchangeshop_mainui | undefined;

  @post
  postUIInfo(info: themeactivity.S2c_exchangeshop_mainui): void {
    info.list?.sort((a, b) => a.id - b.id);
    this.uiInfo = info;
  }

  /** Something was exchanged: its row is new. */
  @post
  postExchangebuy({ info }: themeactivity.S2c_exchangeshop_buy): void {
    const { list = [] } = this.uiInfo ?? {}, place = list.findIndex(({ id }) => id === info.id);
    if (place >= 0) list[place] = info;
  }
}
