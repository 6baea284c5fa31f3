import { type Group, Tween } from '../../engine';
import { StageUtils } from './StageUtils';

const FROM_LEFT = 1;
const FROM_RIGHT = 2;
const GROWS = 3;

/** As large as its parent, whatever that does. */
function fill(part: Group): void {
  Tween.stop(part);
  Object.assign(part, { anchorX: 0, anchorY: 0, x: 0, y: 0, scale: 1, left: 0, right: 0, top: 0, bottom: 0 });
}

/** Moves a part of a window in: 1 from the left, 2 from the right, 3 grows, 0 stays as it is. */
export function arrive(part: Group | null, style: number): void {
  if (!part) return;
  part.touchable = false;
  if (!style) return;
  fill(part);
  const { uiRootWidth: width, uiRootHeight: height } = StageUtils.ins();
  Object.assign(part, { left: null, right: null, top: null, bottom: null, width, height });
  const end = () => {
    Object.assign(part, { width: null, height: null });
    fill(part);
  };
  if (style === FROM_LEFT || style === FROM_RIGHT) {
    part.x = style === FROM_LEFT ? -width - 100 : width + 100;
    Tween.of(part).to({ x: 0 }, 300).wait(50).call(end);
  } else if (style === GROWS) {
    Object.assign(part, { anchorX: width / 2, anchorY: height / 2, x: width / 2, y: height / 2, scale: 0.9 });
    Tween.of(part).to({ scale: 1.1 }, 30).wait(50).to({ scale: 1 }, 140).call(end);
  } else end();
}
