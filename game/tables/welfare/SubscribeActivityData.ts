import type { Id } from '../kinds';

/** The messages of the host that a player can subscribe to, by their templates. */
export interface SubscribeActivityData {
  Name: string;
  /** It is offered once this function is open. */
  FuncId: Id<'ActivateData'>;
}
