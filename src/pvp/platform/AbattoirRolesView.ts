/*
 * Lists the strongest players of one tier, in the same rows as the cup ranking. open names the
 * window after the tier and asks for its players; the answer arrives through onViewRoles and
 * passes through LeagueRankHelper before it fills the list.
 */
import type { platform_league } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';
import { LeagueRankHelper } from './LeagueRankHelper';

const skin = listWindow('段位强者', 1000, 'AbattoirRankItem');

/** The best players of a tier. */
export class AbattoirRolesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(AbattoirModel.ins().onViewRoles, ({ rank_role = [] }: platform_league.S2c_GetTierRole) => {
      this.ui.scroll.empty = Lang.RANK_EMPTY;
      // The helper gets a copy of the array, so whatever it does to the order can't reach the
      // message.
      this.ui.list.rows.replaceAll(LeagueRankHelper.disposeData([...rank_role]).rank);
    });
  }

  override open(tier: number): void {
    super.open();
    // A tier that the table doesn't have leaves the title empty.
    this.setTitle(Conf.PlatformLeagueTier[tier]?.TierName ?? '');
    AbattoirCtrl.ins().sendViewRoles(tier);
  }
}
