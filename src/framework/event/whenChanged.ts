import { frames } from '../../engine';
import type { ModelEvent } from './BaseModel';
import { onNews } from './onNews';

/** What ends the last wait of each. */
const ends = new WeakMap<object, () => void>();

/**
 * What an answer tells of may have changed before it, or change after it. `then` comes once with the later of the two: now, or in the
 * frame with the first of the news after which `isThere` holds, when all of them are in. The owner's next answer ends the wait.
 */
export function whenChanged(owner: object, isThere: () => boolean, news: readonly ModelEvent[], then: () => void): void {
  ends.get(owner)?.();
  if (isThere()) return then();
  const end = () => {
    ends.delete(owner);
    for (const { model, event } of news) model.offEv(event, hear, owner);
  };
  const tell = () => {
    if (ends.get(owner) !== end) return;
    end();
    then();
  };
  const hear = () => isThere() && frames.beforeDraw(tell, owner);
  ends.set(owner, end);
  onNews(news, hear, owner);
}
