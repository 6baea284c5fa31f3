import type { Fits, Label, Picture } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { BaseTabVSPanel } from '../../ui/tab/BaseTabVSPanel';
import { ThemeActHelper, type ThemeCtrl } from './ThemeActHelper';
import type { TabRow, ThemeActivityBaseModel, ViewRow } from './ThemeActivityBaseModel';

const MAIN_WINDOWS = ['ThemeActivityView', 'ThemeActivityView2'];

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
  protected readonly _model: ThemeActivityBaseModel;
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
    this.addEUIEvent(Vmgr, 'close', ({ data }) => {
      if (MAIN_WINDOWS.includes((data as ViewClass).name)) ThemeActHelper.setOpenActTabInfo(this.tabInfo);
    });
    this.addEventListens();
    this._model.setViewTabInfo(this.tabInfo);
  }

  /** The place to listen to models. */
  protected addEventListens(): void {}

  /** How many milliseconds it still runs. */
  getEndTimeCdMs(): number {
    return 0;
  }

  /** Counts down on its label, if it has one. */
  updateTime(): void {
    const label = this.part<Label>('labCountDown');
    if (!label) return;
    const left = this.getEndTimeCdMs();
    this.timeDownCtrl ??= new TimeDownController(label);
    this.timeDownCtrl.stop();
    if (left > 0) this.timeDownCtrl.start(left, showLeft, this.timeCompleteFun, this);
    else label.text = '';
  }

  protected timeCompleteFun(): void {
    this.timeDownCtrl?.stop();
  }

  setActTitleImg(): void {
    const image = this.part<Picture>('actImg');
    if (image && this.cfg?.ActImg) image.source = `ui2/themeBg/${this.cfg.ActImg}.png`;
  }

  sentViewUiMsg(): void {
    this._ctrl.sentThemeViewUiMsg(this.themeId, this.tab_no, this.type);
  }
}

function showLeft(label: Label, msLeft: number) {
  label.text = DateUtils.getFormatBySecond(msLeft / 1000, 5);
}
