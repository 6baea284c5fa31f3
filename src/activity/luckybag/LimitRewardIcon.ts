/*
 * Draws the extra reward for opened bags from limitReward in the treasure's model. Everything
 * happens in updateView, which has to be called after the goal changes: it hides the icon, shows
 * progress, or arms the tap that claims the reward.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { RewardHelp } from '../../records/RewardHelp';
import { colours, onPicture } from '../../ui/kit/look';
import { ThemeTreausreCtrl } from './ThemeTreausreCtrl';
import { ThemeTreausreModel } from './ThemeTreausreModel';

const READY = 1;
const TAKEN = 2;

const skin = {
  self: { is: 'Self', width: 150, height: 164 },
  icon: { is: 'BasePropItem', midX: 0, top: 8 },
  labCount: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 10 },
  imgRed: { is: 'RedDot', right: 18, top: 0 },
} satisfies Parts;

/** What many opened bags bring besides: a tap takes it once it is reached, and tells what it is before. */
export class LimitRewardIcon extends BaseView<typeof skin> {
  static override skin: object = skin;

  updateView(): void {
    const { icon, labCount, imgRed } = this.ui, goal = ThemeTreausreModel.ins().limitReward;
    this.visible = !!goal && goal.state !== TAKEN;
    // Stops before the goal is unpacked, since it may be undefined here.
    if (!goal || !this.visible) return;
    const { opened, need, state, rinfo } = goal, [item] = RewardHelp.allRewardInfo(rinfo), isReady = state === READY;
    icon.data = item;
    // The handler is set anew at each update, so null takes away a claim left from an earlier
    // state.
    icon.setClickEvent(isReady ? () => ThemeTreausreCtrl.ins().requestLimitRewardGet() : null);
    imgRed.visible = isReady;
    // Progress is capped at the goal: 35 opened of 30 needed reads as 30 of 30.
    labCount.runs = TextFlow(StringUtils.format(Lang.LUCKYBAG_LIMIT_REWARD_PRO, colours.ink.good, Math.min(opened, need), need));
  }
}
