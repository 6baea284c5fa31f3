import type { Experience } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ProvingWidgetItemRenderer } from './ProvingWidgetItemRenderer';

const WIDE = 688;
const GAP = 12;

const skin = { self: { is: 'Self', width: WIDE, height: 196 } } satisfies Parts;

/** One card, or two side by side. */
export class ProvingRow extends BaseItemRender<readonly Experience[], typeof skin> {
  static override skin: object = skin;
  private readonly cards: ProvingWidgetItemRenderer[] = [];

  protected override dataChanged(): void {
    const { cards, data, index: row } = this, width = (WIDE - GAP * (data.length - 1)) / data.length;
    while (cards.length > data.length) cards.pop()!.removeSelf();
    data.forEach((mode, column) => {
      const card = cards[column] ?? new ProvingWidgetItemRenderer();
      Object.assign(card, { place: { row, column }, x: column * (width + GAP), width });
      card.data = mode;
      if (!cards[column]) cards.push(this.add(card));
    });
  }
}
