/*
 * Shows the first-win reward of one step, in a row whose data is nothing but the step number. The
 * props come from the config, the state from the trial's model. A new number fills the row and
 * sets its state, while the model's events set the state alone, so a tap on the button changes the
 * row only when the model reports it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialModel } from './EndLessTrialModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 128 },
  imgBack: rowBack,
  labStep: { is: 'Label', ...onPaper.heading, left: 22, midY: 0 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 176, midY: 0, row: { gap: 14 } },
  btnGet: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '领取', red: true },
  labWait: { is: 'Label', ...onPaper.note, right: 46, midY: 0, text: '未达成' },
  imgTaken: { is: 'Badge', colour: 'green', right: 40, midY: 0, text: '已领取' },
} satisfies Parts;

/** The reward of a step. They are taken in their order. */
export class EndLessTrialRewardDesItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => EndLessTrialCtrl.ins().reqFirRward(this.data));
    this.refreshOn(this.showState, ...EndLessTrialModel.ins().on('FIRST_REW_INFO', 'VIEW_INFO'));
  }

  protected override dataChanged(): void {
    const { labStep, list } = this.ui;
    labStep.text = StringUtils.format(Lang.CAMPAIGN_LEVEL, this.data);
    list.rows.replaceAll(PropType.getRewardList(Conf.EndlessFightStepCnf[this.data]?.RewardBig ?? 0));
    this.showState();
  }

  private showState() {
    const { btnGet, labWait, imgTaken } = this.ui, model = EndLessTrialModel.ins(), { takedReward = [], rewardStep } = model.allInfo;
    // A rewardStep of 0 means that nothing is left to take, so the row counts as taken even if
    // takedReward lacks it. Undefined is not 0: before the info is there, the row shows the
    // waiting label.
    imgTaken.visible = takedReward.includes(this.data) || rewardStep === 0;
    // With rewardStep 20 and a reward ready, row 20 gets the button and row 30 the waiting label.
    // The three marks exclude one another.
    btnGet.visible = !imgTaken.visible && model.hasFirstReward && rewardStep === this.data;
    labWait.visible = !imgTaken.visible && !btnGet.visible;
  }
}
