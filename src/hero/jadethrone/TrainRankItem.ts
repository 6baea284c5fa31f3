/*
 * Fills the score of a ranking row with the damage found under roleInfo.extar, shortened by
 * transNum.
 */
import type { Ui } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How much a player has done to the training dummy. */
export class TrainRankItem extends CmnRankItem {
  protected override readonly withServer = false;

  protected override setUI({ roleInfo }: RankItem): void {
    // Each step may be missing; a row without damage, or with 0, gets a blank score.
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>, hurt = roleInfo?.extar?.hurt;
    lblScore.text = hurt ? CommonUtils.transNum(hurt) : '';
  }
}
