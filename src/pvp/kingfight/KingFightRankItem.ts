import type { Label } from '../../engine';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { KingFightHelp } from './KingFightHelp';

/** Who holds one of the highest seats, and in which room. */
export class KingFightRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    this.part<Label>('lblScore')!.text = KingFightHelp.getRoomName(roleInfo?.extar?.rid ?? 0);
  }
}
