import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { RiseView } from '../../ui/reward/RiseView';

/** The hall has broken through: it has a level of its own, and a new cap. */
export class JadeThroneTuPoView extends RiseView {
  override open(breakGrade: number, gradeMax: number): void {
    super.open();
    const cap = StringUtils.format(Lang.JADE_THRONE_GRADE_LIMIT_DESC, ColorUtil.NEW_COMMON_GREEN, `${breakGrade}→${gradeMax}`);
    this.show({ after: 'icon/funcicons/heart.png', skill: { name: '大厅拥有了自己的等级', words: cap } });
  }
}
