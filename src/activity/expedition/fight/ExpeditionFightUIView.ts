import { EndlessFightUIView } from '../../../pve/endless/fight/EndlessFightUIView';
import { ExpeditionModel } from '../ExpeditionModel';
import { ExpeditionFightTipsCom } from './ExpeditionFightTipsCom';

const BELOW_MAGIC = 206;

/** Around the field of an expedition: also its wave, who helps, and the next reward. */
export class ExpeditionFightUIView extends EndlessFightUIView {
  override initUI(): void {
    super.initUI();
    const tips = this.add(Object.assign(new ExpeditionFightTipsCom(), { midX: 0, top: BELOW_MAGIC }));
    tips.initView();
    this.refreshOn(() => tips.updateView(), ...ExpeditionModel.ins().on('EXPEDITION_FIGHT_FINISH', 'EVENT_REFRESH_STEP_REWARD'));
  }
}
