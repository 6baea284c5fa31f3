/*
 * Fills the score label of a ranking row from roleInfo; a row without roleInfo, or without a score
 * in it, shows 0.
 */
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** A member with what he has brought. */
export class GuildDishRoleItem extends CmnRankItem<typeof RankRowSkin> {
  protected override readonly withServer = false;

  protected override setUI({ roleInfo }: RankItem): void {
    this.ui.lblScore.text = `${roleInfo?.score ?? 0}`;
  }
}
