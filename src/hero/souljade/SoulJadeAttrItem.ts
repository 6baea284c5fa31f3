/*
 * Draws one attribute as two labels side by side, filled again when the row gets other data.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { AttrRow } from '../../records/AttrUtil';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', row: { gap: 6 } },
  labName: { is: 'Label', ...onPaper.note },
  labValue: { is: 'Label', ...onPaper.good, size: 22 },
} satisfies Parts;

/** An attribute of a jade in a row: "攻击 +120". */
export class SoulJadeAttrItem extends BaseItemRender<AttrRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.attrName;
    // The plus is put on here, so attrValue has to come without one: 120 becomes "+120".
    this.ui.labValue.text = `+${this.data.attrValue}`;
  }
}
