/*
 * Draws the small square icon of a suit skill with its level in the corner. The row that owns it
 * supplies the table row, the lit state and the level together, and every change redraws all
 * three.
 */
import type { HeroSkillDes } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPicture } from '../../../ui/kit/look';

/** The skill of a suit, and how far it has come. */
export interface SuitSkill {
  row: HeroSkillDes;
  /**
   * True for any state that is not empty, so a skill strengthened from elsewhere counts too.
   */
  isActive: boolean;
  level: number;
}

const skin = {
  self: { is: 'Self', width: 72, height: 72 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgSkill: { is: 'Picture', midX: 0, midY: 0, width: 62, height: 62 },
  labLv: { is: 'Label', ...onPicture.strong, size: 20, edge: 3, right: 6, bottom: 2 },
} satisfies Parts;

export class EleGodEquipSuitAttrSkillItem extends BaseItemRender<SuitSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSkill, labLv } = this.ui;
    const { row, isActive, level } = this.data;
    imgSkill.source = PathUtil.getSkillImgPath(row.SkillIcon);
    // Set on every change, so an icon that was grey regains its colours when its skill becomes
    // active.
    imgSkill.greyed = !isActive;
    labLv.text = `${level}`;
  }
}
