import type { item } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import type { BagItemInfo } from '../ui/records/BagItemInfo';
import { BagHelp } from './BagHelp';

/** What lies in the bag, as the server tells it. */
export class BagModel extends BaseModel {
  /** How many stacks each page holds. */
  readonly tabItNum: Record<number, number> = {};
  private readonly stacks = new Map<number, BagItemInfo>();
  /** Those that the full list has brought until now. */
  private listed = new Set<number>();

  /** Takes a part of the full list. */
  setBagInfo(infos: readonly item.ItemInfo[]): void {
    for (const info of infos) {
      this.file(info);
      this.listed.add(info.Id);
    }
    this.dispatch('BAG_ALL_INFO_BACK');
  }

  /** The full list is over: what was not in it is gone. */
  refreshBagInfo(): void {
    for (const [id, stack] of this.stacks) {
      if (this.listed.has(id)) continue;
      this.stacks.delete(id);
      this.postUpdateItem(stack.ItemNo);
    }
    this.listed = new Set();
  }

  addItems(infos: readonly item.ItemInfo[]): void {
    for (const info of infos) {
      this.file(info);
      this.postUpdateItem(info.ItemNo);
    }
    this.dispatch('BAG_INFO_CAHNGE');
  }

  delItems(ids: readonly number[]): void {
    for (const id of ids) {
      const stack = this.stacks.get(id);
      if (!stack) continue;
      this.stacks.delete(id);
      this.postUpdateItem(stack.ItemNo);
    }
    this.dispatch('BAG_INFO_CAHNGE');
  }

  changeInt(change: item.S2c_PropChange_Int): void {
    this.change(change);
    this.dispatch('BAG_INFO_CAHNGE', change);
  }

  changeString(change: item.S2c_PropChange_String): void {
    this.change(change);
    this.dispatch('BAG_EQUIP_INFO_CAHNGE', change);
  }

  /** An amount has changed; says of which item. */
  @post
  postUpdateItem(no: number) {
    return no;
  }

  /** How many of an item the player has; worn ones can be left out. */
  getGoodsNumByNo(no: number, unworn = false): number {
    let sum = 0;
    for (const { ItemNo, Amount, WearId } of this.stacks.values()) {
      if (ItemNo === no && !(unworn && WearId)) sum += Amount;
    }
    return sum;
  }

  /** What a hero wears of these kinds, or of all. */
  getEquipArrByHeroId(heroId: number | string, kinds?: readonly number[]): BagItemInfo[] {
    const isOf = (no: number) => !kinds || kinds.includes(Conf.ItemData[no]?.Kind ?? 0);
    return [...this.stacks.values()].filter(({ WearId, ItemNo }) => WearId === `${heroId}` && isOf(ItemNo));
  }

  private file(info: item.ItemInfo) {
    if (Conf.ItemData[info.ItemNo]) this.stacks.set(info.Id, BagHelp.bagInfo(info));
    else console.error(`There is no item ${info.ItemNo}`);
  }

  private change({ id, key, value }: { id: number; key: string; value: number | string }) {
    const stack = this.stacks.get(id);
    if (!stack || !Object.hasOwn(stack, key)) return;
    Object.assign(stack, { [key]: value });
    this.postUpdateItem(stack.ItemNo);
  }
}
