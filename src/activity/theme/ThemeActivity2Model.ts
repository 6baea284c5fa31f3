import type { WindowName } from '../../framework/view/windows';
import { ThemeActivityModel } from './ThemeActivityModel';

/** The events of a server's first weeks. */
export class ThemeActivity2Model extends ThemeActivityModel {
  override getActivityView(): WindowName {
    return 'ThemeActivityView2';
  }
}
