import { CommonSelectBar } from '../../../ui/select/CommonSelectBar';
import { CommonSelectBarSkin } from '../../../ui/select/selectSkins';

export const GodEquipSelectBarSkin = CommonSelectBarSkin;

/** Chooses the suit whose pieces are shown. */
export class GodEquipSelectBar extends CommonSelectBar {
  constructor() {
    super(GodEquipSelectBarSkin);
  }
}
