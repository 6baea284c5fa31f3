/*
 * Draws one skill of the cube from its number: the fixed name and icon come from the unlock table,
 * the grade from the model's skillInfo. A skill that is missing there counts as grade 0, which
 * greys the icon and shows the lock.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPicture } from '../../ui/kit/look';
import { SourceWareModel } from './SourceWareModel';

const skin = {
  self: { is: 'Self', width: 136, height: 176, childrenTouchable: false },
  imgIcon: { is: 'Picture', midX: 0, top: 0, width: 104, height: 104 },
  imgLock: { is: 'Picture', midX: 0, top: 34, source: 'kit/lock' },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, top: 108 },
  labGrade: { is: 'Label', ...onPicture.note, midX: 0, top: 140 },
  imgRed: { is: 'RedDot', right: 12, top: -4 },
} satisfies Parts;

/** A skill of the cube, by its number. */
export class SourceCubeSkill extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // This signal redraws just the dot; the lock and the grade wait for the data to be set again.
    this.refreshOn(this.showRed, SourceWareModel.ins().postCubeUpGradeRed);
  }

  protected override dataChanged(): void {
    const { imgIcon, imgLock, labName, labGrade } = this.ui, { data: no } = this;
    const { Name, Icon, Grade } = Conf.SourceCubeUnlockGrade[no]!, grade = SourceWareModel.ins().skillInfo.get(no)?.skill_grade ?? 0;
    const isFar = RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade) < Grade;
    imgIcon.source = `icon/skill/hero/${Icon}.png`;
    imgIcon.greyed = !grade;
    imgLock.visible = !grade;
    labName.text = Name;
    // A locked skill shows the cube grade it wants, or that it can be unlocked. If it wants 5, a
    // cube of grade 4 shows the demand and one of grade 5 shows that it is ready.
    labGrade.text = grade ? `${grade}级` : isFar ? `魔方${Grade}级` : '可解锁';
    this.showRed();
  }

  private showRed() {
    const model = SourceWareModel.ins();
    // Either of the two kinds of red point for this skill lights the dot.
    this.ui.imgRed.visible = [2, 3].some((what) => model.getRedPoint(5, what, this.data));
  }
}
