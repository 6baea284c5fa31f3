/*
 * Copies the stones of one plan into another. Opening it remembers the target's number and gathers
 * the other plans that hold stones, in the order of the tabs. The button turns the chosen tab back
 * into a plan number through that same list and sends the stones for the target.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, title: '复制方案', parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 90 },
      tabs: { is: 'BoxTabs', ...across, top: 160 },
      labNone: { is: 'Label', ...onPaper.note, midX: 0, top: 180, text: '没有其他方案可以复制' },
      btnCopy: { is: 'GoldButton', midX: 0, bottom: 34, label: '复 制' },
    },
  },
} satisfies Parts;

/** A plan takes over the stones of another one. */
export class LegionBossRecomTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private no = 0;
  private others: readonly number[] = [];

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnCopy, () => {
      // The plan is read at the tap and not on opening, so what is sent are the stones that the
      // model holds at that moment.
      const { item_info = [] } = LegionBossModel.ins().equipPlanDict[this.others[this.ui.tabs.selectedIndex] ?? 0] ?? {};
      LegionBossCtrl.ins().sendSetEquipPlan2(this.no, item_info);
    });
  }

  override open(no: number): void {
    super.open();
    const { labHint, tabs, labNone, btnCopy } = this.ui, plans = LegionBossModel.ins().equipPlanDict;
    this.no = no;
    // With target 2 and stones in plans 1, 2 and 4, this gives 1 and 4, and the second tab means
    // plan 4. Empty plans are left out.
    this.others = Object.keys(plans).map(Number).filter((other) => other !== no && plans[other]!.item_info?.length);
    labHint.text = `将哪个方案复制到方案${no}？`;
    tabs.items = this.others.map((other) => `方案${other}`).join('|');
    tabs.selectedIndex = 0;
    // With nothing to copy, the tabs give way to the hint and the button can't be used.
    tabs.visible = btnCopy.enabled = this.others.length > 0;
    labNone.visible = !this.others.length;
  }
}
