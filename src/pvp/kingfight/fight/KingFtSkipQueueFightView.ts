import { KingFtQueueFightView } from './KingFtQueueFightView';

/** The same for those who only want to know how it ends. */
export class KingFtSkipQueueFightView extends KingFtQueueFightView {
  protected override loadAllHeroComplete(): void {
    if (this.isRecordDoneWhenSkip()) this.onFightFinish(0);
  }
}
