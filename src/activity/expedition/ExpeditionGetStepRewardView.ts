/*
 * Shows the reward for one number of waves, with a button to take it during the battle. `open`
 * receives the row, fills the window from it and the model, and keeps it for the button, whose
 * request goes through `ExpeditionCtrl`.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { onPaper } from '../../ui/kit/look';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionGetRewardType } from './ExpeditionGetRewardType';
import { ExpeditionModel, type StepReward } from './ExpeditionModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 440, title: '累计奖励', parts: {
      labStep: { is: 'Label', ...onPaper.body, midX: 0, top: 84 },
      list: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, top: 140, row: { gap: 40 } },
      btnTake: { is: 'GoldButton', midX: 0, bottom: 34, label: '领 取' },
    },
  },
} satisfies Parts;

/** What a number of waves brings; it can be taken while the battle goes on. */
export class ExpeditionGetStepRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Unset until `open`; the handler reads it at the moment of the tap, so it can be registered
   * once in `initUI`.
   */
  private row!: StepReward;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnTake, () => {
      ExpeditionCtrl.ins().sendGetStepReward(this.row.step, ExpeditionGetRewardType.Fightting);
      // Closes without waiting for the answer, which goes to the controller and not to this
      // window.
      this.closeSelf();
    });
  }

  override open(row: StepReward): void {
    super.open();
    const model = ExpeditionModel.ins(), { labStep, list, btnTake } = this.ui;
    this.row = row;
    labStep.runs = TextFlow(StringUtils.format(Lang.EXPEDITION_STEP_FAR, row.step, model.sumStep));
    list.rows.replaceAll(PropType.getRewardList(row.reward_no));
    // For a reward at wave 20, a `sumStep` of 18 leaves the button disabled and 20 enables it,
    // provided `is_get` is still 0.
    btnTake.enabled = model.checkCanGetReward(row);
  }
}
