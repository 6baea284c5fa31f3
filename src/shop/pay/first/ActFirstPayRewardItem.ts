/*
 * Draws one reward card of a payment step: the day, the things it brings, and below them a button,
 * a hint or a badge. The model's state for the pair of id and pay_id decides which of the three is
 * seen. A tap only sends the request; the card changes when it is given data again.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropType } from '../../../records/PropType';
import { full, onPaper } from '../../../ui/kit/look';
import { ActFirstPayCtrl } from './ActFirstPayCtrl';
import { ActFirstPayHelp, type FirstPayRow } from './ActFirstPayHelp';
import { ActFirstPayModel } from './ActFirstPayModel';

const skin = {
  self: { is: 'Self', width: 296, height: 210 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  labDay: { is: 'Label', ...onPaper.heading, size: 24, midX: 0, top: 10 },
  list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 44, scale: 0.86, row: { gap: 10 } },
  btnGet: { is: 'GreenButton', midX: 0, bottom: 10, width: 170, height: 64 },
  labWait: { is: 'Label', ...onPaper.note, midX: 0, bottom: 28 },
  imgGot: { is: 'Badge', midX: 0, bottom: 24, scale: 1.2, colour: 'green' },
} satisfies Parts;

/** What a day after a step brings. */
export class ActFirstPayRewardItem extends BaseItemRender<FirstPayRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => ActFirstPayCtrl.ins().requestGetReward(this.data.id, this.data.pay_id));
  }

  protected override dataChanged(): void {
    const { labDay, list, btnGet, labWait, imgGot } = this.ui, { id, pay_id, RewardNo } = this.data, model = ActFirstPayModel.ins();
    // A pair has a single state in the model, so these two are never true together and exactly one
    // of btnGet, labWait and imgGot is visible.
    const canGet = model.canGetReward(id, pay_id), isTaken = model.hasGainReward(id, pay_id);
    labDay.text = StringUtils.format(Lang.SIGN_IN_GIFT_TEXT, id);
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
    list.greyed = isTaken;
    btnGet.visible = btnGet.red = canGet;
    btnGet.label = Lang.PICK;
    imgGot.visible = isTaken;
    imgGot.text = Lang.PICKED;
    labWait.visible = !canGet && !isTaken;
    // getMaxPayNum is given the place of the step in PayIds, not the pay_id itself, hence the
    // indexOf.
    const goal = ActFirstPayHelp.getMaxPayNum(ActFirstPayHelp.PayIds.indexOf(pay_id)), isPaid = model.userPayNum >= goal;
    // Only the first day of an unpaid step names the sum. With a goal of 6 and nothing paid, id 1
    // shows 6 and id 2 shows its day number; once 6 is paid, id 1 shows its day number too.
    labWait.text = id > 1 || isPaid ? StringUtils.format(Lang.FIRST_PAY_TOMORROW, id) : StringUtils.format(Lang.FIRST_PAY_GOAL, goal);
  }
}
