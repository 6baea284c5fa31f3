/*
 * Draws one monthly card from its table row and from what MonthlyCardModel holds under the same
 * kind. The model tells whether the card runs, and that decides which of two buttons in the same
 * place is shown: one leads to the recharge page, the other asks MonthlyCardCtrl for the reward of
 * the day. The item keeps no state of its own, so dataChanged can run again at any time.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { full, onPaper } from '../../ui/kit/look';
import { MonthlyCardCtrl } from './MonthlyCardCtrl';
import { MonthlyCardHelp } from './MonthlyCardHelp';
import { MonthlyCardModel } from './MonthlyCardModel';

const skin = {
  self: { is: 'Self', width: 664, height: 456 },
  imgBack: { is: 'Picture', ...full, source: 'kit/paper' },
  banner: { is: 'Banner', midX: 0, top: 14, width: 636, height: 220 },
  grpGain: {
    is: 'Group', left: 30, top: 250, row: { gap: 6, alignY: 'middle' }, parts: {
      labDailyGain: { is: 'Label', ...onPaper.heading },
      imgMoney: { is: 'Picture', width: 38, height: 38, source: 'icon/currency/currency_100002.png' },
    },
  },
  list: { is: 'List', rowClass: 'BasePropItem', left: 30, bottom: 26, scale: 0.94, row: { gap: 12 } },
  labChargedValue: { is: 'Label', ...onPaper.body, right: 30, bottom: 118 },
  btnBuy: { is: 'GoldButton', right: 30, bottom: 26, width: 200, label: '前往充值' },
  btnGet: { is: 'GreenButton', right: 30, bottom: 26, width: 200 },
} satisfies Parts;

/** A monthly card: what it brings each day, and how the player gets it. Its data is the kind of the card. */
export class MonthlyCardInfoItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnBuy, btnGet } = this.ui;
    this.addTouchEvent(btnBuy, () => Vmgr.jump2ViewById(Func.RECHARGE));
    this.addTouchEvent(btnGet, () => MonthlyCardCtrl.ins().requestDayReward(this.data));
  }

  protected override dataChanged(): void {
    const { banner, labDailyGain, list, labChargedValue, btnBuy, btnGet } = this.ui, kind = this.data, model = MonthlyCardModel.ins();
    const row = MonthlyCardHelp.getCardCnf(kind);
    // A card without a record falls back to zeroes, so a new player sees a payment of 0 instead of
    // an empty label.
    const { day_rewards = 0, day_reward, real_money = 0, end_time = 0 } = model.getCardInfo(kind) ?? {};
    // Without a table row for the kind the item stays as it was last drawn.
    if (!row) return;
    const isActive = model.isActivateMonthCradType(kind);
    banner.source = `ui2/welfare/month_card_${kind}.jpg`;
    banner.title = row.Name;
    // While the card runs, the banner gets its end and a callback that draws the item again, which
    // swaps the buttons back. A card that does not run passes 0.
    banner.until(isActive ? end_time : 0, () => this.dataChanged());
    labDailyGain.runs = TextFlow(StringUtils.format(Lang.MONTHLY_CARD_DAY_GET, MonthlyCardHelp.getRewardNum(row).dayRewardNum));
    list.rows.replaceAll(PropType.getFirstRewardList(row.DayReward));
    // A running card tells the number of rewards taken so far. Otherwise it sets the payment
    // against the goal: 6 paid of 30 reads 6/30.
    labChargedValue.runs = TextFlow(isActive
      ? StringUtils.format(Lang.MONTHLY_CARD_GAINED_DESC, day_rewards)
      : StringUtils.format(Lang.MONTHLY_CARD_GAINED_DESC_1, real_money, row.AccuChongZhiMoney));
    btnBuy.visible = !isActive;
    btnGet.visible = isActive;
    // One flag drives both the button and its red mark: they are on until day_reward is set.
    btnGet.enabled = btnGet.red = !day_reward;
    btnGet.label = day_reward ? Lang.PICKED : Lang.PICK;
  }
}
