/*
 * Draws one buff of the player's order as a tile with icon, title and number. The window builds
 * new data at each refresh, and dataChanged copies it to the parts, so the tile keeps no state of
 * its own.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import type { BuffRow } from './BuffOffer';

const skin = {
  self: { is: 'Self', width: 186, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgPicked: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  icon: { is: 'EndLessTrialBuffItem', midX: 0, top: 16 },
  labTitle: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 14 },
  labPlace: { is: 'Label', ...onPaper.note, left: 14, top: 10 },
} satisfies Parts;

interface AutoBuff {
  readonly row: BuffRow;
  /**
   * Counted from 1 in the whole order, so numbers on show can have a gap where a buff has no row.
   */
  readonly place: number;
  readonly isPicked: boolean;
}

/** A buff at its place among those that the player likes. */
export class EndLessAutoBuffItem extends BaseItemRender<AutoBuff, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { icon, imgPicked, labTitle, labPlace } = this.ui, { row, place, isPicked } = this.data;
    icon.data = { buffIcon: row.Icon };
    // Set for false as well, so that the mark goes when the tile gets other data.
    imgPicked.visible = isPicked;
    labTitle.text = row.Title;
    labPlace.text = `${place}`;
  }
}
