/*
 * Opens a window with a row for each holy weapon, owned or not, and fills it again whenever the
 * bag or the equipment changes. The rows themselves lead the temple to the weapon that is picked.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { copyOf } from '../equip/EquipReplaceView';
import { HoTemCnf } from './HoTemCnf';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 780, title: '切换神兵', parts: {
      scroll: {
        is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
          list: { is: 'List', rowClass: 'HeroHolyQuickSwitchItem', column: { gap: 10, pad: { top: 4, bottom: 8 } } },
        },
      },
    },
  },
} satisfies Parts;

/** All holy weapons, for the pages of the temple. */
export class HeroHolyQuickSwitch extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const bag = BagModel.ins();
    this.refreshOn(this.refresh, bag.postUpdateItem, bag.postUpdateEquipItem, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  private refresh() {
    // The rows follow the order of `HoTemCnf.all`, the same one that the arrows of the temple walk
    // through. Each refresh replaces them all, so a row should keep no state of its own.
    this.ui.list.rows.replaceAll(HoTemCnf.all.map((no) => copyOf(HoTemCnf.armOf(no))));
  }
}
