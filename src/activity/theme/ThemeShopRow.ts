import type { RewardEntry } from '../../records/RewardHelp';
import { RewardHelp } from '../../records/RewardHelp';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import type { Offer } from '../../ui/buy/GoodsRow';
import { GoodsTile } from '../../ui/buy/GoodsTile';
import type { CostInfo } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { type IThemActView, ThemeActHelper, type ThemeCtrl, type ThemeModel } from './ThemeActHelper';
import type { TabRow } from './ThemeActivityBaseModel';

/** This price is an item. */
const ITEM_PRICE = 11;

/** Something that an event sells. */
export interface ThemeOffer {
  readonly rinfo: readonly RewardEntry[];
  /** The type of a shop's price, and which item it is where it is one. */
  readonly priceType: number;
  readonly priceNo?: number;
  readonly price: number;
  /** It can be bought so often; 0 without a limit. */
  readonly limit: number;
  readonly bought: number;
  /** The player is not asked how many he wants. */
  readonly isSingle?: boolean;
}

/** A good in the shop of an event. */
export abstract class ThemeShopRow<T> extends GoodsTile<T> implements IThemActView {
  declare readonly tabInfo: TabRow;
  declare readonly _ctrl: ThemeCtrl;
  declare readonly _model: ThemeModel;

  constructor() {
    super();
    ThemeActHelper.setTabInfo(this);
  }

  protected abstract sells(): ThemeOffer;

  protected override offer(): Offer {
    const { rinfo, limit, bought } = this.sells(), [item] = RewardHelp.allRewardInfo(rinfo);
    return { item, price: this.price(), ...(limit && { left: limit - bought, note: `限购 ${bought}/${limit}` }) };
  }

  protected override choose(): void {
    if (!this.sells().isSingle) super.choose();
    else if (!firstShort([this.price()])) this.buy(1);
  }

  private price(): CostInfo {
    const { priceType, priceNo = 0, price: needNum } = this.sells();
    return priceType === ITEM_PRICE ? { itemNo: priceNo, needNum } : { type: ePriceToCurrencyType[priceType]!, needNum };
  }
}
