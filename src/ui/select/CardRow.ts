import type { Fits, Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const WIDE = 688;
const GAP = 12;

const skin = { self: { is: 'Self', width: WIDE, height: 196 } } satisfies Parts;

/** A card of a menu; it may look different by its row, and by its place there. */
export abstract class MenuCard<T, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  place = { row: 0, column: 0 };
}

/** Cards of a menu side by side; one alone is as wide as all. */
export abstract class CardRow<T> extends BaseItemRender<readonly T[], typeof skin> {
  static override skin: object = skin;
  private readonly cards: MenuCard<T>[] = [];

  protected abstract makeCard(): MenuCard<T>;

  protected override dataChanged(): void {
    const { cards, data, index: row } = this, width = (WIDE - GAP * (data.length - 1)) / data.length;
    while (cards.length > data.length) cards.pop()!.removeSelf();
    data.forEach((mode, column) => {
      const card = cards[column] ?? this.makeCard();
      Object.assign(card, { place: { row, column }, x: column * (width + GAP), width });
      card.data = mode;
      if (!cards[column]) cards.push(this.add(card));
    });
  }
}
