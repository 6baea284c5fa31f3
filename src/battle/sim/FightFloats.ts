import type { Battle } from './Battle';
import type { BaseEntity, HPChange } from './entity/BaseEntity';

/** Says what happens over the heads of fighters, to the record and to the screen. */
export class FightFloats {
  constructor(private readonly battle: Battle) {}

  /** A notice of `Float`; the value is a number, or 1 for more and 2 for less. */
  floatFontMsg(kind: number, entity: BaseEntity, value: number): void {
    this.battle.record.setActDataFlowMSG(kind, value, entity.info._objectId);
    this.battle.port.floatFontMsg(kind, entity, value);
  }

  /** A change of hit points. */
  floatHPMsg(entity: BaseEntity, value: number, how: HPChange): void {
    const { record, port } = this.battle, { info } = entity;
    record.setActDataFlowHP(
      info._isDBFilp, !!how.isInterval, !!how.isCrit, !!how.isParry, value, info._objectId,
      !!how.isMagic, !!how.isElf, !!how.isShared,
    );
    port.floatHPMsg(entity, value, how);
  }
}
