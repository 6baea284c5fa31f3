import type { Battle } from './Battle';
import type { Component, Place } from './component/Component';
import type { BaseEntity } from './entity/BaseEntity';

/** After the decisions, the components run class by class in this order. */
const ORDER: readonly Place[] = ['state', 'timer', 'body', 'skill', 'passive', 'buff', 'move'];
/** What only moves runs while they still walk in, too. */
const IS_MOTION = ORDER.map((place) => !['skill', 'passive', 'buff'].includes(place));

const isParked = ({ info }: BaseEntity) => info._runRageSkillId !== 0;

/** Lets the components of all fighters run. */
export class ComponentMgr {
  /** Fighters decide what they do: from the start until the battle is decided. What runs then runs out. */
  isDeciding = false;
  /** Those that do something in a step, by class. A list that is being walked is never changed but replaced. */
  private readonly running: (readonly Component[])[] = ORDER.map(() => []);
  private readonly thinkers: BaseEntity[] = [];

  constructor(private readonly battle: Battle) {}

  addComponent(component: Component, place: Place): void {
    const at = ORDER.indexOf(place), list = this.running[at];
    if (list && component.update && !list.includes(component)) this.running[at] = [...list, component];
  }

  removeComponent(component: Component, place: Place): void {
    const at = ORDER.indexOf(place), list = this.running[at];
    if (list?.includes(component)) this.running[at] = list.filter((one) => one !== component);
  }

  addEntity(entity: BaseEntity): void {
    for (const component of entity.components) {
      component._isRuning = true;
      this.addComponent(component, placeOf(component));
    }
    if (this.battle.isPause) entity.pause();
  }

  removeEntity(entity: BaseEntity): void {
    for (const component of entity.components) {
      component._isRuning = false;
      this.removeComponent(component, placeOf(component));
    }
  }

  /** The battle begins. Until then the fighters only walk in. */
  start(): void {
    this.isDeciding = true;
  }

  removeTick(): void {
    this.isDeciding = false;
  }

  update(ms: number): void {
    if (this.isDeciding) this.decide(ms);
    const { running } = this;
    for (let i = 0; i < running.length; i++) {
      if (!this.battle.isRunning && !IS_MOTION[i]) continue;
      const list = running[i]!;
      for (let k = 0; k < list.length; k++) {
        const component = list[k]!;
        if (component._isRuning || component.runsOn()) component.update!(ms);
      }
    }
  }

  /** All decide in the order of the entity list; then the rage skills that they have parked begin. */
  private decide(ms: number) {
    const { thinkers } = this, field = this.battle.entityMgr.getAllEntitys();
    for (let i = 0; i < field.length; i++) thinkers[i] = field[i]!;
    thinkers.length = field.length;
    for (let i = 0; i < thinkers.length; i++) {
      const { ai } = thinkers[i]!;
      if (ai?._isRuning) ai.update(ms);
    }
    if (thinkers.some(isParked)) this.startRageSkills(thinkers.filter(isParked));
  }

  /** Who has waited longest at full rage comes first. All of this step begin, though the first one stops the others. */
  private startRageSkills(parked: BaseEntity[]) {
    parked.sort((a, b) => fullSince(a) - fullSince(b));
    for (const { ai, info } of parked) {
      const id = info._runRageSkillId;
      info._runRageSkillId = 0;
      // What the first one has raised may have struck another dead.
      if (!info._isDied) ai?.gotoRunSkill(id, info._isInsertRageSkill);
    }
  }
}

/** Inserted rage skills need no rage: they come last. */
const fullSince = ({ info }: BaseEntity) => info._fullRageTime || Number.MAX_VALUE;

const placeOf = (component: Component) => (component.constructor as unknown as { place: Place }).place;
