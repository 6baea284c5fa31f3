import { Lang } from '../../../framework/config/Lang';
import { Toast } from '../../../ui/toast/Toast';
import { FightUIView } from '../../../battle/view/hud/FightUIView';

/** Around a battle of the fate temple: it is skipped only where it has been won well before. */
export class FateTempleFightUIView extends FightUIView {
  canSkip = true;

  protected override checkCanSkipFight(): boolean {
    if (this.canSkip) return super.checkCanSkipFight();
    Toast.popTip(Lang.FATETEMPLE_SKIP_TIP);
    return false;
  }
}
