/*
 * Stacks the spirits in a column of items with another lock; the inherited code needs the names
 * content and item0 to item3.
 */
import type { Parts } from '../../engine';
import { ChampionMyArraySpiritCom } from './ChampionMyArraySpiritCom';

const item = { is: 'ChooseArraySpiritItem' } as const;

const skin = {
  self: { is: 'Self' },
  content: { is: 'Group', column: { gap: 6 }, parts: { item0: item, item1: item, item2: item, item3: item } },
} satisfies Parts;

/** The same one below the other. */
export class ChooseArraySpiritCom extends ChampionMyArraySpiritCom {
  static override skin: object = skin;
}
