/** Lists may have empty places, as sparse replies do. */
type Sparse<T> = readonly (T | null | undefined)[];

/** Finds and changes records in lists by one of their fields. The first match wins. */
export class ArrayUtils {
  /** -1 when there is none, or no list. */
  static findIndexByKey<T, K extends keyof T>(list: Sparse<T> | null | undefined, field: K, value: T[K]): number {
    return list?.findIndex((one) => one && one[field] === value) ?? -1;
  }

  static findItemByKey<T, K extends keyof T>(list: Sparse<T> | null | undefined, field: K, value: T[K]): T | undefined {
    return list?.[this.findIndexByKey(list, field, value)] ?? undefined;
  }

  /** The index and the record: [-1, undefined] when there is none. */
  static findByKey<T, K extends keyof T>(
    list: Sparse<T> | null | undefined,
    field: K,
    value: T[K],
  ): [index: number, item: T | undefined] {
    const index = this.findIndexByKey(list, field, value);
    return [index, list?.[index] ?? undefined];
  }

  /** Puts a record in the place of the one with the same field; where there is none the list stays as it is. */
  static updateByKey<T, K extends keyof T>(list: T[], field: K, record: T): true {
    const index = this.findIndexByKey(list, field, record[field]);
    if (index >= 0) list[index] = record;
    return true;
  }

  static delByKey<T, K extends keyof T>(list: T[], field: K, value: T[K]): boolean {
    return removeAt(list, this.findIndexByKey(list, field, value));
  }

  static delObj<T>(list: T[], item: T): boolean {
    return removeAt(list, list.indexOf(item));
  }

  static MyFindIndex<T>(list: readonly T[], test: (item: T, index: number, list: readonly T[]) => unknown): number {
    return list.findIndex(test);
  }

  static findOne<T>(
    list: readonly T[],
    test: (item: T, index: number, list: readonly T[]) => unknown,
  ): { idx: number; vo: T | undefined } {
    const idx = list.findIndex(test);
    return { idx, vo: list[idx] };
  }
}

function removeAt(list: unknown[], index: number): boolean {
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}
