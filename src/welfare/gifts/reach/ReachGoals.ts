/*
 * Shows the event's goals as a list and, below it, the last reward with its progress and button.
 * The owning window calls show again for every new record, and everything drawn is read from
 * ActDaBiaoModel at that moment. Claims go out through ActDaBiaoCtrl, and the view waits for the
 * next show to change.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { PropType } from '../../../records/PropType';
import { onInk } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { ActDaBiaoCtrl } from './ActDaBiaoCtrl';
import { ActDaBiaoModel, ReachState } from './ActDaBiaoModel';

const skin = {
  self: { is: 'Self', left: 20, right: 20, height: 530 },
  listGoal: { is: 'List', rowClass: 'ActDaBiaoItem', midX: 0, top: 0, row: { gap: 14 } },
  grpLast: {
    is: 'Ink', left: 0, right: 0, bottom: 0, height: 146, parts: {
      itemLast: { is: 'BasePropItemBig', left: 16, midY: 0 },
      labLast: { is: 'Label', ...onInk.strong, left: 154, top: 26, width: 330 },
      labProgress: { is: 'Label', ...onInk.note, left: 154, bottom: 22 },
      btnLast: { is: 'GoldButton', right: 18, midY: 0, width: 170, label: '领取' },
      imgLastGot: { is: 'Badge', right: 50, midY: 0, colour: 'green', text: '已领取' },
    },
  },
} satisfies Parts;

/**
 * Follows the goals' own numbers 1 to 3 in the same request.
 */
const LAST = 4;

/** The three goals, and the last reward for all of them. */
export class ReachGoals extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** `hero` is the name of him who comes at last. */
  show(hero: string): void {
    const { listGoal, itemLast, labLast, labProgress, btnLast, imgLastGot } = this.ui, model = ActDaBiaoModel.ins();
    const rows = model.getRewardStates(), [done, total] = model.getActProgress(rows), state = model.getFinishRewardState();
    listGoal.rows.replaceAll(rows);
    // Needs a record whose type is in the table. The window calls show only while time is left,
    // which is never so without a record.
    itemLast.data = PropType.getRewardList(Conf.DabiaoActRewardType[model.actInfo!.aType]!.FinishReward)[0];
    labLast.text = StringUtils.format(Lang.DABIAO_ALL, hero);
    // Goals that are reached but unclaimed count here, so 3 of 3 can stand beside a disabled
    // button.
    labProgress.text = StringUtils.format(Lang.DABIAO_PROGRESS, done, total);
    btnLast.visible = state !== ReachState.TAKEN;
    // While goals are open the button stays visible but disabled; when ready it is enabled with a
    // red mark; once taken the badge replaces it.
    btnLast.enabled = btnLast.red = state === ReachState.READY;
    imgLastGot.visible = state === ReachState.TAKEN;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnLast, () => {
      // The button may still look ready after the end, so the time is checked again at the tap.
      if (ActDaBiaoModel.ins().getEndTimeCdMs() <= 0) Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
      else ActDaBiaoCtrl.ins().requestGetReward(LAST);
    });
  }
}
