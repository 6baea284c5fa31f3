import { frames } from '../../engine';
import type { ModelEvent } from './BaseModel';
import { onNews } from './onNews';

/**
 * What an answer tells of may have changed before it, or change after it. `then` comes once with the later of the two: now, or in the
 * frame with the first of the news after which `isThere` holds, when all of them are in.
 */
export function whenChanged(owner: object, isThere: () => boolean, news: readonly ModelEvent[], then: () => void): void {
  if (isThere()) return then();
  const hear = () => {
    if (!isThere()) return;
    for (const { model, event } of news) model.offEv(event, hear, owner);
    frames.beforeDraw(then, owner);
  };
  onNews(news, hear, owner);
}
