/*
 * Turns the server's places into list rows through CmnRankHelper, for the full ranking as well as
 * for the top places on the trial's page, and writes the reached step where a rank row has its
 * score.
 */
import type { endlessfight } from '../../../build/types/messages';
import type { Label, List } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';

/** A place in the ranking of the trial, with the step that was reached. */
export class EndLessTrialRankRenderer extends CmnRankItem {
  static setList(list: List, ranks: readonly endlessfight.Rank[]): void {
    list.rows.replaceAll(CmnRankHelper.disposeData([...ranks]).rank);
  }

  protected override setUI({ roleInfo }: RankItem): void {
    // A missing step and a step of 0 both leave the score empty.
    const step = roleInfo?.extar?.step;
    this.part<Label>('lblScore')!.text = step ? StringUtils.format(Lang.CAMPAIGN_LEVEL, step) : '';
  }
}
