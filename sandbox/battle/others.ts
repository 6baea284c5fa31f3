import type { Player } from '../Player';
import { winsOf } from './battles';
import { type Foe, monsters, rival } from './foes';
import { fights } from './modes';

/** It is opened by that question, against monsters that grow with each win. */
const wild = (type: number, asked: number, more: Partial<Foe> = {}) =>
  ({ [type]: { asked, foe: (player: Player) => ({ ...monsters(winsOf(player, type)), ...more }) } });

/** A station breaks after ten seconds, or by a few blows. */
const station: Partial<Foe> = {
  limit: { career: [1, 2, 3, 4], lifeTime: 10, hurt: 20_000, heal: 20_000 },
  outcome: (isWon) => (isWon ? { legionGarrison: { id: 1 } } : {}),
};

/** Modes that are nothing but their battles. */
export const battles = fights({
  ...wild(2, 172), ...wild(73, 1552), ...wild(112, 1961, station), ...wild(133, 2172),
  ...wild(135, 2281, { byServer: true }), ...wild(143, 2588, { byServer: true }),
  38: { asked: 1056, foe: (player) => ({ ...rival(player, 1), byServer: true }) },
  95: { teams: [95, 96] },
});
