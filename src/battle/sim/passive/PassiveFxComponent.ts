import { Component } from '../component/Component';
import type { BaseEntity } from '../entity/BaseEntity';
import { passiveFxRows } from '../rows/PassiveFxRow';
import { PassiveSkillData } from './PassiveSkillData';
import { PassSkillFuncX } from './PassSkillFuncX';
import { type PassiveEvent, Trigger, type TriggerType } from './triggers';

/** In a row's `Target`: those whom the event is about. */
const CONCERNED = 0;

/**
 * Holds the passives of a fighter and lets those act that an event raises. In replays it holds none. Its lists only
 * grow, so they can be walked while passives come.
 */
export class PassiveFxComponent extends Component {
  static readonly place = 'passive';
  /** Milliseconds that have passed for him. */
  time = 0;
  /** By the event that can raise them, in the order in which they came. */
  private readonly byType: PassiveSkillData[][] = [];
  /** Those with timers. */
  private readonly timed: PassiveSkillData[] = [];
  private readonly self: readonly BaseEntity[] = [this._entity];

  /** Adds an effect of a passive skill. What the same giver gave before begins anew: he has come back to life. */
  addFx(fxId: number, passiveSkillId: number, giver: BaseEntity | null = null): void {
    const row = passiveFxRows.get(fxId);
    if (!row || this.battle.isRecordFight) return;
    const { TriggerType: type } = row.conf, list = (this.byType[type] ??= []);
    const passive = new PassiveSkillData(this._entity, row, passiveSkillId, giver);
    const at = list.findIndex((one) => {
      return giver && one.giver === giver && one.row === row && one.passiveSkillId === passiveSkillId;
    });
    if (at >= 0) this.replace(list, at, passive);
    else {
      list.push(passive);
      this.battle.passiveCount[type]!++;
      if (type === Trigger.TIMER) this.watch(passive);
    }
  }

  private replace(list: PassiveSkillData[], at: number, passive: PassiveSkillData) {
    const old = list[at]!, timer = this.timed.indexOf(old);
    list[at] = passive;
    if (timer >= 0) this.timed[timer] = passive;
    old.triggerComplete();
  }

  /** Lets time pass for a passive. */
  watch(passive: PassiveSkillData): void {
    if (!this.timed.includes(passive)) this.timed.push(passive);
  }

  /** Whether an event of that kind can raise one of them. */
  hears(type: TriggerType): boolean {
    return !!this.byType[type];
  }

  /** Asks each passive in order; the effect of one that comes is there before the next one is asked. */
  trigger(event: PassiveEvent): void {
    const list = this.byType[event.type];
    if (!list) return;
    for (let i = 0, n = list.length; i < n; i++) {
      const passive = list[i]!;
      if (passive.isTrigger(event)) this.run(passive, event);
    }
  }

  private run(passive: PassiveSkillData, event: PassiveEvent) {
    const { row: { id, conf, fx }, passiveSkillId } = passive, { _entity: entity, info } = this;
    event.firedIds.push(id);
    if (conf.Group) event.firedGroups.push(conf.Group);
    // A fall over several steps at once counts as often.
    const times = event.type === Trigger.HP_STEP ? info._trig8Cnt : 1;
    for (let i = 0; i < times; i++) {
      const targets = this.getPassiveTarget(passive, event);
      if (conf.ShowConf) for (const one of targets) this.playEffect(one, conf.ShowConf);
      PassSkillFuncX[fx[0]!]?.(entity, fx, targets, passive, event);
    }
    this.battle.port.onTriggerPassive(entity, passiveSkillId);
  }

  /** Whom an effect reaches: those of its row, those whom the event is about, or its owner. */
  getPassiveTarget({ row: { conf: { Target } } }: PassiveSkillData, event: PassiveEvent): readonly BaseEntity[] {
    if (!Target?.length) return this.self;
    const { entityMgr } = this.battle, { targets, heals, target, raiser } = event;
    if (Target[0] !== CONCERNED) return entityMgr.targets.byType(this._entity, Target);
    if (event.type === Trigger.HEAL_SKILL) {
      return [...heals.keys()].flatMap((id) => entityMgr.getEntityByObjID(id) ?? []);
    }
    return targets.length ? targets.slice() : [target ?? raiser];
  }

  /** The hit points changed; the passives that watch them take note. */
  onHPChange(percent: number, rose: boolean): void {
    const list = this.byType[Trigger.HP];
    if (list) for (let i = 0; i < list.length; i++) list[i]!.onHPChange(percent, rose);
  }

  override update(ms: number): void {
    const { battle, timed } = this;
    // Spirits and waiting assists stand still with the others.
    if (battle.isPause || battle.isFinish) return;
    this.time += ms;
    for (let i = 0; i < timed.length; i++) timed[i]!.update(ms);
  }

  /** Shows the effect of a passive on somebody, and records it. */
  playEffect(target: BaseEntity, name: string): void {
    const { record, port } = this.battle;
    record.setBuffEffData(target.info._objectId, 0, name, { passive: true, originator: this.info._objectId });
    port.playPassiveEffect(target, name);
  }

  override stop(): void {
    this.byType.length = this.timed.length = 0;
  }
}
