/*
 * Shows two figures where the base row has one: ExNum goes to labScore, and Score, set into a
 * phrase, to labPoints.
 */
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { MonRaceArenaItemSkin } from './monRaceSkins';
import { MonRankItem } from './MonRankItem';

/** A row of the arena: power and points. */
export class MonRankArenaItem extends MonRankItem<typeof MonRaceArenaItemSkin> {
  static override skin: object = MonRaceArenaItemSkin;

  protected override showScore(): void {
    // The main figure is ExNum here and not Score; either one counts as 0 when absent.
    const { labScore, labPoints } = this.ui, { ExNum = 0, Score = 0 } = this.data;
    labScore.text = CommonUtils.transNum(ExNum);
    labPoints.text = StringUtils.format(Lang.ARENA_POINTS, CommonUtils.transNum(Score));
  }
}
