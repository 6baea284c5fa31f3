import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';
import { LoadingView } from '../screens/LoadingView';

/** Brings what the whole game needs. */
export class LoadingScene {
  static enter(): void {
    Vmgr.showBasic(LoadingView);
  }

  /** It stays to be seen where no login screen takes its place. */
  static exit(): void {
    if (!AppVars.isH5SDK && !AppVars.isMiniGame) Vmgr.cleanup();
  }
}
