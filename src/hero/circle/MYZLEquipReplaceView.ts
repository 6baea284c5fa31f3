/*
 * Adapts the common equipment chooser to the places of a circle. The position given on opening is
 * kept, and from it come the bone now set, the free bones that fit and the ways to get more. Each
 * listed bone carries the position in `param`, from which its row knows where to set it.
 */
import { ItemGetWayViewMYZL } from '../../bag/ways/ItemGetWayViewMYZL';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { type Candidate, copyOf, EquipReplaceView } from '../equip/EquipReplaceView';
import { MYZLEquipReplaceItem } from './MYZLEquipReplaceItem';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';

/** What the rows know besides the bone; the place is the one to be filled. */
export interface BoneCandidate extends Partial<Candidate> {
  pos: number;
}

/** The player chooses the bone for a place of a circle. */
export class MYZLEquipReplaceView extends EquipReplaceView {
  override titNameSource = '';
  override readonly kindArr = [ItemKind.STONE];
  private pos = 0;

  override open(subKind: number, circle: number, pos: number): void {
    super.open(subKind, circle, pos);
    this.setTitle('镶嵌魂骨');
  }

  override parseParam(subKind: number, _circle: number, pos: number): void {
    this.pos = pos;
    // Holds the bone already set there, or the bare sub-kind if the place is empty.
    this.arg = MYZLModel.ins().getEquipByPos(pos) ?? subKind;
  }

  override setItemRender(): void {
    this.rowClass = MYZLEquipReplaceItem;
  }

  override getEquipArrByIndex(): BagItemInfo[] {
    const param: BoneCandidate = { pos: this.pos };
    // `param` is written on a copy, so the bones in the bag don't carry data of this list.
    return MYZLModel.ins().getFitting(this.pos).map((bone) => Object.assign(copyOf(bone), { param }));
  }

  override getEquipArrByBagInfo({ Score = 0, WearId: currHeroId = '' }: BagItemInfo): BagItemInfo[] {
    // Only a strictly higher score earns the red point; a missing score counts as 0 on both sides.
    const { pos } = this, param = (bone: BagItemInfo): BoneCandidate => ({ pos, isShowRed: (bone.Score ?? 0) > Score, currHeroId });
    return this.getEquipArrByIndex().map((bone) => Object.assign(bone, { param: param(bone) }));
  }

  override onGetWayHandler(): void {
    ItemGetWayViewMYZL.showView(MYZLHelp.getWayItemNo(this.pos)[0] ?? 0);
  }
}
