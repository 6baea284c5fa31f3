import type { Int } from '../kinds';

/** How much medicine the box takes, by the levels of all wares together. */
export interface MagicBoxMedicine {
  Level: Int;
  EatMedicineNum: Int;
}

export type Table = MagicBoxMedicine[];
