import { Picture } from '../../engine';
import { StageUtils } from '../../framework/view/StageUtils';

/** The size that scenes are painted for. */
const [WIDTH, HEIGHT] = [720, 1560];

/**
 * The scene behind a window that fills the screen, also behind what the device covers of its edges. It is cut, never squeezed:
 * `midY: 0` shows its middle, `bottom: 0` its ground. Without a strip at the foot `bottom: -80` leaves nothing bare there.
 */
export class Scenery extends Picture {
  constructor() {
    super();
    this.midX = 0;
  }

  protected override enteredStage() {
    super.enteredStage();
    StageUtils.uiRoot.on('resize', this.fill, this);
    this.fill();
  }

  protected override leftStage() {
    super.leftStage();
    StageUtils.uiRoot.off('resize', this.fill, this);
  }

  private fill() {
    const { uiRoot: { y, height }, stage } = StageUtils;
    const beyond = Math.max(y, stage.height - y - height, -this.bottom || 0);
    this.height = Math.max(HEIGHT, height + 2 * beyond);
    this.width = (this.height * WIDTH) / HEIGHT;
  }
}
