import type { battle } from '../../../../build/types/messages';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Stars } from '../../../ui/kit/Stars';

const PERCENT = 100;

/** The result of a battle in the abyss: its stars, or what is left of the boss. */
export class AbyssFightResult extends BaseFightResult {
  private get outcome(): Partial<battle.AbyssOutcome> {
    return this.fightResult?.['abyssResult'] ?? {};
  }

  protected override $getRewardSkinName() {
    return this.isWin || this.outcome.boss_life ? 'lines' : super.$getRewardSkinName();
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { stars, boss_life } = this.outcome;
    if (stars) this.addLine(Object.assign(new Stars(), { max: 3, value: stars, size: 56 }));
    if (boss_life) this.addLine(StringUtils.format(Lang.ABYSS_LIFE, Math.ceil(boss_life / PERCENT)));
    if (!this.isWin) return;
    // The event has ended during the battle.
    if (!stars) return this.addLine(Lang.ABYSS_OVER);
    if (!this.fightResult?.['rinfo']?.length) this.showReward1stTips();
    if (this.hasNext) this.showFightContinueBtn();
  }

  private get hasNext(): boolean {
    const [, , chapter, pass] = FightCtrl.ins().getParams(this.fightType) ?? [];
    return pass < (Conf.AbyssChapter[chapter]?.Passes.length ?? 0);
  }

  protected override onFightContinue(): void {
    const [event, tab, chapter, pass] = FightCtrl.ins().getParams(this.fightType)!;
    super.onFightContinue();
    FightCtrl.ins().openFight(this.fightType, event, tab, chapter, pass + 1);
  }

  /** What is left of a boss is worth more than a word of advice. */
  protected override initRewardList(): void {
    if (this.isWin || !this.outcome.boss_life) super.initRewardList();
    else this.ui.rewardGroup.makeRoom(0);
  }
}
