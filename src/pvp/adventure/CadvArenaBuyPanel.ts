/*
 * Fills the common buying window with the challenges of the adventure arena at their configured
 * price, and hands the chosen count to the controller, whose answer brings the model up to date.
 */
import { Conf } from '../../framework/config/Conf';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { CadvarenaCtrl } from './CadvarenaCtrl';

const CHALLENGE = 'cadvcount';
const OF_TODAY = 1;

/** Sells more challenges for today. */
export class CadvArenaBuyPanel extends CmnBuyView {
  override open(): void {
    const ctrl = CadvarenaCtrl.ins(), { BuyPrice: costNum } = Conf.CrossAdvArenaBaseData, limit = ctrl.getModel().left_buycnt;
    const record = { buyNo: CHALLENGE, buyNum: 1, costNo: 'realyuanbao', costNum, limit, limitType: OF_TODAY, showHave: false };
    super.open(record, (count) => ctrl.buyChallenges(count), ctrl);
  }
}
