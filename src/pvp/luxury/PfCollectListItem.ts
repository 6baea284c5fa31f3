/*
 * Hands a row of up to three entries to three card places that lie side by side.
 */
import type { cpfleaguechampion_hof } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** Cards that lie side by side. */
export type CardRow = readonly (cpfleaguechampion_hof.Card | null)[];

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  row: {
    is: 'Group', midX: 0, top: 0, row: { gap: 26 },
    parts: { card1: { is: 'PfCollectItem' }, card2: { is: 'PfCollectItem' }, card3: { is: 'PfCollectItem' } },
  },
} satisfies Parts;

/** Three cards of the collection. */
export class PfCollectListItem extends BaseItemRender<CardRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { card1, card2, card3 } = this.ui;
    // A place beyond the end of the row gets null, so a row of one card leaves card2 and card3
    // drawn as empty and clears whatever they held before.
    [card1, card2, card3].forEach((card, i) => (card.data = this.data[i] ?? null));
  }
}
