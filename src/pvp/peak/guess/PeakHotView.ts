/*
 * Shows the total heat and how far it is on the way to the next reward. The total comes from
 * `open` and later from `postPlayerHot`, the tasks from `postHot`; either one redraws the window
 * through `refView`, which needs both.
 */
import type { platform_war } from '../../../../build/types/messages';
import { clamp, type Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PropType } from '../../../records/PropType';
import { across, onPaper } from '../../../ui/kit/look';
import { PeakWinBase } from '../PeakWinBase';

const COLD = 2;
/**
 * Spread into the parts that describe the next step, so that they vanish together in the state
 * `full`, where `lblFull` appears instead.
 */
const next = { in: { full: { visible: false } } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, parts: {
      lbl1: { is: 'Label', ...onPaper.heading, midX: 0, top: 92 },
      bar: { is: 'Bar', ...across, top: 150, colour: 'red', ...next },
      lbl2: { is: 'Label', ...onPaper.body, midX: 0, top: 192, ...next },
      list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 262, row: { gap: 20 }, ...next },
      lblNote: { is: 'Label', ...onPaper.note, midX: 0, bottom: 40, text: '热度达标后，全员可领奖励', ...next },
      lblFull: { is: 'Label', ...onPaper.strong, midX: 0, midY: 20, text: '热度已满，全部奖励均已达成', visible: false, in: { full: { visible: true } } },
    },
  },
} satisfies Parts<'full'>;

/** How hot the season is, and what the next step of it brings to all. */
export class PeakHotView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'peak_tit8_png';
  private total = 0;
  private tasks: readonly platform_war.HeatTask[] | undefined;

  override initUI(): void {
    super.initUI();
    this.hideBtnClose();
    this.observe(this.model.postHot, (tasks = []) => {
      this.tasks = tasks;
      this.refView();
    });
    this.observe(this.model.postPlayerHot, ({ sum }) => this.showTotal(sum));
  }

  override open(total: number): void {
    super.open();
    this.showTotal(total);
    this.ctrl.sendHot();
  }

  private showTotal(total: number) {
    this.total = total;
    this.ui.lbl1.text = StringUtils.format(Lang.PLATFORM_PEAK49, total);
    this.refView();
  }

  private refView() {
    const { tasks, ui: { bar, lbl2, list } } = this, all = Conf.PlatformWarHeatTask;
    // The total is known at once, the tasks only after the answer to `sendHot`; until then only
    // the heading can be filled.
    if (!tasks) return;
    // The lowest task still cold is the next step. If there is none, the window goes to `full` and
    // the bar is left as it was.
    const task = tasks.toSorted((a, b) => a.task_no - b.task_no).find(({ task_state }) => task_state === COLD);
    this.state = task ? '' : 'full';
    if (!task) return;
    const { HeatVal, RewardNo } = all[task.task_no]!, from = all[task.task_no - 1]?.HeatVal ?? 0;
    // The bar covers only the present step. With steps at 1000 and 3000 and a total of 2500, the
    // span is 2000 and the progress 1500. The first step has no predecessor and starts from 0;
    // `clamp` holds a total outside the step at its ends.
    const span = HeatVal - from, progress = clamp(this.total - from, 0, span);
    Object.assign(bar, { max: span, value: progress });
    lbl2.text = StringUtils.format(Lang.PLATFORM_PEAK50, span, progress, span);
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
  }
}
