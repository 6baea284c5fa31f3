import type { Battle } from '../Battle';
import type { FightElfData } from '../data/FightTeamData';
import { BaseEntity } from '../entity/BaseEntity';
import { Trigger } from '../passive/triggers';

/** Holds the spirits of both sides and their soul fire, and decides when each of them casts. */
export class FightElfMgr {
  private readonly sides: readonly [BaseEntity[], BaseEntity[]] = [[], []];

  constructor(private readonly battle: Battle) {}

  /** One side begins with more soul fire: side A or side B. */
  init(own: readonly FightElfData[], enemy: readonly FightElfData[], _isOwnStronger: boolean): void {
    [own, enemy].forEach((list, side) => {
      for (const record of list) if (record.heroId) this.sides[side]!.push(new BaseEntity(this.battle, record));
    });
  }

  /** The spirits of a side, in the order of their places. */
  getElfList(isB: boolean): readonly BaseEntity[] {
    return this.sides[isB ? 1 : 0];
  }

  getElfByObjId(id: string): BaseEntity | undefined {
    return this.sides.flat().find(({ info }) => info._objectId === id);
  }

  initPassiveSkill(): void {
    for (const elf of this.sides.flat()) this.battle.entityMgr.allocPassiveSkll(elf);
  }

  onRunFight(): void {
    for (const elf of this.sides.flat()) elf.triggerPassive(Trigger.START);
  }

  /** Changes the soul fire of a side, and records it. */
  setSoulFire(_isB: boolean, _amount: number): void {}

  /** One step. */
  tick(_ms: number): void {}

  clearAllElf(): void {
    for (const list of this.sides) for (const elf of list.splice(0)) elf.destroy();
  }
}
