import type { HaloCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Tables that several screens of battles read. */
export class BattleConfigsHelper {
  /** The halos of camps, by number. */
  static getHaloCnfMap(): Readonly<Record<number, HaloCnf>> {
    return Conf.HaloCnf;
  }

  /** The picture of a halo; nothing for 0. */
  static getHaloIcon(id: number): string | null {
    const row = Conf.HaloCnf[id];
    return row ? `img_zhandhoubuzheng_zhenron${row.Icon}_png` : null;
  }
}
