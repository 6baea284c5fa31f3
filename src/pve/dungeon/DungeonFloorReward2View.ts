/*
 * Shows what a sweep to the top has brought, one row for each source. The message goes straight
 * into the window: its floor fills the top line, and its groups become the rows of the list, which
 * DungeonFloorReward2Item draws. Nothing is requested or stored here.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 740, title: '登顶收获', parts: {
      labTop: { is: 'Label', ...onPaper.strong, midX: 0, top: 88 },
      scroll: { is: 'ListBox', ...across, top: 136, bottom: 128, parts: {
        list: { is: 'List', rowClass: 'DungeonFloorReward2Item', column: { gap: 12 } },
      } },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 32, label: '确 定' },
    },
  },
} satisfies Parts;

/** What the climb to the top has brought, by where it came from. */
export class DungeonFloorReward2View extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ floor, gains }: dungeon.S2c_wipe_top): void {
    super.open();
    const { labTop, list, btnOk } = this.ui;
    labTop.text = StringUtils.format(Lang.DUNGEON_FLOOR_SWEEP_TIP2, floor);
    // Groups with an empty `rinfo` are left out, so groups with 3, 0 and 2 entries give two rows.
    list.rows.replaceAll(gains.filter(({ rinfo }) => rinfo.length));
    this.addTouchEvent(btnOk, () => this.closeSelf());
  }
}
