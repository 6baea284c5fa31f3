import { PaperPane } from '../match/PaperPane';
import { SkyPeakRankView } from './SkyPeakRankView';

/** The ranking of the contest. */
export class SkyPeakRankPane extends PaperPane {
  protected override readonly pane = SkyPeakRankView;
}
