/*
 * Shows three things over an expedition battle: the current wave, whether the helper's buff is
 * active, and the next step reward. ExpeditionFightUIView calls initView right after adding the
 * widget and hands updateView to refreshOn together with two model events. Both methods read
 * ExpeditionModel afresh, and the widget has no fields of its own for that data.
 */
import { type Parts, Widget } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { full, onInk } from '../../../ui/kit/look';
import { ExpeditionModel } from '../ExpeditionModel';

const ExpeditionFightTipsComSkin = {
  self: { is: 'Self', width: 470, height: 104 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip', alpha: 0.86 },
  labWave: { is: 'Label', ...onInk.heading, size: 26, left: 20, top: 10 },
  labHelp: { is: 'Label', ...onInk.note, size: 20, left: 20, top: 46 },
  labBuff: { is: 'Label', ...onInk.note, size: 18, left: 20, width: 300, bottom: 10 },
  imgReward: { is: 'BasePropItem', right: 40, top: 4, scale: 0.66 },
  imgRed: { is: 'RedDot', right: 30, top: 0, visible: false },
  labReward: { is: 'Label', ...onInk.note, size: 18, right: 12, bottom: 6 },
} satisfies Parts;

/** In the battle: the wave, who helps, and the reward that comes next. */
export class ExpeditionFightTipsCom extends Widget<typeof ExpeditionFightTipsComSkin> {
  static override skin: object = ExpeditionFightTipsComSkin;

  /**
   * Called once, when the battle's interface is built, and not on the events, so these two labels
   * keep the buff state of that moment.
   */
  initView(): void {
    const { labHelp, labBuff } = this.ui, { buffActStatus, buffDesc } = ExpeditionModel.ins();
    const [state, colour] = buffActStatus
      ? [Lang.ACTIVE_STATE_DONE, ColorUtil.DARK_COMMON_GREEN] : [Lang.ACTIVE_STATE_NEVER, ColorUtil.DARK_COMMON_RED];
    labHelp.runs = TextFlow(`${Lang.EXPEDITION_HELP_ADD}|C=${colour}&T= ${state}|`);
    labBuff.runs = TextFlow(buffDesc);
  }

  updateView(): void {
    const { labWave, imgReward, imgRed, labReward } = this.ui, model = ExpeditionModel.ins(), row = model.getShowStepRewardData;
    const wave = StringUtils.format(Lang.CAMPENDLESS_PROGRESS_WAVE, model.curStep);
    labWave.runs = StringUtils.parseNumColorTextFlow(wave, onInk.strong.colour);
    // The visibilities are set before the early return, so when no reward is left its picture,
    // label and red dot all go away too.
    imgReward.visible = labReward.visible = !!row;
    imgRed.visible = !!row && model.checkCanGetReward(row);
    if (!row) return;
    // Only the first entry of the reward list is shown; the click hands the whole row to the view
    // it opens.
    [imgReward.data] = PropType.getRewardList(row.reward_no);
    imgReward.setClickEvent(() => void Vopen('ExpeditionGetStepRewardView', row));
    labReward.runs = TextFlow(StringUtils.format(Lang.EXPEDITION_STEP_REWARD, row.step));
  }
}
