/*
 * Adapts the general potential picker to the current dream hero. The hero and the pieces on offer
 * come from DawnUnrealModel instead of the player's own, and the rows are DUPotentialSelectItem.
 * Those rows read runePos back from this view when they send a choice, so parseParam has to store
 * it.
 */
import type { Label } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { EquipUitls } from '../../../hero/equip/EquipUitls';
import { copyOf } from '../../../hero/equip/EquipReplaceView';
import { PotentialSelectView } from '../../../hero/equip/potential/PotentialSelectView';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { DawnUnrealModel } from '../DawnUnrealModel';
import { DUPotentialSelectItem } from './DUPotentialSelectItem';

/** The player chooses what a hero of the dream learns. */
export class DUPotentialSelectView extends PotentialSelectView {
  /** The place that it is for. */
  runePos = 0;

  override get curHeroNo(): number {
    return DawnUnrealModel.ins().curHeroData?.HeroNo ?? 0;
  }

  override initUI(): void {
    super.initUI();
    this.common.btnGetWay.visible = false;
  }

  /**
   * For an empty place DUPoItem passes the number of the place as worn, otherwise the piece;
   * runePos is the place in both cases.
   */
  override parseParam(worn: number | BagItemInfo, runePos: number): void {
    super.parseParam(worn);
    this.runePos = runePos;
  }

  /**
   * Without a current hero the name is empty and the colours are those of rarity 1.
   */
  override setLabTui(label: Label): void {
    const { config, Rare = 1 } = DawnUnrealModel.ins().curHeroData ?? {}, [colour, edge] = HeroConfigsHelper.getRareColor(Rare);
    label.runs = TextFlow(`|C=${colour}&ST=2&SC=${edge}&T=[${config?.Name ?? ''}]|`);
  }

  override getEquipArrByIndex(): BagItemInfo[] {
    return DawnUnrealModel.ins().getRuneList();
  }

  override getEquipArrByBagInfo({ ItemNo }: BagItemInfo): BagItemInfo[] {
    return DawnUnrealModel.ins().getRuneList(ItemNo);
  }

  /**
   * Appreisal is worked out from the item number before the base shows the piece.
   */
  override setByBagInfo(worn: BagItemInfo): void {
    super.setByBagInfo(Object.assign(copyOf(worn), { Appreisal: EquipUitls.equipApNum(worn.ItemNo) }));
  }

  override setItemRender(): void {
    this.rowClass = DUPotentialSelectItem;
  }
}
