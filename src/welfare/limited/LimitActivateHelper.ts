/*
 * Finds the table row of an activity by its id, and gives it out only if the theme matches too.
 */
import type { LimitActivateData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of limited activities. */
export class LimitActivateHelper {
  static getDataCnfsById(id: number, theme: string): { allCnf: LimitActivateData } | undefined {
    const allCnf = Conf.LimitActivateData[id];
    return allCnf?.ThemeId === theme ? { allCnf } : undefined;
  }
}
