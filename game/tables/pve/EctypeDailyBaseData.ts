import type { Art, Id, Int } from '../kinds';

/** The types of the daily realm. */
export interface EctypeDailyBaseData {
  FuncOpenNo: Id<'ActivateData'>;
  EctypeName: string;
  /** Its place among the tabs. */
  Sort: Int;
  Bg: Art<'ui2/bg/{}.jpg', string>;
  Title: Art<'{}_png', string>;
  Button: Art<'icon/item/{}.png'>;
  /** Attempts that each day brings, and what further ones cost. */
  FreeNum: Int;
  BuyNo: Id<'EctypeDailyBuyData'>;
}
