import { sineOut } from '../ease';
import type { BaseEntity } from '../entity/BaseEntity';
import { FightConst } from '../FightConst';
import { pullUpMs, pullUpPlace } from './pullUp';

/** What a fighter does, by the number that records know. What each is entered with stands in `states`. */
export const State = {
  STAND: 1,
  MOVE: 2,
  HIT: 3,
  /** Knocked up, knocked back, pulled into the air, pulled to the caster. */
  FLY: 4,
  BACK: 5,
  PULL_UP: 6,
  PULL: 7,
  ATTACK: 8,
  SKILL: 9,
  RAGE: 10,
  DIE: 11,
  RELIVE: 12,
  JUMP: 13,
} as const;

/** What a state can be told: the last two by `LoopEvent` and `HitLoopEvent`. */
export const Message = { STRUCK: 1, DIE: 2, MOVED: 6, LOOP: 4, LOOP_HIT: 8 } as const;

/** An event "c…" of an action: the first one begins a part, the next one ends it. The part lasts so long in all. */
export interface LoopEvent {
  readonly event: string;
  readonly loopTime: number;
}

/** "s4" begins the part with hit 4, "e4" ends it. The part comes again until the cast has so many hits. */
export interface HitLoopEvent {
  readonly event: string;
  readonly hitCount: number;
}

/** So long a revival takes. */
const RELIVE_MS = 1000;
const JUMP_HEIGHT = 220;

interface StateRule {
  /** He can be made to do something else. */
  readonly isBreakable?: boolean;
  enter(entity: BaseEntity, args: readonly any[]): void;
  /** The action of the body has come to its end. */
  end?(entity: BaseEntity): void;
}

const loops = (action: string): StateRule => ({
  isBreakable: true,
  enter: ({ body }) => body!.play(action, 0),
});

/** Entered with the name of the action, and where in it to begin if a record says so. */
const casts = (complete: 'onAckActionComplete' | 'onSkillActionComplete' | 'onRageSkillActionComplete'): StateRule => ({
  isBreakable: true,
  enter: ({ body }, [action, from = 0]) => body!.play(action, 1, from),
  end({ skill, state }) {
    const was = state!.current;
    skill[complete]();
    // What had to wait for the end of the skill may have begun.
    if (state!.current === was) state!.finish();
  },
});

const floatOn = ({ body }: BaseEntity) => body!.play(FightConst.ACTION_FLOAT, 0);

export const states: Readonly<Record<number, StateRule>> = {
  [State.STAND]: loops(FightConst.ACTION_STAND),
  [State.MOVE]: loops(FightConst.ACTION_MOVE),
  [State.HIT]: {
    isBreakable: true,
    enter: ({ body }) => body!.play(FightConst.ACTION_BEHIT, 1),
    end: ({ state }) => state!.finish(),
  },

  /** [start x, y, highest x, y, landing x, y, milliseconds, flies to the right, milliseconds on the ground] */
  [State.FLY]: {
    enter(entity, [x, y, topX, topY, toX, toY, ms, isRight, lies = 0]) {
      const { body, state } = entity;
      body!.setDBFlip(!!isRight);
      body!.play(FightConst.ACTION_UP1, 1);
      // The curve leads through its highest point, not only towards it.
      const path = curve(entity, x, y, 2 * topX - (x + toX) / 2, 2 * topY - (y + toY) / 2, toX, toY);
      state!.go(path, ms, () => {
        state!.land(toX, toY);
        if (!lies || entity.info._com._curHp <= 0) return state!.finish();
        body!.play(FightConst.ACTION_UP2, 1);
        state!.go(null, lies, () => state!.finish());
      });
    },
  },

  /** [end x, y, milliseconds, slides to the right]; he stays in his row. */
  [State.BACK]: {
    enter(entity, [toX, , ms, isRight]) {
      const { body, state, _x: x, _ry: y } = entity;
      body!.setDBFlip(!!isRight);
      body!.play(FightConst.ACTION_BEHIT, 1);
      state!.go((t) => (entity._x = x + (toX - x) * sineOut(t)), ms, () => state!.arrive(toX, y));
    },
  },

  /** `SpecialFx` 4: [milliseconds in the air, …] */
  [State.PULL_UP]: {
    enter(entity, args) {
      const { state, battle, info, _x: x, _ry: y } = entity, all = pullUpMs(args[0]);
      battle.record.setActDataFlyUp(info._objectId, args);
      floatOn(entity);
      state!.go((t) => pullUpPlace(entity, x, y, t * all, all), all, () => state!.arrive(x, y));
    },
    end: floatOn,
  },

  /** `SpecialFx` 5: [distance from the caster, milliseconds, …], then his x, his row, and 1 if he is on the left */
  [State.PULL]: {
    enter(entity, args) {
      const { state, _x: x, _y: y } = entity, [distance, ms] = args, [casterX, row, isLeft] = args.slice(-3);
      const toX = casterX + (isLeft ? distance : -distance);
      floatOn(entity);
      state!.go(curve(entity, x, y, (x + toX) / 2, (y + row) / 2, toX, row), ms, () => state!.arrive(toX, row));
    },
    end: floatOn,
  },

  [State.ATTACK]: casts('onAckActionComplete'),
  [State.SKILL]: casts('onSkillActionComplete'),
  [State.RAGE]: casts('onRageSkillActionComplete'),

  [State.DIE]: {
    enter(entity) {
      const { info, battle, state, body } = entity;
      entity._isSleep = false;
      info._dieScreenX = entity._x - battle.camera.x;
      battle.effectMgr.onInterrSkill(entity);
      battle.onEntityDie(entity);
      if (state!.current === State.DIE) body!.play(FightConst.ACTION_DEAD, 1);
    },
    end({ info, battle, state }) {
      battle.entityMgr.onEntityDie(info._objectId);
      // Something has given him hit points while he fell.
      if (info._isDied || state!.current !== State.DIE) return;
      battle.entityMgr.onSurvive();
      state!.finish();
    },
  },

  [State.RELIVE]: {
    enter({ body, state }) {
      body!.play(FightConst.ACTION_STAND, 0);
      state!.go(null, RELIVE_MS, () => state!.finish());
    },
  },

  /** [milliseconds before it, until its end, distance from the target, the target's id] */
  [State.JUMP]: {
    enter(entity, [begin, end, distance, id]) {
      const { state, body, battle } = entity, target = battle.entityMgr.getEntityByObjID(id);
      if (!target || target.info._isDied) return state!.finish();
      const isRight = target._x >= entity._x;
      body!.setDBFlip(!isRight);
      state!.go(null, begin, () => {
        const { _x: x, _y: y } = entity, toY = target._ry;
        // Never backwards, nor past him.
        const toX = isRight ? Math.max(x, target._x - distance) : Math.min(x, target._x + distance);
        body!.play(FightConst.ACTION_JUMP, 1);
        const path = curve(entity, x, y, (x + toX) / 2, Math.min(y, toY) - JUMP_HEIGHT, toX, toY);
        state!.go(path, end - begin, () => state!.arrive(toX, toY));
      });
    },
  },
};

/** A quadratic curve from one place towards a second to a third. */
function curve(
  entity: BaseEntity, x1: number, y1: number, x2: number, y2: number, x3: number, y3: number,
): (t: number) => void {
  return (t) => {
    const u = 1 - t;
    entity._x = u * u * x1 + 2 * u * t * x2 + t * t * x3;
    entity._y = u * u * y1 + 2 * u * t * y2 + t * t * y3;
  };
}
