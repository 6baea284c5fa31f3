import { Conf } from '../../framework/config/Conf';

/** Something in the lists of the gallery. */
export interface Goods {
  name: string;
  info: string;
  icon: string;
  rank: number;
  amount: number;
}

/** So many things, by the game's own tables. */
export function goods(count: number): Goods[] {
  const items = Object.values(Conf.ItemData);
  return Array.from({ length: count }, (_, i) => {
    const { ItemName, Info, IconNo, Rare } = items[i % items.length]!;
    return { name: ItemName, info: Info, icon: `icon/item/${IconNo}.png`, rank: Rare, amount: 1 + ((i * 37) % 999) };
  });
}
