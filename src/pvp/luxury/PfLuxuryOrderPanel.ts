/*
 * Gives the order its own window with a single page, PfOrderPane, in the frame of the platform
 * views. The skin reuses the parts of AbattoirMainViewSkin, and the window expires when the main
 * info says that the season is no longer open.
 */
import type { Parts } from '../../engine';
import { AbattoirMainViewSkin } from '../platform/AbattoirMainViewSkin';
import { AbattoirModel } from '../platform/AbattoirModel';
import { type ContestPage, PlatformMainView } from '../platform/PlatformMainView';
import { PfOrderPane } from './PfOrderPane';

/**
 * The parts are taken out by name so that the paper can be put between the background and the
 * page, with the bars after both.
 */
const { imgBack, imgShade, grpPanel, ...bars } = AbattoirMainViewSkin;

const skin = {
  imgBack, imgShade,
  paper: { is: 'Paper', left: 12, right: 12, top: 92, bottom: 144 },
  grpPanel: { ...grpPanel, left: 28, right: 28, top: 108, bottom: 160 },
  ...bars,
} satisfies Parts;

/** The order that pays for all that is done in the world of all platforms. */
export class PfLuxuryOrderPanel extends PlatformMainView {
  static override skin: object = skin;
  protected override readonly pages: readonly ContestPage[] = [
    { darkImg: 'icon_huodong_zzzl', redSysNo: 41100, pane: PfOrderPane, titleImg: 'img_biaoti_zzzl_png', help: 400 },
  ];

  protected override addEvents(): void {
    super.addEvents();
    const model = AbattoirModel.ins();
    // It ends with the season.
    this.observe(model.onMainInfo, () => model.open() || this.expire());
  }
}
