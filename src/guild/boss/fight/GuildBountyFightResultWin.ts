import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import type { DamageChallenge } from '../../../battle/view/DamageChallenge';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';

export const hurtLine = (hurt: number): string =>
  StringUtils.format(Lang.HURT_COLOR, Lang.HURT_DONE, CommonUtils.transNum(Math.floor(hurt)));

/** The result of an attempt at the boss of a guild: all damage is a success. */
export class GuildBountyFightResultWin extends BaseFightResult {
  /** What the guild's hall opens with: its bounties. */
  protected readonly building: number = 4;

  protected override initIsWin(): boolean {
    return true;
  }

  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const view = this._fightView as Pick<DamageChallenge, 'hurt' | 'isCutOut'> | null;
    if (!view) return;
    this.addLine(hurtLine(view.hurt));
    if (view.isCutOut) this.showBackViewBtn();
  }

  protected override onBackView(): void {
    super.onBackView();
    void Vmgr.openNamed('GuildView', [this.building]);
  }
}
