/*
 * Writes the floor that a player has reached into the score label of a rank row.
 */
import type { Ui } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { CmnRankItem } from '../../../ui/rank/CmnRankItem';
import type { RankItem } from '../../../ui/rank/RankItem';
import type { RankRowSkin } from '../../../ui/rank/rankSkins';

/** How high a player has come in the relic tower. */
export class RelicTowerRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    // Without role info, or at floor 0, the label is emptied, so the floor of the player drawn
    // here before does not stay.
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>, degree = roleInfo?.extar?.in_degree;
    lblScore.text = degree ? StringUtils.format(Lang.RELIC_TOWER_DEGREE, degree) : '';
  }
}
