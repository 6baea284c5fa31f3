import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { ChooseHelper } from './ChooseHelper';

const SIZE = 240;

const skin = {
  self: { is: 'Self', width: SIZE, height: SIZE },
  imgLv: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0 },
} satisfies Parts;

/** The grade of somebody, by his points. */
export class ChooseGradeBadge extends BaseView<typeof skin> {
  static override skin: object = skin;

  refByPoint(point = 0): void {
    this.ui.imgLv.source = `choose_grade_${ChooseHelper.gradeOf(point)}_png`;
  }

  /** How large it is beside one that stands alone. */
  setImgLvScale(scale: number): void {
    this.width = this.height = SIZE * scale;
  }
}
