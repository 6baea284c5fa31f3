import { Vmgr } from '../../framework/view/ViewMgr';
import { LoadingView } from '../screens/LoadingView';

/** Brings what the whole game needs. */
export class LoadingScene {
  static enter(): void {
    Vmgr.showBasic(LoadingView);
  }

  static exit(): void {
    Vmgr.cleanup();
  }
}
