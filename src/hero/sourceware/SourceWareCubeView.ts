/*
 * Shows the level of the cube with its bonuses, room and price, and asks the server to raise it.
 * Nothing is raised here: the request goes through the controller, the models post what has
 * changed, and `refresh` draws the pane anew from the configuration rows of this level and the
 * next.
 */
import { Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';
import { SourceCubeSkillView } from './SourceCubeSkillView';
import { SourceCubeSkin } from './SourceCubeSkin';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const SKILLS = [1, 2, 3, 4] as const;
const SWAY = 12;
const SWAYING = 1800;

/** The cube: its level, and the skills that wake with it. */
export class SourceWareCubeView extends BaseTabPane<typeof SourceCubeSkin> {
  static override skin: object = SourceCubeSkin;

  override onAdded(): void {
    const { btnRise, imgCube } = this.ui, model = SourceWareModel.ins(), role = RoleModel.ins();
    for (const no of SKILLS) this.addTouchEvent(this.ui[`skill${no}`], () => Vopen(SourceCubeSkillView, no));
    this.addTouchEvent(btnRise, this.rise);
    this.observe(model.postCubeUpGrade, this.celebrate);
    this.refreshOn(this.refresh, model.postCubeInfo, role.postSourceCubeGrade);
    // Bound apart from `refresh`, since bag news can change the red point while the level stays.
    this.refreshOn(() => (btnRise.red = model.getRedPoint(5, 1)), model.postCubeUpGradeRed);
    SourceWareCtrl.ins().sendCubeInfo();
    // The loop of an earlier opening is ended and the picture put back before a new one starts, or
    // the sway would begin from wherever it was.
    Tween.stop(imgCube);
    Object.assign(imgCube, { scale: 1, offsetY: 0 });
    Tween.of(imgCube, { loop: true }).to({ offsetY: -SWAY }, SWAYING, 'sineInOut').to({ offsetY: 0 }, SWAYING, 'sineInOut');
  }

  private get grade(): number {
    // A missing or zero level counts as 1, so that `refresh` finds a row.
    return RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade) || 1;
  }

  private refresh() {
    const { plate, labTitle, attrs, labRoom, labCarry, costs, btnRise } = this.ui, { grade } = this;
    const row = Conf.SourceCubeGrade[grade]!, next = Conf.SourceCubeGrade[grade + 1];
    // The arrow appears only where the next level changes the room: 3 and then 4 gives "3 → 4", 4
    // and then 4 just "4".
    const becomes = next && next.MaxSourceCnt !== row.MaxSourceCnt ? ` → ${next.MaxSourceCnt}` : '';
    plate.text = `魔方 ${grade}级`;
    labTitle.text = next ? `${grade}级 → ${grade + 1}级` : '已达最高等级';
    attrs.show(row.Attrs, next?.Attrs);
    labRoom.text = `可激活武魂　${row.MaxSourceCnt}${becomes}`;
    labCarry.text = `每位英雄可装备　${SourceWareModel.ins().heroTakeonCnt}`;
    costs.show(row.NeedItems ? [price(row.NeedItems.ItemNo, row.NeedItems.ItemCnt)] : []);
    btnRise.visible = !!next;
    this.state = next ? '' : 'full';
    for (const no of SKILLS) this.ui[`skill${no}`].data = no;
  }

  private rise() {
    // While something is short, no request leaves.
    if (!this.ui.costs.firstShort()) SourceWareCtrl.ins().sendCubeUp();
  }

  private celebrate() {
    const { imgCube } = this.ui;
    Toast.popTip(`魔方升至${this.grade}级`);
    // Touches the scale alone; the sway moves `offsetY`.
    Tween.of(imgCube).to({ scale: 1.14 }, 160, 'sineOut').to({ scale: 1 }, 420, 'backOut');
  }
}
