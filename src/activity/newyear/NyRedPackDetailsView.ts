/*
 * Shows one packet's details, handed over complete when the window is opened: the sender, how many
 * shares were found, and a row for each finder. It watches no model, so what it shows stays as it
 * was at that moment.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '红包详情', parts: {
      imgPack: { is: 'Picture', left: 40, top: 84, width: 96, height: 96, source: 'icon/itemBig/hongbao.png' },
      labFrom: { is: 'Label', ...onPaper.heading, left: 156, top: 96 },
      labCount: { is: 'Label', ...onPaper.note, left: 156, top: 142 },
      scroll: { is: 'ListBox', ...across, top: 200, bottom: 36, empty: '还没有人拆开这只红包', parts: {
        list: { is: 'List', rowClass: 'RedPackShareRow', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** Who has sent a packet, and who has found what in it. */
export class NyRedPackDetailsView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  /**
   * A packet that nobody has opened may come without sinfo. It then counts as an empty list, so
   * the count starts at 0 and the list gets no rows.
   */
  override open({ name, shares, sinfo = [] }: themeactivity.RedPackDetails): void {
    super.open();
    const { labFrom, labCount, list } = this.ui;
    // Plain words: a name has no styles.
    labFrom.text = StringUtils.format(Lang.REDPACK_FROM, name);
    // With 3 finders of 10 shares the pattern is given 3 and 10, in this order.
    labCount.text = StringUtils.format(Lang.REDPACK_SHARES, sinfo.length, shares);
    list.rows.replaceAll(sinfo);
  }
}
