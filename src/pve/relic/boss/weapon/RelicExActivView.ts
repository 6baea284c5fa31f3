/*
 * Fills the reward window with one exclusive weapon before and after the relic tower raises it:
 * two icons, the steps between the two sets of attributes, and a line that names the hero and the
 * new level.
 */
import { Lang } from '../../../../framework/config/Lang';
import { StringUtils } from '../../../../framework/util/StringUtils';
import { ExclusiveEquipHelper } from '../../../../hero/equip/exclusive/ExclusiveEquipHelper';
import { HeroModel } from '../../../../hero/HeroModel';
import { AttrUtil } from '../../../../records/AttrUtil';
import { AttrSteps } from '../../../../ui/attr/AttrSteps';
import { RiseView } from '../../../../ui/reward/RiseView';
import type { LentWeapon } from './lentWeapon';

/** A hero's weapon has the level now that the relic tower gives it. */
export class RelicExActivView extends RiseView {
  override open(weapon: LentWeapon, _status: number, heroId: number): void {
    super.open();
    const { ItemNo, Streng = 0, SkyExclusiveGrade: level = 0 } = weapon;
    // Streng is the weapon's own level, and after it the grade from the tower takes its place.
    // With Streng 3 and SkyExclusiveGrade 10, before is the icon at 3 and after the one at 10. The
    // spread makes a copy, so the weapon keeps its own Streng.
    const at = (grade: number) => ExclusiveEquipHelper.iconOf({ ...weapon, Streng: grade });
    const name = HeroModel.ins().getHeroInfoById(heroId)?.config?.Name ?? '';
    this.show({
      title: 'img_biaoti_zwjh_ysz_png', before: at(Streng), after: at(level),
      steps: AttrSteps.of(AttrUtil.getEquipAttrs(ItemNo, Streng), AttrUtil.getEquipAttrs(ItemNo, level)),
      skill: { name: StringUtils.format(Lang.RELIC_EX_LENT, name, level), words: Lang.RELIC_EX_DESC2 },
    });
  }
}
