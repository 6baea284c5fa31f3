import { Conf } from '../framework/config/Conf';
import { PathUtil } from '../framework/util/PathUtil';

/** What a player got. */
export interface Goods {
  /** The number of an item or hero, or the name of a currency. */
  goodsId: number | string;
  /** "item", "hero", the name of a currency, or a kind of `goodsKinds`. */
  goodsType: string;
  amount: number;
  /** Stands before the name. */
  text?: string;
}

export interface Look {
  name: string;
  icon: string;
  rare: number;
}

type Id = Goods['goodsId'];

/** How goods look that are neither items nor currencies. Features add their own kinds. */
export const goodsKinds: Record<string, (id: Id) => Look | undefined> = {
  hero(id) {
    const hero = Conf.HeroData[+id];
    return hero && { name: hero.ItemName ?? hero.Name, icon: PathUtil.getAvatarSmallImgPath(+id), rare: hero.Rare };
  },
};

/** Nothing where no table knows them. */
export function lookOf({ goodsId, goodsType }: Goods): Look | undefined {
  if (Object.hasOwn(goodsKinds, goodsType)) return goodsKinds[goodsType]!(goodsId);
  const row = Conf.ItemData[+goodsId] ?? Conf.ItemVirtualData[goodsId];
  return row && { name: row.ItemName, icon: PathUtil.getIconPath(goodsId), rare: row.Rare };
}
