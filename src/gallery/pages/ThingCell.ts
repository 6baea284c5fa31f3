/*
 * Shows an item slot with a name under it, both refreshed whenever the row gets new data.
 */
import { type Parts, Row } from '../../engine';
import { onPaper } from '../../ui/kit/look';

export interface Thing {
  icon: string;
  name: string;
  rank?: number;
}

const skin = {
  self: { is: 'Self', width: 120, height: 136 },
  slot: { is: 'ItemSlot', midX: 0, top: 0 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, bottom: 0 },
} satisfies Parts;

/** A picture of a thing with its name below. */
export class ThingCell extends Row<Thing, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged() {
    // A thing without a rank gets 0, which also overwrites the rank left by earlier data.
    const { icon, name, rank = 0 } = this.data;
    Object.assign(this.ui.slot, { icon, rank });
    this.ui.labName.text = name;
  }
}
