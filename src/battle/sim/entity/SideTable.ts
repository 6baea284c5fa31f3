import type { BaseEntity } from './BaseEntity';

const WHOLE = /^(0|[1-9]\d{0,9})$/;
/** Ids that are whole numbers come first, rising; the others as they came. */
const rankOf = (id: string) => (WHOLE.test(id) && Number(id) < 2 ** 32 - 1 ? Number(id) : Infinity);

/** Sorts fighters as a side lists them. */
export const inTableOrder = (list: BaseEntity[]) => {
  return list.sort((a, b) => compare(rankOf(a.info._objectId), rankOf(b.info._objectId)));
};

const compare = (a: number, b: number) => (a === b ? 0 : a < b ? -1 : 1);

/** The fighters of one side on the field, in the order that decides ties. */
export class SideTable {
  readonly list: BaseEntity[] = [];

  get size(): number {
    return this.list.length;
  }

  has(entity: BaseEntity): boolean {
    return this.list.includes(entity);
  }

  add(entity: BaseEntity): void {
    if (this.has(entity)) return;
    const rank = rankOf(entity.info._objectId);
    const at = this.list.findIndex((one) => rankOf(one.info._objectId) > rank);
    this.list.splice(at < 0 ? this.list.length : at, 0, entity);
  }

  remove(entity: BaseEntity): void {
    const at = this.list.indexOf(entity);
    if (at >= 0) this.list.splice(at, 1);
  }

  clear(): void {
    this.list.length = 0;
  }
}
