import { Conf } from '../framework/config/Conf';
import type { BagItemInfo } from '../records/BagItemInfo';

/** Stacks by their ids. */
export type StackMap = ReadonlyMap<number, BagItemInfo>;

/** The stacks of the bag: by id, by item, and by kind and sub-kind. */
export class Stacks {
  readonly byId = new Map<number, BagItemInfo>();
  readonly byKind = new Map<number, Map<number, Map<number, BagItemInfo>>>();
  private readonly byNo = new Map<number, BagItemInfo[]>();

  /** Those of an item, in the order in which they came. */
  of(no: number): readonly BagItemInfo[] {
    return this.byNo.get(no) ?? [];
  }

  /** Files a stack; one of the same id goes. */
  put(stack: BagItemInfo): void {
    const old = this.byId.get(stack.Id);
    if (old && old.ItemNo !== stack.ItemNo) this.remove(old.Id);
    const { Kind, SubKind } = Conf.ItemData[stack.ItemNo]!;
    const ofKind = mapIn(this.byKind, Kind);
    mapIn(ofKind, SubKind).set(stack.Id, stack);
    this.byId.set(stack.Id, stack);
    const list = this.byNo.get(stack.ItemNo) ?? [];
    const at = list.findIndex(({ Id }) => Id === stack.Id);
    if (at < 0) list.push(stack);
    else list[at] = stack;
    this.byNo.set(stack.ItemNo, list);
  }

  remove(id: number): void {
    const stack = this.byId.get(id);
    if (!stack) return;
    const { Kind, SubKind } = Conf.ItemData[stack.ItemNo]!;
    this.byKind.get(Kind)!.get(SubKind)!.delete(id);
    this.byId.delete(id);
    const rest = this.of(stack.ItemNo).filter(({ Id }) => Id !== id);
    if (rest.length) this.byNo.set(stack.ItemNo, rest);
    else this.byNo.delete(stack.ItemNo);
  }
}

function mapIn<K, L, V>(maps: Map<K, Map<L, V>>, key: K): Map<L, V> {
  let map = maps.get(key);
  if (!map) maps.set(key, (map = new Map()));
  return map;
}
