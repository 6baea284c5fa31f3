import type { Label } from '../../engine';
import { CmnRankItem } from './CmnRankItem';
import type { RankItem } from './RankItem';

/** A row of the arena's ranking, with the player's points. */
export class ArenaRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const lblScore = this.part<Label>('lblScore');
    if (lblScore) lblScore.text = roleInfo ? `${roleInfo.score}` : '';
  }
}
