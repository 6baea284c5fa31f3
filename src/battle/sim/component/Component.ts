import type { Battle } from '../Battle';
import type { BaseEntity } from '../entity/BaseEntity';
import type { EntityInfo } from '../entity/EntityInfo';

/** The part of a fighter that a component is: `entity.skill`, `entity.buff`. */
export type Place = 'ai' | 'state' | 'timer' | 'body' | 'skill' | 'passive' | 'buff' | 'move';

export interface ComponentClass<T extends Component = Component> {
  readonly place: Place;
  new (entity: BaseEntity): T;
}

/** One side of what a fighter is. It is made for him and never used again, so its fields start as they are declared. */
export abstract class Component {
  /** Off while its entity is paused. */
  _isRuning = true;
  protected readonly battle: Battle;
  protected readonly info: EntityInfo;

  constructor(readonly _entity: BaseEntity) {
    this.battle = _entity.battle;
    this.info = _entity.info;
  }

  /** Called once, when all components of the entity are there. */
  start(): void {}

  /** The end: it must act on nothing any more. */
  stop(): void {}

  /** The battle stands still for others, or goes on. */
  pause(): void {}
  resume(): void {}

  /** Whether it goes on while its entity is paused, as the action of who winds up a rage skill does. */
  runsOn(): boolean {
    return false;
  }

  /** Lets a step pass. Classes that do nothing in a step leave this out, and are not called. */
  update?(ms: number): void;

  /** The entity's death has played out, or it came back to life. */
  onDie(): void {}
  onRelive(): void {}
}
