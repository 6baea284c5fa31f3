/*
 * Shows a centred title above a list of suit entries, drawn by TipGodEquipSuitItem rows. Both are
 * filled once in the constructor, so a changed suit needs a new widget.
 */
import { type Parts, Widget } from '../../engine';
import type { SuitEntry } from '../equip/god/GodEquipHelp';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 10, alignX: 'middle' } },
  labTitle: { is: 'Label', ...onInk.strong, size: 26 },
  list: { is: 'List', rowClass: 'TipGodEquipSuitItem', reuse: false, column: { gap: 6 } },
} satisfies Parts;

/** What the pieces of a suit bring together. */
export class SuitLines extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor(title: string, entries: readonly SuitEntry[]) {
    super();
    this.ui.labTitle.text = title;
    this.ui.list.rows.replaceAll(entries);
  }
}
