import type { BaseEntity } from '../entity/BaseEntity';

/** Says over somebody's head that a number of his rises or falls. */
export function floatChange(kind: number, entity: BaseEntity, change: number): void {
  entity.battle.floats.floatFontMsg(kind, entity, change > 0 ? 1 : 2);
}
