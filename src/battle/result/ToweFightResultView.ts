import { BaseFightResult } from './BaseFightResult';
import { hasNextFloor, nextFloor } from './nextFloor';

/** The result of a battle for a floor of a tower: who has won goes on in the same window. */
export class ToweFightResultView extends BaseFightResult {
  override cutOutFightOnStrengBtn = false;

  protected override doInitUI(): void {
    super.doInitUI();
    if (this.isWin && hasNextFloor(this.fightResult)) this.showFightContinueBtn();
  }

  protected override onFightContinue(): void {
    const { stays, go } = nextFloor(this.fightType, this.fightResult);
    this.closeFight = !stays;
    this.closeSelf();
    go();
  }
}
