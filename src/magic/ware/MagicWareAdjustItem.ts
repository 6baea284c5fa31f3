/*
 * Draws one place of the box in one of three states: locked, open but empty, or holding a ware.
 * `dataChanged` picks the state from the slot, while `setNull` and `setChange` lay a passing look
 * over it during a drag. That look does not touch the slot, so setting the data again brings the
 * true state back.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onPicture } from '../../ui/kit/look';
import type { WareSlot } from '../MagicModel';
import { nameOfWare } from './MagicWareItemWithName';

const MAIN = 1;
/** Where on it the ware stands, and how large. */
export const WARE_AT = { x: 40, y: 84, side: 120 } as const;
/**
 * The parts are placed from the same numbers that the window uses to find the ware under a finger,
 * so both move together. The item sits at 48, 84 + 8 = 92, and the name picture starts at 84 + 120
 * + 6 = 210.
 */
const { x: left, y: top, side } = WARE_AT;
/**
 * Shared by the parts that belong to one state: they start hidden, and the state named in their
 * `in` shows them.
 */
const shown = { visible: true };

const skin = {
  self: { is: 'Self', width: 200, height: 250 },
  imgNumber: { is: 'Picture', midX: 0, top: 34, height: 40 },
  imgPlace: { is: 'Picture', left, top, width: side, height: side, source: 'kit/tab-ink-off' },
  item: { is: 'MagicItem', left: left + 8, top: top + 8, visible: false, in: { normal: shown } },
  imgAdd: { is: 'Picture', midX: 0, top: top + 32, width: 56, height: 56, source: 'kit/plus', visible: false, in: { add: shown } },
  imgLock: { is: 'Picture', midX: 0, top: top + 36, width: 40, height: 48, source: 'kit/lock', visible: false, in: { unlock: shown } },
  imgChange: { is: 'Picture', left: left - 8, top: top - 8, width: side + 16, height: side + 16, source: 'kit/chosen', visible: false },
  imgName: { is: 'Picture', midX: 0, top: top + side + 6, width: 170, height: 38, source: 'kit/name-plate' },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, top: top + side + 10 },
} satisfies Parts<'unlock' | 'add' | 'normal'>;

/** A place of the box, and the ware that stands there. */
export class MagicWareAdjustItem extends BaseItemRender<WareSlot, typeof skin> {
  static override skin: object = skin;

  /** Shows the place empty, as while its ware hangs at a finger. */
  setNull(): void {
    // Changes the look while `this.data` keeps its ware; the drag still reads the ware from there.
    this.state = 'add';
    this.ui.item.data = null;
    this.say(Lang.MAGIC_NOT_DISPLAYER, ColorUtil.NEW_COMMON_WHITE);
  }

  /** Another ware could change places with this one. */
  setChange(on: boolean): void {
    // A place without a ware, or whose ware has no `MagicInfo`, gets no frame even when `on` is
    // true.
    this.ui.imgChange.visible = on && !!this.data.magic?.MagicInfo;
  }

  protected override dataChanged(): void {
    const { imgNumber, item } = this.ui, { pos, isAct, magic } = this.data;
    imgNumber.source = `img_fabao_zhuanpanzidi${pos === MAIN ? 1 : 2}_png`;
    // An open, empty place is dealt with first, so the lines below see either a locked place or an
    // open one with a ware. That is why one test on `isAct` is enough to choose between the two
    // other states.
    if (isAct && !magic) return this.setNull();
    this.state = isAct ? 'normal' : 'unlock';
    item.data = isAct ? magic : null;
    if (!isAct || !magic) return this.say(Lang.LOCKED2, colours.ink.weak);
    item.showLinesBefore();
    const { text, colour } = nameOfWare(magic, item.getLinesRare(), true);
    this.say(text, colour);
  }

  private say(text: string, colour: number) {
    Object.assign(this.ui.labName, { text, colour });
  }
}
