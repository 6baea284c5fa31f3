/*
 * A speech bubble that pops up over a fighter, stays for a given time and fades out. `showTips`
 * sizes the sheet to the text and starts the tween; `draw` then places the bubble in each frame
 * from where the body was last drawn, so it should run after the body's own drawing.
 */
import { clamp, Group, Label, Shape, Tween } from '../../../engine';
import type { FightBody } from './FightBody';

const INK = 0x3a2418;
const PAPER = 0xfff6e2;
const WORDS = 0x4a3020;
const SIZE = 21;
const MOST_WIDE = 345;
const PAD_X = 17;
const PAD_Y = 11;
const LINE = 2.5;
const TAIL = 15;
/** Over the head bar. */
const ABOVE = 44;
const EDGE = 14;
const FADE_MS = 180;

/** What somebody on the field says, over his head. */
export class DramaTipsComponent extends Group {
  /**
   * Added first, so that the sheet covers the upper half of the turned square and only a point
   * sticks out below.
   */
  private readonly tail = this.add(new Shape());
  private readonly sheet = this.add(new Shape());
  private readonly label = this.add(new Label());

  constructor(private readonly body: FightBody) {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false, visible: false });
    Object.assign(this.label, { size: SIZE, bold: true, colour: WORDS, maxWidth: MOST_WIDE, lineGap: 5 });
    this.tail.rect({ x: -TAIL / 2 - LINE, y: -TAIL / 2 - LINE, width: TAIL + 2 * LINE, height: TAIL + 2 * LINE }, INK, 1, 4)
      .rect({ x: -TAIL / 2, y: -TAIL / 2, width: TAIL, height: TAIL }, PAPER, 1, 2);
    this.tail.rotation = 45;
  }

  /** He says it, and it stays so many milliseconds. */
  showTips(text: string, ms: number): void {
    const { label, sheet } = this;
    // Without this the fade of an earlier text would go on and hide the new one too soon.
    Tween.stop(this);
    label.text = text;
    const width = label.width + 2 * PAD_X, height = label.height + 2 * PAD_Y;
    sheet.clear()
      .rect({ x: -LINE, y: -LINE, width: width + 2 * LINE, height: height + 2 * LINE }, INK, 1, 15)
      .rect({ x: 0, y: 0, width, height }, PAPER, 1, 12.5);
    Object.assign(this, { visible: true, alpha: 1, scale: 0.6 });
    // For 2000 ms: 220 to grow, 1600 to wait, 180 to fade. Under 400 ms the wait is 0, and the
    // whole still takes 400.
    Tween.of<DramaTipsComponent>(this).to({ scale: 1 }, 220, 'backOut').wait(Math.max(0, ms - 220 - FADE_MS))
      .to({ alpha: 0 }, FADE_MS).call(() => (this.visible = false));
  }

  /** Follows him, and stays between the edges of what is seen. */
  draw(from: number, to: number): void {
    if (!this.visible) return;
    const { body, label, sheet, tail } = this, width = label.width + 2 * PAD_X, height = label.height + 2 * PAD_Y;
    this.x = body.drawnX;
    this.y = body.drawnY - body.tall - ABOVE;
    // Centred over him unless an edge is near: at x 100, with `from` 0 and a width of 300, -150
    // becomes -86, and the sheet begins at 14.
    const left = clamp(-width / 2, from + EDGE - this.x, to - EDGE - width - this.x);
    sheet.x = left;
    sheet.y = -height;
    label.x = left + PAD_X;
    label.y = PAD_Y - height;
    // The tail keeps pointing at him while the sheet shifts, but stays 30 pixels from its ends.
    tail.x = clamp(0, left + 30, left + width - 30);
    tail.y = -2;
  }
}
