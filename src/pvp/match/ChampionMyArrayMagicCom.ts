import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { ChampionMyArrayMagicItem } from './ChampionMyArrayMagicItem';
import type { ContestMagic } from '../../hero/formation/ContestSide';

const item = { is: 'ChampionMyArrayMagicItem' } as const;

const skin = {
  self: { is: 'Self', row: { gap: 6 } },
  item0: item, item1: item, item2: item,
} satisfies Parts;

/** The magic wares beside a line-up that is only shown, as many as the skin has places for. */
export class ChampionMyArrayMagicCom extends BaseItemRender<readonly ContestMagic[], typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.data.forEach((ware, i) => {
      const item = this.part<ChampionMyArrayMagicItem>(`item${i}`);
      if (!item) return;
      item.setImgZhuVis(i === 0);
      item.data = ware;
    });
  }
}
