/*
 * Runs the chip search: it asks the server for the state, draws it, and sends draws and chest
 * claims. Replies arrive through SourceWareModel, whose two callbacks trigger the same refresh.
 * The free draws left decide the label, red dot and price of the single draw.
 */
import { Conf } from '../../framework/config/Conf';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { price } from '../../ui/cost/price';
import { ChipResearchSkin } from './ChipResearchSkin';
import { SourceResearchLogView } from './SourceResearchLogView';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const TEN = 10;

/** The player looks for chips, once or ten times, and is rewarded on the way. */
export class ChipResearchView extends BaseTabPane<typeof ChipResearchSkin> {
  static override skin: object = ChipResearchSkin;

  override onAdded(): void {
    const { btnOne, btnTen, btnRecords } = this.ui, model = SourceWareModel.ins();
    this.addTouchEvent(btnOne, () => this.draw(1));
    this.addTouchEvent(btnTen, () => this.draw(TEN));
    this.addTouchEvent(btnRecords, () => Vopen(SourceResearchLogView));
    this.refreshOn(this.refresh, model.getChipMainUiCB, model.getRewardCB);
    // Asked after the listeners are in place, so the reply finds them.
    SourceWareCtrl.ins().sendResearch();
  }

  private get free(): number {
    return SourceWareModel.ins().chipUIData?.left_freecnt ?? 0;
  }

  private refresh() {
    const { labProgress, labFree, chests, btnOne, cost1, cost10 } = this.ui, { chipUIData, progressList } = SourceWareModel.ins();
    // Before the first reply there is no data, so progress and time fall back to 0.
    const { progress_value: done = 0, free_time = 0 } = chipUIData ?? {}, { ItemNo, ItemCnt, FreeCnt } = Conf.ChipCallBase, { free } = this;
    labProgress.text = `探测进度 ${done}`;
    // Each progress step needs a row in ChipCallProgress, as its reward number is read without a
    // check.
    const boxes = progressList.map(({ progress: at, is_get }) => ({ at, rewId: Conf.ChipCallProgress[at]!.RewardNo, isTaken: !!is_get }));
    chests.show(done, boxes, ({ at }) => SourceWareCtrl.ins().sendProgress(at));
    labFree.text = free ? `免费次数 ${free}/${FreeCnt}` : '';
    btnOne.label = free ? '免费探测' : '探测1次';
    btnOne.red = free > 0;
    cost1.show(free ? [] : [price(ItemNo, ItemCnt)]);
    // Free draws do not lower this price: at 2 items a draw it is always 20.
    cost10.show([price(ItemNo, ItemCnt * TEN)]);
    this.countDown(Number(free_time));
  }

  private countDown(at: number) {
    const { labTime } = this.ui;
    labTime.visible = at > 0;
    // When the time runs out, the state is asked for again to learn of the new free draws. The
    // test of at keeps a time of 0 from asking.
    showTimeLeft(labTime, at, { words: '{0}后恢复免费次数', style: Span.MINUTES, done: () => at > 0 && SourceWareCtrl.ins().sendResearch() });
  }

  private draw(count: number) {
    const { cost1, cost10 } = this.ui;
    // The price shown is also the one checked; if something is short, no draw is sent.
    if (!(count === 1 ? cost1 : cost10).firstShort()) SourceWareCtrl.ins().sendDraw(count);
  }
}
