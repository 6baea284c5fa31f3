/*
 * Shows one skill of the cube and sends the request to unlock or raise it. Everything follows from
 * the skill's number: grade reads the model, step picks the table row with the next demand, and
 * isFar compares that demand with the cube's own grade. refresh draws all of this on opening and
 * after the signals about the cube, while go picks the request by the same grade.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 620, height: 580, title: '魔方技能', in: { full: { height: 424 } }, parts: {
      imgIcon: { is: 'Picture', left: 44, top: 92, width: 112, height: 112 },
      labName: { is: 'Label', ...onPaper.heading, left: 180, top: 102 },
      labWords: { is: 'Label', ...onPaper.note, left: 180, top: 148, maxWidth: 390, lineGap: 4 },
      inset: { is: 'Inset', ...across, top: 232, height: 96, parts: { attrs: { is: 'AttrSteps', left: 12, right: 12, top: 19 } } },
      labNeed: { is: 'Label', ...onPaper.body, midX: 0, top: 350 },
      costs: { is: 'CostRows', midX: 0, bottom: 134 },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts<'full'>;

/** Unlocks a skill of the cube, or raises it. */
export class SourceCubeSkillView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private no = 1;

  override initUI(): void {
    super.initUI();
    const model = SourceWareModel.ins();
    this.addTouchEvent(this.ui.btnGo, this.go);
    this.observe(model.onCubeSkillUnlock, () => Toast.popTip('解锁成功'));
    this.observe(model.onCubeSkillUpgrade, () => Toast.popTip('升级成功'));
    this.refreshOn(this.refresh, model.postCubeInfo, RoleModel.ins().postSourceCubeGrade);
  }

  override open(no: number): void {
    super.open();
    // The number must be stored before the refresh, because the getters all start from it.
    this.no = no;
    this.refresh();
  }

  private get grade(): number {
    return SourceWareModel.ins().skillInfo.get(this.no)?.skill_grade ?? 0;
  }

  /** What the next step wants; the last level has none. */
  private get step(): { Grade: number; NeedItems?: { ItemNo: number; ItemCnt: number } } {
    // A locked skill reads its unlock row; otherwise the row of the present grade holds the demand
    // for the next one. At grade 3, row 3 tells what it takes to reach 4.
    return this.grade ? Conf.SourceCubeSkillGrade[this.no]![this.grade]! : Conf.SourceCubeUnlockGrade[this.no]!;
  }

  private get isFar(): boolean {
    return RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade) < this.step.Grade;
  }

  private refresh() {
    const { imgIcon, labName, labWords, attrs, labNeed, costs, btnGo } = this.ui, { no, grade, isFar, step: { Grade, NeedItems } } = this;
    const { Name, Icon, AddHeroCnt } = Conf.SourceCubeUnlockGrade[no]!, levels = Conf.SourceCubeSkillGrade[no]!;
    imgIcon.source = `icon/skill/hero/${Icon}.png`;
    imgIcon.greyed = !grade;
    labName.text = grade ? `${Name}　${grade}级` : `${Name}　未解锁`;
    labWords.text = AddHeroCnt ? `每位英雄可多装备${AddHeroCnt}件武魂，装备武魂的英雄提升属性` : '装备武魂的英雄提升属性';
    // A locked skill without a row for grade 0 shows the names of level 1 with zeros, so the step
    // reads from 0 to the first gain. At the last level there is no next row, and so nothing to
    // compare with.
    attrs.show(levels[grade]?.Attrs ?? noneOf(levels[1]!.Attrs), levels[grade + 1]?.Attrs);
    labNeed.text = !NeedItems ? '已达最高等级' : isFar ? `魔方达到${Grade}级后可${grade ? '升级' : '解锁'}` : '';
    costs.show(NeedItems ? [price(NeedItems.ItemNo, NeedItems.ItemCnt)] : []);
    // A step without NeedItems marks the last level: the window shrinks to its full state and the
    // button goes.
    this.state = NeedItems ? '' : 'full';
    btnGo.visible = !!NeedItems;
    // Just the cube's grade disables the button; a lack of items is found at the tap, in go.
    btnGo.enabled = !isFar;
    btnGo.label = grade ? '升 级' : '解 锁';
  }

  private go() {
    // Something short ends it here, before a request is sent.
    if (this.ui.costs.firstShort()) return;
    if (this.grade) SourceWareCtrl.ins().sendCubeSkillUp(this.no);
    else SourceWareCtrl.ins().sendCubeUnlock(this.no);
  }
}

/**
 * Standing below the class is fine, since it is first called when a window refreshes, after the
 * module has run.
 */
const noneOf = (attrs: object) => Object.fromEntries(Object.keys(attrs).map((key) => [key, 0]));
