import { Visual } from '../../engine';
import { MessageCenter } from '../event/MessageCenter';

const SETBACK = 'setback';

/** Gets the number of the question that was refused; none where the line is lost, and no answer comes at all. */
type OnSetback = (refused?: number) => void;

/** Calls whoever waits for an answer when none may come, to any question or to that one; a view until it leaves the stage. */
export function onSetback(handler: OnSetback, owner: object, question?: number): void {
  const hear: OnSetback = question ? (refused) => (refused === undefined || refused === question) && handler(refused) : handler;
  MessageCenter.ins().addListener(SETBACK, hear, owner);
  if (owner instanceof Visual) owner.on('left', () => offSetback(hear, owner), owner, { once: true });
}
export const offSetback = (handler: OnSetback, owner: object): void => MessageCenter.ins().removeListener(SETBACK, handler, owner);
export const tellSetback = (refused?: number): void => MessageCenter.ins().dispatch(SETBACK, refused);
