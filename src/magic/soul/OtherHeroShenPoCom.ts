/*
 * Shows a hero's soul disk for looking at only. The hero record that is passed in supplies the
 * equipment, the core slots and the element grades: the first two go to the disk, the grades
 * become the line of text above it.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import type { OtherHero } from '../../social/information/OtherHero';
import { onPicture } from '../../ui/kit/look';
import { diskOf } from './disk';
import { elementGrades, leadingOf } from './elementGrades';

const skin = {
  self: { is: 'Self', width: 596, height: 640 },
  lab_attribute: { is: 'Label', ...onPicture.strong, midX: 0, top: 0 },
  disk: { is: 'SoulDisk', bottom: 0 },
} satisfies Parts;

/** The soul disk of another player's hero. */
export class OtherHeroShenPoCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  initView(hero: OtherHero): void {
    const { disk, lab_attribute } = this.ui;
    const pinfo = hero.core_godsoul_info?.pinfo ?? [], leading = leadingOf(elementGrades(hero));
    // Each place is given just the number of its piece, and isclick is false for core and places
    // alike, so a tap on them opens nothing.
    disk.show(diskOf(hero, hero.Equips), { pinfo, isclick: false }, (piece) => ({ itemNo: piece?.ItemNo, isclick: false }));
    lab_attribute.text = leading ? `${leading.Name}Lv.${leading.Lv}` : StringUtils.format(Lang.SHENPO_MAXLV, Lang.SHENPO_WU);
  }
}
