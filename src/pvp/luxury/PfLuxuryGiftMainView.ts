import { type ContestPage, PlatformMainView } from '../platform/PlatformMainView';
import { FameHallPanel } from './FameHallPanel';
import { PfCollectPanel } from './PfCollectPanel';

/** The honours of all platforms: the best of each season, and what the player has collected. */
export class PfLuxuryGiftMainView extends PlatformMainView {
  protected override readonly pages: readonly ContestPage[] = [
    { darkImg: 'icon_yeqian_zhizundiantang', redSysNo: 41200, pane: FameHallPanel, titleImg: 'img_biaoti_zhizundiantang_ysz_png', help: 373 },
    { darkImg: 'icon_yeqian_rongyu', redSysNo: 41300, pane: PfCollectPanel, titleImg: 'img_biaoti_rongyu_ysz_png', help: 374 },
  ];
}
