import type { sent } from '../../build/types/messages';

type Besides = Partial<sent.battle.S2c_finish & sent.battle.S2c_serverfinish_confirm>;

const STATIONS = [112, 113, 114, 115, 116, 117, 118, 119, 120];
/** What has been won there once brings nothing more. */
const ONCE = [71, 82, 109, 110, 134];

export const isTaken = (type: number, wins: number): boolean => wins > 0 && ONCE.includes(type);

/** What the result of a mode tells besides. */
export function besides(type: number, isWon: boolean): Besides {
  return STATIONS.includes(type) && isWon ? { legionGarrison: { id: type - STATIONS[0]! + 1 } } : {};
}
