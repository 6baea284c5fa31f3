import { FightConst } from '../FightConst';
import { WaitingComponent } from './WaitingComponent';
import { type HitLoopEvent, type LoopEvent, Message, State, states } from './states';

export { Message, State } from './states';

const none: readonly unknown[] = [];

/** Knows what its fighter does, and sees that it comes to its end. What each state is stands in `states.ts`. */
export class StateMachineComponent extends WaitingComponent {
  static readonly place = 'state';
  /** One of `State`. */
  current: number = State.STAND;
  args = none;
  private path: ((t: number) => void) | null = null;
  /** The event at which the repeated part of an action begins, and how much longer it is repeated. */
  private loopStart = '';
  private loopLeft = 0;

  override start(): void {
    states[State.STAND]!.enter(this._entity, none);
  }

  getCurSMState(): number {
    return this.current;
  }

  isCanBreak(): boolean {
    return !!states[this.current]!.isBreakable;
  }

  /**
   * Makes him do something else. Who flies, falls or rises is not stopped by what ends around him; and only a revival
   * ends a death. Forced, as by a record, it takes none of this into account.
   */
  changeState(state: number, args: readonly unknown[] = none, force = false): void {
    const { current } = this, isDying = current === State.DIE;
    if (!states[state] || (isDying && state === State.DIE)) return;
    if (!force && (isDying ? state !== State.RELIVE : !this.isCanBreak() && states[state].isBreakable)) return;
    this.enter(state, args);
  }

  private enter(state: number, args: readonly unknown[]) {
    const { _entity: entity, battle, info } = this;
    battle.loop.removeTween(this);
    if (this.path) this.land(entity._x, entity._ry);
    this.current = state;
    this.args = args;
    this.loopStart = '';
    info._whiteBoneHitIdx = 0;
    battle.record.setActDataState(info._objectId, state, args);
    states[state]!.enter(entity, args);
  }

  /** The state has come to its end: he stands, or dies if he was struck dead in the air. */
  finish(): void {
    this.enter(this.info._com._curHp > 0 ? State.STAND : State.DIE, none);
  }

  /** The action of the body has come to its end. */
  onActionEnd(): void {
    states[this.current]!.end?.(this._entity);
  }

  // Ways through the air and over the ground

  /** Lets time pass in this state, and moves him: the path puts him where he is after each part, 0 to 1, of it. */
  go(path: ((t: number) => void) | null, ms: number, then: () => void): void {
    const { loop } = this.battle;
    if (path) loop.removeTween(this._entity); // no jump of his own goes on
    this.path = path;
    loop.getTween(this).to({ part: 1 }, ms).call(then);
    if (this._entity._isPause) loop.pauseTween(this);
  }

  /** How much of his way is behind him. A way always begins at 0. */
  get part(): number {
    return 0;
  }

  set part(t: number) {
    this.path?.(t);
  }

  /** He has his feet on the ground there. */
  land(x: number, y: number): void {
    const { _entity: entity, battle, info } = this;
    this.path = null;
    entity._x = x;
    entity._y = entity._ry = y;
    battle.record.setActDataMove(info._objectId, x, y);
  }

  /** His way ends there. */
  arrive(x: number, y: number): void {
    this.land(x, y);
    this.finish();
  }

  // What he is told

  /** Tells the current state something: one of `Message`. */
  handlerMsg(type: typeof Message.LOOP, event: LoopEvent): void;
  handlerMsg(type: typeof Message.LOOP_HIT, event: HitLoopEvent): void;
  handlerMsg(type: typeof Message.STRUCK | typeof Message.DIE | typeof Message.MOVED): void;
  handlerMsg(type: number, event?: LoopEvent | HitLoopEvent): void {
    const { current, _entity: entity } = this;
    if (type === Message.LOOP) this.onLoop(event as LoopEvent);
    else if (type === Message.LOOP_HIT) this.onHitLoop(event as HitLoopEvent);
    else if (type === Message.MOVED && current !== State.DIE) this.enter(State.STAND, none);
    else if (type === Message.STRUCK && (current === State.PULL_UP || current === State.PULL)) {
      entity.body!.play(FightConst.ACTION_FLOAT_BEHIT, 1);
    }
  }

  private onLoop({ event, loopTime }: LoopEvent) {
    if (!this.loopStart) {
      this.loopStart = event;
      this.loopLeft = loopTime;
      return;
    }
    const round = this._entity.timer!.since(this.loopStart);
    this.loopLeft -= round;
    if (round > 0 && this.loopLeft >= 1) this._entity.timer!.backTo(this.loopStart);
    else this.loopStart = '';
  }

  private onHitLoop({ event, hitCount }: HitLoopEvent) {
    const { info, battle } = this, timer = this._entity.timer!;
    if (event.startsWith('s')) {
      this.loopStart = event;
      info._whiteBoneHitIdx = Number(event.slice(1));
    } else if (this.loopStart && ++info._whiteBoneHitIdx < hitCount) {
      timer.backTo(this.loopStart);
      battle.record.setActDataState(info._objectId, this.current, [this.args[0], Math.floor(timer.time)]);
    }
  }
}
