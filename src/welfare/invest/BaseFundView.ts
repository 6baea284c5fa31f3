/*
 * Shows a monthly fund in one of two states: the offer with its price and rewards, or the list of
 * daily tasks once it is bought. A subclass names the fund, the type of its tasks and the
 * investment. The pane asks for both the investment and the tasks; the investment decides the
 * state, and the tasks fill the list and the count of days taken. A purchase or a new card changes
 * the pane at once, without waiting for the investment to be read again.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskHelper } from '../task/TaskHelper';
import { TaskInfoHelper } from '../task/TaskInfoHelper';
import { TaskModel, TaskStatus } from '../task/TaskModel';
import type { FundDay } from './FundRewardItem';
import { type InvestRecord, InvestType } from './InvestHelp';
import { MonthlyCardModel } from './MonthlyCardModel';
import { PassinvestCtrl } from './PassinvestCtrl';
import { PassinvestModel } from './PassinvestModel';

/**
 * Parts with `offered` are seen in the state `notBuy`, parts with `bought` in `alrBuy`. Outside
 * their state they are hidden.
 */
const offered = { visible: false, in: { notBuy: { visible: true } } } as const;
const bought = { visible: false, in: { alrBuy: { visible: true } } } as const;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 0, bottom: 16, parts: {
      banner: { is: 'Banner', left: 14, right: 14, top: 14, height: 220 },
      labDays: { is: 'Label', ...onPicture.body, left: 42, top: 98, ...offered },
      grpTotal: {
        is: 'Group', left: 40, top: 164, row: { gap: 8, alignY: 'middle' }, ...offered, parts: {
          labTip: { is: 'Label', ...onPicture.strong, text: '累计可得' },
          imgTotal: { is: 'Picture', width: 48, height: 48, source: 'icon/currency/currency_100002.png' },
          labTotal: { is: 'Label', ...onPicture.title, size: 44 },
        },
      },
      labAll: { is: 'Label', ...onPaper.heading, left: 36, top: 250, text: '全部奖励', ...offered },
      listShow: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 294, row: { gap: 18 }, ...offered },
      labEach: { is: 'Label', ...onPaper.heading, left: 36, top: 434, text: '每日奖励', ...offered },
      listDays: {
        is: 'List', rowClass: 'FundRewardItem', midX: 0, top: 474, grid: { columns: 5, gap: 10, gapY: 10 }, ...offered,
      },
      labRule: { is: 'Label', ...onPaper.note, ...across, bottom: 112, alignX: 'middle', ...offered },
      btnBuy: { is: 'PayButton', midX: 0, bottom: 24, width: 280, ...offered },
      scroll: {
        is: 'ListBox', left: 26, right: 26, top: 248, bottom: 20, ...bought, parts: {
          list: { is: 'List', rowClass: 'FundTaskItem', column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts<'notBuy' | 'alrBuy'>;

/**
 * `BOUGHT` and `OVER` are values of `act_state`, `NO_CARD` and `CARD_RUNS` of `buy_card`. The
 * numbers are the same, so they must not be mixed up.
 */
const BOUGHT = 1;
const OVER = 2;
const NO_CARD = 1;
const CARD_RUNS = 2;
const SUPER_CARD = 2;
const MOST_DAYS = 30;
/** Of the rules, where words are longer. */
const SMALL = 14;

/** A monthly fund: what it brings while it can be bought, and then one reward a day. */
export abstract class BaseFundView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** The row in `FundMonthCnfData`. */
  protected abstract readonly fundTypeId: number;
  /** Its rewards are tasks of this type. */
  protected abstract readonly taskType: number;
  /**
   * Picks the record that the pane reads, goes out with the request, and tells its own purchase
   * from that of the other fund.
   */
  protected abstract readonly investType: number;
  /** The list goes to the first reward that can be taken, once. */
  private isFirst = true;

  get generalFundData(): InvestRecord | undefined {
    return PassinvestModel.ins().getInvestData(InvestType.GENERAL);
  }

  get superFundData(): InvestRecord | undefined {
    return PassinvestModel.ins().getInvestData(InvestType.SUPER);
  }

  override onAdded(): void {
    const { btnBuy, labRule } = this.ui, model = PassinvestModel.ins();
    // Set again whenever the pane is added, so each visit scrolls to the waiting reward once.
    this.isFirst = true;
    // The button hands over the step that pays, and `buy` decides whether it runs.
    btnBuy.show({ id: this.row.ChongZhiId, ask: (buy) => this.buy(buy) });
    this.addEUIEvent(labRule, 'link', () => Vmgr.jump2ViewById(Func.MONTHLY_CARDS));
    this.refreshOn(this.showFund, ...model.on('MAINUIBACK', 'GET_ALL_INVEST'));
    model.onEv('BUY_BACK', this.wasBought, this);
    MonthlyCardModel.ins().onEv('EVENT_UPDATE_INFO', this.cardChanged, this);
    TaskModel.ins().onEv(TaskHelper.getTaskEvent(this.taskType), this.showTasks, this);
    // A new day brings another reward, so the investment and the tasks are asked for again.
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  private get row() {
    return Conf.FundMonthCnfData[this.fundTypeId]!;
  }

  /**
   * Undefined until the model has data for this investment, so the readers below must cope with
   * that.
   */
  private get record(): InvestRecord | undefined {
    return this.investType === InvestType.GENERAL ? this.generalFundData : this.superFundData;
  }

  private ask() {
    PassinvestCtrl.ins().passInvestGetAct(this.investType);
    TaskCtrl.ins().requestTaskInfo(this.taskType);
  }

  private showFund() {
    const { record, row, ui: { banner, labDays } } = this, { act_state, buy_after_days = 0 } = record ?? {};
    banner.source = `ui2/welfare/fund_month_${this.fundTypeId}.jpg`;
    banner.title = row.Name;
    // The days are capped: 12 stays 12, while 45 is shown as 30. Without a record it says 0.
    labDays.runs = TextFlow(StringUtils.format(Lang.AFTER_PURCHASE, Math.min(buy_after_days, MOST_DAYS)));
    // Must come before `showTaken`, which reads the state to decide whether the banner has a text.
    // A missing record counts as not bought.
    this.state = act_state === BOUGHT ? 'alrBuy' : 'notBuy';
    this.showTaken();
    if (act_state !== BOUGHT) this.showOffer();
  }

  /**
   * Called both when the fund changes and when the tasks do, as the two arrive separately. With 4
   * of 30 tasks taken the banner says 4/30; before the purchase it stays empty.
   */
  private showTaken() {
    const tasks = TaskModel.ins().getTaskList(this.taskType), taken = tasks.filter(({ Status }) => Status === TaskStatus.TAKEN).length;
    this.ui.banner.text = this.state === 'alrBuy' ? `每日可领取一份奖励\n已领取${taken}/${tasks.length}天` : '';
  }

  private showOffer() {
    const { row, ui: { labTotal, labTip, imgTotal, labRule, btnBuy, listShow, listDays } } = this, isCn = CommonUtils.getIsCn();
    // The total is the amount of the first reward in the list, or 0 if the list is empty.
    labTotal.text = `${PropType.getFirstRewardList(row.RewardNo)[0]?.Num ?? 0}`;
    // Hidden parts leave the layout as well, so that they take up no room in the row.
    for (const part of [labTotal, labTip, imgTotal]) part.visible = part.inLayout = isCn;
    if (!isCn) labRule.size = SMALL;
    labRule.runs = TextFlow(row.Rule);
    // The fund wants a running card, so the button is grey for any other state of it, and also
    // while there is no record.
    btnBuy.greyed = this.record?.buy_card !== CARD_RUNS;
    listShow.rows.replaceAll(PropType.getFirstRewardList(row.ShowRewardNo));
    const days = Object.entries(TaskInfoHelper.getTaskInfoByTypeConf(this.taskType) ?? {});
    // The keys of the table are texts, while `TaskSpecial` is searched for numbers; without the
    // conversion no day would be marked as special.
    this.fillList<FundDay>(listDays, days.map(([id, round]) => {
      return { round, isSpecial: row.TaskSpecial.includes(Number(id)), taskType: this.taskType, taskId: Number(id) };
    }));
    PassinvestModel.ins().setConfData(row);
  }

  private showTasks() {
    const { TaskSpecial } = this.row, tasks = TaskModel.ins().getTaskList(this.taskType);
    this.showTaken();
    this.fillList(this.ui.list, tasks.map((task) => ({ task, isSpecial: TaskSpecial.includes(task.Id) })));
    // An empty list does not use up the one scroll: the first answer that has tasks does.
    if (!this.isFirst || !tasks.length) return;
    this.isFirst = false;
    const ready = tasks.findIndex(({ Status }) => Status === TaskStatus.READY);
    // The first reward that is ready wins. Without one it is the last task with time left: if
    // those are tasks 0 to 6, the list goes to 6. If there is none, -1 is raised to 0, the top.
    this.scrollTo(ready >= 0 ? ready : Math.max(0, tasks.findLastIndex(({ LeftTime }) => LeftTime > 0)));
  }

  /**
   * Two frames later the pane may have been taken off the stage, and then there is nothing to
   * scroll.
   */
  @delayFrame(2)
  private scrollTo(index: number) {
    if (this.stage) EuiUtils.scrollToIndex(this.ui.scroll, this.ui.list, index);
  }

  /**
   * The super card is the one that matters here; news of other cards changes nothing. The record
   * is corrected in place, so painting the fund again frees the button without a request.
   */
  private cardChanged() {
    const { record } = this;
    if (!record || !MonthlyCardModel.ins().isActivateMonthCradType(SUPER_CARD)) return;
    record.buy_card = CARD_RUNS;
    this.showFund();
  }

  /**
   * Both funds hear of each purchase, so the type is compared first. The state is set directly
   * because the record is not changed here, and the tasks are asked for so that the list gets its
   * rows.
   */
  private wasBought(type: number) {
    if (type !== this.investType) return;
    TaskCtrl.ins().requestTaskInfo(this.taskType);
    this.ui.btnBuy.greyed = false;
    this.state = 'alrBuy';
    this.showTaken();
  }

  /**
   * Runs at the tap and reads the record as it is then, not as it was when the button was set up.
   * A fund that is over ends here silently, a missing card is answered with a tip, and `pay` is
   * reached only past both.
   */
  private buy(pay: () => void) {
    const { act_state, buy_card } = this.record ?? {};
    if (act_state === OVER) return;
    if (buy_card === NO_CARD) Toast.popTip(Lang.NOT_BUY_MONTH_CARD);
    else pay();
  }
}
