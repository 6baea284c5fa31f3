import type { FullScreenPassData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** The chapters and levels of the full-screen game; both count from 1. */
export class FSGHelper {
  static getChapterCfg(chapter: number): FullScreenPassData | undefined {
    return Conf.FullScreenPassData[chapter - 1];
  }

  static getPassCfg(chapter: number, level: number): FullScreenPassData['PassNo'][number] | undefined {
    return FSGHelper.getChapterCfg(chapter)?.PassNo[level - 1];
  }
}
