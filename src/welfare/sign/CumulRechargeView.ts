/*
 * Shows the daily goals for one amount of diamonds, with the number of days already taken. The
 * rows come from CumulRechargeModel.dailyTask; the pane adds only the lock on days that cannot be
 * reached yet. It redraws on the model's events, and a claim goes from a row through the model's
 * event to this pane and on to CumulRechargeCtrl, whose answer changes the model and so closes the
 * circle.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { CumulRecharge6RmbIcon } from '../icons/CumulRecharge6RmbIcon';
import { RedPointModel } from '../../role/RedPointModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, full, onPicture } from '../../ui/kit/look';
import { WelfareHelp } from '../WelfareHelp';
import { CumulRechargeCtrl } from './CumulRechargeCtrl';
import { type CumulRechargeData, CumulRechargeModel, GoalState } from './CumulRechargeModel';

/**
 * The tabs are hidden, yet their selected index still decides which amount is shown.
 */
const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 0, bottom: 16, parts: {
      actImg: { is: 'Picture', width: 660, height: 230 },
      labTitle: { is: 'Label', ...onPicture.title, size: 44, left: 42, top: 44, text: '每日目标' },
      labDesc: { is: 'Label', ...onPicture.body, left: 42, top: 112, width: 380, lineGap: 6 },
      lab_dayNum: { is: 'Label', ...onPicture.strong, left: 42, top: 190 },
      tabs: { is: 'BoxTabs', ...across, top: 250, visible: false },
      scroll: {
        is: 'ListBox', left: 22, right: 22, top: 258, bottom: 18, parts: {
          list: { is: 'List', rowClass: 'CumulRechargeRenderView', column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts;

/** The server's red point: a goal was reached. */
const RED = 20704;
/** Panes of this type have a picture of their own. */
const SINGLE_DAY = 18;
/**
 * Rows of the welfare config from which the picture and its position are taken.
 */
const SINGLE_DAY_ROW = 10;
const DAILY_ROW = 0;

/** One day after another, each with a reward for who buys so many diamonds on it. */
export class CumulRechargeView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  /**
   * The type only chooses the picture; the days are the same for each type.
   */
  constructor(private readonly type: number) {
    super();
  }

  override onAdded(): void {
    const { tabs } = this.ui, model = CumulRechargeModel.ins();
    // With no goal to claim by the server's red point, the icon's login red point is dropped as
    // well.
    if (!RedPointModel.ins().getServerRP(RED)) RedPointModel.ins().removeLoginRP(CumulRecharge6RmbIcon.LoginRpKey);
    this.placePicture();
    tabs.rows.replaceAll(Conf.AccDayGiftCnf.Name);
    tabs.selectedIndex = 0;
    this.addEUIEvent(tabs, 'selected', () => this.showDays());
    this.refreshOn(this.showDays, ...model.on('UI_BACK', 'REFRESH_UI'));
    // A new day can unlock the next goal, so the goals are asked for again; the answer reaches
    // showDays by way of REFRESH_UI.
    this.refreshOn(() => CumulRechargeCtrl.ins().sentGetDailyMsg(), ...GameSceneModel.ins().on('EVENT_ZERO_HOUR'), ...GameSceneModel.ins().newDay);
    model.onEv('CUMUL_LIST_ITEM_TOUCH', this.claim, this);
  }

  /**
   * DailyParam runs parallel to the names in the tabs; an index without an entry gives 0.
   */
  private get quota(): number {
    return Conf.AccDayGiftCnf.DailyParam[this.ui.tabs.selectedIndex] ?? 0;
  }

  private placePicture() {
    const { actImg } = this.ui, row = this.type === SINGLE_DAY ? SINGLE_DAY_ROW : DAILY_ROW;
    const { ActImg, Pos } = WelfareHelp.getWelfareCfgById(row) ?? {};
    actImg.visible = !!ActImg;
    actImg.source = PathUtil.getWelfareActImg(ActImg) || null;
    // The skin sets no position for the picture, so without one in the config it stays where it
    // is.
    if (Pos) [actImg.x, actImg.y] = Pos;
  }

  private showDays() {
    const { labDesc, lab_dayNum, list } = this.ui, model = CumulRechargeModel.ins(), { quota } = this, days = model.dailyTask[quota];
    // Until the daily goals have been filled in there is nothing to draw.
    if (!days) return;
    // With days 1 and 2 reached, lockDay gives 2 and the next is day 3; with none reached it is
    // day 1.
    const next = model.lockDay(quota) + 1, isToday = model.judgeCurrentDay();
    // One goal a day: if one was reached today, the next waits for tomorrow, unless something has
    // already been counted towards it.
    const canReach = ({ taskId, value }: CumulRechargeData) => taskId === next && (!isToday || value > 0);
    labDesc.runs = TextFlow(StringUtils.format(Lang.CUMUL_RACHARGE_TXT, quota));
    const taken = days.filter(({ status }) => status === GoalState.TAKEN).length;
    lab_dayNum.runs = TextFlow(StringUtils.format(Lang.ACT_CONTINUOUS_RECHARGE, taken, days.length));
    // Locked days are copies. Writing LOCKED into the model's own rows would outlast the day, and
    // sortTaskArr would drop them, as it knows no such state.
    this.fillList(list, days.map((day) => (day.status === GoalState.OPEN && !canReach(day) ? { ...day, status: GoalState.LOCKED } : day)));
  }

  private claim(_index: number, { taskId }: CumulRechargeData) {
    const model = CumulRechargeModel.ins();
    CumulRechargeCtrl.ins().sentGetDailyRewardMsg(taskId, this.quota);
    // Hides the icon at once, without waiting for the answer; if the claim fails, the controller
    // works out again whether it should show.
    if (taskId === model.rmb6Day) model.postChangeRmb6IconShow(false);
  }
}
