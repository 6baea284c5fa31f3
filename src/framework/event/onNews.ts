import type { ModelEvent } from './BaseModel';
import type { Handler } from './EventTable';

/** Calls the handler after each of these: for a view until it leaves the stage. Its `refreshOn` calls at once, too. */
export function onNews(news: readonly ModelEvent[], handler: Handler, owner: object): void {
  for (const { model, event } of news) model.onEv(event, handler, owner);
}
