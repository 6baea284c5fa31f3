/*
 * Looks up a title's config row by number; an unknown number is logged and gives undefined, which
 * callers must handle.
 */
import type { NameTitleListCnf } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';

/** Knows what titles are. */
export class NameTitleHelper {
  static getDataCnfsById(titleNo: number): NameTitleListCnf | undefined {
    const row = Conf.NameTitleListCnf[titleNo];
    if (!row) console.error('没有这个称号', titleNo);
    return row;
  }
}
