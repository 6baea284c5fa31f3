/*
 * Writes the score of a rank row as a number of capsules drawn.
 */
import type { Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How many capsules a player has drawn. */
export class CapsuleRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    // A missing roleInfo and a score of 0 both leave the label empty, so no row reads zero.
    lblScore.text = roleInfo?.score ? StringUtils.format(Lang.CAPSULE_DRAWN, roleInfo.score) : '';
  }
}
