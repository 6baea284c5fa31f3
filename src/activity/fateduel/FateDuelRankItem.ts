import type { Ui } from '../../engine';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** A player in the ranking of a duel of fate, with his points. */
export class FateDuelRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    (this.ui as Ui<typeof RankRowSkin>).lblScore.text = `${roleInfo?.score ?? 0}`;
  }
}
