import type { Ui } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { CmnRankItem } from './CmnRankItem';
import type { RankItem } from './RankItem';
import type { RankRowSkin } from './rankSkins';

/** A place in a ranking by damage, as "hurt" says it. */
export class HurtRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>;
    lblScore.text = CommonUtils.transFightNum(roleInfo?.extar?.hurt ?? 0);
  }
}
