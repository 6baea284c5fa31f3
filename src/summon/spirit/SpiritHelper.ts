import type { battle } from '../../../build/types/messages';
import type { ElfSlot } from '../../battle/formation/slots/ArrayElfItemRenderer1';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';

/** What all who show spirits share. */
export class SpiritHelper {
  /** The four places for spirits of a line-up. The tree opens them as it grows. */
  static setSpiritArray(spirits: readonly battle.Elf[] = [], treeGrade = 0, isSecret = false): ElfSlot[] {
    return Object.entries(Conf.ElfTreesPosUnlock).map(([pos, { TreesGrade }]) => {
      const itemNo = spirits.findLast((one) => one.pos === Number(pos))?.itemNo ?? 0;
      return { itemNo, isTreeLock: treeGrade < TreesGrade, isSecret };
    });
  }

  static getSpirilById(id: number | string): BagItemInfo | undefined {
    return BagModel.ins().getBagInfoById(Number(id));
  }
}
