/*
 * Fills a tab pane with the rank rewards of the act and tab the model currently points to. The
 * request goes out through the controller, the answer is posted by the model, and the list is
 * drawn from what the model then holds.
 */
import type { Parts } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';

const DreamLandRewardTabPanSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: {
    rewardList: { is: 'List', rowClass: 'DreamLandRewardPopRend', column: { gap: 10 } },
  } },
} satisfies Parts;

/** What the places of the dreamland bring. */
export class DreamLandRewardTabPan extends BaseTabPane<typeof DreamLandRewardTabPanSkin> {
  static override skin: object = DreamLandRewardTabPanSkin;

  override onAdded(): void {
    const model = DreamLandModel.ins(), { themeact_no, tab_no } = model.curIndexInfo;
    // Observed before the request is sent, so the answer cannot arrive unheard.
    this.observe(model.postRankRewardPreview, () => TimerMgr.ins().setDelayFrame(1, this.showRewards, this, []));
    DreamLandCtrl.ins().requeseRankRewardPreview(themeact_no, tab_no);
  }

  private showRewards() {
    const { pinfo = [] } = DreamLandModel.ins().rewardpreview ?? {};
    // The place comes from the order alone: index 0 becomes rank 1, index 1 rank 2.
    EuiUtils.setListPlayRun(this.ui.rewardList, pinfo.map((rewardCnf, i) => ({ rank: i + 1, rewardCnf })));
  }
}
