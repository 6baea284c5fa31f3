import type { Int } from '../kinds';

/** Diamonds for taking back the remoulding of holy equipment, by its rarity. */
export interface PyxResetData {
  Diamond: Int;
}
