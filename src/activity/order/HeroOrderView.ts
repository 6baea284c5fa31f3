/*
 * Shows one order of an event and keeps it in step with the server. When the view is added it
 * writes its type and event number into the shared model, wires the two tabs and asks for the
 * record. The answer comes back as the 'heroOrder' event, which redraws the header and then opens
 * the pane of the selected tab. Grade and experience are read from the role's own numbers, so a
 * change there redraws the bar or asks for a new record.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import { full, onInk, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActBase } from '../theme/ThemeActBase';
import { HeroOrderCtrl } from './HeroOrderCtrl';
import { HeroOrderModel, type OrderRecord } from './HeroOrderModel';
import { keysOf, lookOf } from './heroOrders';

/**
 * The gap under the panes once the order is bought. Until then BUTTON is added, 14 + 86 = 100, so
 * that the lists end above the buy button.
 */
const FOOT = 14;
const BUTTON = 86;
const PANES = ['HeroOrderCom1', 'HeroOrderCom2'] as const;

const skin = {
  self: { is: 'Self', ...full },
  actImg: { is: 'Banner', left: 16, right: 16, top: 14, height: 196 },
  scrShow: {
    is: 'RunningStrip', right: 232, top: 122, width: 530, height: 124, scale: 0.6, parts: { listShow: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 14 } } },
  },
  score: {
    is: 'Ink', left: 16, right: 16, top: 218, height: 92, parts: {
      imgOrder: { is: 'Picture', left: 14, midY: 0, width: 66, height: 66 },
      labGrade: { is: 'BitmapLabel', left: 96, top: 10 },
      labWord: { is: 'Label', ...onInk.note, left: 96, bottom: 12, text: '战令等级' },
      bar: { is: 'Bar', left: 206, midY: 0, width: 290, height: 30 },
      btnBuyLv: { is: 'BlueButton', ...small, right: 16, midY: 0, label: '购买等级' },
    },
  },
  paper: { is: 'Paper', left: 16, right: 16, top: 318, bottom: 14, parts: {
    tabs: { is: 'Tabs' },
    grpPane: { is: 'Group', left: 14, right: 14, top: 76, bottom: FOOT },
    btnBuy: { is: 'GoldButton', midX: 0, bottom: 14, width: 300, visible: false },
  } },
} satisfies Parts;

/** An order of a theme event: its grade, and below that what the grades bring and the tasks that fill them. */
export class HeroOrderView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * Field initialisers run right after the base constructor, so type and subType must be set by
   * then.
   */
  private readonly look = lookOf(this.type, this.subType);
  private readonly keys = keysOf(this.type);
  private actD: OrderRecord | undefined;
  private oldLv = 0;
  private curIndex = -1;

  override onAdded(): void {
    super.onAdded();
    const { type, subType, tab_no, themeId, keys, look, ui: { actImg, tabs, btnBuy, btnBuyLv, grpPane, imgOrder, labGrade } } = this;
    // The first red point number belongs to the tab of grades and the rest to the tab of tasks:
    // [7, 8, 9] gives [7] and [8, 9].
    const model = HeroOrderModel.ins(), [levels = 0, ...tasks] = this.cfg?.RedTipsNo ?? [];
    this.setActTitleImg();
    actImg.source = look.ActBg;
    imgOrder.source = look.ActIcon;
    labGrade.font = look.BitmapLabel;
    btnBuy.label = Lang.REWARDORDERLABEL3;
    Object.assign(model, { type, actType: this.actType, themeact_no: themeId });
    this.curIndex = -1;
    this.setTabParent(grpPane);
    this.addTabPane(PANES[0], [themeId, type, tab_no, subType], 100);
    this.addTabPane(PANES[1], [themeId, keys.tasks, tab_no, subType], 100);
    tabs.rows.replaceAll(Lang.HEROORDERTAB.map((title, i) => ({ title, redArr: i ? tasks : [levels] })));
    // Set before the listener is added, so the first pane doesn't come from this line but from the
    // record's arrival.
    tabs.selectedIndex = 0;
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showPane(data));
    this.addTouchEvent(btnBuy, () => Vopen('HeroOrderBuyWin', type, subType));
    this.addTouchEvent(btnBuyLv, () => this.buyGrades());
    // refresh returns false without a record, and then no pane is opened.
    model.onEv('heroOrder', () => this.refresh() && this.showPane(tabs.selectedIndex), this);
    this.observe(model.postsetData, () => this.refresh());
    RoleModel.ins().onEv('CHONGZHI', this.paid, this);
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', this.attributeChanged, this);
    this.ask();
  }

  private get grade(): number {
    return RoleModel.ins().getMoneyValue(this.keys.grade);
  }

  private ask() {
    HeroOrderCtrl.ins().sendGetInfo(this.themeId, this.tab_no);
  }

  /** Is there anything to show? */
  private refresh(): boolean {
    // Draws what hangs on the record. Without one for this subType it leaves the view as it is and
    // returns false.
    const { subType, ui: { btnBuy, grpPane, listShow } } = this;
    this.actD = HeroOrderModel.ins().getData(subType);
    if (!this.actD) return false;
    const { is_buy, s_rinfo, act_endtime } = this.actD;
    // The record may have come a while ago.
    this._model.fixEnd({ ...this.actD, act_lefttime: act_endtime });
    this.updateTime();
    btnBuy.visible = !is_buy;
    grpPane.bottom = FOOT + (is_buy ? 0 : BUTTON);
    listShow.rows.replaceAll(RewardHelp.allRewardInfo(s_rinfo));
    this.showGrade();
    return true;
  }

  /**
   * A record can arrive many times while a tab is open; the check keeps it from opening the same
   * pane again. onAdded resets curIndex to -1 so that the first call gets through.
   */
  private showPane(index: number) {
    if (index === this.curIndex) return;
    this.curIndex = index;
    this.showTabView(index);
  }

  private showGrade() {
    const { grade, ui: { labGrade, bar } } = this, rows = this.actD?.reward_info ?? [];
    // The last grade is the one whose row has MaxExp 0. It borrows the step of the row before and
    // shows a full bar: with steps 100, 100, 0 and grade 2 the bar reads 100 of 100. At grade 1
    // with 80 experience it reads 80 of 100, and the score is 1 * 100 + 80 = 180.
    const isLast = grade > 0 && rows[grade]?.MaxExp === 0, exp = RoleModel.ins().getMoneyValue(this.keys.exp);
    labGrade.text = `${grade}`;
    bar.max = rows[isLast ? grade - 1 : grade]?.MaxExp ?? 0;
    bar.value = isLast ? bar.max : exp;
    this.oldLv = grade;
    HeroOrderModel.ins().score = grade * bar.max + exp;
  }

  /**
   * New experience within a grade needs just the bar. A new grade also changes which rewards are
   * ready, and that is in the record, so it is asked for again.
   */
  private attributeChanged() {
    if (this.grade === this.oldLv) this.showGrade();
    else this.ask();
  }

  private paid() {
    this.ask();
    Vclose('HeroOrderBuyWin');
  }

  private buyGrades() {
    const { actD, grade, keys, subType, themeId, tab_no } = this;
    if (!actD) return;
    const { limit_cnt, buy_cnt, reward_info = [] } = actD;
    // A limit of 0 or less means no limit. Otherwise 5 bought of 5 ends here with a tip, before
    // the check for a further grade.
    if (limit_cnt > 0 && buy_cnt >= limit_cnt) Toast.popTip(Lang.NEWHEROORDERBUYTIPS);
    else if (reward_info[grade + 1]) Vopen('HeroOrderBuyExpView', subType, themeId, tab_no, keys.grade, keys.exp);
    else Toast.popTip(Lang.NEWHEROOPENBUYTIPS);
  }
}
