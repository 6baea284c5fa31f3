/*
 * Gives certain destiny pieces of a bag their wearers, stars and washed attributes, and takes one
 * piece out. The items are changed in place and the same bag comes back; items without an entry in
 * WORN stay as they are.
 */
import type { sent } from '../../build/types/messages';

/**
 * Numbers the attributes from 1 in the order given; without a third value, lock is 0.
 */
const washed = (...values: [name: string, value: number, lock?: number][]) =>
  values.map(([name, value, lock = 0], i) => ({ no: i + 1, name, value, lock }));

/** Nobody has found that one yet. */
const LOST = 17010006;

const WORN: Readonly<Record<number, Partial<sent.item.ItemInfo>>> = {
  17010001: {
    WearId: '1',
    DestinyInfo: { DestinyStar: 5, shufAttr: washed(['Ack', 190, 1], ['Crit', 330], ['MaxHp', 1200], ['Damage', 90], ['Def', 40]) },
  },
  17010002: { WearId: '2', DestinyInfo: { DestinyStar: 3, shufAttr: washed(['MaxHp', 1400], ['CriAdd', 210], ['Def', 62]) } },
  17010003: { WearId: '3', DestinyInfo: { DestinyStar: 1, shufAttr: washed(['Rcrit', 120]) } },
  17010004: { DestinyInfo: { DestinyStar: 2, shufAttr: washed(['Ack', 300], ['HealEff', 400]) } },
};

/** Three heroes have their destiny, two more pieces lie beside. */
export function wearDestiny<T extends { items: sent.item.ItemInfo[] }>(bag: T): T {
  bag.items = bag.items.filter(({ ItemNo }) => ItemNo !== LOST);
  for (const item of bag.items) Object.assign(item, WORN[item.ItemNo]);
  return bag;
}
