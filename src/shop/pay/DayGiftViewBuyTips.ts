/*
 * Explains the two rewards that go with the day's packs and lets the player take them. `show`
 * draws the whole window anew from `GiftBagModel`, the config and the server's red point, so
 * answers need no handling here beyond the refresh. The upper button either takes the reward or
 * closes the window and sends the player to the purchase, depending on the days counted.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { RedPointModel } from '../../role/RedPointModel';
import { across, onPaper, small } from '../../ui/kit/look';
import { GiftBagCtrl } from './GiftBagCtrl';
import { GiftBagModel } from './GiftBagModel';

const TODAY = 20706;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 620, height: 560, parts: {
      labGoal: { is: 'Label', ...onPaper.body, midX: 0, top: 90 },
      listReward: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 134, row: { gap: 16 } },
      barDays: { is: 'Bar', midX: 0, top: 274, width: 320 },
      btnTake: { is: 'GoldButton', midX: 0, top: 314, width: 260 },
      grpToday: {
        is: 'Inset', ...across, bottom: 30, height: 122, parts: {
          listToday: { is: 'List', rowClass: 'BasePropItem', left: 20, midY: 0, row: { gap: 10 } },
          labToday: { is: 'Label', ...onPaper.heading, left: 136, midY: 0 },
          btnToday: { is: 'GreenButton', ...small, right: 20, midY: 0 },
        },
      },
    },
  },
} satisfies Parts;

/** What comes with the packs of the day: to everybody each day, and to whoever buys all of them on enough days. */
export class DayGiftViewBuyTips extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnTake, btnToday, groupBg, labToday } = this.ui, model = GiftBagModel.ins();
    groupBg.title = Lang.PACKS_DAY;
    labToday.text = Lang.PACKS_FREE_TODAY;
    this.addTouchEvent(btnTake, this.takeOrBuy);
    this.addTouchEvent(btnToday, () => GiftBagCtrl.ins().sendDayGetFreeReward());
    // The day count, the purchases and the daily flag change through different answers, so the
    // window listens to the model's events as well as to the red points.
    this.refreshOn(
      this.show, RedPointModel.ins().postServerRPUpdate, model.getDayFreeRewardBack,
      ...model.on('GET_DAY_REWARD', 'GIFT_BAG_VIEWINFO', 'GIFT_BAG_BUY_VIEWINFO'),
    );
  }

  private show() {
    const { labGoal, listReward, barDays, btnTake, listToday, btnToday } = this.ui, { Day, FreeReward } = Conf.GiftPackageGlobConf;
    // Whole rounds of the goal that are reached: with `Day` 3, day 2 gives 0 and day 7 gives 2. It
    // sets the amounts, the label and the red dot below.
    const model = GiftBagModel.ins(), day = model.giftViewInfo?.day ?? 0, times = Math.floor(day / Day);
    labGoal.text = StringUtils.format(Lang.PACKS_DAY_GOAL, Day);
    const rewards = PropType.getRewardList(model.getRewId());
    for (const reward of rewards) reward.Num = (reward.Num ?? 1) * Math.max(1, times);
    listReward.rows.replaceAll(rewards);
    // The bar stops when full while the text goes on counting: day 7 of 3 fills it and reads
    // "7/3".
    Object.assign(barDays, { max: Day, value: Math.min(day, Day), text: `${day}/${Day}` });
    btnTake.label = times ? Lang.PICK : Lang.PACKS_GO_BUY;
    btnTake.red = times > 0;
    listToday.rows.replaceAll(PropType.getRewardList(FreeReward));
    // The server's flag alone decides whether today's free reward can be taken; `isTakeFreeGift`
    // is not asked.
    const canTake = RedPointModel.ins().getServerRP(TODAY);
    btnToday.enabled = btnToday.red = canTake;
    btnToday.label = canTake ? Lang.PICK : Lang.PICKED;
  }

  /**
   * Compares the days with the goal again at the tap, by the same measure that chose the label in
   * `show`.
   */
  private takeOrBuy() {
    const model = GiftBagModel.ins();
    if ((model.giftViewInfo?.day ?? 0) >= Conf.GiftPackageGlobConf.Day) return GiftBagCtrl.ins().sendDayGetReward();
    this.closeSelf();
    // `DayGiftView` hears this and lights up its button for all packs, if that can be tapped.
    model.dispatch('DAY_GIFT_BUT_TIPS_CLICKBTN');
  }
}
