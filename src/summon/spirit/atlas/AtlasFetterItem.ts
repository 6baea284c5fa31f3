/*
 * A row for a group of creatures that give attributes together: name, attributes, the creatures'
 * pictures, and either an activation button or a badge. The atlas page works out who is owned and
 * what is ready and hands it in; name, members and attributes come from the config. The button
 * just sends the request, and the row changes once it is given new data.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { SpiritCtrl } from '../SpiritCtrl';

export interface AtlasFetter {
  /**
   * Key into Conf.ElfFetter, which must have a row for it; the request to the server carries it
   * too.
   */
  id: number;
  /** The creatures whose cards are active. */
  owned: readonly number[];
  /**
   * Comes from the server's list of fetters; owning the creatures doesn't activate it by itself.
   */
  isActive: boolean;
  /** Are all there whom it wants? */
  isReady: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 236 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.heading, left: 22, top: 16 },
  labAttrs: { is: 'Label', ...onPaper.good, size: 22, right: 22, top: 20 },
  list: { is: 'List', left: 22, bottom: 18, rowClass: 'AtlasFetterSpiritView', reuse: false, row: { gap: 16 } },
  btnActive: { is: 'GoldButton', ...small, right: 20, bottom: 46 },
  imgActive: { is: 'Badge', right: 34, bottom: 62, text: '已激活' },
} satisfies Parts;

/** Creatures that belong together, and what they give. */
export class AtlasFetterItem extends BaseItemRender<AtlasFetter, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The id is read at the tap, so a row that was given other data sends the present one.
    this.addTouchEvent(this.ui.btnActive, () => SpiritCtrl.ins().sendFetterActiveMsg(this.data.id));
  }

  protected override dataChanged(): void {
    const { labName, labAttrs, list, btnActive, imgActive } = this.ui, { id, owned, isActive, isReady } = this.data;
    const { Name, SubKinds, AttrNo } = Conf.ElfFetter[id]!, attrs = AttrUtil.getAttrArr(Conf.ElfAtlasAttr[AttrNo] ?? {});
    labName.text = Name;
    labAttrs.text = attrs.map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('　');
    // Members keep the order of the config, and each is told whether its own card is active, so a
    // half complete group shows who is still wanted.
    list.rows.replaceAll(SubKinds.map((subKind) => ({ subKind, isAct: owned.includes(subKind) })));
    btnActive.label = Lang.ACTIVE;
    btnActive.visible = !isActive;
    // Dot and usability go together: the button lights up just when it can be pressed. Once the
    // fetter is active the button is hidden and this no longer shows.
    btnActive.enabled = btnActive.red = isReady;
    imgActive.visible = isActive;
  }
}
