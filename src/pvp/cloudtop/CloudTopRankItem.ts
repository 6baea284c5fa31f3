import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';

/** A place of the ladder; some are held by nobody who is known. */
export class CloudTopRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    this.ui.comHead.visible = !!roleInfo;
  }
}
