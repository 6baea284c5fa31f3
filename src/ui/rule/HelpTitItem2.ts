/*
 * Draws one titled section of an illustrated text. The `#T#` marks have already been used up when
 * the row gets its data; `stack` then cuts the rest at `#M#` into pictures and lines.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../kit/look';
import { type Section, stack } from './pieces';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  grpAll: {
    is: 'Group', left: 20, right: 20, top: 14, bottom: 20, column: { gap: 12, alignX: 'middle' }, parts: {
      lblTit: { is: 'Label', ...onInk.title, size: 28 },
      gpImg: { is: 'Group', percentWidth: 100, column: { gap: 12, alignX: 'middle' } },
    },
  },
} satisfies Parts;

/** A section of the rules with pictures. */
export class HelpTitItem2 extends BaseItemRender<Section, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { lblTit, gpImg } = this.ui;
    lblTit.text = this.data.tit;
    // `stack` empties the group first, so new data leaves no old pictures behind. The last
    // argument has lines read as styled text.
    stack(gpImg, this.data.des, 500, 24, true);
  }
}
