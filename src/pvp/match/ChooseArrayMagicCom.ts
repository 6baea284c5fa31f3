/*
 * Stacks the magic wares in a column; the inherited code finds the places by name, so item0 to
 * item2 must stay.
 */
import type { Parts } from '../../engine';
import { ChampionMyArrayMagicCom } from './ChampionMyArrayMagicCom';

const item = { is: 'ChampionMyArrayMagicItem' } as const;

const skin = {
  self: { is: 'Self', column: { gap: 6 } },
  item0: item, item1: item, item2: item,
} satisfies Parts;

/** The same one below the other. */
export class ChooseArrayMagicCom extends ChampionMyArrayMagicCom {
  static override skin: object = skin;
}
