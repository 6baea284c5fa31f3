/*
 * Gathers up to twelve free soul pieces for melting and hands them to the confirming window.
 * `chosen` is the one record of the choice: the marks in the lower list and the twelve places
 * above are both derived from it. The filter feeds `fill`, single taps go through `choose`, and
 * rarities picked in the other window arrive at `chooseRares`; all three end in `showChosen`. The
 * choice outlasts a change of element but not the removal of the pane or a finished melting.
 */
import { BagModel } from '../../../bag/BagModel';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { JadeChoice } from '../../../hero/souljade/SoulJadeSmeltItem';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { Toast } from '../../../ui/toast/Toast';
import { UniverseModel } from '../UniverseModel';
import { choicesOf, type SoulChoice } from './choices';

/** So many can be melted down at once. */
const CAN_SELECT_NUM = 12;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  inset: {
    is: 'Inset', left: 0, right: 0, top: 0, height: 214, parts: {
      listTop: { is: 'List', rowClass: 'SoulJadeSmeltTopItem', midX: 0, top: 12, scale: 0.9, reuse: false, grid: { columns: 6, gap: 8, gapY: 4 } },
    },
  },
  filter: { is: 'ShenPoTab', top: 230 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 300, bottom: 96, empty: '没有可以熔炼的神魄', foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'SoulJadeSmeltItem', grid: { columns: 5, gap: 26, gapY: 14, pad: { left: 6, top: 8, bottom: 8 } } },
    },
  },
  btnOne: { is: 'BlueButton', midX: -140, bottom: 0, label: '一键选择' },
  btnSmelt: { is: 'GoldButton', midX: 140, bottom: 0, label: '熔 炼' },
} satisfies Parts;

/** Melts soul pieces down that nobody wears. */
export class ShenPoResolveView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** The chosen pieces, in the order chosen. */
  private chosen: number[] = [];
  /** They come in one after another. */
  private isNew = true;

  override onAdded(): void {
    const { filter, listTop, list, btnOne, btnSmelt } = this.ui, model = UniverseModel.ins();
    this.addTouchList<SoulChoice>(list, ({ item }) => this.tapped(item));
    // Empty places hold null, and a tap on one does nothing.
    this.addTouchList<JadeChoice | null>(listTop, ({ item }) => item && this.choose(item.BagItem.Id, false));
    this.addTouchEvent(btnOne, () => Vopen('ShenPoOneKeySelect'));
    // `pieces` is read at the moment of the press, so the window gets the choice as it then
    // stands.
    this.addTouchEvent(btnSmelt, () => Vopen('ShenPoResolveSureView', this.pieces));
    this.observe(model.showGetReward, this.beginAnew);
    this.observe(model.setSelectRare, this.chooseRares);
    // Has to precede the registering below, which calls `fill` at once; that first fill should
    // find no old choice and zoom the rows in.
    this.forget();
    filter.setClickCallBackFun(this.fill, true);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.forget();
  }

  private forget() {
    this.chosen = [];
    this.isNew = true;
  }

  private beginAnew() {
    this.forget();
    // Reports the current element again, so the list is rebuilt without the melted pieces.
    this.ui.filter.onBarItemTap();
  }

  private get pieces(): BagItemInfo[] {
    // The `!` relies on each id still being in the bag; `fill` removes those that are not whenever
    // the filter reports a change.
    return this.chosen.map((id) => BagModel.ins().getBagInfoById(id)!);
  }

  /** What is gone, or worn meanwhile, is chosen no more. */
  private readonly fill = (pieces: BagItemInfo[], isOther: boolean) => {
    const { list, scroll } = this.ui;
    // Asked over all elements, since `pieces` holds just the shown one. Checking against `pieces`
    // would lose a fire piece as soon as water is selected.
    const free = new Set(BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL], undefined, true).map(({ Id }) => Id));
    this.chosen = this.chosen.filter((id) => free.has(id));
    const choices = choicesOf(pieces, (id) => this.chosen.includes(id));
    if (this.isNew) EuiUtils.setPlayRunZoomIn(list, choices);
    this.isNew = false;
    list.rows.replaceAll(choices);
    if (isOther) EuiUtils.stopTo0(scroll);
    this.showChosen();
  };

  private showChosen() {
    const { listTop, btnSmelt } = this.ui, { pieces } = this;
    // The row count stays at twelve: two chosen pieces give two filled places and ten nulls.
    const places = Array.from({ length: CAN_SELECT_NUM }, (_, i) => (pieces[i] ? { BagItem: pieces[i], IsSelect: false } : null));
    listTop.rows.replaceAll(places);
    btnSmelt.enabled = pieces.length > 0;
  }

  private tapped({ BagItem: { Id }, IsSelect }: SoulChoice) {
    // At twelve a tap on an unmarked row is ignored, while a marked one can still be taken back.
    if (IsSelect || this.chosen.length < CAN_SELECT_NUM) this.choose(Id, !IsSelect);
  }

  private choose(id: number, on: boolean) {
    // Not found when the piece was taken back at the top while another element is listed; then
    // only `chosen` and the places above change.
    const { rows } = this.ui.list, choice = rows.items.find(({ BagItem }: SoulChoice) => BagItem.Id === id);
    // A new piece goes to the end, which keeps the places above in the order of choosing.
    this.chosen = on ? [...this.chosen, id] : this.chosen.filter((other) => other !== id);
    if (choice) {
      choice.IsSelect = on;
      rows.touched(choice);
    }
    this.showChosen();
  }

  /**
   * Replaces the whole choice, including pieces of other elements, and looks only at the rows now
   * listed. With thirteen matches the first twelve in list order are taken.
   */
  private chooseRares(rares: readonly number[]) {
    const { list: { rows }, scroll } = this.ui, choices: SoulChoice[] = rows.items;
    const found = choices.filter(({ Rare }) => rares.includes(Rare)).slice(0, CAN_SELECT_NUM);
    for (const choice of choices) choice.IsSelect = found.includes(choice);
    this.chosen = found.map(({ BagItem }) => BagItem.Id);
    // Called without a row, since marks may have changed anywhere in the list.
    rows.touched();
    EuiUtils.stopTo0(scroll);
    this.showChosen();
    // Told after the redraw: by now the earlier choice is already gone.
    if (!found.length) Toast.popTip(Lang.SOUL_JADE_NO_MATCH_RARE);
  }
}
