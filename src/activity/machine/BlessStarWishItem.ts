/*
 * Shows the chosen wish with its progress bar, or a plus sign and a note while there is none.
 * BlessStarView passes its info to show on refresh; the button only opens the window for choosing,
 * so no choice is kept here.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPaper } from '../../ui/kit/look';
import type { BlessStar } from '../theme/links/ThemeMachinesData';

/**
 * The bar and labNote share one place, as do the icon and the plus sign, so show must make just
 * one of each pair visible.
 */
const skin = {
  self: { is: 'Self', height: 150 },
  imgBack: { is: 'Card', ...full },
  imgSlot: { is: 'Picture', left: 24, midY: 0, width: 104, height: 104, source: 'kit/slot' },
  imgPlus: { is: 'Picture', left: 52, midY: 0, width: 48, height: 48, source: 'kit/plus' },
  icon: { is: 'BasePropItem', left: 28, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 150, top: 28 },
  bar: { is: 'Bar', left: 150, bottom: 36, width: 330 },
  labNote: { is: 'Label', ...onPaper.note, left: 150, bottom: 36 },
  btnChange: { is: 'GreenButton', right: 22, midY: 0, width: 150, height: 68 },
} satisfies Parts;

/** The wish to which the player draws, and how near it is. */
export class BlessStarWishItem extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnChange, () => Vopen('BlessStarChgRewView'));
  }

  show({ sr_pool = [], sr_item_np: wished = 0, super_value, max_super_value }: BlessStar): void {
    const { imgPlus, icon, labName, bar, labNote, btnChange } = this.ui;
    // A wish that is no longer in the pool is shown with a count of 1.
    const count = sr_pool.find(({ item_no }) => item_no === wished)?.item_cnt ?? 1;
    // Only the bar is capped: 120 of 100 fills it to 100, while its text still reads 120/100.
    const item = wished ? PropItemInfo.createCfgItem(wished, count) : undefined, value = Math.min(super_value, max_super_value);
    icon.data = item;
    // The item decides and not the number, so a wish without a config item looks like no wish.
    icon.visible = bar.visible = !!item;
    imgPlus.visible = labNote.visible = !item;
    labName.text = item ? PropItemInfo.getPropData(item).name : Lang.BLESS_STAR_WISH;
    labNote.text = Lang.BLESS_STAR_NO_WISH_REW;
    Object.assign(bar, { max: max_super_value, value, text: `${super_value}/${max_super_value}` });
    btnChange.label = item ? Lang.BLESS_STAR_CHANGE : Lang.BLESS_STAR_CHOOSE;
    // Red while nothing is chosen and at least one wish can still be had; a max_cnt of 0 has no
    // limit.
    btnChange.red = !item && sr_pool.some(({ now_cnt, max_cnt }) => !max_cnt || now_cnt < max_cnt);
  }
}
