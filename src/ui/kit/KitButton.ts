/*
 * Refits the words of a button whenever its label, icon or size changes. The setters ask for a
 * `commit`, while `partsReady` and `resized` call it at once; a subclass may override it to leave
 * its words alone.
 */
import { Button, frames, type Label, type Picture, type Visual } from '../../engine';
import { fitWords } from './fitWords';

/** A button with a red dot, whose words always fit. */
export abstract class KitButton<S extends object = any> extends Button<S> {
  override room = 64;

  override get label() {
    return super.label;
  }
  override set label(value: string) {
    super.label = value;
    this.askCommit();
  }

  override get icon() {
    return super.icon;
  }
  override set icon(value) {
    super.icon = value;
    this.askCommit();
  }

  /** Does something wait behind it? */
  get red(): boolean {
    return this.part<Visual>('imgRed')!.visible;
  }
  set red(value: boolean) {
    this.part<Visual>('imgRed')!.visible = value;
  }

  /** Hears no taps for so long. */
  rest(ms: number): void {
    this.touchable = this.childrenTouchable = false;
    frames.after(ms, () => (this.touchable = this.childrenTouchable = true));
  }

  protected override partsReady() {
    super.partsReady();
    this.commit();
  }

  protected override resized() {
    this.commit();
  }

  /** A low button has smaller words. */
  protected override commit() {
    const label = this.part<Label>('label');
    const icon = this.part<Picture>('icon');
    // An icon without a source must leave the row, or its empty place would push the words aside.
    if (icon) icon.inLayout = !!icon.source;
    if (!label) return;
    const { width, height } = this;
    // At 200 by 64 the words get about 177; an icon 30 wide takes 38 more and leaves about 139.
    const room = width - height * 0.36 - (icon?.source ? icon.width + 8 : 0);
    label.letterGap = label.text.length < 5 ? 2 : 0;
    fitWords(label, Math.min(30, Math.round(height * 0.4)), room, height - 16);
  }
}
