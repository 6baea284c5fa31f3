import { Picture, type Point, Tween, Visual } from '../../engine';
import { RenderTextureManager } from '../../framework/res/RenderTextureManager';
import { lockUntil } from '../../framework/util/lockUntil';
import { layers } from '../../framework/view/layers';
import { windowOf } from '../../framework/view/windowOf';

/** Above all windows. */
const FRONT = 1e6;
/** Touches come back so much later at the latest. */
const GRACE = 500;

interface Flight {
  ms?: number;
  /** First down and then across, in place of straight. */
  curved?: boolean;
}

/**
 * Lets a copy of a tile fly to another part, or to a point of the stage; then calls `done`. No touch is heard meanwhile,
 * but a finger lets it land at once. When the tile's window closes the copy goes with it, and nothing is called.
 */
export function flyCopy(tile: Visual, to: Visual | Point, done?: () => void, { ms = 450, curved = false }: Flight = {}): void {
  const owner = windowOf(tile) ?? tile;
  if (!owner.stage) return;
  const [from, size] = [middleOf(tile), sizeOf(tile)];
  const [end, endSize] = to instanceof Visual ? [middleOf(to), sizeOf(to)] : [to, size];
  const bend = curved ? { x: from.x, y: (from.y + end.y) / 2 } : { x: (from.x + end.x) / 2, y: (from.y + end.y) / 2 };
  const shot = RenderTextureManager.pop();
  const copy = new Picture();
  if (shot?.draw(tile)) copy.source = shot;
  Object.assign(copy, {
    width: tile.width, height: tile.height, anchorX: tile.width / 2, anchorY: tile.height / 2, depth: FRONT, touchable: false,
  });
  layers.UI_POPUP.add(copy);
  const way = { t: 0 };
  const place = () => {
    const [t, rest] = [way.t, 1 - way.t];
    const along = (a: number, b: number, c: number) => rest * rest * a + 2 * rest * t * b + t * t * c;
    const { x, y } = layers.UI_POPUP.fromStage(along(from.x, bend.x, end.x), along(from.y, bend.y, end.y));
    copy.x = x;
    copy.y = y;
    copy.scale = (rest * size + t * endSize) / tile.width;
  };
  const land = () => {
    Tween.stop(way);
    owner.off('left', land, way);
    unlock();
    copy.removeSelf();
    copy.source = null;
    if (shot) RenderTextureManager.push(shot);
    if (owner.stage) done?.();
  };
  const unlock = lockUntil(owner, ms + GRACE, land);
  owner.on('left', land, way);
  place();
  Tween.of(way, { onStep: place }).to({ t: 1 }, ms, 'sineInOut').call(land);
}

const middleOf = (part: Visual) => part.toStage(part.width / 2, part.height / 2);
/** How wide it is on the stage. */
const sizeOf = (part: Visual) => part.toStage(part.width, 0).x - part.toStage(0, 0).x;
