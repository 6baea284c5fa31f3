/*
 * Shows one ranking at a time and lets the player switch between those that are open. The chosen
 * kind is an index; the board id, the activity type, the looks, the help and the red point are all
 * looked up by it. A change of kind first draws what the models already hold and then asks the
 * server, and the MAINUI and RANKUI events of LimitRankModel redraw the steps and the places. The
 * view also writes its board and type into that model, where the rows read them. When the
 * countdown runs out, the pane turns to its settled state.
 */
import type { LimitRankConditionRewardConfig, LimitRankConfig } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { RedPointModel } from '../../role/RedPointModel';
import { BlueButton } from '../../ui/kit/BlueButton';
import { GreenButton } from '../../ui/kit/GreenButton';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { type ActivityChange, ActivityStatus, LimitActivateModel } from '../limited/LimitActivateModel';
import { OSHelpIds, OSLimitActTypes, OSLimitRankIds, OSRankFuncIds, OSRankTypes, OSRedNos } from '../rankKinds';
import { LimitRankCtrl } from './LimitRankCtrl';
import { LimitRankModel, RankKind } from './LimitRankModel';
import { leftUntilTurn, rankLooks, showRankTime } from './rankLooks';
import { TowerRwRankSkin } from './TowerRwRankSkin';
import type { RankPlace } from './towerRwRankItemRender';
import type { RankTab } from './TowerRwRankTabItem';

/** The rankings of a server's first weeks: what points and places bring, and who has won in the end. */
export class TowerRwRankView extends BaseTabPane<typeof TowerRwRankSkin> {
  static override skin: object = TowerRwRankSkin;
  /**
   * Index into the parallel OS tables, rankLooks and Lang.TOWERRANK_SCORE, so all of these must
   * keep the same order.
   */
  private rankType = 0;
  /** The next step, while it is not taken. */
  private _data: (LimitRankConfig & { task: number }) | null = null;
  /** The places come in one after another after each change of kind. */
  private _isOpen = false;

  override onAdded(kind?: number): void {
    const { tabs, btnGet, btnRank, btnRule, btnShow } = this.ui, model = LimitRankModel.ins();
    this.addEUIEvent(tabs, 'selected', () => this.onTabTouch());
    this.addTouchEvent(btnGet, () => this.onBtnGet());
    this.addTouchEvent(btnRank, () => Vopen('TowerRwRankListPopView', this.rankType));
    this.addTouchEvent(btnRule, () => OpenHelp(OSHelpIds[this.rankType]!));
    this.addTouchEvent(btnShow, () => Vopen('TowerRwRankActShowView', this.rankType));
    // Without a kind from the caller the first running ranking is opened, else the first open one,
    // else kind 0.
    const shown = this.getTabDatas(), running = shown.find(({ status }) => status === ActivityStatus.RUNNING) ?? shown[0];
    // Kind 0 is a real ranking, so only a missing value may fall through; with || a caller's 0
    // would be replaced by the running one.
    this.rankType = kind ?? running?.rankType ?? 0;
    // The tabs find their selected index by rankType, so it has to be set before this.
    this.fillTabs();
    this.updateType();
    model.onEv('MAINUI', this.updateUI, this);
    model.onEv('RANKUI', this.updateRanks, this);
    this.observe(RedPointModel.ins().postServerRPUpdate, this.updateRed);
    LimitActivateModel.ins().onEv('LIMIT_ACTIVE_UPDATE', this.activityChanged, this);
  }

  /** Asks for the ranking alone. */
  requestRankUI(): void {
    LimitRankCtrl.ins().limitRankUI(this.board);
  }

  /**
   * Key for the server's side: requests, rankInfo and taken go by it. Conf tables and the activity
   * go by the type below, and the two must not be mixed up.
   */
  private get board() {
    return OSLimitRankIds[this.rankType]!;
  }

  private get type() {
    return OSLimitActTypes[this.rankType]!;
  }

  private request() {
    LimitRankCtrl.ins().limitRankMainUI(this.board);
    this.requestRankUI();
  }

  /** Those that the player has reached, whether they run or not. */
  private getTabDatas(): RankTab[] {
    // A ranking whose activity is unknown counts as over.
    const statusOf = (kind: number) => LimitActivateModel.ins().getLimitActiveInfo(OSLimitActTypes[kind]!)?.status ?? ActivityStatus.OVER;
    return OSRankTypes.filter((kind) => ActivateUtils.checkIsOpen(OSRankFuncIds[kind]!, false, false))
      .map((rankType) => ({ rankType, status: statusOf(rankType) }));
  }

  private onTabTouch() {
    const { tabs, scroll } = this.ui, kind = tabs.selectedItem?.rankType;
    // Nothing selected or the same kind again changes nothing, which spares a needless reset of
    // the scroll and another pair of requests.
    if (kind === undefined || kind === this.rankType) return;
    this.rankType = kind;
    EuiUtils.stopTo0(scroll);
    this.updateType();
  }

  private updateType() {
    const { imgBg, labName } = this.ui, { name, ground } = rankLooks[this.rankType]!, model = LimitRankModel.ins();
    // Must be set before showAll, whose first filling of the places uses it up.
    this._isOpen = true;
    // Rows take their wording and their jump from model.type, so both fields have to be right
    // before the lists are filled.
    model.currentId = this.board;
    model.type = this.type;
    imgBg.source = ground;
    labName.text = name;
    this.showAll();
    this.request();
  }

  /** One of the rankings has begun or ended. */
  private activityChanged(change?: ActivityChange) {
    // The tabs carry the status of every ranking, so they are refilled whichever one changed; the
    // rest is redrawn only for the shown type, or when no change is named.
    this.fillTabs();
    if (change && change.type !== this.type) return;
    this.showAll();
    this.requestRankUI();
  }

  private fillTabs() {
    const { tabs } = this.ui, kinds = this.getTabDatas();
    tabs.rows.replaceAll(kinds);
    tabs.selectedIndex = kinds.findIndex(({ rankType }) => rankType === this.rankType);
  }

  private showAll() {
    const isRunning = LimitActivateModel.ins().getLimitActiveInfo(this.type)?.status === ActivityStatus.RUNNING;
    // Out of the layout as well as invisible, so that the button leaves no gap. It is there only
    // while the ranking runs, and not for the tower.
    this.ui.btnShow.visible = this.ui.btnShow.inLayout = this.rankType !== RankKind.TOWER && isRunning;
    this.refreshLeftTime();
    this.updateUI();
    this.updateRanks();
    this.updateRed();
  }

  private refreshLeftTime() {
    const words = { announced: Lang.TOWER_LIMIT_ACTIVE_FORESHOW2, running: Lang.TOWER_LIMIT_ACTIVE_OPEN2 };
    // When the countdown ends, both parts that depend on being over are drawn again: the state of
    // the pane and the rows with their winners.
    showRankTime(this.ui.labTime, this.type, words, () => {
      this.updateUI();
      this.updateConditionReward();
    });
    // Below 0 the turn has passed but the known status has not followed: with an end at 1000 and a
    // server time of 1003 it is -3. A settled activity gives exactly 0 and asks for nothing.
    if (leftUntilTurn(this.type) < 0) this.requestRankUI();
  }

  private updateRanks() {
    this.updateConditionReward();
    this.setRankInfo();
  }

  /** The next step of points: first those that are not taken. */
  private updateUI() {
    // An announced ranking counts down to its start and so is not over; 0 stands for settled or
    // just ending.
    const { labStep, listStep, btnGet, imgAll } = this.ui, { type, board } = this, isOver = leftUntilTurn(type) <= 0;
    this.state = isOver ? 'over' : '';
    if (isOver) return;
    const taken = LimitRankModel.ins().taken[board] ?? [];
    // Number-like keys come out in ascending order, so the steps need no sorting.
    const rows: [string, LimitRankConfig][] = Object.entries(Conf.LimitRankConfig[type] ?? {});
    const steps = rows.map(([task, row]) => ({ task: Number(task), ...row }));
    // Gaps are filled first: of steps 1, 2, 3 with 1 and 3 taken the next is 2. With all taken
    // there is no next, and the label keeps showing step 3 beside the picture for all done.
    const next = steps.find(({ task }) => !taken.includes(task)) ?? null, shown = next ?? steps.at(-1);
    const isNew = next?.task !== this._data?.task;
    this._data = next;
    this.ui.grpStep.visible = steps.length > 0;
    listStep.visible = btnGet.visible = !!next;
    imgAll.visible = !next;
    if (next && (isNew || !listStep.rows.length)) EuiUtils.setListPlayRun(listStep, PropType.getFirstRewardList(next.RewardNo));
    if (shown) labStep.runs = TextFlow(StringUtils.format(Lang[`TOWERRANKLABEL${type}` as 'TOWERRANKLABEL27'], shown.Condition));
    this.updateBtnGet();
  }

  /**
   * The step comes with one event and the score with another, so either may be there first; a
   * missing score counts as 0. A score equal to the condition is enough.
   */
  private get isReached() {
    return !!this._data && (LimitRankModel.ins().rankInfo[this.board]?.selfInfo.Score ?? 0) >= this._data.Condition;
  }

  /**
   * Called after a change of step and after a change of score, since either can turn the button
   * from going there into taking the reward.
   */
  private updateBtnGet() {
    const { btnGet } = this.ui, { isReached } = this;
    btnGet.skin = isReached ? GreenButton.skin : BlueButton.skin;
    btnGet.label = isReached ? Lang.PICK : Lang.GOBTN;
    this.updateRed();
  }

  private updateRed() {
    this.ui.btnGet.red = RedPointModel.ins().getServerRP(OSRedNos[this.rankType]!);
  }

  /**
   * Follows the same isReached as the label, so a tap does what the button says: it takes the
   * reward of the step or leads to where points are earned.
   */
  private onBtnGet() {
    if (!this._data) return;
    if (this.isReached) LimitRankCtrl.ins().limitRankReward(this.board, this._data.task);
    else LimitRankModel.ins().openServerRankJump(this.rankType);
  }

  private setRankInfo() {
    const { labScore, labRank } = this.ui, { selfInfo } = LimitRankModel.ins().rankInfo[this.board] ?? {};
    // Before any ranking has arrived both are 0, and rank 0 reads as not listed, in white; rank 3
    // would be a green 3.
    const { Score = 0, Rank = 0 } = selfInfo ?? {}, { DARK_COMMON_GREEN: green, DARK_COMMON_WHITE: white } = ColorUtil;
    labScore.runs = TextFlow(StringUtils.format(Lang.TOWERRANK_SCORE[this.rankType]!, `|C=${green}&T=${Score}|`));
    labRank.runs = TextFlow(`${Lang.MY_RANK}|C=${Rank ? green : white}&T=${Rank || Lang.NOT_LISTED}|`);
    this.updateBtnGet();
  }

  private updateConditionReward() {
    const { board, type, ui: { list } } = this, isOver = leftUntilTurn(type) <= 0;
    const { roleInfo = [] } = LimitRankModel.ins().rankInfo[board] ?? {};
    const places: LimitRankConditionRewardConfig[] = Object.values(Conf.LimitRankConditionRewardConfig[type] ?? {});
    // A row for places 4 to 10 is given the player on place 4, or undefined if nobody stands
    // there; the row itself decides whether to show him.
    const rows = places.map((row): RankPlace => ({ row, role: roleInfo.find(({ Rank }) => Rank === row.RankMin), isOver }));
    EuiUtils.setListPlayRun(list, rows, this._isOpen);
    // Only the first filling after a change of kind is played; answers that come later replace the
    // rows without it.
    this._isOpen = false;
  }
}
