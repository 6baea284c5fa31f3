import { Conf } from '../../../framework/config/Conf';
import type { Battle } from '../Battle';
import { isOver } from '../buff/isOver';
import type { FightElfData } from '../data/FightTeamData';
import { BaseEntity } from '../entity/BaseEntity';
import { Trigger } from '../passive/triggers';
import { ElfSide, type ElfSlot } from './ElfSide';

/**
 * Holds the spirits of both sides and their soul fire, and decides when each of them casts: they take turns, and the
 * side waits for whose turn it is. In replays they only pay; the record casts.
 */
export class FightElfMgr {
  private own!: ElfSide;
  private enemy!: ElfSide;
  /** Milliseconds between two casts of a side. */
  private _runSkillCD = 0;
  /** Milliseconds between two refills, and since the last one. */
  private _replyCD = 0;
  private _rageTimer = 0;
  /** Milliseconds before the first refill. */
  private _recoveTime = 0;

  constructor(private readonly battle: Battle) {
    this.init([], [], true);
  }

  /** One side begins with more soul fire: side A or side B. */
  init(own: readonly FightElfData[], enemy: readonly FightElfData[], isOwnStronger: boolean): void {
    const { StartSoul, AddSoul, SoulCD, SoulTime, SpiritCD } = Conf.ElfTreesBase;
    this._runSkillCD = SpiritCD * 1000;
    this._replyCD = this._rageTimer = SoulCD * 1000;
    this._recoveTime = SoulTime * 1000;
    this.own = this.makeSide(own, StartSoul + (isOwnStronger ? AddSoul : 0));
    this.enemy = this.makeSide(enemy, StartSoul + (isOwnStronger ? 0 : AddSoul));
  }

  private makeSide(records: readonly FightElfData[], soulFire: number): ElfSide {
    const side = new ElfSide(records, soulFire, this._runSkillCD);
    for (const record of records) if (record.confVo) side.elfs.push(new BaseEntity(this.battle, record));
    return side;
  }

  private sideOf(isB: boolean) {
    return isB ? this.enemy : this.own;
  }

  /** The spirits of a side, in the order of their places. */
  getElfList(isB: boolean): readonly BaseEntity[] {
    return this.sideOf(isB).elfs;
  }

  getElfByObjId(id: string): BaseEntity | undefined {
    return this.all.find(({ info }) => info._objectId === id);
  }

  private get all(): readonly BaseEntity[] {
    return [...this.own.elfs, ...this.enemy.elfs];
  }

  /** The four places of a side. */
  getElfInfo(isB: boolean): readonly ElfSlot[] {
    return this.sideOf(isB).slots;
  }

  getSoulFire(isB: boolean): number {
    return this.sideOf(isB).soulFire;
  }

  /** Whole seconds until a side may cast again; below 0 while it waits for the one whose turn it is. */
  getComSkillLeftSec(isB: boolean): number {
    return Math.floor((this._runSkillCD - this.sideOf(isB).skillTime) / 1000);
  }

  initPassiveSkill(): void {
    for (const elf of this.all) this.battle.entityMgr.allocPassiveSkll(elf);
  }

  onRunFight(): void {
    for (const elf of this.all) elf.triggerPassive(Trigger.START);
  }

  changeSoulFire(isB: boolean, amount: number): void {
    this.sideOf(isB).soulFire += amount;
  }

  /** Changes the soul fire of a side, and records it. */
  setSoulFire(isB: boolean, amount: number): void {
    this.changeSoulFire(isB, amount);
    this.battle.record.setElfFire(isB, amount);
  }

  /** One step. All stand still while somebody winds up a rage skill. */
  tick(ms: number): void {
    const { own, enemy } = this;
    if (this.battle.isPause) return;
    this._rageTimer += ms;
    this._recoveTime -= ms;
    this.takeTurn(own, ms);
    this.takeTurn(enemy, ms);
    if (isOver(this._rageTimer, this._replyCD) && isOver(0, this._recoveTime)) {
      this._rageTimer = 0;
      own.soulFire += Conf.ElfTreesBase.SoulNum;
      enemy.soulFire += Conf.ElfTreesBase.SoulNum;
    }
    own.updateSlots(ms);
    enemy.updateSlots(ms);
  }

  private takeTurn(side: ElfSide, ms: number) {
    side.skillTime += ms;
    const elf = side.elfs[side.turn];
    if (!elf || !isOver(side.skillTime, this._runSkillCD) || !this.checkRunSkill(side, elf)) return;
    side.turn = (side.turn + 1) % side.elfs.length;
    side.skillTime = 0;
  }

  /** Pays and casts if he can: the awakened skill when there is enough for it. */
  private checkRunSkill(side: ElfSide, elf: BaseEntity): boolean {
    const slot = side.taken[side.turn]!, { needSoul } = slot, conf = slot.confVo!;
    if (!isOver(slot.curSkillTime, slot.skillCD) || side.soulFire < needSoul) return false;
    const isAwake = !!conf.AwakeFire && needSoul === conf.AwakeFire;
    const skillId = (isAwake ? conf.AwakenSkill : conf.Skills)?.[0] ?? 0;
    slot.curSkillTime = 0;
    side.soulFire += ((isAwake ? conf.AwakeReply : conf.NormalReply) ?? 0) - needSoul;
    if (!this.battle.isRecordFight) elf.skill.runElfSkill(skillId);
    this.battle.port.onRunElfSkill(elf, true, skillId);
    return true;
  }

  clearAllElf(): void {
    for (const elf of this.all) elf.destroy();
    this.own.elfs.length = this.enemy.elfs.length = 0;
  }
}
