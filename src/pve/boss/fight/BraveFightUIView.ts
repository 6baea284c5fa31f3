import { FightUIView } from '../../../battle/view/hud/FightUIView';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';

/** Around a battle of the brave: the damage is what counts, so it is told from the first moment. */
export class BraveFightUIView extends FightUIView {
  override init(): void {
    super.init();
    const { hurtLabGroup, imgHurt } = this.ui;
    hurtLabGroup.visible = true;
    DisplayUtils.setVisibleAndLayout(imgHurt, true);
    this.showBossHurt(0);
  }

  override onDamageChange(total: number): void {
    this.showBossHurt(total);
  }
}
