import { SkyPeakRecordView } from './SkyPeakRecordView';
import { ChooseGuessItem } from '../choose/ChooseGuessItem';

const GUESSES = 2;

/** The matches on which the player has guessed in this contest. */
export class SkyPeakGuessRecordView extends SkyPeakRecordView {
  protected override readonly kind = GUESSES;

  override initUI(): void {
    super.initUI();
    const { scroll, list } = this.ui;
    this.setTitle('我的竞猜');
    scroll.empty = '本届还没有竞猜\n在竞猜页支持一方，猜中有奖';
    list.rowClass = ChooseGuessItem;
  }
}
