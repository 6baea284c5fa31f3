/*
 * Draws one VIP level in the level list of VipViewSub: its medal, its name and a red dot. Whether
 * the dot shows is worked out by VipViewSub and comes in the entry, so it changes when the rows
 * are filled again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPaper, rowBack } from '../../ui/kit/look';
import type { VipLevelEntry } from './VipViewSub';

const skin = {
  self: { is: 'Self', width: 124, height: 126 },
  imgBack: rowBack,
  imgMedal: { is: 'Picture', midX: 0, top: 8, width: 80, height: 80 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 9 },
  imgRed: { is: 'RedDot', right: -2, top: -2 },
} satisfies Parts<'selected'>;

/** A VIP level to choose. Those still ahead are grey. */
export class VipBtnItemRenderer extends BaseItemRender<VipLevelEntry, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgMedal, labName, imgRed } = this.ui, { id, red } = this.data;
    imgMedal.source = `vip_medal_${id}_png`;
    // The level comes from RoleModel: at VIP 3 the medal of 3 is in colour and that of 4 is grey.
    imgMedal.greyed = id > RoleModel.ins().getAttrValue(RoleAttr.Vip);
    labName.text = StringUtils.format(Lang.VIP_NUM, id);
    imgRed.visible = red;
  }
}
