import type { sent } from '../../build/types/messages';

type Besides = Partial<sent.battle.S2c_finish & sent.battle.S2c_serverfinish_confirm>;

const STATIONS = [112, 113, 114, 115, 116, 117, 118, 119, 120];
const MINE = [55, 56];
/** What has been won there once brings nothing more. */
const ONCE = [71, 82, 109, 110, 134];

export const isTaken = (type: number, wins: number): boolean => wins > 0 && ONCE.includes(type);

/** What the result of a mode tells besides. `wins` are those before this battle. */
export function besides(type: number, isWon: boolean, wins: number): Besides {
  if (STATIONS.includes(type)) return isWon ? { legionGarrison: { id: type - STATIONS[0]! + 1 } } : {};
  // Every third win leads to a better place.
  const tier = 1 + Math.floor(wins / 3);
  return MINE.includes(type) && isWon ? { battle_state: 1, s_tier_cnt: tier, s_area_no: 2, e_tier_cnt: tier + 1, e_area_no: 1 } : {};
}
