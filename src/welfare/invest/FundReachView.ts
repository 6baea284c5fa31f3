/*
 * Shows the gift for owning both monthly funds: a card for each fund, the extra reward of each
 * day, and the joint reward with its button. `showGift` paints all of it from three records in
 * `PassinvestModel`, those of the two funds and that of the gift itself. Presses go out through
 * `PassinvestCtrl`, and the pane is painted again when the model tells of news. A new day makes
 * `ask` request the gift's record again.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';
import { InvestType } from './InvestHelp';
import { PassinvestCtrl } from './PassinvestCtrl';
import { PassinvestModel } from './PassinvestModel';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 0, bottom: 16, parts: {
      banner: { is: 'Banner', left: 14, right: 14, top: 14, height: 200, title: '投资达标', source: 'ui2/welfare/fund_reach.jpg' },
      labDesc: { is: 'Label', ...onPicture.body, left: 42, top: 94, width: 400, lineGap: 6 },
      labTime: { is: 'Label', ...onPicture.body, size: 22, left: 42, top: 174 },
      card_1: { is: 'FundReachCard', left: 18, top: 226 },
      card_2: { is: 'FundReachCard', right: 18, top: 226 },
      grpDaily: {
        is: 'Inset', left: 18, right: 18, top: 441, height: 104, parts: {
          itemDaily: { is: 'BasePropItem', left: 16, midY: 0, scale: 0.8 },
          labDaily: { is: 'Label', ...onPaper.heading, left: 112, midY: 0, text: '每日额外奖励' },
          btnDaily: { is: 'GreenButton', width: 150, height: 64, right: 18, midY: 0, label: '领 取' },
          imgDailyGot: { is: 'Badge', right: 30, midY: 0, text: '已领取', colour: 'green' },
        },
      },
      scroll: {
        is: 'Scroller', ...across, top: 548, height: 190, scrollsY: false, parts: {
          grpAll: { is: 'Group', column: { gap: 12, alignX: 'middle', pad: { top: 14 } }, midX: 0, parts: {
            labAll: { is: 'Heading', text: '集齐两份基金' },
            listAll: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 18 } },
          } },
        },
      },
      btnGet: { is: 'GoldButton', midX: 0, bottom: 72, label: '领 取' },
      imgGot: { is: 'Badge', midX: 0, bottom: 92, text: '已领取', colour: 'green' },
    },
  },
} satisfies Parts;

/**
 * Compared with `act_state`, while the next two are compared with `is_get` and `is_get_common`, so
 * the equal 1s of `BOUGHT` and `CAN_TAKE` are not interchangeable.
 */
const BOUGHT = 1;
const CAN_TAKE = 1;
const TAKEN = 2;
/**
 * Number of the server's red point for the joint gift.
 */
const RED = 11109;

/** What a player gets who owns both monthly funds. */
export class FundReachView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnGet, btnDaily } = this.ui, model = PassinvestModel.ins();
    this.addTouchEvent(btnGet, () => PassinvestCtrl.ins().sendGetFundReachReaward());
    this.addTouchEvent(btnDaily, () => PassinvestCtrl.ins().reqGetDailyReward());
    this.refreshOn(this.showGift, ...model.on('MAINUIBACK', 'GET_ALL_INVEST'), model.getFundReachReawardCB);
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate);
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  protected override resized(): void {
    super.resized();
    const { scroll, grpDaily, btnGet, imgGot } = this.ui;
    // The second number in each of these calls is the one in the skin, so a change of the layout
    // has to be made in both places.
    scroll.top = CommonUtils.resizeHandler(578, 548);
    grpDaily.top = CommonUtils.resizeHandler(461, 441);
    btnGet.bottom = CommonUtils.resizeHandler(170, 72);
    // The badge takes the button's place and keeps the skin's distance of 20 from it (92 against
    // 72). With the button at 170 it stands at 190.
    imgGot.bottom = btnGet.bottom + 20;
  }

  private ask() {
    PassinvestCtrl.ins().passInvestGetAct(InvestType.REACH);
  }

  private showGift() {
    const { labDesc, labTime, card_1, card_2, itemDaily, listAll, btnGet, btnDaily, imgGot, imgDailyGot } = this.ui;
    // A fund without a record counts as not bought, and so does one whose `act_state` is 2, as it
    // is over.
    const model = PassinvestModel.ins(), isBought = (type: number) => model.getInvestData(type)?.act_state === BOUGHT;
    // The booleans are added up as 0 or 1: with just the general fund bought, `count` is 1, and
    // that is the number put into the description.
    const general = isBought(InvestType.GENERAL), superFund = isBought(InvestType.SUPER), count = Number(general) + Number(superFund);
    // Before the record has come, the defaults give an end time of 0 and row number 0, so the
    // lines below need no checks of their own.
    const { is_get, is_get_common, end_time = 0, actNo = 0 } = model.getInvestData(InvestType.REACH) ?? {};
    const row = Conf.FundDabiaoData[actNo];
    labDesc.runs = TextFlow(StringUtils.format(Lang.INVEST_COMPLIE_DESC, count));
    showTimeLeft(labTime, end_time, { words: `${Lang.ActiveRemainTime}|C=0x55e52d&T={0}|`, style: Span.TWO_UNITS });
    // Description and time are already set here. Without a row in the table, the cards, lists and
    // buttons stay as they were.
    if (!row) return;
    card_1.data = { id: 1, rewards: row.Fund1, isBought: general, funcId: Func.FUND };
    card_2.data = { id: 2, rewards: row.Fund2, isBought: superFund, funcId: Func.FUND_SUPER };
    listAll.rows.replaceAll(PropType.getFirstRewardList(row.RewardNo));
    // There is room for one item, so just the first of the day's rewards is shown.
    itemDaily.data = PropType.getFirstRewardList(row.DailyRewardNo)[0];
    btnGet.visible = is_get !== TAKEN;
    // Both must hold: the two funds are owned and the server lets the gift be taken. With one fund
    // and `is_get` 1 the button is visible but disabled.
    btnGet.enabled = count === 2 && is_get === CAN_TAKE;
    imgGot.visible = is_get === TAKEN;
    // Unlike the button of the gift, this one is hidden until there is something to take. When
    // `is_get_common` is neither 1 nor 2, button and badge are both hidden.
    btnDaily.visible = btnDaily.red = is_get_common === CAN_TAKE;
    imgDailyGot.visible = is_get_common === TAKEN;
    // Has to come after `enabled` is set, because `updateRP` reads it.
    this.updateRP();
  }

  private updateRP() {
    // The server's red point alone is not enough: a button that can't be pressed stays without
    // red.
    this.ui.btnGet.red = RedPointModel.ins().getServerRP(RED) && this.ui.btnGet.enabled;
  }
}
