/*
 * Lets the player pick one of the camps in UpCamps and sends the choice to the server for the
 * advanced draw. The list starts at the present choice, and nothing is sent until the button is
 * tapped.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { TakeType } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { chosenCamp } from './TavernChooseCamp';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 520, title: '阵营祈愿', parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 96, maxWidth: 580, alignX: 'middle', text: '高级召唤时，所选阵营的英雄更容易到来' },
      list: { is: 'List', midX: 0, top: 156, rowClass: 'TavernCampItem', row: { gap: 20 } },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 34, label: '确 定' },
    },
  },
} satisfies Parts;

/** The player chooses whose heroes shall come more often. */
export class TavernCampView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, btnSure } = this.ui, camps = TavernHelper.LotteryCommonData.UpCamps;
    list.rows.replaceAll(camps);
    // indexOf gives -1 when no camp is chosen (0) or the chosen one isn't offered; Math.max turns
    // that into 0, so the first camp is selected.
    list.selectedIndex = Math.max(0, camps.indexOf(chosenCamp()));
    this.addTouchEvent(btnSure, () => {
      const id = TavernModel.ins().getTakeCardTypeId(TakeType.ADVANCED);
      // Without an id for the advanced draw nothing is sent, yet the window closes all the same.
      if (id !== null) TavernCtrl.ins().sendSelectCampUp(id, list.selectedItem!);
      this.closeSelf();
    });
  }
}
