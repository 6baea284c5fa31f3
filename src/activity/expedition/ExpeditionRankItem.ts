/*
 * Replaces the score text of a common rank row with the waves from the role info: a missing step
 * reads as 0 waves, a missing role leaves the text empty.
 */
import type { Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How many waves a player has behind him. */
export class ExpeditionRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    lblScore.text = roleInfo ? (roleInfo.extar.step ?? 0) + Lang.EXPEDITION_STEP : '';
  }
}
