import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritHelper } from '../SpiritHelper';
import { SpiritModel } from '../SpiritModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 460, title: '心愿灵宠', parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 86, text: '召唤到传说灵宠时，必为所选的它' },
      list: { is: 'List', midX: 0, top: 154, rowClass: 'LotteryWishWinItemView', row: { gap: 30 } },
      btnWish: { is: 'GoldButton', midX: 0, bottom: 34, label: '许 愿' },
    },
  },
} satisfies Parts;

const LEGENDARY = 6;

/** The player says which legendary spirit he would like to meet. */
export class LotteryWishWinView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, btnWish } = this.ui, model = SpiritModel.ins();
    const isLegend = (no: number) => no in Conf.ElfTreesInfo && Conf.ItemData[no]?.Rare === LEGENDARY;
    const legends = SpiritHelper.getRateArr().filter(({ ItemNo }) => isLegend(ItemNo));
    list.rows.replaceAll(legends.map(({ ItemNo }) => PropItemInfo.createCfgItem(ItemNo, 1, false)));
    list.selectedIndex = legends.findIndex(({ ItemNo }) => ItemNo === model.wishNo);
    this.addTouchEvent(btnWish, () => {
      const wished = legends[list.selectedIndex];
      if (wished) SpiritCtrl.ins().sendWishMsg(wished.ItemNo);
      else Toast.popTip(Lang.SPIRIT_LOTTERT_WISH_CHOOSE);
    });
    this.observe(model.postWish, () => this.closeSelf());
  }
}
