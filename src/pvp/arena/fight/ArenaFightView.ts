import { feature } from '../../../framework/event/features';
import { Vclose } from '../../../framework/view/ViewMgr';
import { tell } from '../../../battle/flow/pieces';
import type { BattleRecord } from '../../../battle/sim/record/FightRecord';
import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A battle for a place in the arena, which shows the result itself: it must know whether the player looks. */
export class ArenaFightView extends PVEFightRecordView {
  static override readonly fightType = 3;

  override open(record: BattleRecord): void {
    super.open(record);
    this.tellWhere();
  }

  override cutOutFight(cut: boolean): void {
    super.cutOutFight(cut);
    this.tellWhere();
  }

  override close(...args: unknown[]): void {
    this.tellWhere();
    super.close(...args);
  }

  protected override openResultView(): void {
    if (feature('ArenaModel')) Vclose(this);
    else super.openResultView();
  }

  private tellWhere() {
    tell('ArenaModel', { isCutOut: this.isCutOut });
  }
}
