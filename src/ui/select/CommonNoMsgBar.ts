import { EmptyNote } from '../kit/EmptyNote';

/** Stands in the place of an empty list. */
export class CommonNoMsgBar extends EmptyNote {
  initBar(text: string, scale?: number): void {
    this.text = text;
    if (scale) this.ui.img_tips.scale = scale;
  }
}
