import { frames, stage, type Visual } from '../../engine';
import { offSetback, onSetback } from '../net/setback';

/** Nothing is waited for longer. */
const LATEST = 5000;

const locks = new Set<object>();

/**
 * No touch reaches anything until what this answers is called: for what must be seen first, and for choices of which only
 * one counts. Against a second tap it isn't needed. It ends by itself when its owner leaves the stage, when
 * something is refused or the line is lost, and after that time in any case. `seen` hears of a finger that comes down
 * meanwhile: the player has seen enough.
 */
export function lockUntil(owner: Visual, latest = LATEST, seen?: () => void): () => void {
  const lock = {};
  const unlock = () => {
    if (!locks.delete(lock)) return;
    frames.cancel(timer);
    owner.off('left', unlock, lock);
    offSetback(unlock, lock);
    if (seen) stage.off('ignored', seen, lock);
    if (!locks.size) stage.touchesOn = true;
  };
  const timer = frames.after(latest, unlock);
  owner.on('left', unlock, lock);
  onSetback(unlock, lock);
  if (seen) stage.on('ignored', seen, lock);
  locks.add(lock);
  stage.touchesOn = false;
  return unlock;
}
