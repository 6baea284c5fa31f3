import type { BaseEntity } from '../entity/BaseEntity';
import { type FactsOf, PassiveEvent, Trigger, type TriggerType } from './triggers';

/** Passives can feed each other without end: so deep they may, and so many events may follow from one. */
const DEEPEST = 30;
const MOST = 1000;
let depth = 0;
let count = 0;

/** Answers a copy: what comes may change who is on the field. */
type Hearers = (event: PassiveEvent) => readonly BaseEntity[];

const field: Hearers = ({ raiser }) => raiser.battle.entityMgr.getAllEntitys().slice();
const everybody: Hearers = ({ raiser }) => raiser.battle.entityMgr.getAllEntitysIncludeAssist();
const ownSide: Hearers = ({ raiser: { battle, info } }) => battle.entityMgr.getOneSideList(info._isMonster);
const otherSide: Hearers = ({ raiser: { battle, info } }) => battle.entityMgr.getOneSideList(!info._isMonster);
/** Spirits and magic wares are in no list. */
const himself = ({ raiser }: PassiveEvent) => (raiser.isVirtual ? [raiser] : []);

/** Who hears an event, in order. All others only their raiser hears. */
const hearers: { readonly [Type in TriggerType]?: Hearers } = {
  [Trigger.DIE]: everybody,
  [Trigger.BUFF_GIVEN]: everybody,
  [Trigger.HEALED]: everybody,
  [Trigger.CAST]: (event) => [...himself(event), ...ownSide(event)],
  [Trigger.HP_ZERO]: ownSide,
  [Trigger.CRIT]: (event) => [...ownSide(event), ...himself(event)],
  [Trigger.ENEMY_HP]: otherSide,
  [Trigger.INTERVAL_HURT]: field,
  [Trigger.BUFF_REMOVED]: field,
  [Trigger.BUFF_ADDED]: field,
  [Trigger.DODGE]: field,
  [Trigger.DEAD]: (event) => (event.stage === 1 ? [event.raiser] : field(event).filter((one) => one !== event.raiser)),
  [Trigger.CONTROL]: (event) => [...field(event), ...himself(event)],
};

/** Asks the passives of all who hear an event, in order. */
export function raise(type: TriggerType, raiser: BaseEntity, facts: FactsOf<TriggerType>[0]): void {
  const who = hearers[type];
  if (!who && !raiser.passive.hears(type)) return;
  if (!depth) count = 0;
  if (depth >= DEEPEST || ++count > MOST) {
    return raiser.battle.trace(`passives feed each other: event ${type} of ${raiser.info._logName} is dropped`);
  }
  depth++;
  try {
    const event = new PassiveEvent(type, raiser, facts);
    if (!who) return raiser.passive.trigger(event);
    for (const one of who(event)) {
      one.passive.trigger(event);
      if (type === Trigger.CONTROL && one === raiser) askAsActor(event);
    }
  } finally {
    depth--;
  }
}

/** Who moved or controlled somebody is asked twice: as one of those who see it, and as the one who did it. */
function askAsActor({ type, raiser, target, action }: PassiveEvent) {
  const event = new PassiveEvent(type, raiser, { target: target!, action });
  event.role = 1;
  raiser.passive.trigger(event);
}
