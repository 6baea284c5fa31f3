import { assets, frames, Group, Picture, stage, type Visual } from '../../engine';
import { PATIENCE } from './bringPictures';
import { EasyLoading, LoadingType } from './EasyLoading';
import type { View, ViewClass } from './View';

/**
 * Does a window take the place of the screen before? That one stays until the new one is whole. What lies over others,
 * or moves from its first moment, does not wait.
 */
export const replacesScreen = ({ keepUnderVisible, openLevel = 0 }: Pick<ViewClass, 'keepUnderVisible' | 'openLevel'>): boolean =>
  !keepUnderVisible && openLevel <= 1;

/** Is it, or anything that it shows, still on its way? Pictures, animations and windows know it of themselves. */
function isComing(part: Visual & { isComing?: boolean }): boolean {
  if (!part.visible) return false;
  if (part.isComing) return true;
  if (!(part instanceof Group)) return false;
  for (let i = 0; i < part.count; i++) if (isComing(part.at(i)!)) return true;
  return false;
}

/** The largest pictures come first: when the time is over, only small ones may be missing. */
function hurry(part: Visual) {
  const share = (part.width * part.height) / (stage.width * stage.height);
  if (part instanceof Picture && part.isComing) void assets.get(part.source as string, share);
  if (part instanceof Group) for (let i = 0; i < part.count; i++) hurry(part.at(i)!);
}

/** The windows that are there and wait unseen for their pictures. */
const unseen = new Set<View>();

export const isUnseen = (view: View): boolean => unseen.has(view);

/** Calls `shown` when all that a window on the stage shows is in: at once, or under the cover and after a second at most. */
export function comeWhole(view: View, shown: () => void): void {
  // Rows of lists come with the layout.
  stage.settle();
  if (!isComing(view)) {
    shown();
    return;
  }
  const until = frames.now + PATIENCE;
  const look = () => {
    if (view.stage && frames.now < until && isComing(view)) return;
    frames.drop(look);
    unseen.delete(view);
    view.alpha = 1;
    EasyLoading.ins().hideLoading();
    if (view.stage) shown();
  };
  hurry(view);
  unseen.add(view);
  view.alpha = 0;
  EasyLoading.ins().showLoading(LoadingType.RESOURCES);
  frames.every(look);
}
