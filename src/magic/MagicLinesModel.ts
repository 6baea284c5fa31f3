import type { MagicDecorat } from '../../build/types/tables';
import { BaseModel } from '../framework/event/BaseModel';

/** The lines of magic wares. Their function is closed to everybody: no ware has any. */
export class MagicLinesModel extends BaseModel {
  /** The talents that were woken, and the points for further ones. */
  treeArr: readonly number[] = [];
  talentNum = 0;

  getIsOpenMagic(_magicNo: number): boolean {
    return false;
  }

  getIsUpLv(_magicNo: number): boolean {
    return false;
  }

  getMagicCfg(_magicNo: number): MagicDecorat | undefined {
    return undefined;
  }
}
