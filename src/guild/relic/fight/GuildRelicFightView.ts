import { Vclose } from '../../../framework/view/ViewMgr';
import { FightView } from '../../../battle/view/FightView';

/** A battle for the relic of a guild. Behind other screens it ends without a word: the war goes on. */
export class GuildRelicFightView extends FightView {
  static override readonly fightType = 12;

  protected override openResultView(): void {
    if (this.isCutOut) Vclose(this);
    else super.openResultView();
  }
}
