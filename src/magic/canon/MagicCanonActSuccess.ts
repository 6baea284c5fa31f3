/*
 * Shows the places of a canon whose skills have just been won, as a row of tiles. The caller hands
 * the places to `open`, which sets up the window and then fills the list. A
 * `MagicCanonSuccessItem` draws each row, and touching one opens its tip and closes this window.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { darkVeil, onPicture } from '../../ui/kit/look';
import type { CanonPlace } from './MagicCanonItem2';

const skin = {
  backRect: darkVeil,
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -190 },
  twContainer: { is: 'Group', midX: 0, midY: 70, parts: { list: { is: 'List', rowClass: 'MagicCanonSuccessItem', row: { gap: 30 } } } },
  labNews: { is: 'Label', ...onPicture.body, midX: 0, midY: 190, text: '法典可以赋予这些新技能了' },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/** A canon has won skills. */
export class MagicCanonActSuccess extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_js_jiesuan_jihuochenggon_ysz_png';

  override open(places: readonly CanonPlace[]): void {
    super.open();
    this.hideBtnClose();
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.showRewardTitle();
    this.ui.list.rows.replaceAll(places);
  }
}
