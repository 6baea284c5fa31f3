/*
 * Runs the window of the four circles: tabs on top, the wheel of seven places, the circle's skill
 * and the feeding panel. All changes of circle end in `turnTo`, which sets the shared current
 * circle, the tab, the wheel picture and the panel, and then redraws the places. News about scores
 * or the bag redraws the places and the skill, while red points on the tabs have a refresh of
 * their own.
 */
import { BagModel } from '../../bag/BagModel';
import { skillText } from '../../bag/tips/skillText';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import type { Tab } from '../../ui/kit/Tab';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLHelp } from './MYZLHelp';
import { MYZLMainViewSkin } from './MYZLMainViewSkin';
import { MYZLModel } from './MYZLModel';
import { MYZLSuitAttrHelp } from './MYZLSuitAttrHelp';

/** The four circles of bones: what is set into each, and what it gives. */
export class MYZLMainView extends BaseWin<typeof MYZLMainViewSkin> {
  static override skin: object = MYZLMainViewSkin;
  static override readonly funcId = Func.STONES;
  /**
   * Circles count from 1, so 0 means that none has been chosen yet.
   */
  private circle = 0;

  override initUI(): void {
    super.initUI();
    const { tabs, btnBag, btnSkill } = this.ui, model = MYZLModel.ins();
    tabs.rows.replaceAll(MYZLHelp.circleNames.map((title) => ({ title })));
    this.addEUIEvent(tabs, 'selected', () => this.choose(tabs.selectedIndex + 1));
    this.addTouchEvent(btnBag, () => Vopen('MYZLBagView', this.circle));
    this.addTouchEvent(btnSkill, () => Vopen('TipMYZLSkill', this.circle));
    // Asked for only while the model holds no circles; the answer ends in `postScoreUpdate`, which
    // redraws the places.
    if (!model.isKnown) MYZLCtrl.ins().sendMainUI();
    this.refreshOn(this.showBones, model.postScoreUpdate, ...BagModel.ins().on('BAG_ALL_INFO_BACK'));
    this.refreshOn(this.showReds, model.postSlotRed, model.postCircleUpGradeRed);
  }

  override open(circle = 1): void {
    super.open();
    this.turnTo(circle);
  }

  private choose(circle: number) {
    // The check itself tells the player why a circle is closed; the tab then goes back to the
    // circle still shown.
    if (MYZLModel.ins().isCircleFuncOpen(circle)) this.turnTo(circle);
    else this.ui.tabs.selectedIndex = this.circle - 1;
  }

  private turnTo(circle: number) {
    const { tabs, imgWheel, com } = this.ui;
    this.circle = MYZLModel.ins().curCircleId = circle;
    tabs.selectedIndex = circle - 1;
    imgWheel.source = `img_sxcc_${MYZLHelp.getNameStr(circle - 1)}_png`;
    com.setInfo(circle);
    this.showBones();
  }

  private showBones() {
    const { circle, ui } = this;
    // News can arrive before `open` has picked a circle, and there would be no positions to show.
    if (!circle) return;
    [ui.slot1, ui.slot2, ui.slot3, ui.slot4, ui.slot5, ui.slot6, ui.slot7].forEach((slot, i) => {
      // Slot number and place are the same: for circle 3 the fifth slot gets position 35.
      slot.data = { circleId: circle, pos: circle * 10 + i + 1 };
    });
    const { skillId, lv } = MYZLSuitAttrHelp.getSkillObj(circle), { icon } = skillText(skillId);
    ui.imgSkill.source = icon === undefined ? null : PathUtil.getSkillImgPath(icon);
    // At level 0 the skill is still shown, but grey and with a general word in place of its level.
    ui.imgSkill.greyed = !lv;
    ui.labSkill.text = lv ? StringUtils.format(Lang.LV3, lv) : Lang.NCIRCLE_SKILL_TYPE;
  }

  private showReds() {
    const { tabs } = this.ui, model = MYZLModel.ins();
    tabs.rows.items.forEach((_, i) => {
      const tab = tabs.rowAt(i) as Tab | null;
      // Kind 2 stands for a better free bone in some place, kind 3 for a level that one press can
      // bring; either marks the tab. A row may not be there yet, hence the check.
      if (tab) tab.red = model.getRedPoint(2, i + 1) || model.getRedPoint(3, i + 1);
    });
  }
}
