/*
 * Sets up the tabs of the contest window and decides when it has to close. The ladder's pane is
 * given as a class, two others by name, and the third tab has no pane.
 */
import { Func } from '../../gate/Func';
import { AbattoirCtrl } from '../platform/AbattoirCtrl';
import { AbattoirModel, GROUPS_FORM } from '../platform/AbattoirModel';
import { type ContestPage, PlatformMainView } from '../platform/PlatformMainView';
import { CloudTopView } from './CloudTopView';

/** The cloud top: its ladder, battles of others, the shop, and the best. */
export class CloudTopMainView extends PlatformMainView {
  static override readonly funcId = Func.PLATFORM;
  protected override readonly pages: readonly ContestPage[] = [
    { darkImg: 'icon_yeqian_zszd', redArr: [41401, 41402], pane: CloudTopView, titleImg: 'img_biaoti_zszd_ysz_png', help: 398 },
    { darkImg: 'icon_yeqian_jcss', pane: 'AbattoirCompetitionView', titleImg: 'img_biaoti_jcss_ysz_png', help: 399 },
    { darkImg: 'icon_yeqian_zzsd' },
    { darkImg: 'icon_yeqian_ryzs', redArr: [40503, 40504], pane: 'AbattoirServerRankView', titleImg: 'img_biaoti_ryzs_ysz_png' },
  ];

  protected override addEvents(): void {
    super.addEvents();
    const model = AbattoirModel.ins();
    // Each new main info is checked: once the state is GROUPS_FORM, the window expires, even while
    // the player looks at it.
    this.observe(model.onMainInfo, () => model.mainInfo?.dis_state === GROUPS_FORM && this.expire());
  }

  override open(page?: number): void {
    super.open(page);
    // The main info is asked for only if the model has none yet; later opens use what is there.
    if (!AbattoirModel.ins().mainInfo) AbattoirCtrl.ins().sendMainInfo();
  }
}
