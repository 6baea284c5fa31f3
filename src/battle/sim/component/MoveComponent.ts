import { Attr } from '../attributes';
import { Component } from './Component';
import { State } from './StateMachineComponent';

/** Walks a fighter over the field. */
export class MoveComponent extends Component {
  static readonly place = 'move';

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
}
