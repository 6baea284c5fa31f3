/*
 * Lists the players' progress under two tabs, by highest layer and by lowest power. Choosing a tab
 * only sends a request; the rows change when postPassCase fires, so the old list stays until then.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '通关情况', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '最高层数|最低战力' },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'SkyCrackPassCaseItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** How far others have come in this period. */
export class SkyCrackPassWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Tabs count from 0 and the request from 1, so the second tab asks for 2.
    const { tabs, list } = this.ui, model = SkyCrackModel.ins(), ask = () => SkyCrackCtrl.ins().sendkPassCase(tabs.selectedIndex + 1);
    this.observe(model.postPassCase, () => list.rows.replaceAll([...model.passCases]));
    this.addEUIEvent(tabs, 'selected', ask);
    // The first list is requested here, without waiting for a tab to be chosen.
    ask();
  }
}
