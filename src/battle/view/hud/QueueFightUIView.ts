import { FH } from '../../../pve/foreign/FH';
import { FightUIView } from './FightUIView';

/** In the foreign land the way that the player has come says what can be skipped. */
const FOREIGN = [57, 58];

/** Around several battles that follow one another. */
export class QueueFightUIView extends FightUIView {
  private get isForeign(): boolean {
    return FOREIGN.includes(this._fightView.getFightType());
  }

  protected override checkBtnShipStatues(): void {
    super.checkBtnShipStatues();
    if (this.isForeign) Object.assign(this.ui.btnSkip, { visible: true, greyed: false });
  }

  protected override checkCanSkipFight(): boolean {
    if (!this.isForeign) return super.checkCanSkipFight();
    return FH.checkCanSkip();
  }
}
