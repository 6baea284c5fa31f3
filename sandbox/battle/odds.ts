import type { Player } from '../Player';
import type { Foe } from './foes';

/** What those who stand against a player have more, in 1/10000. */
const MORE = { weak: -9990, strong: 100_000_000 } as const;
type Odds = keyof typeof MORE;

const ordered = new WeakMap<Player, Odds>();

/** From now on they fall at a blow, or nobody beats them; without a word they are what their modes say. */
export function orderOdds(player: Player, odds = ''): string | void {
  if (!odds) return void ordered.delete(player);
  if (!Object.hasOwn(MORE, odds)) return `没有 ${odds}`;
  ordered.set(player, odds as Odds);
}

/** The foe of a mode, as strong as a developer wants him. */
export function atOdds(player: Player, foe: Foe): Foe {
  const odds = ordered.get(player);
  if (!odds) return foe;
  const rates = { MaxHp: MORE[odds], Ack: MORE[odds], Def: MORE[odds] };
  return { ...foe, lineup: { ...foe.lineup, fighters: foe.lineup.fighters.map((one) => ({ ...one, rates })) } };
}
