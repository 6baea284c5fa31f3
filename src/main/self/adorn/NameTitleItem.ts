/*
 * Draws one title and handles its buttons. The work is split in two: `dataChanged` sets what
 * depends on the title alone, then calls `refreshItem` for what changes while the row is on show,
 * such as wearing, time left, tag and red mark. Signals from the bag, the role and AdornModel run
 * only the second part. The buttons send a request, use the unlocking item or lead to another
 * view.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { BaseItemDetailsPopView2 } from '../../../bag/use/BaseItemDetailsPopView2';
import { ItemGetWayHelper } from '../../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../../bag/ways/ItemGetWayJump';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { utilHooks } from '../../../framework/util/utilHooks';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleCtrl } from '../RoleCtrl';
import { RoleModel } from '../../../role/RoleModel';
import { AdornModel } from './AdornModel';
import { HeadSkinAttrRenderer } from './HeadSkinAttrRenderer';
import { mayActivate } from './mayActivate';
import type { NameTitle } from './NameTitle';
import { NameTitleHelper } from './NameTitleHelper';
import { showWear, wearParts } from './wear';

const TAP = 100;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 184 },
  imgBack: rowBack,
  comTitle: { is: 'BaseHeadCom', left: 22, top: 16, width: 220, height: 64, touchable: false },
  labDes: { is: 'Label', ...onPaper.note, left: 24, top: 92, maxWidth: 400 },
  grpAttrs: { is: 'Group', left: 24, bottom: 18, row: { gap: 22 } },
  imgTag: { is: 'Picture', left: 256, top: 28, height: 40, touchable: false },
  ...wearParts,
} satisfies Parts;

/** A title: how it is earned, what it adds, and what can be done with it. */
export class NameTitleItem extends BaseItemRender<NameTitle, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { chkUse, btnActive, btnGo } = this.ui;
    const model = AdornModel.ins();
    // A tap on the row only makes the sound here; NameTitleView moves the choice through the
    // list's `rowTap`.
    this.addTouchEvent(this, this.onSelectItem);
    this.addEUIEvent(chkUse, 'change', this.onTouchCheckHandler);
    this.addTouchEvent(btnActive, this.OnActiveClick);
    this.addTouchEvent(btnGo, this._onTouchJumpBtn);
    // `refreshItem` is enough for these signals, so the attribute lines are not built again each
    // time the bag changes.
    this.refreshOn(this.refreshItem, ...BagModel.ins().on('BAG_INFO_CAHNGE'), ...RoleModel.ins().on('ATTRS_CHANGED'), model.postNameRed);
  }

  protected override dataChanged(): void {
    const { comTitle, labDes, grpAttrs } = this.ui;
    const { TitleNo, ImgScale, GainDesc, AttrNo } = this.data;
    comTitle.refreshNameTitle(TitleNo);
    // ImgScale is in percent: 80 gives a scale of 0.8.
    comTitle.scale = ImgScale / 100;
    labDes.text = StringUtils.format(Lang.GAIN_CONDITION, GainDesc);
    // The row can be given another title, so the lines of the last one must go first. A title
    // whose AttrNo has no config row ends up with no lines.
    grpAttrs.clear();
    for (const { attrName, attrValue } of AttrUtil.getAttrArr(Conf.NameTitleAttrCnf[AttrNo] ?? {})) {
      grpAttrs.add(new HeadSkinAttrRenderer({ attrName, attr: `+${attrValue}` }));
    }
    this.refreshItem();
  }

  refreshItem(): void {
    const { TitleNo, IsActivate, IsAdorn, Time } = this.data;
    const role = RoleModel.ins();
    // Time is the moment of the end, but `showWear` is given the seconds left, with 0 for a title
    // without an end. A title just past its end must not look endless, so the value stops at 1: an
    // end at 1000 with the clock at 1005 gives 1, not -5.
    showWear(this.ui, {
      isOwned: IsActivate, isWorn: IsAdorn, mayActivate: mayActivate(Conf.NameTitleListCnf[TitleNo]),
      left: Time ? Math.max(1, Time - utilHooks.serverTime()) : 0,
    });
    // Two titles can be worn at once, each in its own attribute of the role, and each has its own
    // tag. If both held the same title, the first tag would win.
    const isFirst = role.getAttrValue(RoleAttr.Title) === TitleNo, isSecond = role.getAttrValue(RoleAttr.Title2) === TitleNo;
    const tag = isFirst ? 'img_wjxx_zhu_ysz_png' : isSecond ? 'img_wjxx_fu_ysz_png' : null;
    // The tag shows only while the role has a PrivilegeTitle; without it the picture is emptied
    // even for a worn title.
    this.ui.imgTag.source = role.getAttrValue(RoleAttr.PrivilegeTitle) ? tag : null;
    this.ui.btnActive.red = AdornModel.ins().getRedPoint(3, TitleNo);
  }

  onSelectItem(): void {
    SoundMgr.ins().playSoundById(TAP);
  }

  /**
   * The touch has already flipped the box, so it is set back to what the title's data says until a
   * new state arrives. The same request goes out whether the title is worn or not.
   */
  onTouchCheckHandler(): void {
    // The answer ticks it.
    this.ui.chkUse.selected = this.data.IsAdorn;
    RoleCtrl.ins().requestTitle(this.data.TitleNo);
  }

  /** Leads to where it is earned. */
  _onTouchJumpBtn(): void {
    const { IsActivate, Time, JumpTo, GetWayId } = this.data;
    // Only a title owned without an end stops here, and the window stays open. One that will run
    // out still leads on, so that it can be earned again.
    if (IsActivate && !Time) return void Toast.popTip(Lang.ACTIVE_STATE_DONE);
    // JumpTo comes first: GetWayId is looked at only when JumpTo is 0. If neither leads to a
    // `way`, the jump below is made with JumpTo as it is.
    const way = !JumpTo && GetWayId ? ItemGetWayHelper.getCnf(GetWayId) : undefined;
    if (way) ItemGetWayJump.jumpFun(way);
    else Vmgr.jump2ViewById(JumpTo);
    // Reached after either kind of jump, so that the window does not stay over the view just
    // opened.
    Vclose('AdornView');
  }

  /**
   * Uses the unlocking item itself and sends no request about the title. A title without a config
   * row or without such an item does nothing.
   */
  OnActiveClick(): void {
    const item = NameTitleHelper.getDataCnfsById(this.data.TitleNo)?.ActivationItem;
    if (item) BaseItemDetailsPopView2.useItem(item);
  }
}
