import { frames, type Group } from '../../engine';
import { lockUntil } from '../util/lockUntil';
import { BaseUIEntity, type DBOptions } from './BaseUIEntity';

/** It may end so much later than its length says. */
const GRACE = 2000;
/** Nobody waits longer for its files. */
const LOADING = 5000;

interface Once extends Pick<DBOptions, 'dbName' | 'aniName' | 'dbType' | 'timeScale' | 'isFlip'> {
  x?: number;
  y?: number;
  scale?: number;
  index?: number;
  /** What it has come to, as "hit". */
  cue?: (name: string) => void;
  /** Nothing else is touched meanwhile, and a finger anywhere ends it at once. */
  endsByTouch?: boolean;
  /** Called once: at its end, or when no end will come. */
  done?: () => void;
}

/** Plays an animation once and takes it away. Nothing is called any more once the parent has left the stage. */
export function playOnce(parent: Group, { x = 0, y = 0, scale = 1, index, cue, endsByTouch, done, ...source }: Once): BaseUIEntity {
  let isOver = false;
  const end = () => {
    if (isOver) return;
    isOver = true;
    frames.cancel(timer);
    if (unlock) unlock();
    const isHeard = parent.stage !== null;
    entity.release();
    if (isHeard) done?.();
  };
  const wait = (ms: number) => frames.after(ms, end);
  const unlock = endsByTouch && lockUntil(parent, LOADING, end);
  let timer = wait(LOADING);
  const entity = new BaseUIEntity({
    ...source,
    loopTime: 1,
    invisibleClean: false,
    onLoop: end,
    onMissing: end,
    onFrame: (name) => !isOver && parent.stage && cue?.(name),
    onLoad: () => {
      frames.cancel(timer);
      timer = wait(entity.dbAni!.lengthOf(entity.aniName) + GRACE);
    },
  });
  Object.assign(entity, { x, y, scale });
  return parent.add(entity, index);
}
