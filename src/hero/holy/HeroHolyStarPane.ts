/*
 * Shows what one more star costs the current weapon and sends the request for it. The row from
 * `nextStar` feeds both the cost and the role grade still lacking. After the last star there is no
 * such row, so no cost is returned and no waiting text is shown.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { HeroHolyComPane } from './HeroHolyComPane';
import { HolyTempleCtrl } from './HolyTempleCtrl';
import { HolyWork } from './HoTemCnf';
import { nextStar } from './steps';

/** Gives a holy weapon its stars. */
export class HeroHolyStarPane extends HeroHolyComPane {
  readonly type = HolyWork.STAR;
  protected readonly effect = 'shenbingshengxing';

  override onAdded(): void {
    this.ui.lab_title.text = '星级属性';
    this.ui.btnStreng.label = '升 星';
    this.ui.btnBack.visible = false;
    super.onAdded();
    this.observe(this.hoMo.onUpHo, () => this.playEffect(() => {}));
  }

  /**
   * A material that is short ends it here, before `ask` runs, so nothing is sent.
   */
  protected override onStreng(): void {
    if (!this.ui.listMeterial.firstShort()) this.ask((id, before) => HolyTempleCtrl.ins().upHo(id, before));
  }

  protected override refreshMeterial(): CostInfo[] | undefined {
    const next = nextStar(this.hoMo._Info);
    return next && [this.createExpend(next.ItemNo, next.NeedCnt)];
  }

  /**
   * An empty text means nothing to wait for: without a next star the grade asked for falls back to
   * 0.
   */
  protected override waitsFor(): string {
    const { RoleGrade = 0 } = nextStar(this.hoMo._Info) ?? {};
    return RoleModel.ins().getAttrValue(RoleAttr.Grade) < RoleGrade ? StringUtils.format(Lang.HOLY_STAR_GRADE, RoleGrade) : '';
  }
}
