/*
 * Runs the window with three tabs and shows the pane of the chosen one in grpPane. open() hands a
 * tab and a ware on to that pane through turnTo(), while a tap on the bar passes the tab alone.
 * The red dots of the bar are rebuilt from the model on events of the box and of the wares.
 */
import type { RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel } from '../MagicModel';
import { MagicBoxPane } from './MagicBoxPane';
import { MagicMedicinePane } from './MagicMedicinePane';
import { MagicWareMainSkin } from './MagicWareMainSkin';
import { MagicWarePane } from './MagicWarePane';

/**
 * These are indexes into `tabs`, into the panes added in initUI and into the flags of showReds, so
 * the orders must stay the same.
 */
export const WareTab = { WARES: 0, BOX: 1, MEDICINE: 2 } as const;

const tabs = [
  { title: '法宝', icon: 'icon/funcicons/magic.png' }, { title: '法宝匣', icon: 'icon/funcicons/treasure.png' },
  { title: '聚灵', icon: 'icon/itemBig/200702.png' },
];

/** The magic wares, the box in which they stand, and the medicine that it eats. */
export class MagicWareMainView extends BaseWin<typeof MagicWareMainSkin> {
  static override skin: object = MagicWareMainSkin;
  static override readonly funcId = Func.MAGIC_WARES;

  override initUI(): void {
    super.initUI();
    const { grpPane, tabs: bar } = this.ui, model = MagicModel.ins();
    model.firstInit();
    this.setTabParent(grpPane);
    for (const pane of [MagicWarePane, MagicBoxPane, MagicMedicinePane]) this.addTabPane(pane, undefined, 100);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.turnTo(index));
    this.refreshOn(this.showReds, model.postBox, model.postMagic);
  }

  /** `ware` is the one that is shown at first. */
  override open(tab: number = WareTab.WARES, ware?: number): void {
    super.open();
    MagicCtrl.ins().sendMagicGetBattleAck();
    // A number without a tab, such as 3, falls back to the wares.
    this.turnTo(tabs[tab] ? tab : WareTab.WARES, ware);
  }

  private turnTo(tab: number, ware?: number) {
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab, ware);
  }

  private showReds() {
    const model = MagicModel.ins(), { tabs: bar } = this.ui;
    const reds = [model.getRedPoint(2), model.getRedPoint(1, 1) || model.getRedPoint(1, 2), model.getRedPoint(1, 3)];
    // Read before the rows are replaced and set again after, so a new red dot doesn't cost the
    // player the chosen tab.
    const { selectedIndex } = bar;
    bar.rows.replaceAll(tabs.map((tab, i) => ({ ...tab, isShowRed: reds[i]! })));
    bar.selectedIndex = selectedIndex;
  }
}
