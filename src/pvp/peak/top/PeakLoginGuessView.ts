/*
 * Fills an invitation window with a title and the rewards from the championship settings;
 * accepting it opens PeakMainView at its tab of guesses.
 */
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { ChampionWinOpenView } from '../../contest/ChampionWinOpenView';

/**
 * An index into TABS of PeakMainView, so both must change together.
 */
const GUESSES = 3;

/** Matches run on which the player can guess. It closes by itself. */
export class PeakLoginGuessView extends ChampionWinOpenView {
  override open(): void {
    this.invite(Lang.PLATFORM_PEAK79, PropType.getRewardList(Conf.LeagueChampionCnf.LoginGuessRew));
    this.setTitle(Lang.PLATFORM_NAME);
  }

  protected override go(): void {
    Vopen('PeakMainView', GUESSES);
  }
}
