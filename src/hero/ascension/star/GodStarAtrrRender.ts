/*
 * Draws one attribute as a row with picture, name and gain. The base class takes the data first,
 * then this class sets the colour and the texts of both labels.
 */
import type { Label, Parts } from '../../../engine';
import { AttrUtil } from '../../../records/AttrUtil';
import { colours, full, onInk } from '../../../ui/kit/look';
import { type AttrLine, ComAtrrRender } from '../../../ui/attr/ComAtrrRender';

/** What a star or a rune adds. */
export interface StarAttr extends AttrLine {
  /** It is still far. */
  isGray?: boolean;
}

const skin = {
  self: { is: 'Self', width: 300, height: 52 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  imgAttr: { is: 'Picture', left: 14, midY: 0, width: 34, height: 34 },
  labName: { is: 'Label', ...onInk.body, left: 56, midY: 0 },
  labValue: { is: 'Label', ...onInk.strong, right: 16, midY: 0 },
} satisfies Parts;

/** An attribute that is won, on a dark ground. */
export class GodStarAtrrRender extends ComAtrrRender<StarAttr, typeof skin> {
  static override skin: object = skin;
  /**
   * Picks only the palette. The skin is a separate static, so a subclass for another ground has to
   * change both.
   */
  protected override readonly isDark: boolean = true;

  protected override dataChanged(): void {
    super.dataChanged();
    const { good, weak } = colours[this.isDark ? 'ink' : 'paper'];
    const [labName, labValue] = [this.part<Label>('labName')!, this.part<Label>('labValue')!];
    // Set for either case, so that a row which was grey turns back when it gets other data.
    labName.colour = labValue.colour = this.data.isGray ? weak : good;
    labName.text = AttrUtil.getAttrName(this.data.key);
    labValue.text = `+${this.data.attrValue}`;
  }
}
