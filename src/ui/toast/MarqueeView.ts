import { Tween, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { MarqueeSkin } from './MarqueeSkin';

const WIDTH = 492;
const HEIGHT = 32;
/** Right below the bar at the top: no window has its title there. */
const BELOW_BAR = 122;
/** Milliseconds for each pixel of the text. */
const PACE = 10;

/** A strip through which a text runs. */
export class MarqueeView extends Widget<typeof MarqueeSkin> {
  static override skin = MarqueeSkin;

  constructor() {
    super();
    this.childrenTouchable = false;
    Object.assign(this, { width: WIDTH, height: HEIGHT, clip: 'box', midX: 0, y: BELOW_BAR });
  }

  /** Lets a text come in, stand in the middle unless it is too long, and go. */
  run(text: string, stay: number, done: () => void): void {
    const { textDisplay: label } = this.ui;
    label.runs = TextFlow(text);
    const width = [...label.text].length * label.size;
    // Where letters are narrower than that, the text still stands in the middle.
    label.offsetX = Math.max(0, (width - label.textWidth) / 2);
    Tween.of(label)
      .set({ x: WIDTH })
      .to({ x: (WIDTH - width) / 2 }, PACE * width)
      .wait(width > WIDTH ? 0 : stay)
      .to({ x: -width }, PACE * width)
      .call(done);
  }

  stop(): void {
    Tween.stop(this.ui.textDisplay);
    this.ui.textDisplay.text = '';
    this.removeSelf();
  }
}
