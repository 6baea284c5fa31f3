import type { item } from '../../build/types/messages';
import { BagItemInfo } from '../ui/records/BagItemInfo';

/** What screens ask of the bag's things. */
export class BagHelp {
  /** The record of a stack, as the server has told it. */
  static bagInfo(info: Partial<item.ItemInfo>): BagItemInfo {
    const { Appreisal, AppreisalWithoutAwake, mul_item_info, ...rest } = info;
    return Object.assign(new BagItemInfo(), rest, {
      Streng: info.Streng || 0,
      Score: info.Score || 0,
      WearId: info.WearId || '',
      TotalExp: info.TotalExp || 0,
      StrengLucky: info.StrengLucky || 0,
      HalidomAttr: info.HalidomAttr || '',
      StrengRate: info.StrengRate || 0,
      LinkQueenNo: info.LinkQueenNo || 0,
      MakeupEatExp: info.MakeupEatExp || 0,
      RefineGrade: info.RefineGrade || 0,
      XHAttrs: [],
      Multiple: mul_item_info,
      ...(Appreisal && { Appreisal }),
      ...(AppreisalWithoutAwake && { AppreisalWithoutAwake }),
    });
  }
}
