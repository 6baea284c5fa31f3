import { FightUIView } from '../../../battle/view/hud/FightUIView';

const PAUSE = 308;

/** A run that was left cannot be fought again. */
export class EndlessFightUIView extends FightUIView {
  override initUI(): void {
    super.initUI();
    const { btnAgain, boxPause } = this.ui;
    btnAgain.visible = btnAgain.inLayout = false;
    boxPause.height = PAUSE;
  }
}
