import type { Battle } from './Battle';
import type { Component, Place } from './component/Component';
import type { BaseEntity } from './entity/BaseEntity';

/** After the decisions, the components run class by class in this order. */
const ORDER: readonly Place[] = ['state', 'timer', 'body', 'skill', 'passive', 'buff', 'move'];

const isParked = ({ info }: BaseEntity) => info._runRageSkillId !== 0;

/** Lets the components of all fighters run. */
export class ComponentMgr {
  /** Those that do something in a step, by class. A list that is being walked is never changed but replaced. */
  private readonly running = new Map<Place, readonly Component[]>(ORDER.map((place) => [place, []]));
  private readonly thinkers: BaseEntity[] = [];
  /** The battle is decided: nobody decides anything any more, but what runs runs out. */
  private isDecided = false;

  constructor(private readonly battle: Battle) {}

  addComponent(component: Component, place: Place): void {
    const list = this.running.get(place);
    if (list && component.update && !list.includes(component)) this.running.set(place, [...list, component]);
  }

  removeComponent(component: Component, place: Place): void {
    const list = this.running.get(place);
    if (list?.includes(component)) this.running.set(place, list.filter((one) => one !== component));
  }

  addEntity(entity: BaseEntity): void {
    for (const component of entity.components) {
      component._isRuning = !entity._isPause;
      this.addComponent(component, placeOf(component));
    }
  }

  removeEntity(entity: BaseEntity): void {
    for (const component of entity.components) {
      component._isRuning = false;
      this.removeComponent(component, placeOf(component));
    }
  }

  removeTick(): void {
    this.isDecided = true;
  }

  update(ms: number): void {
    if (!this.isDecided) this.decide(ms);
    for (let i = 0; i < ORDER.length; i++) {
      const list = this.running.get(ORDER[i]!)!;
      for (let k = 0; k < list.length; k++) {
        const component = list[k]!;
        if (component._isRuning || component.runsOn()) component.update!(ms);
      }
    }
  }

  /** All decide in the order of the entity list; then the rage skills that they have parked begin. */
  private decide(ms: number) {
    const { thinkers } = this, field = this.battle.entityMgr.getAllEntitys();
    thinkers.length = 0;
    for (let i = 0; i < field.length; i++) thinkers.push(field[i]!);
    for (let i = 0; i < thinkers.length; i++) {
      const { ai } = thinkers[i]!;
      if (ai?._isRuning) ai.update(ms);
    }
    if (thinkers.some(isParked)) this.startRageSkills(thinkers.filter(isParked));
  }

  /** Who has waited longest at full rage comes first. All of this step begin, though the first one stops the others. */
  private startRageSkills(parked: BaseEntity[]) {
    parked.sort((a, b) => a.info._fullRageTime - b.info._fullRageTime);
    for (const { ai, info } of parked) {
      const id = info._runRageSkillId;
      info._runRageSkillId = 0;
      ai?.gotoRunSkill(id, info._isInsertRageSkill);
    }
  }
}

const placeOf = (component: Component) => (component.constructor as unknown as { place: Place }).place;
