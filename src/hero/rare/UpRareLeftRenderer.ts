import { BagModel } from '../../bag/BagModel';
import { HERO_UP_RARE_TYPE1, HERO_UP_RARE_TYPE2 } from '../../framework/util/constants';
import { HeroRareModel } from './HeroRareModel';
import type { HeroRareSelectModel } from './HeroRareSelectModel';
import type { NeedPlace } from './needPlaces';
import { UpRareLeftRendererBase } from './UpRareLeftRendererBase';

/** One of the places that a hero wants filled for his next rank. It follows what is chosen by itself. */
export class UpRareLeftRenderer extends UpRareLeftRendererBase<NeedPlace> {
  getSelectModel(): HeroRareSelectModel {
    return HeroRareModel.ins();
  }

  /** Shows it anew. While somebody still flies there, the one who sent him calls it. */
  refreshItem(): void {
    const { upRareCfg, index, HeroNo, currRare, config } = this.data;
    const { NeedHero = [], NeedItem = [] } = upRareCfg ?? {};
    const item = NeedItem[index - NeedHero.length];
    if (item) return this.refreshAsItem(...item);
    const [kind, rare = currRare, count = 0] = NeedHero[index] ?? [];
    const chosen = this.getSelectModel().getUpRareSelectDatas(index);
    const [first] = chosen;
    const isFull = chosen.length >= count;
    if (first) this.showHero(first, !isFull);
    else if (kind === HERO_UP_RARE_TYPE1) this.showHero({ HeroNo, Rare: rare }, true);
    else this.showShape(rare, kind === HERO_UP_RARE_TYPE2 ? config?.Camp : 0);
    this.showAdd(!isFull);
    this.showCount(chosen.length, count);
  }

  protected override dataChanged(): void {
    this.refreshItem();
  }

  private refreshAsItem(itemNo: number, count: number) {
    const held = BagModel.ins().getItemNum(itemNo);
    this.showItem(itemNo);
    this.showAdd(held < count);
    this.showCount(held, count);
  }
}
