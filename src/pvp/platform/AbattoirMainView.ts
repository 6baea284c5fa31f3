/*
 * Frames the pages of the league in one window and ties the shared model to the time it is open.
 * Opening asks for the season if the model has none and turns to FightCtrl for the league's
 * battles. Closing drops the player's standing, and a season that moves on to GROUPS_FORM ends the
 * window.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Func } from '../../gate/Func';
import { AbattoirCompetitionView } from './AbattoirCompetitionView';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel, GROUPS_FORM, LEAGUE_FIGHT } from './AbattoirModel';
import { AbattoirServerRankView } from './AbattoirServerRankView';
import { AbattoirView } from './AbattoirView';
import { type ContestPage, PlatformMainView } from './PlatformMainView';

/** The league of all platforms: the player's tier, battles of others, the shop, and the best. */
export class AbattoirMainView extends PlatformMainView {
  static override readonly funcId = Func.PLATFORM;
  protected override readonly pages: readonly ContestPage[] = [
    { darkImg: 'icon_yeqian_swjj', redArr: [40502, 40501], pane: AbattoirView, titleImg: 'img_biaoti_swjjc_ysz_png', help: 397 },
    { darkImg: 'icon_yeqian_jcss', pane: AbattoirCompetitionView, titleImg: 'img_biaoti_jcss_ysz_png', help: 399 },
    { darkImg: 'icon_yeqian_zzsd' },
    { darkImg: 'icon_yeqian_ryzs', redArr: [40503, 40504], pane: AbattoirServerRankView, titleImg: 'img_biaoti_ryzs_ysz_png' },
  ];

  protected override addEvents(): void {
    super.addEvents();
    const model = AbattoirModel.ins();
    this.observe(model.onMainInfo, () => model.mainInfo?.dis_state === GROUPS_FORM && this.expire());
  }

  override open(page?: number): void {
    super.open(page);
    if (!AbattoirModel.ins().mainInfo) AbattoirCtrl.ins().sendMainInfo();
    FightCtrl.ins().returnFightView(LEAGUE_FIGHT);
  }

  override close(): void {
    super.close();
    // AbattoirMatchView asks for the standing when dt is empty, so clearing it makes a later visit
    // fetch it anew instead of showing old cups.
    AbattoirModel.ins().dt = undefined;
    // A league battle that still has its view holds this request back.
    if (!FightCtrl.ins().getFightViewByType(LEAGUE_FIGHT)) AbattoirCtrl.ins().sendSetTier();
  }
}
