import type { sent } from '../../../build/types/messages';
import { MAGIC_ELF_EQUIP_NO } from '../../../src/bag/bagConstants';
import type { Player } from '../../Player';

/** Whoever asks who wears a strange fire hears this in place of a hero. */
export const WEARER = 'relic';

export const firesOf = ({ state }: Player): sent.item.ItemInfo[] => state.bag.items.filter(({ WearId }) => WearId === WEARER);

/** The relic force of a new bag wears the first four, with some stars. */
export function wearFires<T extends { items: sent.item.ItemInfo[] }>(bag: T): T {
  MAGIC_ELF_EQUIP_NO.slice(0, 4).forEach((no, i) => {
    const fire = bag.items.find(({ ItemNo }) => ItemNo === no);
    if (fire) Object.assign(fire, { WearId: WEARER, Streng: 1 + (i % 2) });
  });
  return bag;
}
