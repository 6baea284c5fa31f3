import { frames, skeletons } from '../../engine';
import { AverageUtils } from '../util/AverageUtils';
import { viewHooks } from '../view/viewHooks';
import { BaseUIEntity } from './BaseUIEntity';
import { createDB } from './createDB';

/** How long the last frames were, in seconds. */
const spans = new AverageUtils();

/** By the mean of the last frames, so that a single long one makes nothing jump. */
function moveSkeletons(ms: number): void {
  spans.push(ms / 1000);
  skeletons.advance(spans.getValue());
}

/** Called at the start: skeletons move from now on, and windows have their animations. */
export function startAnimations(): void {
  frames.every(moveSkeletons);
  viewHooks.animation = (name) => createDB(name);
  viewHooks.showAnimations = BaseUIEntity.setChildDBVisible;
}
