/*
 * Draws one boss skill as an icon in a slot: when the row gets new data, dataChanged turns the
 * skill's icon into a picture path.
 */
import type { Parts } from '../../engine';
import type { BossSkill } from '../../battle/sim/rows/bossSkills';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/**
 * The 72 pixel icon starts at 6, which leaves (84 - 72) / 2 = 6 pixels of the slot on each side.
 */
const StellarTowerSkillCardItemSkin = {
  self: { is: 'Self', width: 84, height: 84 },
  imgSlot: { is: 'Picture', width: 84, height: 84, source: 'kit/slot' },
  imgIcon: { is: 'Picture', x: 6, y: 6, width: 72, height: 72 },
} satisfies Parts;

export class StellarTowerSkillCardItem extends BaseItemRender<BossSkill, typeof StellarTowerSkillCardItemSkin> {
  static override skin: object = StellarTowerSkillCardItemSkin;

  protected override dataChanged(): void {
    this.ui.imgIcon.source = PathUtil.getSkillImgPath(this.data.icon);
  }
}
