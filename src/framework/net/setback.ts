import { MessageCenter } from '../event/MessageCenter';

const SETBACK = 'setback';

/** Calls whoever waits for an answer when none may come: something was refused, or the line is lost. */
export const onSetback = (handler: () => void, owner: object): void => MessageCenter.ins().addListener(SETBACK, handler, owner);
export const offSetback = (handler: () => void, owner: object): void => MessageCenter.ins().removeListener(SETBACK, handler, owner);
export const tellSetback = (): void => MessageCenter.ins().dispatch(SETBACK);
