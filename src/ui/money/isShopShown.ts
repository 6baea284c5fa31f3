import { call } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';

/** Does the operator show where real money can be spent? */
export const isShopShown = (): boolean => call('YYActsHelper.isShowEnter') ?? !AppVars.isMiniGmAudit;

/** May the player be led to where money is spent? */
export const mayEnterShop = (): boolean => call('YYActsHelper.isShowEnterCtrl') ?? isShopShown();
