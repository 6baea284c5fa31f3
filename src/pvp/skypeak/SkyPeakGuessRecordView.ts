import { SkyPeakRecordView } from './SkyPeakRecordView';
import { ChooseGuessItem } from '../choose/ChooseGuessItem';

const GUESSES = 2;

/** The matches on which the player has guessed in this contest. */
export class SkyPeakGuessRecordView extends SkyPeakRecordView {
  protected override readonly kind = GUESSES;

  override initUI(): void {
    super.initUI();
    this.setTitle('我的竞猜');
    this.ui.list.rowClass = ChooseGuessItem;
  }
}
