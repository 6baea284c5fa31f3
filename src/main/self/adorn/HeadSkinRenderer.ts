/*
 * Draws one row of the frame list and handles its buttons. The row's data holds only an id and
 * whether the frame is owned; names, texts, attributes and the unlocking item are read from the
 * config by that id, and the worn frame and time left from RoleModel. Each redraw goes through
 * `dataChanged`, which runs again when the bag or the role's attributes change. The buttons only
 * send requests or open other views, so the row shows a new state after the models have changed.
 */
import type { HeadFrameData } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { ItemGetWayView } from '../../../bag/ways/ItemGetWayView';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleCtrl } from '../RoleCtrl';
import { RoleModel } from '../../../role/RoleModel';
import { HeadSkinAttrRenderer } from './HeadSkinAttrRenderer';
import type { HeadSkin } from './HeadSkinView';
import { mayActivate } from './mayActivate';
import { showWear, wearParts } from './wear';

const TICK = 100;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 208 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 24, top: 40, scale: 1.36, touchable: false },
  labName: { is: 'Label', ...onPaper.heading, left: 172, top: 18 },
  grpAttrs: { is: 'Group', left: 172, top: 60, row: { gap: 22 } },
  labDes: { is: 'Label', ...onPaper.note, size: 20, left: 172, top: 96, maxWidth: 268, lineGap: 4 },
  labSkill: { is: 'Label', ...onPaper.good, size: 22, left: 172, bottom: 14, touchable: true },
  ...wearParts,
} satisfies Parts;

/** A frame around the player's picture: what it brings, and how he comes to it. */
export class HeadSkinRenderer extends BaseItemRender<HeadSkin, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { chkUse, btnActive, btnGo, labSkill } = this.ui;
    this.addEUIEvent(chkUse, 'change', this.onTouchCheckHandler);
    this.addTouchEvent(btnActive, this.OnActiveClick);
    this.addTouchEvent(btnGo, this.OnGetWayClick);
    this.addTouchEvent(labSkill, this.openSkillView);
    // Both sources matter: the bag decides whether the frame can be unlocked, the attributes tell
    // which frame and picture are worn.
    this.refreshOn(this.dataChanged, ...BagModel.ins().on('BAG_INFO_CAHNGE'), ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  /**
   * Runs for new data and for each refresh alike, so the steps below must set every part anew and
   * not add to what an earlier run left.
   */
  protected override dataChanged(): void {
    const { comHead, labName } = this.ui;
    // The player's own picture is drawn inside this row's frame, as a preview of how it would look
    // on him.
    comHead.setHeadPhoto(RoleModel.ins().getAttrValue(RoleAttr.Photo), this.data.id);
    labName.text = this.row.Name;
    fitWords(labName, 28, 240);
    this.getState();
    this.setSkillLabel();
    this.initAttr();
    this.setDesc();
  }

  getState(): void {
    const { id, isActive: isOwned } = this.data;
    const { headFrameList } = RoleModel.ins();
    const isWorn = RoleModel.ins().getAttrValue(RoleAttr.HeadFrame) === id;
    // A frame missing from the list, such as one not owned, counts as 0 here.
    const left = headFrameList.find((frame) => frame.id === id)?.leftTime ?? 0;
    showWear(this.ui, { isOwned, isWorn, mayActivate: mayActivate(this.row), left });
    this.ui.btnActive.red = true;
    // The worn one can only be changed for another.
    this.ui.chkUse.touchable = !isWorn;
  }

  setSkillLabel(): void {
    const { SkillId, SkillDes = '' } = this.row;
    const { labSkill } = this.ui;
    // Shown only for an owned frame with a non-empty SkillId; a missing SkillId hides it as well.
    labSkill.visible = this.data.isActive && !!SkillId?.length;
    // Only the name before the "#" is shown; the whole string goes to the window that
    // `openSkillView` opens. The default of '' above keeps `split` working for a frame without a
    // skill.
    labSkill.runs = [{ text: Lang.SET_HEAD_TIPS + SkillDes.split('#')[0], underline: true }];
  }

  initAttr(): void {
    const attrs = Object.entries(this.row.AttrMap ?? {}).map(([key, value]) => AttrUtil.parseAttrData(key, value));
    const rows = attrs.map(({ attrName, attrValue }) => ({ attrName, attr: `+${attrValue}` }));
    const { grpAttrs } = this.ui;
    // Without this, each refresh would add the same attributes once more.
    grpAttrs.clear();
    // A frame without attributes still gets one line, which says so. Otherwise a value of 50 is
    // shown as "+50".
    for (const row of rows.length ? rows : [{ attrName: Lang.NO_ATTR, attr: '' }]) grpAttrs.add(new HeadSkinAttrRenderer(row));
  }

  setDesc(): void {
    const { GetDes, UseDes } = this.row;
    const { labDes } = this.ui;
    labDes.lineGap = CommonUtils.getIsCn() ? 4 : 1;
    // The second line is added only when there is a UseDes, so no bare heading is left hanging.
    labDes.text = Lang.ADORN_HEAD_TIPS1 + GetDes + (UseDes ? `\n${Lang.ADORN_HEAD_TIPS2}${UseDes}` : '');
  }

  OnGetWayClick(): void {
    const { ActivationItem, GetDes } = this.row;
    // With an unlocking item its sources are shown; without one, the same words as in the row's
    // description appear as a tip.
    if (ActivationItem) ItemGetWayView.showView(ActivationItem);
    else Toast.popTip(Lang.ADORN_HEAD_TIPS1 + GetDes);
  }

  OnActiveClick(): void {
    RoleCtrl.ins().requestHeadFrameList(this.data.id);
  }

  /**
   * The box can be touched only while the frame is not worn, so putting it back to false restores
   * the true state. It is ticked by the redraw that follows when ATTRS_CHANGED reports the new
   * frame; if the request fails, it stays unticked.
   */
  onTouchCheckHandler(): void {
    SoundMgr.ins().playSoundById(TICK);
    // The answer ticks it.
    this.ui.chkUse.selected = false;
    RoleCtrl.ins().requestChangeHeadFrame(this.data.id, true);
  }

  openSkillView(): void {
    Vopen('HeadSkillDesView', this.row.SkillDes ?? '');
  }

  /**
   * The id must be a key of HeadFrameData. HeadSkinView makes its rows from those very keys, so
   * the lookup finds a row.
   */
  private get row(): HeadFrameData {
    return Conf.HeadFrameData[this.data.id]!;
  }
}
