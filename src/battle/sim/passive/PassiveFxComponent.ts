import { Component } from '../component/Component';
import type { BaseEntity } from '../entity/BaseEntity';
import { passiveFxRows } from '../rows/PassiveFxRow';
import { PassiveSkillData } from './PassiveSkillData';
import { PassSkillFuncX } from './PassSkillFuncX';
import type { PassiveEvent } from './triggers';

/** Holds the passives of a fighter and lets those act that an event raises. In replays it holds none. */
export class PassiveFxComponent extends Component {
  static readonly place = 'passive';
  /** By the event that can raise them, in the order in which they came. */
  private readonly byType: PassiveSkillData[][] = [];

  addFx(fxId: number, passiveSkillId: number): void {
    const row = passiveFxRows.get(fxId);
    if (!row || this.battle.isRecordFight) return;
    const { TriggerType: type } = row.conf;
    (this.byType[type] ??= []).push(new PassiveSkillData(this._entity, row, passiveSkillId));
    this.battle.passiveCount[type]!++;
  }

  /** Asks each passive in order; the effect of one that comes is there before the next one is asked. */
  trigger(event: PassiveEvent): void {
    const list = this.byType[event.type];
    if (!list) return;
    for (const passive of list.slice()) {
      if (!passive.isTrigger(event)) continue;
      const { row } = passive;
      event.firedIds.push(row.id);
      if (row.conf.Group) event.firedGroups.push(row.conf.Group);
      PassSkillFuncX[row.fx[0]!]?.(this._entity, row.fx, this.getPassiveTarget(passive, event), passive, event);
      this.battle.port.onTriggerPassive(this._entity, passive.passiveSkillId);
    }
  }

  /** Whom an effect reaches: those of its row, those whom the event is about, or its owner. */
  getPassiveTarget(_passive: PassiveSkillData, _event: PassiveEvent): BaseEntity[] {
    return [this._entity];
  }

  /** The hit points changed; the passives that watch them take note. */
  onHPChange(_percent: number, _rose: boolean): void {}

  /** Shows the effect of a passive on somebody, and records it. */
  playEffect(target: BaseEntity, name: string): void {
    const { record, port } = this.battle;
    record.setBuffEffData(target.info._objectId, 0, name, { passive: true, originator: this.info._objectId });
    port.playPassiveEffect(target, name);
  }
}
