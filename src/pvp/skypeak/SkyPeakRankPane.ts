import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { across, full } from '../../ui/kit/look';
import { SkyPeakRankView } from './SkyPeakRankView';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 16, bottom: 12, parts: { grpRank: { is: 'Group', ...across, top: 24, bottom: 20 } },
  },
} satisfies Parts;

/** The ranking on a sheet of paper. */
export class SkyPeakRankPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.setTabParent(this.ui.grpRank);
    this.addTabPane(SkyPeakRankView, undefined, 100);
    this.showTabView(0);
  }
}
