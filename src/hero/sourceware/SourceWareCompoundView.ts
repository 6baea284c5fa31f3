/*
 * Runs the pane where one chip rises in rarity and others are used up for it. The state is two
 * fields, the id of the rising chip and the ids of the material; target, needed and food are
 * worked out from them and the bag at each use. Without a target the list offers chips to raise,
 * and with one it offers material. refresh redraws everything after a change of target or bag,
 * while showFood redraws just the choice of material.
 */
import type { ItemData } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';
import { iconOf } from '../equip/iconOf';
import { betterChip } from './betterChip';
import { chipRare } from './chipRarities';
import type { SourceChipTile } from './SourceChipTile';
import { SourceCompoundSkin } from './SourceCompoundSkin';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

const rowOf = ({ ItemNo }: BagItemInfo): ItemData => Conf.ItemData[ItemNo]!;
/**
 * Undefined for a rarity that has no rule, which is how chips that can't rise are filtered out.
 */
const ruleOf = (chip: BagItemInfo) => Conf.SourceChipCompound[chipRare(chip)];
const scoreOf = ({ Appreisal = 0 }: BagItemInfo) => Appreisal;

/** Makes a better chip out of several: one rises, the others go into it. */
export class SourceWareCompoundView extends BaseTabPane<typeof SourceCompoundSkin> {
  static override skin: object = SourceCompoundSkin;
  /** The one that rises, and those that go into it, by their ids. */
  private chip = 0;
  /**
   * Holds no id twice and no more than needed; its order is the order of the slots.
   */
  private eaten: number[] = [];

  override onAdded(chip = 0): void {
    const { list, slotChip, slots, btnFill, btnGo } = this.ui, model = SourceWareModel.ins(), bag = BagModel.ins();
    this.chip = chip;
    this.eaten = [];
    list.onRowFilled = (_, row) => this.mark(row as SourceChipTile);
    this.addTouchList(list, ({ item }) => this.choose(item));
    this.addTouchEvent(slotChip, () => this.rise(0));
    // Slots and ids share their index, and a tap on an empty slot finds no id and does nothing.
    this.addTouchList(slots, ({ index }) => this.eaten[index] && this.feed(this.eaten[index]));
    this.addTouchEvent(btnFill, this.fill);
    this.addTouchEvent(btnGo, this.compound);
    // The material is gone, but the risen chip stays chosen, so it can go on if its new rarity has
    // a rule.
    this.observe(model.onChipCompound, () => (this.eaten = []));
    this.refreshOn(this.refresh, model.onChipCompound, model.postUpdateWearChip, bag.postSourceWareChip, ...bag.on('BAG_ALL_INFO_BACK'));
  }

  /**
   * A chip that has left the bag, or has no rule, counts as none, which brings the pane back to
   * choosing one.
   */
  private get target(): BagItemInfo | undefined {
    const chip = BagModel.ins().getBagInfoById(this.chip);
    return chip && ruleOf(chip) ? chip : undefined;
  }

  private get needed(): number {
    // The rising chip counts among those the rule asks for: a rule of 3 needs 2 more.
    return this.target ? ruleOf(this.target)!.NeedChips.itemCnt - 1 : 0;
  }

  /** What could go into it, the least first. */
  private get food(): BagItemInfo[] {
    const { target } = this;
    if (!target) return [];
    const chips = SourceWareModel.ins().getChipsFromBag().filter((one) => one.Id !== target.Id && chipRare(one) === chipRare(target));
    // Sorting is done on the filtered copy, so the model's own order is left alone.
    return chips.sort((a, b) => scoreOf(a) - scoreOf(b));
  }

  /** What could rise: chips that wares hold come first. */
  private get risers(): BagItemInfo[] {
    const chips = SourceWareModel.ins().getChipsFromBag(true).filter(ruleOf);
    const isHeld = ({ WearSourceNo }: BagItemInfo) => Number(!!WearSourceNo);
    // Each later test breaks a tie in the one before: a held chip of rarity 3 comes before a free
    // one of rarity 5.
    return chips.sort((a, b) => isHeld(b) - isHeld(a) || chipRare(b) - chipRare(a) || scoreOf(b) - scoreOf(a));
  }

  private refresh() {
    const { labList, list, btnFill, btnGo } = this.ui, { target, food } = this;
    // Drops ids that are no longer fit as material, before showFood looks them up without a check.
    this.eaten = this.eaten.filter((id) => food.some(({ Id }) => Id === id));
    labList.text = target ? `选择${this.needed}枚同品质芯片作为材料` : '选择要提升的芯片';
    list.rows.replaceAll(target ? food : this.risers);
    btnFill.enabled = btnGo.enabled = !!target;
    this.showTarget(target);
    this.showFood();
  }

  private showTarget(target: BagItemInfo | undefined) {
    const { slotChip, slotNext, labChip, labNext, labHint, costs } = this.ui;
    const better = target && betterChip(target.ItemNo);
    const { NeedItems } = (target && ruleOf(target)) ?? {};
    slotChip.data = target ? iconOf(target) : null;
    slotNext.data = better ? (PropItemInfo.createCfgItem(better, 0) ?? null) : null;
    labHint.text = target ? '' : '提升品质后，芯片仍留在原来的武魂上';
    for (const [label, row] of [[labChip, target && rowOf(target)], [labNext, better && Conf.ItemData[better]]] as const) {
      label.text = row ? row.ItemName : '';
      if (row) ColorUtil.setColorByQuality(label, row.Rare);
    }
    costs.show(NeedItems ? [price(NeedItems.ItemNo, NeedItems.ItemCnt)] : []);
  }

  private showFood() {
    const { slots, list } = this.ui, bag = BagModel.ins();
    const chips = this.eaten.map((id) => bag.getBagInfoById(id)!);
    // Unfilled slots get null: with 3 needed and 1 chosen, the rows are one icon and two nulls.
    slots.rows.replaceAll(Array.from({ length: this.needed }, (_, i) => (chips[i] ? iconOf(chips[i]) : null)));
    // The rows' data has not changed, so the marks are set by hand; mark passes over a row that
    // isn't there.
    list.rows.items.forEach((_, i) => this.mark(list.rowAt(i) as SourceChipTile | null));
  }

  private mark(row: SourceChipTile | null) {
    if (row?.data) row.setSelected(this.eaten.includes(row.data.Id));
  }

  // What the player does

  private choose({ Id }: BagItemInfo) {
    if (this.target) this.feed(Id);
    else this.rise(Id);
  }

  /** Another one rises; 0 for none. */
  private rise(id: number) {
    this.chip = id;
    this.eaten = [];
    this.ui.scroll.scrollY = 0;
    this.refresh();
  }

  /** Puts a chip in, or takes it out. */
  private feed(id: number) {
    if (this.eaten.includes(id)) this.eaten = this.eaten.filter((one) => one !== id);
    else if (this.eaten.length < this.needed) this.eaten = [...this.eaten, id];
    else return Toast.popTip('所选材料已经足够');
    // The list stays as it is, so the player keeps his place in it.
    this.showFood();
  }

  private fill() {
    const rest = this.food.map(({ Id }) => Id).filter((id) => !this.eaten.includes(id));
    // Chips picked by hand stay, and the lowest scores fill the rest. With 3 needed, 7 chosen and
    // food 5, 7, 9, 11 by id, the result is 7, 5, 9.
    this.eaten = [...this.eaten, ...rest].slice(0, this.needed);
    this.showFood();
    if (this.eaten.length < this.needed) Toast.popTip('同品质的芯片不足');
  }

  private compound() {
    const { chip, eaten, needed } = this;
    // The button is enabled as soon as there is a target, so the count is checked here, and the
    // costs after it.
    if (eaten.length < needed) return Toast.popTip(`还需要${needed - eaten.length}枚同品质芯片`);
    if (!this.ui.costs.firstShort()) SourceWareCtrl.ins().sendCompound(chip, eaten);
  }
}
