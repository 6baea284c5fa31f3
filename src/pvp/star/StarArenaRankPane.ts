import { PaperPane } from '../match/PaperPane';
import { StarArenaRankView } from './StarArenaRankView';

/** The ranking of the star arena. */
export class StarArenaRankPane extends PaperPane {
  protected override readonly pane = StarArenaRankView;
}
