import { stage, type Touch } from '../../engine';
import type { CallFunc } from '../../framework/event/CallFunc';
import { ComCampCarRarTab } from './ComCampCarRarTab';
import { ComCampCarRarTab1Skin } from './filterSkins';

/** One whose panel closes as soon as the player touches anything else. */
export class ComCampCarRarTab1 extends ComCampCarRarTab {
  static override skin: object = ComCampCarRarTab1Skin;
  /** Told true when the panel opens and false when it closes. */
  ArrowCallBack: CallFunc | null = null;

  protected override turn(isOpen: boolean): void {
    super.turn(isOpen);
    this.ArrowCallBack?.exep([isOpen]);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    stage.on('down', this.touched, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    stage.off('down', this.touched, this);
  }

  private touched({ hit }: Touch) {
    if (this.state === 'open' && !this.holds(hit)) this.turn(false);
  }
}
