import type { Fits, Label, Picture, Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { Banner } from '../../ui/kit/Banner';
import { CommonMoneyBarEvent } from '../../ui/money/CommonMoneyBarEvent';
import { BaseTabVSPanel } from '../../ui/tab/BaseTabVSPanel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ThemeActHelper, type ThemeCtrl, type ThemeModel } from './ThemeActHelper';
import type { TabRow, ViewRow } from './ThemeActivityBaseModel';
import type { ThemeActivityView } from './ThemeActivityView';

/** The activity whose share button events show. */
const SHARED = 130;

/** The panel of a tab of a theme event. It asks for its data through the controller of its family. */
export class ThemeActBase<S extends Fits<S> = any> extends BaseTabVSPanel<S> {
  readonly actType: number;
  /** The number of the event. */
  readonly themeId: number;
  readonly type: number;
  readonly subType: number;
  readonly tab_no: number;
  /** How the activity looks. */
  readonly cfg: ViewRow | undefined;
  protected readonly _ctrl: ThemeCtrl;
  protected readonly _model: ThemeModel;
  private timeDownCtrl: TimeDownController | null = null;

  constructor(readonly tabInfo: TabRow) {
    super();
    const { act_type, actsub_type, tab_no } = tabInfo;
    ThemeActHelper.setOpenActTabInfo(tabInfo);
    this.actType = ThemeActHelper.getActType(act_type);
    this._ctrl = ThemeActHelper.getCtrl(this.actType)!;
    this._model = this._ctrl.getModel();
    this.themeId = this._model.getThemetId();
    this.type = act_type;
    this.subType = actsub_type;
    this.tab_no = tab_no;
    this.cfg = this._model.getThemeActivityViewByType(act_type, actsub_type);
  }

  override onAdded(...args: unknown[]): void {
    super.onAdded(...args);
    ThemeActHelper.setOpenActTabInfo(this.tabInfo);
    const rules = this.cfg?.HelpId ?? 0;
    // Panels with a button of their own open their rules themselves.
    if (!this.part('btnHelp')) this.mainView?.ui.comTopView.setHelpId(Conf.RuleData[rules] ? rules : 0);
    this.addEventListens();
    this._model.setViewTabInfo(this.tabInfo);
    // Limits and days begin anew.
    for (const event of ['EVENT_ZERO_HOUR', 'NEW_DAY'] as const) GameSceneModel.ins().onEv(event, this.renew, this);
  }

  /** Asks anew for what it shows. */
  renew(): void {
    if (this.getEndTimeCdMs() > 0) this.sentViewUiMsg();
  }

  /** The window that it is shown in. */
  protected get mainView(): ThemeActivityView | undefined {
    return Vmgr.getView(this._model.getActivityView()) as ThemeActivityView | undefined;
  }

  /** The place to listen to models. */
  protected addEventListens(): void {}

  /** The coins of the activity stand in the bar above; a tap there says where to get more. */
  protected showMoney(money: number): void {
    const bar = this.mainView?.ui.comTopView.comMoneyBar;
    if (!bar) return;
    bar.initMoneyTypes([money, MoneyType.RealYuanBao], [money]);
    this.addEUIEvent(bar, CommonMoneyBarEvent.CLICK_ADD_MONEY, ({ data }) => Vopen('ItemGetWayView', CmnBuyView.getVirtualName(data)));
  }

  /** How many milliseconds it still runs, as its last data said. */
  getEndTimeCdMs(): number {
    return GameSceneModel.ins().getLeftTime(this._model.endOf(this.tab_no)) * 1000;
  }

  /** Counts down on its label, if it has one. */
  updateTime(): void {
    const label = this.part<Label>('labCountDown'), left = this.getEndTimeCdMs(), banner = this.part('actImg');
    if (banner instanceof Banner) banner.until(left > 0 ? GameSceneModel.ins().serverTime + left / 1000 : 0, () => this.timeCompleteFun());
    if (!label) return;
    this.timeDownCtrl ??= new TimeDownController(label);
    this.timeDownCtrl.stop();
    if (left > 0) this.timeDownCtrl.start(left, showLeft, this.timeCompleteFun, this);
    else label.text = '';
  }

  protected timeCompleteFun(): void {
    this.timeDownCtrl?.stop();
  }

  setActTitleImg(): void {
    const image = this.part<Picture | Banner>('actImg'), name = ThemeActHelper.pictureName(this.cfg?.ActImg);
    if (image instanceof Banner) image.title = this.cfg?.Name ?? '';
    if (image && name) image.source = `ui2/themeBg/${name}.png`;
  }

  /** Nobody sees the button where there is nothing to share. */
  setShareConnectBtn(): void {
    const button = this.part<Visual>('btnShareConnect'), share_index = call('ShareConnectHelper.checkThemeIsShow', SHARED);
    if (button) Object.assign(button, { visible: !!share_index, data: share_index && { type: 'ThemeAct', share_index } });
  }

  /** After windows that change its data: `this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose)`. */
  onRefreshToViewClose(): void {
    if (Vmgr.getTop()?.name === this._model.getActivityView()) this.sentViewUiMsg();
  }

  sentViewUiMsg(): void {
    this._ctrl.sentThemeViewUiMsg(this.themeId, this.tab_no, this.type);
  }
}

function showLeft(label: Label, msLeft: number) {
  label.text = DateUtils.getFormatBySecond(msLeft / 1000, Span.PADDED_UNITS);
}
