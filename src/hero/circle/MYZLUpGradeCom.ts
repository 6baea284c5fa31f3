/*
 * Summarises one circle inside a larger view: score, combined attributes and a button that opens
 * MYZLUpGradeView. setInfo() supplies the circle and has to come first, since circle 0 means that
 * none is set and refresh() then leaves the view alone. Afterwards the model's score and red point
 * posts keep it current, with refresh() redrawing everything and showRed() only the mark.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { full, onInk, small } from '../../ui/kit/look';
import { circleAttrs } from './circleRules';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';

const skin = {
  self: { is: 'Self', height: 310 },
  paper: {
    is: 'Paper', ...full, parts: {
      head: { is: 'Ink', left: 14, right: 14, top: 14, height: 84 },
      grpPower: {
        is: 'Group', left: 34, top: 26, height: 32, row: { gap: 8, alignY: 'middle' }, parts: {
          imgPower: { is: 'Picture', width: 32, height: 32, source: 'icon/funcicons/power.png' }, labPower: { is: 'Label', ...onInk.heading },
        },
      },
      labTip: { is: 'Label', ...onInk.note, size: 20, left: 34, top: 64 },
      btnUpRare: { is: 'GoldButton', ...small, width: 180, right: 28, top: 22 },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 110, bottom: 14, parts: {
          attList: { is: 'List', left: 20, rowClass: 'ComAtrrRender', reuse: false, grid: { columns: 2, gap: 12, gapY: 8 } },
        },
      },
      attr1: { is: 'ComAtrrRender', midX: 0, top: 112, visible: false },
    },
  },
} satisfies Parts;

/** How strong a circle is, and all that it gives, with the way to its next level. */
export class MYZLUpGradeCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private circle = 0;
  private attrSkill: number | undefined;

  /** The circle, and an attribute skill that it has besides. */
  setInfo(circle: number, attrSkill?: number): void {
    // Both fields are replaced together, so a call without attrSkill also drops the skill of the
    // circle shown before.
    Object.assign(this, { circle, attrSkill });
    this.ui.labTip.runs = TextFlow(StringUtils.format(Lang.NCIRCLE_IMPORT_TIP, MYZLHelp.careerName(circle)));
    this.refresh();
  }

  protected override addEvents(): void {
    const { btnUpRare } = this.ui, model = MYZLModel.ins();
    btnUpRare.label = Lang.MENU_STRENGTHEN;
    // With circle still 0 the tap does nothing.
    this.addTouchEvent(btnUpRare, () => this.circle && Vopen('MYZLUpGradeView', this.circle));
    this.refreshOn(this.refresh, model.postScoreUpdate);
    this.refreshOn(this.showRed, model.postCircleUpGradeRed);
  }

  private refresh() {
    const { circle, attrSkill } = this;
    if (!circle) return;
    const { labPower, btnUpRare, attList, attr1 } = this.ui, model = MYZLModel.ins();
    // A circle that the model has no info for is shown as grade 1 with score 0.
    const { grade = 1, score = 0 } = model.getCircleInfo(circle) ?? {};
    labPower.text = CommonUtils.transNum(score);
    // The button depends on a config row existing for the current grade.
    btnUpRare.enabled = !!MYZLHelp.getCircleCnf(circle, grade);
    // Adds up what the circle gives by its grade and worn bones with the extra attribute skill. A
    // missing skill looks up entry 0, and a missing entry counts as an empty object.
    const attrs = AttrUtil.combineAttrObjs(
      circleAttrs(circle, grade, model.getEquipArrByCircleId(circle)), Conf.AttrSkillData[attrSkill ?? 0] ?? {},
    );
    // When nothing is found, MaxHp and Ack are listed with 0 so that the panel isn't blank.
    const found = AttrUtil.getAttrArr(attrs), rows = found.length ? found : AttrUtil.getAttrArr({ MaxHp: 0, Ack: 0 }, true);
    // A single attribute goes to the centred attr1 and the two-column list is emptied; with two or
    // more, attr1 is hidden and the list takes them all.
    const [only] = rows, isOne = rows.length === 1;
    attr1.visible = isOne;
    if (isOne) attr1.data = only!;
    attList.rows.replaceAll(isOne ? [] : rows);
    this.showRed();
  }

  private showRed() {
    this.ui.btnUpRare.red = MYZLModel.ins().getRedPoint(3, this.circle);
  }
}
