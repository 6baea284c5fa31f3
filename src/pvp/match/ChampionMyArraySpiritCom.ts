/*
 * Hands each spirit to the place with the same index. Subclasses may arrange the places anew, but
 * the lookup needs their names, item0 onwards, and the gap needs the group called content.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { ChampionMyArraySpiritItem } from './ChampionMyArraySpiritItem';
import type { ContestSpirit } from '../../hero/formation/ContestSide';

const item = { is: 'ChampionMyArraySpiritItem' } as const;

const skin = {
  self: { is: 'Self' },
  content: { is: 'Group', row: { gap: 4 }, parts: { item0: item, item1: item, item2: item, item3: item } },
} satisfies Parts;

/** The spirits beside a line-up that is only shown, as many as the skin has places for. */
export class ChampionMyArraySpiritCom extends BaseItemRender<readonly ContestSpirit[], typeof skin> {
  static override skin: object = skin;

  setGap(gap: number): void {
    // This counts on a row or column in the skin's content.
    this.ui.content.arrange!.gap = gap;
  }

  protected override dataChanged(): void {
    this.data.forEach((spirit, i) => {
      const item = this.part<ChampionMyArraySpiritItem>(`item${i}`);
      // A fifth spirit would look for item4, which this skin lacks, and is passed over.
      if (item) item.data = spirit;
    });
  }
}
