import { BagModel } from '../../../bag/BagModel';
import { BaseController } from '../../../framework/event/BaseController';
import { whenChanged } from '../../../framework/event/whenChanged';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { HeroModel } from '../../HeroModel';
import { GodEquipModel } from './GodEquipModel';

/** Asks the server about god equipment. */
export class GodEquipCtrl extends BaseController<GodEquipModel> {
  constructor() {
    super(GodEquipModel.ins());
  }

  /** Whoever wears them. */
  sendWear(hero_id: number, ids: readonly number[]): void {
    this.send(3500, { hero_id, ids: [...ids] }, () => HeroModel.ins().equipData());
  }

  sendTakeoff(ids: readonly number[]): void {
    this.send(3501, { ids: [...ids] }, () => HeroModel.ins().equipData());
  }

  /** Raises a piece by a level. Pieces that go with it stand in for dust. */
  sendStrengthen(piece: BagItemInfo, ids: readonly number[] = []): void {
    const old = (this.model.strengthItem = { ...piece });
    this.send(3502, { id: piece.Id, ids: [...ids] }, () => this.rose('STRENGTHEN_BACK', old));
  }

  /** Makes the next rarity of it. */
  sendBreak(piece: BagItemInfo): void {
    const old = (this.model.strengthItem = { ...piece });
    this.send(3503, { id: piece.Id }, () => this.rose('BREAK_BACK', old));
  }

  sendSmelt(ids: readonly number[]): void {
    this.send(3504, { ids: [...ids] }, ({ rinfo }) => {
      RewardModel.ins().showRewardInfo(rinfo);
      this.model.postSmelt();
    });
  }

  /** Tells who shows it what it was and what it has become. */
  private rose(event: string, old: BagItemInfo) {
    const { model } = this, bag = BagModel.ins(), piece = () => bag.getBagInfoById(old.Id);
    const isRisen = () => piece()?.Streng !== old.Streng || piece()?.ItemNo !== old.ItemNo;
    whenChanged(this, isRisen, bag.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), () => {
      model.oldStrengthItem = old;
      model.strengthItem = null;
      model.postUpdateStrengthRP(old.Id);
      if (piece()) model.dispatch(event, old, piece());
    });
  }
}
