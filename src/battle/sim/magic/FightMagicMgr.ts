import { Conf } from '../../../framework/config/Conf';
import { SECOND } from '../../../framework/util/milliseconds';
import type { Battle } from '../Battle';
import { isOver } from '../buff/isOver';
import type { FightMagicData } from '../data/FightTeamData';
import { BaseEntity } from '../entity/BaseEntity';
import { Trigger } from '../passive/triggers';
import { skillRows } from '../rows/SkillRow';

const MAIN_BOX = 1;

/**
 * Holds the magic wares of both sides. A side has one rage, which grows by time and kills; when there is enough, the
 * ware in the main box casts. The others help with their passives. In replays the record changes the rage and casts.
 */
export class FightMagicMgr {
  private readonly sides: readonly [BaseEntity[], BaseEntity[]] = [[], []];
  private infos: readonly [readonly FightMagicData[], readonly FightMagicData[]] = [[], []];
  private time = 0;

  constructor(private readonly battle: Battle) {}

  init(own: readonly FightMagicData[], enemy: readonly FightMagicData[]): void {
    this.infos = [own, enemy];
    this.infos.forEach((list, i) => {
      const side = this.sides[i]!;
      for (const record of list) if (record.heroId) side.push(new BaseEntity(this.battle, record));
      const main = this.getMainMagic(i === 1);
      if (main) for (const { info } of side) info._com = main.info._com;
    });
  }

  getMagicList(isB: boolean): readonly BaseEntity[] {
    return this.sides[isB ? 1 : 0];
  }

  /** The ware in box 1. */
  getMainMagic(isB: boolean): BaseEntity | undefined {
    return this.getMagicList(isB).find(({ info }) => info._posId === MAIN_BOX);
  }

  getMagicByObjId(id: string): BaseEntity | undefined {
    return this.sides.flat().find(({ info }) => info._objectId === id);
  }

  /** The three boxes of a side. */
  getMagicInfo(isB: boolean): readonly FightMagicData[] {
    return this.infos[isB ? 1 : 0];
  }

  getRage(isB: boolean): number {
    return this.getMainMagic(isB)?.info._com._curRage ?? 0;
  }

  /** The rage that the skill of a side costs; 0 where it has none. */
  getNeedRage(isB: boolean): number {
    const info = this.getMainMagic(isB)?.info, row = info && skillRows.get(info._rageSkillIds[0] ?? 0);
    return row ? row.conf.NeedRage || info._com._maxRage : 0;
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

  /** One step. All stand still while somebody winds up a rage skill. */
  tick(ms: number): void {
    const { isPause, isRecordFight } = this.battle;
    if (isPause || isRecordFight) return;
    this.time += ms;
    if (!isOver(this.time, SECOND)) return;
    this.time = 0;
    this.onSecond(false);
    this.onSecond(true);
  }

  private onSecond(isB: boolean) {
    const ware = this.getMainMagic(isB), need = this.getNeedRage(isB);
    if (!ware || !need) return;
    const { info, skill } = ware;
    ware.onRageChange(Conf.MagicBoxDefault.RageTime, false);
    if (info._com._curRage < need || !skill.runMagicSkill(info._rageSkillIds[0]!)) return;
    ware.onRageChange(-need, false, true, true);
    this.battle.record.setMagicFire(isB, info._com._curRage);
  }

  clearAllMagic(): void {
    for (const list of this.sides) for (const ware of list.splice(0)) ware.destroy();
  }
}
