/*
 * Fits the common row of guesses to the matches of the championship: title, replay window and
 * heads are taken from the whole match, which the row carries in `versus`.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Vopen } from '../../../framework/view/ViewMgr';
import { ChampionMyGuessItemView, type GuessRow } from '../../contest/ChampionMyGuessItemView';
import { PeakHelper } from '../PeakHelper';

export interface PeakGuessRow extends GuessRow {
  readonly versus: cpfleaguechampion.PeakVersus;
}

/** A match of the championship on which the player has guessed, and what that has brought. */
export class PeakMyGuessItem extends ChampionMyGuessItemView<PeakGuessRow> {
  protected override get title(): string {
    // A match without bouts leaves `first` undefined, and the name is then made without a session.
    const { day, sheet, group, stage, bList: [first] = [] } = this.data.versus;
    return PeakHelper.getSerMatchName(day, sheet, group, stage, first?.session);
  }

  protected override report(): void {
    const { left, right, bList = [], result } = this.data.versus;
    Vopen('PeakVideoView', left, right, bList, result, PeakHelper.getMatchIds(bList));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { comHead1, comHead2 } = this.ui, { left, right } = this.data.versus;
    // The heads are set after the base has handled the new data, straight from the players and not
    // from the photo and frame fields of the row.
    PeakHelper.setRole(comHead1, null, null, left);
    PeakHelper.setRole(comHead2, null, null, right);
  }
}
