import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { RuneSpiritFightView } from './RuneSpiritFightView';
import { RuneSpiritHelper } from '../RuneSpiritHelper';

/** The result of a battle for a pass: the next one of the chapter can follow in the same window. */
export class RuneSpiritFightResult extends BaseFightResult {
  protected override doInitUI(): void {
    super.doInitUI();
    if (this.isWin && this.hasNext) this.showFightContinueBtn();
  }

  /** The same teams go on: there must be as many. */
  private get hasNext(): boolean {
    const [, diff, chapter, pass] = FightCtrl.ins().getParams(this.fightType) ?? [];
    const next = RuneSpiritHelper.getPassCnf(diff, chapter, pass + 1);
    return !!next && !next.BattleNo2 === !RuneSpiritHelper.getPassCnf(diff, chapter, pass)?.BattleNo2;
  }

  protected override onFightContinue(): void {
    const view = this._fightView as RuneSpiritFightView;
    this.closeFight = false;
    this.closeSelf();
    view.goOn();
  }
}
