import type { battle } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { ArrayView } from '../../hero/formation/ArrayView';
import { AbattoirCtrl } from './AbattoirCtrl';
import { LEAGUE_FIGHT } from './AbattoirModel';

const WATCHED = 1;

/** The line-up against an opponent of the league, or the one that defends the player's cups. */
export class AbattoirArrayView extends ArrayView {
  /** The view of the battle closes it, once it is there. */
  override dealFight(): void {
    const lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos })), assistId = this.getAssistId(), { fightType } = this;
    if (!this.isArena) return this.attack(lineup, assistId);
    FightCtrl.ins().arenaDefauceFormation(DEFENCE, fightType, lineup, assistId);
    FightModel.ins().clearArrayData(fightType);
    this.closeSelf();
  }

  protected attack(lineup: battle.unit[], assistId?: number): void {
    const { pos, uid } = FightCtrl.ins().getParams(LEAGUE_FIGHT)![0];
    AbattoirCtrl.ins().sendChallenge(WATCHED, pos, uid, lineup, assistId);
  }
}
