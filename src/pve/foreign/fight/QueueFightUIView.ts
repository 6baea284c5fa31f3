import { FightUIView } from '../../../battle/view/hud/FightUIView';
import { FH } from '../FH';

/** Around the teams of the foreign land: the way that the player has come says what can be skipped. */
export class QueueFightUIView extends FightUIView {
  protected override checkBtnShipStatues(): void {
    super.checkBtnShipStatues();
    Object.assign(this.ui.btnSkip, { visible: true, greyed: false });
  }

  protected override checkCanSkipFight(): boolean {
    return FH.checkCanSkip();
  }
}
