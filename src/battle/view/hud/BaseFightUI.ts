import type { Fits } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import type { FightView } from '../FightView';

/** What lies around the field of a battle. Each kind of battle hears here what its own shows. */
export class BaseFightUI<S extends Fits<S> = any> extends BaseView<S> {
  constructor(protected readonly _fightView: FightView) {
    super();
    this.percentWidth = this.percentHeight = 100;
  }

  /** Once, when the parts are there. */
  initUI(): void {}

  /** At the start of each battle of the view. */
  init(): void {}

  /** Once a drawn frame. */
  tick(_ms: number): void {}

  onRunFight(): void {}
  onHPChange(_entity: BaseEntity, _hp: number, _shield: number): void {}
  onDamageChange(_total: number): void {}
  onEnemyDamage(_total: number): void {}
  onRunRageSkill(_entity: BaseEntity): void {}
  onRunElfSkill(_entity: BaseEntity, _isStarted: boolean, _skillId: number): void {}
  onRunMagicSkill(_entity: BaseEntity, _isStarted: boolean, _skillId: number): void {}
  onAssist(_entity: BaseEntity): void {}
  onRelive(_entity: BaseEntity): void {}
  stopTime(): void {}
  pause(): void {}
  resume(): void {}
}
