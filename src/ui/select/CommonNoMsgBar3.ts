/*
 * Fixes the picture's scale at 0.8, leaving callers just the text.
 */
import { CommonNoMsgBar } from './CommonNoMsgBar';

/** The same, smaller. */
export class CommonNoMsgBar3 extends CommonNoMsgBar {
  override initBar(text: string): void {
    super.initBar(text, 0.8);
  }
}
