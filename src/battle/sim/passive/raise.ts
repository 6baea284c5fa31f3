import type { BaseEntity } from '../entity/BaseEntity';
import { PassiveEvent, Trigger } from './triggers';

/** Passives can feed each other without end; so deep they may. */
const DEEPEST = 30;
let depth = 0;

/** Asks the passives of all who hear an event, in order. */
export function raise(event: PassiveEvent): void {
  if (depth >= DEEPEST) {
    const { battle, info } = event.raiser;
    return battle.trace(`passives feed each other: event ${event.type} of ${info._logName} is dropped`);
  }
  depth++;
  try {
    route(event);
  } finally {
    depth--;
  }
}

function route(event: PassiveEvent) {
  const { raiser } = event, { entityMgr } = raiser.battle, isSideB = raiser.info._isMonster;
  switch (event.type) {
    case Trigger.DIE:
    case Trigger.BUFF_GIVEN:
    case Trigger.HEALED:
      return ask(event, entityMgr.getAllEntitysIncludeAssist());
    case Trigger.CAST:
      if (raiser.isVirtual) raiser.passive.trigger(event);
      return ask(event, entityMgr.getOneSideList(isSideB));
    case Trigger.HP_ZERO:
      return ask(event, entityMgr.getOneSideList(isSideB));
    case Trigger.CRIT:
      ask(event, entityMgr.getOneSideList(isSideB));
      if (raiser.isVirtual) raiser.passive.trigger(event);
      return;
    case Trigger.ENEMY_HP:
      return ask(event, entityMgr.getOneSideList(!isSideB));
    case Trigger.INTERVAL_HURT:
    case Trigger.BUFF_REMOVED:
    case Trigger.BUFF_ADDED:
    case Trigger.DODGE:
      return ask(event, entityMgr.getAllEntitys().slice());
    case Trigger.DEAD:
      if (event.stage === 1) return raiser.passive.trigger(event);
      return ask(event, entityMgr.getAllEntitys().filter((one) => one !== raiser));
    case Trigger.CONTROL:
      return askBothRoles(event, entityMgr.getAllEntitys());
    default:
      raiser.passive.trigger(event);
  }
}

/** The list must be a copy: what fires may change who is on the field. */
function ask(event: PassiveEvent, all: readonly BaseEntity[]) {
  for (const one of all) one.passive.trigger(event);
}

/** The raiser is asked twice: as one of those who see it, and as the one who did it. */
function askBothRoles(event: PassiveEvent, field: readonly BaseEntity[]) {
  const { raiser } = event;
  for (const one of raiser.isVirtual ? [...field, raiser] : field.slice()) {
    one.passive.trigger(event);
    if (one !== raiser) continue;
    const own = new PassiveEvent(event.type, raiser, event as never);
    own.role = 1;
    own.firedIds = [];
    own.firedGroups = [];
    one.passive.trigger(own);
  }
}
