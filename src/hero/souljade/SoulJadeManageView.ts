/*
 * Switches between a pane for smelting jades and one for resetting them. Changes of the bag and
 * the replies to both requests lead to the same refresh, which fills just the visible pane.
 * Smelting goes through a confirmation before SoulJadeCtrl sends it.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { ItemKind } from '../../records/itemKinds';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across } from '../../ui/kit/look';
import { SoulJadeCtrl } from './SoulJadeCtrl';
import { SoulJadeModel } from './SoulJadeModel';

/**
 * Index of the first entry in the tabs' items; reordering that text means changing this too.
 */
const SMELT = 0;
const pane = { ...across, top: 166, bottom: 84 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 1080, title: '命格管理', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '熔 炼|重 置' },
      smelt: { is: 'SmeltPane', ...pane },
      reset: { is: 'SoulJadeResetPane', ...pane, visible: false },
      checkHide: { is: 'Check', left: 36, bottom: 26, label: '更换时不显示已佩戴的命格' },
    },
  },
} satisfies Parts;

/** Soul jades are melted down here, or set back. */
export class SoulJadeManageView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { tabs, checkHide } = this.ui;
    const [bag, model] = [BagModel.ins(), SoulJadeModel.ins()];
    checkHide.selected = model.hidesWorn;
    // The choice goes straight into local storage through the model's setter, and
    // SoulJadeChangeView reads it when it filters.
    this.addEUIEvent(checkHide, 'change', () => (model.hidesWorn = checkHide.selected));
    this.addEUIEvent(tabs, 'selected', this.refresh);
    this.refreshOn(this.refresh, ...bag.on('BAG_ALL_INFO_BACK'), ...model.on('SMELT_BACK', 'RESET_BACK'));
  }

  private refresh() {
    const { tabs, smelt, reset } = this.ui;
    smelt.visible = tabs.selectedIndex === SMELT;
    reset.visible = !smelt.visible;
    // The reset pane collects its own jades, so the pieces for smelting need not be gathered here.
    if (reset.visible) return reset.refresh();
    const pieces = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL_JADE], undefined, true);
    smelt.offer({ pieces, nameOf: SoulJadeModel.rareName, send: this.confirm });
  }

  /**
   * An arrow field, so the smelt pane can call it as a plain function with the chosen ids.
   */
  private readonly confirm = (ids: number[]) => {
    ConfirmWin.showTips(`确定熔炼所选的${ids.length}枚命格吗？`, () => SoulJadeCtrl.ins().sendSmelt(ids));
  };
}
