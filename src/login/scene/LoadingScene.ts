import { Vmgr } from '../../framework/view/ViewMgr';
import { isLetIn } from '../host/isLetIn';
import { LoadingView } from '../screens/LoadingView';

/** Brings what the whole game needs. */
export class LoadingScene {
  static enter(): void {
    Vmgr.showBasic(LoadingView);
  }

  /** It stays to be seen where no login screen takes its place. */
  static exit(): void {
    if (!isLetIn()) Vmgr.cleanup();
  }
}
