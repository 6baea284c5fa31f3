import { assets, frames } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';
import { genv } from './genv';
import { reportErrors } from './rejectPromise';
import { ResCleaner } from './ResCleaner';
import { ResVer } from './ResVer';
import { ResVerNative } from './ResVerNative';
import { watchPictures } from './watchPictures';

/** Called at the start, before anything loads: finds resources by their versions, and keeps the memory clean. */
export function startResources(): void {
  const versions = genv.isNative ? new ResVerNative() : new ResVer();
  versions.init();
  assets.addressOf = (url) => versions.getVirtualUrl(url);
  assets.parallel = genv.isNative ? 8 : 4;
  reportErrors(genv.isNative);
  watchPictures();
  const cleaner = ResCleaner.ins();
  cleaner.setCleaner();
  TimerMgr.ins().doTimer(1000, 0, () => cleaner.keepClean(frames.now), cleaner);
}
