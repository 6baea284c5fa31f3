import { Attr } from '../attributes';
import { State } from './StateMachineComponent';
import { WaitingComponent } from './WaitingComponent';

/**
 * Walks a fighter over the field: towards a place, or at a speed of its own onto the field. What waits for the end of the
 * walk hangs on this component: knocks and jumps end what hangs on the fighter.
 */
export class MoveComponent extends WaitingComponent {
  static readonly place = 'move';
  /** Pixels a millisecond. */
  private readonly _moveSpeed = { x: 0, y: 0 };
  private readonly _move2Pos = { x: 0, y: 0 };
  /** On a walk that was set: he decides nothing until he is there. */
  _isMoving = false;

  /** One step towards a place. */
  run(x: number, y: number, ms: number): void {
    const { _entity: entity, info } = this;
    const dx = x - entity._x, dy = y - entity._ry, way = Math.sqrt(dx * dx + dy * dy);
    const step = 0.001 * info.getAttribute_use(Attr.MoveSp) * info.getActionSpeed() * ms;
    const part = way > step ? step / way : 1;
    const oldX = Math.floor(entity._x), oldY = Math.floor(entity._ry);
    entity._x += dx * part;
    entity._y = entity._ry += dy * part;
    const newX = Math.floor(entity._x);
    if (Math.floor(x) !== newX) entity.body!.setDBFlip(dx < 0);
    const state = entity.state!;
    if (state.current !== State.MOVE) state.changeState(State.MOVE);
    if (newX !== oldX || Math.floor(entity._ry) !== oldY) {
      this.battle.record.setActDataMove(info._objectId, entity._x, entity._ry);
    }
  }

  setMoveSpeed(x: number, y: number): void {
    this._moveSpeed.x = x;
    this._moveSpeed.y = y;
  }

  setMove2Pos(x: number, y: number): void {
    this._move2Pos.x = x;
    this._move2Pos.y = y;
  }

  /** Begins a walk at the set speed; it lasts until `endMove`. */
  startMove(): void {
    this._isMoving = true;
  }

  override update(ms: number): void {
    if (!this._isMoving) return;
    const { _entity: entity, _moveSpeed: { x, y } } = this;
    entity._x += x * ms;
    entity._y = entity._ry = entity._y + y * ms;
  }

  /** Ends the walk at the place that was set. */
  endMove(): void {
    const { _entity: entity, _move2Pos: { x, y } } = this;
    this._isMoving = false;
    entity._x = x;
    entity._y = entity._ry = y;
  }
}
