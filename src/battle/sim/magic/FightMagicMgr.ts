import { Conf } from '../../../framework/config/Conf';
import type { Battle } from '../Battle';
import type { FightMagicData } from '../data/FightTeamData';
import { BaseEntity } from '../entity/BaseEntity';
import { Trigger } from '../passive/triggers';

/** Holds the magic wares of both sides and their rage, and decides when the main ones cast. */
export class FightMagicMgr {
  private readonly sides: readonly [BaseEntity[], BaseEntity[]] = [[], []];

  constructor(private readonly battle: Battle) {}

  init(own: readonly FightMagicData[], enemy: readonly FightMagicData[]): void {
    [own, enemy].forEach((list, side) => {
      for (const record of list) if (record.heroId) this.sides[side]!.push(new BaseEntity(this.battle, record));
    });
  }

  getMagicList(isB: boolean): readonly BaseEntity[] {
    return this.sides[isB ? 1 : 0];
  }

  getMagicByObjId(id: string): BaseEntity | undefined {
    return this.sides.flat().find(({ info }) => info._objectId === id);
  }

  /** The ware in box 1. */
  getMainMagic(isB: boolean): BaseEntity | undefined {
    return this.getMagicList(isB).find(({ info }) => info._posId === 1);
  }

  /** What a ware gains for a kill. */
  getKillRage(): number {
    return Conf.MagicBoxDefault.KillRage;
  }

  initPassiveSkill(): void {
    for (const ware of this.sides.flat()) this.battle.entityMgr.allocPassiveSkll(ware);
  }

  onRunFight(): void {
    for (const ware of this.sides.flat()) ware.triggerPassive(Trigger.START);
  }

  /** One step. */
  tick(_ms: number): void {}

  clearAllMagic(): void {
    for (const list of this.sides) for (const ware of list.splice(0)) ware.destroy();
  }
}
