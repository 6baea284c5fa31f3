import { KingFtQueueFightView } from './KingFtQueueFightView';

/** The same for those who only want to know how it ends: nothing is shown but the result that the server tells. */
export class KingFtSkipQueueFightView extends KingFtQueueFightView {
  protected override loadArt(): Promise<void> {
    return Promise.resolve();
  }

  protected override loadAllHeroComplete(): void {
    this._uiContainer.visible = false;
    this.onFightFinish(0);
  }

  protected override endConfirm(): void {
    this.conclude();
  }
}
