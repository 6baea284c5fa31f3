import type { Fits, Label, List } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { EventWin } from '../EventWin';
import { MergeCtrl } from './MergeCtrl';
import { MergeHelper } from './MergeHelper';
import { MergeModel } from './MergeModel';

/** The window of an event of merged servers. It shows its page as soon as that is there, and closes with the event. */
export abstract class MergeWinBase<S extends Fits<S> = any> extends EventWin<S> {
  static override readonly keepUnderVisible = true;
  protected readonly model = MergeModel.ins();
  protected readonly ctrl = MergeCtrl.ins();
  protected abstract readonly type: number;
  /** The lists that have come in. */
  private readonly filled = new Set<List>();

  /** How the event looks; nothing is drawn before that is known. */
  get cfg() {
    return this.model.getCfg(this.type);
  }

  get actNo(): number {
    return this.model.actNo;
  }

  get tabNo(): number {
    return MergeHelper.getActInfo(this.type)?.tab_no ?? 0;
  }

  get viewInfo(): { actNo: number; tabNo: number } {
    return { actNo: this.actNo, tabNo: this.tabNo };
  }

  override initUI(): void {
    super.initUI();
    const { postTabs } = this.model, scene = GameSceneModel.ins();
    this.refreshOn(this.getData, postTabs, ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'), ...RoleModel.ins().on('CHONGZHI'));
    this.observe(postTabs, this.showLeft);
  }

  override open(..._args: unknown[]): void {
    super.open();
    if (!this.tabNo) this.endCountCB();
  }

  getData(): void {
    this.ctrl.requestPage(this.type);
  }

  override everyCountCB(left: number): void {
    const label = this.part<Label>('labTime');
    if (label) label.runs = TextFlow(StringUtils.format(Lang.ACTIVE_LEFT_TIME2, DateUtils.getFormatBySecond(left, Span.PADDED_UNITS)));
  }

  override endCountCB(): void {
    Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
    this.closeSelf();
  }

  /** Ground, banner, rules and time; false while they are on their way. */
  protected showFrame(): boolean {
    const { cfg } = this;
    if (!cfg) return false;
    this.bgSource = PathUtil.mergeImg(cfg.bg, false);
    this.bannerSource = PathUtil.mergeImg(cfg.banner);
    this.showLeft();
    return true;
  }

  private showLeft() {
    this.leftTime = this.model.getActLeft(this.type);
  }

  /** The first time the rows come in one after another. */
  protected fillList<T>(list: List<T>, rows: readonly T[], comesIn = !this.filled.has(list)): void {
    EuiUtils.setListPlayRun(list, rows, comesIn);
    this.filled.add(list);
  }
}
