import { FightConst } from '../FightConst';
import { Component } from './Component';

/** What a fighter does, by the number that records know. */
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

/** What a state can be told. */
export const Message = { STRUCK: 1, DIE: 2, LOOP: 4, MOVED: 6, LOOP_HIT: 8 } as const;

const BREAKABLE: readonly number[] = [State.STAND, State.MOVE, State.HIT, State.ATTACK, State.SKILL, State.RAGE];
/** So long a revival takes. */
const RELIVE_MS = 1000;

/** Knows what its fighter does, and sees that it comes to its end. Other states must wait for those that cannot be broken. */
export class StateMachineComponent extends Component {
  static readonly place = 'state';
  /** One of `State`. */
  current: number = State.STAND;
  args: readonly unknown[] = [];

  override start(): void {
    this._entity.body!.play(FightConst.ACTION_STAND, 0);
  }

  getCurSMState(): number {
    return this.current;
  }

  isCanBreak(): boolean {
    return BREAKABLE.includes(this.current);
  }

  /** Enters a state. Forced, as a record does, it takes nothing into account. */
  changeState(state: number, args: readonly unknown[] = [], _force = false): void {
    const { _entity: entity, battle, info } = this, body = entity.body!;
    battle.loop.removeTween(this);
    this.current = state;
    this.args = args;
    battle.record.setActDataState(info._objectId, state, args);
    switch (state) {
      case State.STAND: return body.play(FightConst.ACTION_STAND, 0);
      case State.MOVE: return body.play(FightConst.ACTION_MOVE, 0);
      case State.HIT: return body.play(FightConst.ACTION_BEHIT, 1);
      case State.ATTACK:
      case State.SKILL:
      case State.RAGE: return body.play(args[0] as string, 1);
      case State.DIE:
        info._dieScreenX = entity._x - battle.camera.x;
        battle.onEntityDie(entity);
        return body.play(FightConst.ACTION_DEAD, 1);
      case State.RELIVE:
        body.play(FightConst.ACTION_STAND, 0);
        battle.loop.getTween(this).wait(RELIVE_MS).call(() => this.changeState(State.STAND));
        return;
      default: // the flights come with their owner; until then they are a blow
        return this.changeState(State.HIT);
    }
  }

  /** Tells the current state something. */
  handlerMsg(_type: number, _data?: unknown): void {}

  /** The action of the body has come to its end. */
  onActionEnd(): void {
    const { skill, info } = this._entity;
    switch (this.current) {
      case State.HIT: return this.changeState(State.STAND);
      case State.ATTACK: skill.onAckActionComplete(); break;
      case State.SKILL: skill.onSkillActionComplete(); break;
      case State.RAGE: skill.onRageSkillActionComplete(); break;
      case State.DIE: return this.battle.entityMgr.onEntityDie(info._objectId);
      default: return;
    }
    if (!info._isDied) this.changeState(State.STAND);
  }

  override runsOn(): boolean {
    return this.info._isWindup;
  }
}
