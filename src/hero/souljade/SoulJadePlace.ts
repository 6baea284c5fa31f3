/*
 * Draws one place of a hero: the jade in it, or a greyed sample picture with a short name. The
 * slot gives the picture and the name, while HeroModel gives the red dot. The dot can therefore
 * change without new data for the row.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';
import { HeroModel } from '../HeroModel';
import type { JadeSlot } from './SoulJadeModel';

/** The group of a hero's red points for jades. */
const RED = 6;
/** One item of each place, whose picture stands there while it is empty. */
const SAMPLE = 70000;

/**
 * The children take no touches, so a tap lands on the place itself.
 */
const skin = {
  self: { is: 'Self', width: 104, height: 136, childrenTouchable: false },
  grpPlace: {
    is: 'Group', width: 104, height: 104, parts: {
      imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_daojukuang2_png' },
      imgEmpty: { is: 'Picture', midX: 0, midY: 0, width: 70, height: 70, greyed: true, alpha: 0.55 },
      item: { is: 'BasePropItem', midX: 0, midY: 0 },
      imgRed: { is: 'RedDot' },
    },
  },
  labName: { is: 'Label', ...onPicture.note, midX: 0, top: 108 },
} satisfies Parts;

/** A place for a soul jade. */
export class SoulJadePlace extends BaseItemRender<JadeSlot, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, imgEmpty, labName } = this.ui;
    const { BagItem, Pos } = this.data;
    item.data = BagItem ? iconOf(BagItem) : null;
    item.visible = !!BagItem;
    imgEmpty.visible = !BagItem;
    imgEmpty.source = PathUtil.getIconPath(SAMPLE + Pos);
    // An empty place 3 looks up item 70003 and shows the first two characters of its name. With a
    // jade, slice ends at undefined and keeps the whole name.
    labName.text = (Conf.ItemData[BagItem?.ItemNo ?? SAMPLE + Pos]?.ItemName ?? '').slice(0, BagItem ? undefined : 2);
    this.showRed();
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, HeroModel.ins().postHeroSoulJadeTab);
  }

  private showRed() {
    // The hero is read from HeroModel, as the slot does not carry an id.
    this.ui.imgRed.visible = HeroModel.ins().getRedPoint(RED, HeroModel.ins().currentHeroId, this.data.Pos);
  }
}
