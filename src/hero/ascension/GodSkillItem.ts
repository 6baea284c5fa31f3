/*
 * Draws one skill as an icon with its name, from the table row for the skill number. A skill that
 * the hero lacks turns grey under a lock.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

/** A row of `HeroSkillDes`, and whether the hero has that skill. */
export interface GodSkillShow {
  skillNo: number;
  isOn: boolean;
}

const skin = {
  self: { is: 'Self', width: 116, height: 132, childrenTouchable: false },
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 100, height: 100, source: 'kit/slot' },
  imgSkill: { is: 'Picture', midX: 0, top: 5, width: 90, height: 90 },
  imgLock: { is: 'Picture', midX: 0, top: 30, width: 32, height: 38, source: 'kit/lock', visible: false },
  labName: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0 },
} satisfies Parts;

/** A skill that a hero has as a god. */
export class GodSkillItem extends BaseItemRender<GodSkillShow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSkill, imgLock, labName } = this.ui, { skillNo, isOn } = this.data, row = Conf.HeroSkillDes[skillNo];
    // A number without a row clears the picture, and the name below becomes empty, so nothing of
    // an earlier skill stays.
    imgSkill.source = row ? PathUtil.getSkillImgPath(row.SkillIcon) : null;
    // One assignment sets both, so the grey icon and the lock can't disagree; a skill that comes
    // on loses both.
    imgSkill.greyed = imgLock.visible = !isOn;
    labName.text = row?.SkillName ?? '';
  }
}
