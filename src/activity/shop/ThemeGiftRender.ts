/*
 * Draws one pack of an event in a row with a pay button. `show` gets the pack and its place and
 * sets the changing parts anew, so a row can be given another pack at any time. How many may still
 * be bought decides most of the look: exactly 0 greys the rewards, hides the gold badge and closes
 * the button.
 */
import type { themeactivity } from '../../../build/types/messages';
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', height: 216 },
  imgBack: rowBack,
  imgRare: { is: 'Badge', left: 20, top: 16, height: 34, colour: 'red' },
  vipImg: { is: 'Badge', left: 156, top: 16, height: 34, colour: 'gold', text: '贵族专享' },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 24, row: { gap: 14 } },
  label_num: { is: 'Label', ...onPaper.note, right: 30, top: 22 },
  btnBuy: { is: 'PayButton', right: 22, bottom: 34, width: 190, height: 76 },
} satisfies Parts;

/** So much more than its price a pack is worth, by its place. */
const worth = ['超值三倍', '超值双倍', '超值双倍'];
const SHOWN = 3;

/** A pack of an event for real money. */
export class ThemeGiftRender extends Widget<typeof skin> {
  static override skin: object = skin;

  /** In the page its places are counted from 1. */
  show({ chongzhi_id: id, limit_buycnt: left, tag, rinfo }: themeactivity.ThemePack, place: number, subType: number): void {
    const { imgRare, vipImg, list, label_num, btnBuy } = this.ui, isSold = left === 0;
    // A pack whose charge costs nothing is marked as free; otherwise place 1 takes the first word
    // of the list.
    imgRare.text = PayConfigsHelper.getChargeRmb(id) ? worth[place - 1]! : Lang.FREE;
    vipImg.visible = !!tag && !isSold;
    // Below 0 a pack is neither sold out nor counted, so no number is shown.
    label_num.text = left > 0 ? StringUtils.format(Lang.EVENT_PACK_LEFT, left) : '';
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo).slice(0, SHOWN));
    list.greyed = isSold;
    btnBuy.show({ id, tag: `themeGift:${subType}`, closed: isSold ? Lang.SELL_OUT : undefined });
  }
}
