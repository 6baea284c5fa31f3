/*
 * Runs a duel's battle and picks its screens by one flag: whether the chapter in the fight
 * parameters is the final one. That flag swaps the battle UI at the start and the result window at
 * the end, and travels in the outcome's extData to the floating panel, which counts such a battle
 * as won. Rewards are kept in the duel model before a result window opens, unless the battle was
 * cut out.
 */
import type { battle } from '../../../../build/types/messages';
import type { Outcome } from '../../../battle/result/Outcome';
import { FightView } from '../../../battle/view/FightView';
import type { BaseFightUI } from '../../../battle/view/hud/BaseFightUI';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FINAL } from '../FateDuelHelper';
import { FateDuelModel } from '../FateDuelModel';
import { FateDuelUIView } from './FateDuelUIView';

const CHAPTER = 2;

/** A battle of a duel of fate. In the final chapter the damage counts, else who wins. */
export class FateDuelFightView extends FightView {
  static override readonly result = 'FateDuelFightResultView1';
  static override readonly floatPanel = 'FateDuelResultFloatPanel';

  get isForDamage(): boolean {
    return this.fightParams[CHAPTER] === FINAL;
  }

  get duel(): Partial<battle.DuelOutcome> {
    return this.fightResult?.['fatefulResult'] ?? {};
  }

  protected override setFightUI(): BaseFightUI {
    return this.isForDamage ? new FateDuelUIView(this) : super.setFightUI();
  }

  protected override openResultView(): void {
    if (!this.isCutOut) FateDuelModel.ins().keepRewards(this.duel.rinfo);
    if (this.isCutOut || !this.isForDamage) super.openResultView();
    else void Vmgr.openNamed('FateDuelFightResultView', [this]);
  }

  /** The small window has one list for all rewards. */
  protected override outcome(): Outcome<{ isForDamage: boolean }> {
    // Either list may be missing and then counts as empty: two ordinary rewards and one of the
    // duel give three.
    const { fightResult, isForDamage, duel } = this, rinfo = [...(fightResult?.['rinfo'] ?? []), ...(duel.rinfo ?? [])];
    return { ...super.outcome(), resultData: fightResult && { ...fightResult, rinfo }, extData: { isForDamage } };
  }
}
