import type { Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How far a player has come, or how much damage he has done on the final floor. */
export class StellarTowerRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { floor = 0, hits = 0 } = roleInfo?.extar ?? {}, { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    lblScore.text = hits
      ? StringUtils.format(Lang.STELLAR_FINAL_HITS, CommonUtils.transFightNum(hits))
      : floor ? StringUtils.format(Lang.STELLAR_FLOOR, floor) : '';
  }
}
