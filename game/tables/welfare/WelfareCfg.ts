import type { Art, Id } from '../kinds';

/** The windows of welfare, by kind. */
export interface WelfareCfg {
  TitleImg: Art<'img_biaoti_{}_png', string>;
  BgImg: Art<'ui2/bg/{}.jpg', string>;
  /** The function that opens its icon. */
  ViewFuncId?: Id<'ActivateData'>;
}
