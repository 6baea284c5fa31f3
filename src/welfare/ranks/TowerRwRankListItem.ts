/*
 * Writes the score of the row's player into its label, which stays empty without role info, while
 * a score of 0 is still shown.
 */
import type { Ui } from '../../engine';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How many points a player has. */
export class TowerRwRankListItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    lblScore.text = `${roleInfo?.score ?? ''}`;
  }
}
