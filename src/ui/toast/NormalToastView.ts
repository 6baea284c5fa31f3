/*
 * Fills a toast with one styled text. `RisingNotices` moves and fades it, so `reset` must restore
 * height and alpha before a pooled view shows again.
 */
import { Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ComToastItemSkin } from './ComToastItemSkin';

/** Shows a text for a moment. */
export class NormalToastView extends Widget<typeof ComToastItemSkin> {
  static override skin = ComToastItemSkin;

  constructor() {
    super();
    this.childrenTouchable = false;
    this.midX = 0;
    this.midY = 0;
  }

  reset(text: string): this {
    this.ui.textDisplay.runs = TextFlow(text);
    this.offsetY = 0;
    this.alpha = 1;
    return this;
  }
}
