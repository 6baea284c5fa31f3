/*
 * Fits the shared equipment picker to chips: the player picks one for a given place of a ware, or
 * takes out the one that is there. parseParam stores the place and sets arg, on which taking off
 * depends. The two getEquipArr methods both end in offer, which lists the bag's chips for that
 * place, and SourceChipRow sends the one that is picked.
 */
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { small } from '../../ui/kit/look';
import { copyOf, EquipReplaceView } from '../equip/EquipReplaceView';
import { equipReplaceSkin } from '../equip/equipReplaceSkin';
import { type ChipCandidate, SourceChipRow } from './SourceChipRow';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';
import { isAwake, placeOf } from './SourceWares';

const skin = equipReplaceSkin({
  btnOff: { is: 'PaperButton', ...small, right: 48, top: 118, label: '卸 下', in: { noWearState: { visible: false } } },
});

/** The player chooses the chip for a place of a ware. */
export class SourceChipReplaceView extends EquipReplaceView<typeof skin> {
  static override skin: object = skin;
  override titNameSource = '';
  private s_source_no = 0;
  private position = 1;

  override initUI(): void {
    super.initUI();
    this.setTitle('选择芯片');
    this.ui.scroll.empty = '没有可以装在这里的芯片';
    this.addTouchEvent(this.ui.btnOff, this.takeOff);
  }

  override open(s_source_no: number, position: number): void {
    super.open(s_source_no, position);
  }

  override parseParam(s_source_no: number, position: number): void {
    const model = SourceWareModel.ins(), ware = model.getOneSourceBySNo(s_source_no)!;
    Object.assign(this, { s_source_no, position });
    // Holds the chip itself when the place is taken, else the number of the sub-kind that fits.
    // takeOff tells the two apart by their type.
    this.arg = model.getChipBySNoAndPos(s_source_no, position)[0] ?? placeOf(ware, position).SubKind;
  }

  /** Chips can leave only a ware that sleeps. */
  override setHadItem(chip: BagItemInfo): void {
    super.setHadItem(chip);
    this.ui.btnOff.visible = !isAwake(SourceWareModel.ins().getOneSourceBySNo(this.s_source_no)!);
  }

  override setItemRender(): void {
    this.rowClass = SourceChipRow;
  }

  override getEquipArrByIndex(): BagItemInfo[] {
    return this.offer();
  }

  override getEquipArrByBagInfo(worn: BagItemInfo): BagItemInfo[] {
    // A worn chip without a score passes undefined, which becomes the default of 0 in offer.
    return this.offer(worn.Appreisal);
  }

  private offer(score = 0): BagItemInfo[] {
    const { s_source_no, position: chipPos } = this;
    return SourceWareModel.ins().getChipsFromBag(false, { sourceSNo: s_source_no, chipPos }).map((chip) => {
      // The dot marks a strictly better chip: against a worn score of 120, a chip with 120 gets
      // none and one with 121 does.
      const param: ChipCandidate = { isShowRed: (chip.Appreisal ?? 0) > score, currHeroId: '', s_source_no };
      return Object.assign(copyOf(chip), { param });
    });
  }

  override onGetWayHandler(): void {
    const { SubKind, Rare = 0 } = placeOf(SourceWareModel.ins().getOneSourceBySNo(this.s_source_no)!, this.position);
    const chips = Object.values(SourceWareModel.ins().listMap).flat();
    // Takes the first listed chip of the right sub-kind whose rarity is at least that of the
    // place. A place without a rarity counts as 0, and when nothing matches no window opens.
    const no = chips.find((one) => Conf.ItemData[one]!.SubKind === SubKind && Conf.ItemData[one]!.Rare >= Rare);
    if (no) Vopen('ItemGetWayView', no);
  }

  private takeOff() {
    // With an empty place arg is a number, so nothing is sent. The window closes either way,
    // without waiting for an answer.
    if (typeof this.arg === 'object') SourceWareCtrl.ins().sendTakeOffChip(this.s_source_no, this.arg.Id);
    this.closeSelf();
  }
}
