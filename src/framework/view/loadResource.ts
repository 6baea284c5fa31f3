import { AssetError, assets, host, stage, trouble } from '../../engine';
import { ErrorMessage } from '../config/ErrorMessage';
import { TimerMgr } from '../event/TimerMgr';
import { loadGroup } from '../res/loadGroup';
import { bringPictures, inPatience, missingIn } from './bringPictures';
import { replacesScreen } from './comeWhole';
import { EasyLoading, LoadingType } from './EasyLoading';
import type { View, ViewClass } from './View';
import { viewCode } from './ViewCode';
import { viewHooks } from './viewHooks';

/** Windows owe it nothing: it runs whatever becomes of them. */
const owner = {};

/**
 * Brings what a view shows: its resources, the widgets that its skin names and, for a second, the pictures. What is
 * missing is told to the player, and the view opens without it. Nothing where there is nothing to bring.
 */
export function bringFor({ constructor: type, resources }: View): Promise<void> | null {
  const { name } = type;
  const parts: Promise<unknown>[] = [];
  if (viewCode.knows(name) && !viewCode.find(name)) parts.push(viewCode.load(name));
  if (resources.length) {
    const group = `resgroup-${name}`;
    assets.setGroup(group, resources);
    if (!assets.groupLoaded(group)) parts.push(loadGroup(group));
  }
  // One that replaces the screen waits for all its pictures once it is there.
  const pictures = replacesScreen(type as ViewClass) ? [] : missingIn((type as ViewClass & { skin?: unknown }).skin);
  if (pictures.length) parts.push(inPatience(bringPictures(pictures)));
  if (!parts.length) return null;
  return Promise.allSettled(parts).then((ends) => {
    const failed = ends.find((end) => end.status === 'rejected');
    if (failed) void tellFailure(failed.reason);
  });
}

/** Something could not be loaded. Code that is gone for good comes with a new start only. */
export async function tellFailure(error: unknown): Promise<void> {
  const isCode = !(error instanceof AssetError);
  // What resources lack is reported already.
  if (isCode) trouble.report(error);
  if (isCode && (await host.isOutdated())) viewHooks.outdated();
  else viewHooks.toast(ErrorMessage[1] ?? '');
}

/** Loads under the cover; then no touch is heard for two frames, in which the view comes up. */
export function loadCovered(view: View, ready: () => void): void {
  const loading = bringFor(view);
  if (!loading) return comeUp(ready);
  EasyLoading.ins().showLoading(LoadingType.RESOURCES);
  void loading.then(() => {
    EasyLoading.ins().hideLoading();
    comeUp(ready);
  });
}

function comeUp(ready: () => void) {
  stage.touchesOn = false;
  TimerMgr.ins().setDelayFrame(2, begin, owner, [ready]);
}

function begin(ready: () => void) {
  stage.touchesOn = true;
  ready();
}
