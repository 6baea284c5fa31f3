/*
 * Adapts the endless trial's pane of friends' heroes to the king fight by swapping the controller,
 * the row class, the notes and the source of the heroes. The lists come from the model's
 * `allInfo`.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { EndLessTrialFriTabFriPan, supportRow } from '../../pve/endless/EndLessTrialFriTabFriPan';
import { colours } from '../../ui/kit/look';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightFriRenderer } from './KingFightFriRenderer';
import { KingFightModel } from './KingFightModel';

const MOST = 3;

/** The heroes whom friends lend for the king fight: three can be chosen a day. */
export class KingFightFriTabFriPan extends EndLessTrialFriTabFriPan {
  protected override readonly ctrl = KingFightCtrl.ins();

  override onAdded(): void {
    // Set before the inherited set-up, so that it already finds the right row class.
    this.ui.friList.rowClass = KingFightFriRenderer;
    super.onAdded();
  }

  protected override notes(): string {
    // The count shown stops at MOST: 5 chosen heroes read as 3, and none at all gives 0 in the bad
    // colour.
    const chosen = Math.min(MOST, KingFightModel.ins().allInfo.allyHero?.length ?? 0), { good, bad } = colours.paper;
    return `${StringUtils.format(Lang.KF_FRIEND_SUPPORT_DESC1, chosen ? good : bad, chosen)}\n${Lang.KF_FRIEND_SUPPORT_DESC2}`;
  }

  protected override heroes() {
    const { allFriHero = [], allyHero = [] } = KingFightModel.ins().allInfo;
    const rows = allFriHero.map((hero) => supportRow(hero, allyHero.some(({ id }) => id === hero.id), Conf.KingsFightCnf.AllyLimit));
    // Chosen heroes come first, and within each group the higher score.
    return rows.sort((a, b) => Number(b.select) - Number(a.select) || b.score - a.score);
  }
}
