import { Visual } from '../../engine';
import { MessageCenter } from '../event/MessageCenter';

const SETBACK = 'setback';

/** Gets the number of the question that was refused; none where the line is lost, and no answer comes at all. */
type OnSetback = (refused?: number) => void;

/** Calls whoever waits for an answer when none may come; a view until it leaves the stage. */
export function onSetback(handler: OnSetback, owner: object): void {
  MessageCenter.ins().addListener(SETBACK, handler, owner);
  if (owner instanceof Visual) owner.on('left', () => offSetback(handler, owner), owner, { once: true });
}
export const offSetback = (handler: OnSetback, owner: object): void => MessageCenter.ins().removeListener(SETBACK, handler, owner);
export const tellSetback = (refused?: number): void => MessageCenter.ins().dispatch(SETBACK, refused);
