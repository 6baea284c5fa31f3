import type { TAMelonKeeperLevel } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** The levels of the game of the melon field; they count from 1. */
export class DefendHelper {
  static getPassCnf(field: number, level: number): TAMelonKeeperLevel | undefined {
    return Conf.TAMelonKeeperLevel[field]?.[level - 1];
  }
}
