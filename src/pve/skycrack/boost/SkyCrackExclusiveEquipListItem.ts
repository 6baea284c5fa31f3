/*
 * Draws one exclusive item of the list with its hero, and marks it as locked or chosen. New data
 * redraws the whole row, while a change of the choice in the model only runs mark again. The lock
 * follows the hero's present grade, the number on the icon the grade stored in the entry.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ExclusiveEquipHelper } from '../../../hero/equip/exclusive/ExclusiveEquipHelper';
import { HeroModel } from '../../../hero/HeroModel';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { EquipItemWithAvatar, equipWithAvatar } from '../../../hero/equip/EquipItemWithAvatar';
import { SkyCrackModel } from '../SkyCrackModel';

const SkyCrackExcluListItemSkin = {
  ...equipWithAvatar,
  imgCover: { is: 'Plate', x: 4, y: 4, width: 96, height: 96, colour: 0x1b2047, alpha: 0.55 },
  imgLock: { is: 'Picture', x: 34, y: 30, width: 36, height: 42, source: 'kit/lock' },
  imgChosen: { is: 'Picture', x: -2, y: -2, width: 108, height: 108, source: 'kit/chosen' },
} satisfies Parts;

/** The exclusive item of a hero; locked until he has activated it. */
export class SkyCrackExclusiveEquipListItem extends EquipItemWithAvatar<typeof SkyCrackExcluListItemSkin> {
  static override skin: object = SkyCrackExcluListItemSkin;

  protected override addEvents(): void {
    this.observe(SkyCrackModel.ins().postExcluItem, this.mark);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { WearId, Streng = 0 } = this.data;
    // Grade 0 is an activated item and gets its number; -1 gets none.
    if (WearId && Streng >= 0) this.ui.icon.setPropNum(StringUtils.format(Lang.LV3, Streng));
    this.mark();
  }

  protected override iconOf(piece: BagItemInfo): PropItemInfo {
    // A locked item has Streng -1, which is raised to 0 for the icon; the entry itself stays as it
    // is, because a copy is passed.
    return ExclusiveEquipHelper.iconOf({ ...piece, Streng: Math.max(0, piece.Streng ?? 0) });
  }

  private mark() {
    const { imgCover, imgLock, imgChosen } = this.ui, { Id, WearId } = this.data;
    // An unknown hero counts as locked too, as the missing grade becomes -1.
    const isLocked = (HeroModel.ins().heroInfo[Number(WearId)]?.SkyExclusiveGrade ?? -1) < 0;
    imgChosen.visible = SkyCrackModel.ins().excluItem?.Id === Id;
    imgLock.visible = isLocked;
    // The cover darkens a locked item and also lies under the mark of the chosen one, so it must
    // be set after imgChosen.
    imgCover.visible = isLocked || imgChosen.visible;
  }
}
