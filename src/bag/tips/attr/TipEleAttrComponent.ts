/*
 * Shows a titled list of attributes in two columns with an optional note below. The constructor
 * does all the work: it swaps the skin if asked, then fills title, list and note, and takes empty
 * texts out of the layout.
 */
import { type Parts, type RowClass, Widget } from '../../../engine';
import { onInk } from '../../../ui/kit/look';
import type { TipAttr } from './TipAttr';
import { TipsEleAttrItem } from './TipsEleAttrItem';

/** What a block of attributes shows. */
export interface AttrBlock {
  attr: readonly TipAttr[];
  title?: string;
  itemRenderer?: RowClass<TipAttr | null | undefined>;
  skinName?: object | string;
  /** A note below the attributes. */
  tipShow?: boolean;
  tipShowTxt?: string;
  tipShowTxtColor?: number;
}

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 12, alignX: 'middle' } },
  labTitle: { is: 'Label', ...onInk.strong, size: 26 },
  list: { is: 'List', grid: { columns: 2, gap: 24, gapY: 4 } },
  labNote: { is: 'Label', ...onInk.note },
} satisfies Parts;

/** A block of attributes in a tip. */
export class TipEleAttrComponent extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor({ attr, title = '', itemRenderer = TipsEleAttrItem, skinName, tipShow, tipShowTxt = '', tipShowTxtColor }: AttrBlock) {
    super();
    // Comes before the parts are read from ui, as they belong to the skin in force. Another skin
    // needs a labTitle, a list and a labNote too.
    if (skinName) this.skin = skinName;
    const { labTitle, list, labNote } = this.ui;
    labTitle.text = title;
    labTitle.inLayout = !!title;
    list.reuse = false;
    list.rowClass = itemRenderer;
    list.rows.replaceAll(attr);
    // The note needs both the flag and a text; with either missing it is empty and takes no room.
    labNote.text = tipShow ? tipShowTxt : '';
    labNote.inLayout = !!labNote.text;
    if (tipShowTxtColor !== undefined) labNote.colour = tipShowTxtColor;
  }
}
