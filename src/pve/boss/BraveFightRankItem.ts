/*
 * Puts a player's damage into the score label of a ranking row, written short by transFightNum.
 */
import type { Ui } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How much damage a player has dealt in one battle. */
export class BraveFightRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    // A row without role info, or without hurt in it, shows 0.
    lblScore.text = CommonUtils.transFightNum(roleInfo?.extar?.hurt ?? 0);
  }
}
