/*
 * Draws one blessing row: icon, name, value, a bar against the highest possible value, and a glow,
 * with bar and glow picked by the same colour. The lock box does not change the row itself; it
 * dispatches an event on SpiritModel, which BaptizeView answers by updating the lock and drawing
 * the rows again. The glow is owned here, made at the first drawing and released when the row
 * leaves the stage.
 */
import type { elf_bless_suit } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onInk } from '../../../ui/kit/look';
import { SpiritHelper } from '../SpiritHelper';
import { SpiritModel } from '../SpiritModel';

const skin = {
  self: { is: 'Self', width: 228, height: 116 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  grpGlow: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, touchable: false },
  imgAttr: { is: 'Picture', left: 14, top: 14, width: 36, height: 36 },
  labName: { is: 'Label', ...onInk.body, size: 22, left: 56, top: 18 },
  labValue: { is: 'Label', ...onInk.strong, left: 16, bottom: 34 },
  bar: { is: 'Bar', left: 14, bottom: 14, width: 142, height: 16, glideMs: 0, showText: false },
  check: { is: 'LockBox', right: 10, bottom: 12 },
} satisfies Parts;

/** A blessing, in the colour of its worth. A locked one survives the next wash. */
export class BaptizeAttrView extends BaseItemRender<elf_bless_suit.Blessing, typeof skin> {
  static override skin: object = skin;
  private glow: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const { check } = this.ui;
    this.addEUIEvent(check, 'change', () => {
      // The row is named by its attribute, not by its place. Data is read when the box changes, so
      // a row that has been given another blessing reports the right one.
      SpiritModel.ins().dispatch('BAPTIZE_SEL_LOCK', { key: this.data.name, sel: check.selected });
    });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.glow?.release();
    // Without the null, the next drawing would refresh a released effect and not make a new one.
    this.glow = null;
  }

  protected override dataChanged(): void {
    const { name, value, lock = false } = this.data, { career } = SpiritModel.ins();
    const { imgAttr, labName, labValue, bar, check, grpGlow } = this.ui;
    const { attrName, attrValue, isPrecent } = AttrUtil.parseAttrData(name, value), colour = SpiritHelper.getAttlColor(career, name, value);
    imgAttr.source = `icon_lingchong_attr_${name}_png`;
    labName.text = attrName;
    fitWords(labName, 22, 160);
    // A percentage needs the formatted words from parseAttrData; other values are printed as the
    // bare number.
    labValue.text = isPrecent ? attrValue : `${value}`;
    bar.max = SpiritHelper.getMaxAttrVal(Conf.SpiritBaptize[career]!.Pool, name);
    bar.value = value;
    // img_lingchong_jindutiao_{1..5}_png
    bar.ui.bar.source = `img_lingchong_jindutiao_${colour}_png`;
    check.selected = lock;
    // A locked row keeps its box, or it could not be unlocked. The rest lose theirs once the limit
    // is reached: with a limit of 2 and rows 1 and 5 locked, rows 2 to 4 show none.
    check.visible = lock || SpiritHelper.getLockNum() < SpiritHelper.canLockNum(career);
    const source = { dbName: `shuwuzhufu_${colour}`, loopTime: 0 };
    if (this.glow) this.glow.refresh(source);
    else this.glow = createDB(source, 0, 0, grpGlow);
  }
}
